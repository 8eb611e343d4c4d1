import {
  type CarrierPlate,
  isLimitedByCount,
  isLimitedToNamedVehicles,
  type SourceCarrier,
  vehicleLimitCodes,
} from '@/business/source';

import { exceedsTotal, limitOf } from './carriers';

/** A carrier of a published source, while the publisher changes its limit. */
export type CarrierQuota = Omit<SourceCarrier, 'carQuota'> & {
  /** Empty until the user types a number. */
  carQuota: number | string;
  isErrCarNum?: boolean;
  isErrCars?: boolean;
};

/** Whether a carrier's limit is lower than the number of vehicles that it has already signed up. */
const isBelowSignedUpCount = (quota: CarrierQuota) => (limitOf(quota) ?? Infinity) < quota.carQuotaSur;

/** Whether the platform has locked a plate. Locked plates can't be removed. */
export const isLocked = ({ isLock }: CarrierPlate) => isLock?.code === 2;
export const createPlate = (carNo: string): CarrierPlate => ({
  carId: null,
  carNo,
  isLock: { code: 1, name: '未锁住', value: 1 },
});

/** Changes the type of a carrier's limit. The values for the new type start out empty, except for locked plates. */
export const withLimitType = (quota: CarrierQuota, code: number): CarrierQuota =>
  quota.assignType.code === code
    ? quota
    : {
        ...quota,
        assignType: { ...quota.assignType, code, value: code },
        ...(code === vehicleLimitCodes.namedVehicles && { cars: (quota.cars ?? []).filter(isLocked) }),
        ...(code === vehicleLimitCodes.count && { carQuota: '' }),
      };

type QuotaErrors = { markedQuotas?: CarrierQuota[]; errorMessage?: string };

/**
 * Returns what is wrong with the quotas: either `markedQuotas`, in which the first carrier without a number or plate is
 * marked, or a message in `errorMessage`.
 */
export function checkQuotas(quotas: CarrierQuota[], total: number): QuotaErrors {
  const emptyIndex = quotas.findIndex((quota) => limitOf(quota) === 0);
  if (emptyIndex >= 0) {
    const errorMarksOf = (quota: CarrierQuota) => ({
      isErrCarNum: isLimitedByCount(quota),
      isErrCars: isLimitedToNamedVehicles(quota),
    });
    return {
      markedQuotas: quotas.map((quota, index) => (index === emptyIndex ? { ...quota, ...errorMarksOf(quota) } : quota)),
    };
  }
  if (quotas.some(isBelowSignedUpCount)) return { errorMessage: '单条指定车辆数不能小于单条已报名车数' };
  return quotas.some((quota) => exceedsTotal(quota, total)) ? { errorMessage: '单条指定车辆数不能大于总车数' } : {};
}

/** Returns why a new total can't be saved. `toast` is shown in a toast, `dialog` in a dialog. */
export function validateTotal(
  total: string | number,
  signedUpCount: number,
  quotas: CarrierQuota[],
): { toast?: string; dialog?: string } {
  if (String(total).trim() === '') return { toast: '请填写总需车辆数' };
  if (!Number(total)) return { toast: '总需车辆数不能为 0' };
  if (Number(total) < signedUpCount) {
    return quotas.length ? { dialog: '修改车辆数不能小于总报名车数' } : { toast: '修改总车数小于已报名车辆数' };
  }
  for (const quota of quotas) {
    if (exceedsTotal(quota, Number(total))) return { dialog: '单条车辆数不能大于总需要车辆数' };
    if (isBelowSignedUpCount(quota)) return { dialog: '单条车辆数不能小于单条已报车辆数' };
  }
  return {};
}

/** Returns the quotas in the platform's format: the types as codes, the vehicles as plates. */
export const toPlatformQuotas = (quotas: CarrierQuota[]) =>
  quotas.map(({ assignType, cars, ...quota }) => ({
    ...quota,
    ...(isLimitedToNamedVehicles({ assignType }) && { carQuota: cars?.length ?? 0 }),
    assignType: assignType.code,
    cars: (cars ?? []).map(({ carNo }) => carNo),
  }));
