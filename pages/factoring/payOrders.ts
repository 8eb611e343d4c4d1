import { Colors } from '@/app/theme';
import type { Amount } from '@/app/utils';

import type { Coded } from './application';

/** An application that is ready to be paid. */
export type WaitingApply = {
  applyNo: string;
  createTime?: string;
  totalAmount?: Amount;
  plateNumber?: string;
  holdRefName?: string;
  insuranceEnterpriseName?: string;
};

export type PayOrder = {
  payOrderNo: string;
  createTime?: string;
  payState?: Coded<string>;
  applyState?: Coded<string>;
  channelTypeCode?: Coded<string>;
  payTotalAmount?: Amount;
  totalPremium?: Amount;
  vesselTax?: Amount;
  holdRefName?: string;
  holderType?: Coded;
  holderEnterpriseName?: string;
  insuranceEnterpriseName?: string;
  payWay?: Coded<string>;
};

/** Orders in these states are over, and the list of orders leaves them out. */
export const endedStates = 'CANCEL,AUDIT_REJECT';

export const payStateColors: Partial<Record<string, string>> = {
  WAIT_PAY: Colors.warning3,
  WAIT_AUDIT: Colors.primary4,
  WAIT_LOAN: Colors.primary4,
  AUDIT_REJECT: Colors.danger4,
  PAYED: Colors.success2, // sic
};

/** One pay order holds applications of one policy holder at one insurer. */
export const canPayTogether = (applies: readonly WaitingApply[]) =>
  applies.every(
    ({ holdRefName, insuranceEnterpriseName }) =>
      (holdRefName ?? '') === (applies[0].holdRefName ?? '') &&
      (insuranceEnterpriseName ?? '') === (applies[0].insuranceEnterpriseName ?? ''),
  );

/** What is paid for these applications; parts of a cent are dropped. */
export const sumOf = (applies: readonly WaitingApply[]) =>
  // Summed in thousandths of a cent, else 0.1 + 0.2 would miss its last cent.
  Math.trunc(applies.reduce((sum, { totalAmount }) => sum + Math.round(Number(totalAmount || 0) * 1e5), 0) / 1e3) / 100;

/** What the company can still do about a pay order. */
export const actionsFor = ({ payState, applyState, channelTypeCode }: PayOrder) => ({
  mayPay: payState?.code === 'WAIT_PAY' || applyState?.code === 'AGENCY_REJECT',
  mayRevoke: payState?.code === 'WAIT_AUDIT' && channelTypeCode?.code === 'ENTPAY',
});
