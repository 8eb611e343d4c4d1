import type { Amount } from '@/app/utils';
import { weightUnitOf } from '@/business/receipt';
import { stateCodes } from '@/business/waybill';
import { hasAmount } from '@/common';

/** Until the waybill is delivered its weight is not known. */
const isUnderWay = (status?: number) =>
  status === stateCodes.toAccept || status === stateCodes.toLoad || status === stateCodes.onTheWay;

type Weighed = { status?: number; netWeight?: Amount; weightUnit?: string | null };

/** The net weight found at unloading; `none` lists the texts that stand for no weight. */
export function netWeightOf({ status, netWeight, weightUnit }: Weighed, none: readonly string[]) {
  const unit = weightUnitOf(weightUnit);
  if (isUnderWay(status)) return `0.00${unit}`;
  const weight = String(netWeight ?? '');
  return none.includes(weight) ? '-' : `${weight}${unit}`;
}

type Paid = { status?: number; pricingType?: number; totalFeightFee?: Amount }; // sic

/** The freight of a waybill, as far as it is known. */
export function freightOf({ status, pricingType, totalFeightFee }: Paid) {
  if (pricingType === 2) return '电话议价';
  if (isUnderWay(status)) return '--';
  return hasAmount(totalFeightFee) ? String(totalFeightFee) : '-';
}

/** An amount in yuan, or the sign for none. */
export const yuan = (amount?: Amount) => (hasAmount(amount) ? `${amount}元` : '--');
