import type { Carrier } from './sourceForm';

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

/** A row with a change; named vehicles are their own count, and another type starts anew. */
export function withChange(row: Carrier, change: Partial<Carrier>): Carrier {
  const next = { ...row, ...('assignType' in change && { cars: [], carQuota: 0 }), ...change };
  return next.assignType === 3 ? { ...next, carQuota: next.cars.length } : next;
}

const isLimited = ({ assignType }: Carrier) => assignType !== 1;

/** How the total is shared out. Each row is held against the total on its own: carriers may compete for a place. */
export function allocation(rows: Carrier[], total: number) {
  const limited = rows.filter(isLimited);
  const sum = limited.reduce((all, { carQuota }) => all + Number(carQuota), 0);
  return {
    isTooMuch: limited.some(({ carQuota }) => Number(carQuota) > total),
    hasUnlimited: limited.length < rows.length,
    unassigned: Math.max(0, total - sum),
  };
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
  const { unassigned } = allocation(rows, total);
  return rows.map((row) => (isLimited(row) ? row : { ...row, carQuota: unassigned }));
}
