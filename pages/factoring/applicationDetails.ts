import type { Amount, EnumValue } from '@/app/utils';
import { type StoredFileIds, toFileIds } from '@/common';

import type { ApplicationRecord } from './apiTypes';
import type { VehicleRecord } from './draft';
import type { InsuranceItem } from './insuranceTypes';

type StateCode = string | number | undefined;

/** The cost of an application and how it is paid. */
export type Payment = {
  applyTotalAmount?: Amount;
  vesselTax?: Amount;
  businessAmount?: Amount;
  forceAmount?: Amount;
  appendAmount?: Amount;
  /** BLZF = factoring, XXZF = a transfer outside the platform. */
  channelTypeCode?: EnumValue<string>;
  /** SUPERVISE or FACTORING. */
  accountMode?: string;
  payVoucherFileIds?: StoredFileIds;
  payOrderNo?: string;
};

export type CoverageItem = { insuranceName?: string; sumInsured?: Amount };
/** The insurer's prices, once they have been set: the total price and the coverage of each type of insurance. */
export type Quotation = {
  allTotalAmount?: Amount;
  mandatoryInsurance?: CoverageItem[];
  businessInsurance?: CoverageItem[];
  appendInsurance?: CoverageItem[];
};

/**
 * An application with everything that the platform knows about it. The photos of the vehicle licence are in `vehicleDTO`
 * as `vehicleFrontFileId` and `vehicleBackFileId`, or in `vehicleInfo` as `vehicleFrontFile` and `vehicleOtherFile`.
 */
export type ApplicationDetails = Quotation & {
  applyResponse?: Partial<ApplicationRecord>;
  vehicleDTO?: VehicleRecord & { vehicleFrontFileId?: string; vehicleBackFileId?: string };
  vehicleInfo?: VehicleRecord;
  insuranceTypeDTOS?: InsuranceItem[];
  paymentDTO?: Payment;
};

const accountModeNames: Partial<Record<string, string>> = { SUPERVISE: '监管账户', FACTORING: '保理账户' };
/** Returns the name of the account that is used for a payment through factoring. Other payments have none. */
export const accountModeNameOf = ({ channelTypeCode, accountMode = '' }: Payment) =>
  channelTypeCode?.code === 'BLZF' ? accountModeNames[accountMode] : undefined;

/** Returns whether the page shows the vouchers, asks for them, or has no field for them. */
export function voucherModeOf({ channelTypeCode, payVoucherFileIds }: Payment, state?: StateCode) {
  const channel = channelTypeCode?.code;
  if (state === 'AGENCY_REJECT' || (channel !== 'BLZF' && channel !== 'XXZF')) return 'none';
  if (toFileIds(payVoucherFileIds).length) return 'shown';
  return channel === 'XXZF' && state !== 3 && state !== 12 ? 'requested' : 'none';
}

/** The stage of an application: waiting for a quote, to be paid, being paid, or paid and with the insurer. */
export type Stage = 'quote' | 'pay' | 'payment' | 'premium';

/**
 * Returns the stage that the detail page shows. `isFromUnpaidList` is true if the page was opened from the list of
 * unpaid applications.
 */
export function stageOf(
  { paymentDTO, allTotalAmount }: ApplicationDetails,
  state: StateCode,
  isFromUnpaidList: boolean,
): Stage {
  if (state === 'TO_BE_QUOTATION' || state === 'CANCEL' || state === 4) return 'quote';
  if (state === 13 || (isFromUnpaidList && !paymentDTO?.channelTypeCode?.code)) return 'pay';
  const hasVoucherField = Boolean(paymentDTO) && voucherModeOf(paymentDTO ?? {}, state) !== 'none';
  if (state === 'TO_BE_INSURED' && allTotalAmount && !hasVoucherField) return 'premium';
  return paymentDTO ? 'payment' : 'quote';
}

export const calculatePremiumWithTax = ({ applyTotalAmount, vesselTax }: Payment) =>
  Math.round((Number(applyTotalAmount ?? 0) + Number(vesselTax ?? 0)) * 100) / 100;
