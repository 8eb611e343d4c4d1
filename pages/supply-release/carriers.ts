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

/** A row with a change; another type starts anew. */
export const withChange = (row: Carrier, change: Partial<Carrier>): Carrier => ({
  ...row,
  ...('assignType' in change && { cars: [], carQuota: 0 }),
  ...change,
});

/** A carrier on the release form, or one of a published source, which has its type as a record. */
type Row = { assignType: number | { code: number }; carQuota: Typed; cars: readonly unknown[] | null };

/** How many vehicles a carrier may bring; those that are named are their own count. Nothing when it has no limit. */
export function limitOf({ assignType, carQuota, cars }: Row) {
  const type = typeof assignType === 'number' ? assignType : assignType.code;
  if (type === 1) return undefined;
  return type === 3 ? (cars?.length ?? 0) : Number(carQuota) || 0;
}

/** Each carrier is held against the total on its own: several may compete for a place. */
export const isTooMuch = (row: Row, total: number) => (limitOf(row) ?? 0) > total;

/** How a total is shared out: what is `left` for carriers without a limit, and `open` where there are none of these. */
export function allocation(rows: readonly Row[], total: number) {
  const limits = rows.map(limitOf);
  const left = Math.max(0, total - limits.reduce<number>((sum, limit) => sum + (limit ?? 0), 0));
  return { left, open: limits.includes(undefined) ? 0 : left };
}

/** The rows with a mark at each field that is missing; nothing when all are there. */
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

/** What the form gets: who has no limit of his own may take all that is left. */
export function assigned(rows: Carrier[], total: number): Carrier[] {
  const { left } = allocation(rows, total);
  return rows.map((row) => ({ ...row, carQuota: limitOf(row) ?? left }));
}
