import { Colors } from '@/app/theme';
import type { Amount, EnumValue } from '@/app/utils';

import type { ApplicationRecord } from './apiTypes';

/** An unpaid application. */
export type UnpaidApplication = Pick<
  ApplicationRecord,
  'applyNo' | 'createTime' | 'totalAmount' | 'plateNumber' | 'holdRefName' | 'insuranceEnterpriseName'
>;

export type PayOrder = {
  payOrderNo: string;
  createTime?: string;
  payState?: EnumValue<string>;
  applyState?: EnumValue<string>;
  channelTypeCode?: EnumValue<string>;
  payTotalAmount?: Amount;
  totalPremium?: Amount;
  vesselTax?: Amount;
  holdRefName?: string;
  holderType?: EnumValue;
  holderEnterpriseName?: string;
  insuranceEnterpriseName?: string;
  payWay?: EnumValue<string>;
};

/** The states of cancelled and rejected orders, which the list of orders leaves out. */
export const excludedStatesParam = 'CANCEL,AUDIT_REJECT';

export const payStateColors: Partial<Record<string, string>> = {
  WAIT_PAY: Colors.warning3,
  WAIT_AUDIT: Colors.primary4,
  WAIT_LOAN: Colors.primary4,
  AUDIT_REJECT: Colors.danger4,
  PAYED: Colors.success2, // sic
};

/** Whether these applications can share a payment order: they need the same policy holder and the same insurer. */
export const canPayTogether = (applications: readonly UnpaidApplication[]) =>
  applications.every(
    ({ holdRefName, insuranceEnterpriseName }) =>
      (holdRefName ?? '') === (applications[0].holdRefName ?? '') &&
      (insuranceEnterpriseName ?? '') === (applications[0].insuranceEnterpriseName ?? ''),
  );

/** Returns the amount to pay for these applications. Fractions of a cent are dropped. */
export const totalAmountOf = (applications: readonly UnpaidApplication[]) =>
  // Add up thousandths of a cent. Otherwise, a sum such as 0.1 + 0.7 would lose a cent.
  Math.trunc(applications.reduce((sum, { totalAmount }) => sum + Math.round(Number(totalAmount || 0) * 1e5), 0) / 1e3) /
  100;

/** Returns what the company can still do with a payment order. */
export const possibleActionsOf = ({ payState, applyState, channelTypeCode }: PayOrder) => ({
  canPay: payState?.code === 'WAIT_PAY' || applyState?.code === 'AGENCY_REJECT',
  canRevoke: payState?.code === 'WAIT_AUDIT' && channelTypeCode?.code === 'ENTPAY',
});
