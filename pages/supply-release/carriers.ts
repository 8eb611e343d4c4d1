import { type CodeField, codeOf } from '@/app/utils';
import { isLimitedByCount, isLimitedToNamedVehicles, vehicleLimitCodes } from '@/business/source';

import type { Carrier, InputValue } from './sourceForm';

export const limitTypeOptions = [
  { code: vehicleLimitCodes.unlimited, name: '无上限' },
  { code: vehicleLimitCodes.count, name: '可承运上限' },
  { code: vehicleLimitCodes.namedVehicles, name: '可承运车辆' },
] as const;

export const createCarrier = (): Carrier => ({
  assignType: vehicleLimitCodes.unlimited,
  carQuota: 0,
  carQuotaSurplus: 0,
  cars: [],
  enterpriseId: '',
  enterpriseName: '',
  isErrEnt: false,
  isErrCarNum: false,
  isErrCars: false,
});

/** Returns the carrier with the change applied. Changing the type of limit clears the quota and the plates. */
export const withChange = (carrier: Carrier, change: Partial<Carrier>): Carrier => ({
  ...carrier,
  ...('assignType' in change && { cars: [], carQuota: 0 }),
  ...change,
});

/**
 * A carrier in the form for publishing a source, or a carrier of a published source, whose `assignType` is an object.
 */
type LimitFields = { assignType: CodeField; carQuota: InputValue; cars: readonly unknown[] | null };

/**
 * Returns how many vehicles a carrier may provide, or undefined if there is no limit. If specific vehicles are listed,
 * their number is the limit.
 */
export function limitOf(carrier: LimitFields) {
  if (codeOf(carrier.assignType) === vehicleLimitCodes.unlimited) return undefined;
  return isLimitedToNamedVehicles(carrier) ? (carrier.cars?.length ?? 0) : Number(carrier.carQuota) || 0;
}

/**
 * Whether a carrier's limit is higher than the total. The sum of all limits may be higher, because several carriers may
 * compete for the same load.
 */
export const exceedsTotal = (carrier: LimitFields, total: number) => (limitOf(carrier) ?? 0) > total;

/**
 * Returns the total minus the limits of all carriers (`remainingCount`), and how many vehicles still need a carrier
 * (`unassignedCount`): none if a carrier without a limit can provide them.
 */
export function calculateRemainingCounts(carriers: readonly LimitFields[], total: number) {
  const limits = carriers.map(limitOf);
  const remainingCount = Math.max(0, total - limits.reduce<number>((sum, limit) => sum + (limit ?? 0), 0));
  return { remainingCount, unassignedCount: limits.includes(undefined) ? 0 : remainingCount };
}

/** Returns the carriers with their missing fields marked, or undefined if nothing is missing. */
export function markMissingFields(carriers: Carrier[]): Carrier[] | undefined {
  const missingFieldFlagsOf = (carrier: Carrier) => ({
    isEnterpriseMissing: !carrier.enterpriseId,
    isCountMissing: isLimitedByCount(carrier) && !carrier.carQuota,
    areCarsMissing: isLimitedToNamedVehicles(carrier) && !carrier.cars.length,
  });
  if (!carriers.some((carrier) => Object.values(missingFieldFlagsOf(carrier)).includes(true))) return undefined;
  return carriers.map((carrier) => {
    const { isEnterpriseMissing, isCountMissing, areCarsMissing } = missingFieldFlagsOf(carrier);
    return {
      ...carrier,
      isErrEnt: carrier.isErrEnt || isEnterpriseMissing,
      isErrCarNum: carrier.isErrCarNum || isCountMissing,
      isErrCars: carrier.isErrCars || areCarsMissing,
    };
  });
}

/** Returns the carriers with their final quotas. Each carrier without a limit may take all vehicles that are left. */
export function assignQuotas(carriers: Carrier[], total: number): Carrier[] {
  const { remainingCount } = calculateRemainingCounts(carriers, total);
  return carriers.map((carrier) => ({ ...carrier, carQuota: limitOf(carrier) ?? remainingCount }));
}
