import type { ApplyRecord, Coded } from './application';
import type { InsuranceItem } from './types';

type Amount = number | string | null;

/** What an application costs, and how it is paid. */
export type Payment = {
  applyTotalAmount?: Amount;
  vesselTax?: Amount;
  businessAmount?: Amount;
  forceAmount?: Amount;
  appendAmount?: Amount;
  channelTypeCode?: Coded<string> | null;
  accountMode?: string;
  payVoucherFileIds?: string[] | null;
  payOrderNo?: string;
};

export type ApplyDetail = {
  applyResponse?: Partial<ApplyRecord> | null;
  insuranceTypeDTOS?: InsuranceItem[] | null;
  paymentDTO?: Payment | null;
};

const accountModes: Partial<Record<string, string>> = { SUPERVISE: '监管账户', FACTORING: '保理账户' };
/** The account from which factoring pays. */
export const accountModeOf = ({ channelTypeCode, accountMode = '' }: Payment) =>
  channelTypeCode?.code === 'BLZF' ? accountModes[accountMode] : undefined;

/** Whether the page shows vouchers, takes them, or has no place for them. */
export function vouchersOf({ channelTypeCode, payVoucherFileIds }: Payment, state?: string | number) {
  const channel = channelTypeCode?.code;
  if (state === 'AGENCY_REJECT' || (channel !== 'BLZF' && channel !== 'XXZF')) return 'none';
  if (payVoucherFileIds?.length) return 'shown';
  return channel === 'XXZF' && state !== 3 && state !== 12 ? 'wanted' : 'none';
}

export const premiumWithTax = ({ applyTotalAmount, vesselTax }: Payment) =>
  Math.round((Number(applyTotalAmount ?? 0) + Number(vesselTax ?? 0)) * 100) / 100;
