import { type Amount, type CodeField, codeOf } from '@/app/utils';
import { weightUnitNameOf } from '@/business/receipt';
import { waybillStateCodes } from '@/business/waybill';
import type { WaybillDetails } from '@/business/waybill/waybillDetails';
import { hasAmount } from '@/common';

/** Whether the waybill still has to be delivered. Its weight is unknown until delivery. */
const isAwaitingDelivery = (status?: number) =>
  status === waybillStateCodes.awaitingAcceptance ||
  status === waybillStateCodes.awaitingLoading ||
  status === waybillStateCodes.inTransit;

type WeightFields = { status?: number; netWeight?: Amount; weightUnit?: CodeField<string> };

/** Returns the net weight measured at unloading. `emptyValues` lists the values that mean "no weight". */
export function formatNetWeight({ status, netWeight, weightUnit }: WeightFields, emptyValues: readonly string[]) {
  const unit = weightUnitNameOf(codeOf(weightUnit));
  if (isAwaitingDelivery(status)) return `0.00${unit}`;
  const weight = String(netWeight ?? '');
  return emptyValues.includes(weight) ? '-' : `${weight}${unit}`;
}

type FreightFields = Pick<WaybillDetails, 'status' | 'pricingType' | 'totalFeightFee'>; // sic

/** Returns the freight of a waybill, or dashes while it is unknown. */
export function formatFreight({ status, pricingType, totalFeightFee }: FreightFields) {
  if (pricingType === 2) return '电话议价';
  if (isAwaitingDelivery(status)) return '--';
  return hasAmount(totalFeightFee) ? String(totalFeightFee) : '-';
}

/** Formats an amount in yuan; returns dashes if there is none. */
export const formatYuanOrDashes = (amount?: Amount) => (hasAmount(amount) ? `${amount}元` : '--');
