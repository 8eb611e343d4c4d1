import { isTooMuch, limitOf } from './carriers';

type Coded = { code: number; name?: string; value?: number };
type LockedPlate = { carId?: string | null; carNo: string; isLock?: Coded | null };

/** A carrier of a published source: the vehicles that it may provide, and how many it has signed up. */
export type QuotaRow = {
  id: string;
  enterpriseId?: string;
  enterpriseName?: string;
  /** 1 = no limit, 2 = up to `carQuota` vehicles, 3 = the vehicles in `cars`. */
  assignType: Coded;
  carQuota: number | string;
  carQuotaSur: number;
  carQuotaSurplus?: number;
  cars: LockedPlate[] | null;
  isErrCarNum?: boolean;
  isErrCars?: boolean;
};

/** Whether a carrier's limit is lower than the number of vehicles that it has already signed up. */
const hasTooFew = (row: QuotaRow) => (limitOf(row) ?? Infinity) < row.carQuotaSur;

/** Whether the platform has locked a plate. Locked plates can't be removed. */
export const isLocked = ({ isLock }: LockedPlate) => isLock?.code === 2;
export const newPlate = (carNo: string): LockedPlate => ({
  carId: null,
  carNo,
  isLock: { code: 1, name: '未锁住', value: 1 },
});

/** Changes the type of a carrier's limit. The values for the new type start out empty, except for locked plates. */
export const withType = (row: QuotaRow, code: number): QuotaRow =>
  row.assignType.code === code
    ? row
    : {
        ...row,
        assignType: { ...row.assignType, code, value: code },
        ...(code === 3 && { cars: (row.cars ?? []).filter(isLocked) }),
        ...(code === 2 && { carQuota: '' }),
      };

type Checked = { rows?: QuotaRow[]; problem?: string };

/**
 * Returns what is wrong with the quotas: either `rows`, in which the first carrier without a number or plate is marked,
 * or a message in `problem`.
 */
export function checkQuotas(rows: QuotaRow[], total: number): Checked {
  const empty = rows.findIndex((row) => limitOf(row) === 0);
  if (empty >= 0) {
    const marks = (row: QuotaRow) => ({
      isErrCarNum: row.assignType.code === 2,
      isErrCars: row.assignType.code === 3,
    });
    return { rows: rows.map((row, index) => (index === empty ? { ...row, ...marks(row) } : row)) };
  }
  if (rows.some(hasTooFew)) return { problem: '单条指定车辆数不能小于单条已报名车数' };
  return rows.some((row) => isTooMuch(row, total)) ? { problem: '单条指定车辆数不能大于总车数' } : {};
}

/** Returns why a new total can't be saved. `tip` is shown in a toast, `box` in a dialog. */
export function totalProblem(total: string | number, signed: number, rows: QuotaRow[]): { tip?: string; box?: string } {
  if (String(total).trim() === '') return { tip: '请填写总需车辆数' };
  if (!Number(total)) return { tip: '总需车辆数不能为 0' };
  if (Number(total) < signed) {
    return rows.length ? { box: '修改车辆数不能小于总报名车数' } : { tip: '修改总车数小于已报名车辆数' };
  }
  for (const row of rows) {
    if (isTooMuch(row, Number(total))) return { box: '单条车辆数不能大于总需要车辆数' };
    if (hasTooFew(row)) return { box: '单条车辆数不能小于单条已报车辆数' };
  }
  return {};
}

/** Returns the rows in the platform's format: the types as codes, the vehicles as plates. */
export const sentRows = (rows: QuotaRow[]) =>
  rows.map(({ assignType, cars, ...row }) => ({
    ...row,
    ...(assignType.code === 3 && { carQuota: cars?.length ?? 0 }),
    assignType: assignType.code,
    cars: (cars ?? []).map(({ carNo }) => carNo),
  }));
