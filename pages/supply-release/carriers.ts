import type { Carrier, Typed } from './sourceForm';

export const assignTypes = [
  { code: 1, name: '无上限' },
  { code: 2, name: '可承运上限' },
  { code: 3, name: '可承运车辆' },
] as const;

export const newCarrier = (): Carrier => ({
  assignType: 1,
  carQuota: 0,
  carQuotaSurplus: 0,
  cars: [],
  enterpriseId: '',
  enterpriseName: '',
  isErrEnt: false,
  isErrCarNum: false,
  isErrCars: false,
});

/** Returns the row with the change applied. Changing the type of limit clears the quota and the plates. */
export const withChange = (row: Carrier, change: Partial<Carrier>): Carrier => ({
  ...row,
  ...('assignType' in change && { cars: [], carQuota: 0 }),
  ...change,
});

/**
 * A carrier in the form for publishing a source, or a carrier of a published source, whose `assignType` is an object.
 */
type Row = { assignType: number | { code: number }; carQuota: Typed; cars: readonly unknown[] | null };

/**
 * Returns how many vehicles a carrier may provide, or undefined if there is no limit. If specific vehicles are listed,
 * their number is the limit.
 */
export function limitOf({ assignType, carQuota, cars }: Row) {
  const type = typeof assignType === 'number' ? assignType : assignType.code;
  if (type === 1) return undefined;
  return type === 3 ? (cars?.length ?? 0) : Number(carQuota) || 0;
}

/**
 * Whether a carrier's limit is higher than the total. The sum of all limits may be higher, because several carriers may
 * compete for the same load.
 */
export const isTooMuch = (row: Row, total: number) => (limitOf(row) ?? 0) > total;

/**
 * Returns the total minus the limits of all carriers (`left`), and how many vehicles still need a carrier (`open`):
 * none if a carrier without a limit can provide them.
 */
export function allocation(rows: readonly Row[], total: number) {
  const limits = rows.map(limitOf);
  const left = Math.max(0, total - limits.reduce<number>((sum, limit) => sum + (limit ?? 0), 0));
  return { left, open: limits.includes(undefined) ? 0 : left };
}

/** Returns the rows with their missing fields marked, or undefined if nothing is missing. */
export function withMissing(rows: Carrier[]): Carrier[] | undefined {
  const isMissing = ({ enterpriseId, assignType, carQuota, cars }: Carrier) => ({
    ent: !enterpriseId,
    count: assignType === 2 && !carQuota,
    cars: assignType === 3 && !cars.length,
  });
  if (!rows.some((row) => Object.values(isMissing(row)).includes(true))) return undefined;
  return rows.map((row) => {
    const { ent, count, cars } = isMissing(row);
    return {
      ...row,
      isErrEnt: row.isErrEnt || ent,
      isErrCarNum: row.isErrCarNum || count,
      isErrCars: row.isErrCars || cars,
    };
  });
}

/** Returns the carriers with their final quotas. Each carrier without a limit may take all vehicles that are left. */
export function assigned(rows: Carrier[], total: number): Carrier[] {
  const { left } = allocation(rows, total);
  return rows.map((row) => ({ ...row, carQuota: limitOf(row) ?? left }));
}
