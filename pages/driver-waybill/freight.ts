import type { Amount } from '@/app/utils';
import { weightUnitOf } from '@/business/receipt';
import { stateCodes } from '@/business/waybill';
import { hasAmount } from '@/common';

/** Whether the waybill still has to be delivered. Its weight is unknown until delivery. */
const isUnderWay = (status?: number) =>
  status === stateCodes.toAccept || status === stateCodes.toLoad || status === stateCodes.onTheWay;

type Weighed = { status?: number; netWeight?: Amount; weightUnit?: string | null };

/** Returns the net weight measured at unloading. `none` lists the values that mean "no weight". */
export function netWeightOf({ status, netWeight, weightUnit }: Weighed, none: readonly string[]) {
  const unit = weightUnitOf(weightUnit);
  if (isUnderWay(status)) return `0.00${unit}`;
  const weight = String(netWeight ?? '');
  return none.includes(weight) ? '-' : `${weight}${unit}`;
}

type Paid = { status?: number; pricingType?: number; totalFeightFee?: Amount }; // sic

/** Returns the freight of a waybill, or dashes while it is unknown. */
export function freightOf({ status, pricingType, totalFeightFee }: Paid) {
  if (pricingType === 2) return '电话议价';
  if (isUnderWay(status)) return '--';
  return hasAmount(totalFeightFee) ? String(totalFeightFee) : '-';
}

/** Formats an amount in yuan; returns dashes if there is none. */
export const yuan = (amount?: Amount) => (hasAmount(amount) ? `${amount}元` : '--');
