import type { Amount } from '@/app/utils';
import { fileIds, type KeptFiles } from '@/common';

import type { ApplyRecord, Coded } from './application';
import type { InsuranceItem } from './types';

type State = string | number | undefined;

/** What an application costs, and how it is paid. */
export type Payment = {
  applyTotalAmount?: Amount;
  vesselTax?: Amount;
  businessAmount?: Amount;
  forceAmount?: Amount;
  appendAmount?: Amount;
  channelTypeCode?: Coded<string> | null;
  accountMode?: string;
  payVoucherFileIds?: KeptFiles;
  payOrderNo?: string;
};

export type Cover = { insuranceName?: string; sumInsured?: Amount };
/** What the insurer asks, once he has set his price: in all, and for which covers of each kind. */
export type Premiums = {
  allTotalAmount?: Amount;
  mandatoryInsurance?: Cover[] | null;
  businessInsurance?: Cover[] | null;
  appendInsurance?: Cover[] | null;
};

export type ApplyDetail = Premiums & {
  applyResponse?: Partial<ApplyRecord> | null;
  insuranceTypeDTOS?: InsuranceItem[] | null;
  paymentDTO?: Payment | null;
};

const accountModes: Partial<Record<string, string>> = { SUPERVISE: '监管账户', FACTORING: '保理账户' };
/** The account from which factoring pays. */
export const accountModeOf = ({ channelTypeCode, accountMode = '' }: Payment) =>
  channelTypeCode?.code === 'BLZF' ? accountModes[accountMode] : undefined;

/** Whether the page shows vouchers, takes them, or has no place for them. */
export function vouchersOf({ channelTypeCode, payVoucherFileIds }: Payment, state?: State) {
  const channel = channelTypeCode?.code;
  if (state === 'AGENCY_REJECT' || (channel !== 'BLZF' && channel !== 'XXZF')) return 'none';
  if (fileIds(payVoucherFileIds).length) return 'shown';
  return channel === 'XXZF' && state !== 3 && state !== 12 ? 'wanted' : 'none';
}

/** How far an application has come: it is to be priced, to be paid, being paid, or paid and with the insurer. */
export type Stage = 'quote' | 'pay' | 'payment' | 'premium';

/** What the page of an application shows; `isListedToPay` says that the list of payments has opened it. */
export function stageOf({ paymentDTO, allTotalAmount }: ApplyDetail, state: State, isListedToPay: boolean): Stage {
  if (state === 'TO_BE_QUOTATION' || state === 'CANCEL' || state === 4) return 'quote';
  if (state === 13 || (isListedToPay && !paymentDTO?.channelTypeCode?.code)) return 'pay';
  const hasVouchers = Boolean(paymentDTO) && vouchersOf(paymentDTO ?? {}, state) !== 'none';
  if (state === 'TO_BE_INSURED' && allTotalAmount && !hasVouchers) return 'premium';
  return paymentDTO ? 'payment' : 'quote';
}

export const premiumWithTax = ({ applyTotalAmount, vesselTax }: Payment) =>
  Math.round((Number(applyTotalAmount ?? 0) + Number(vesselTax ?? 0)) * 100) / 100;
