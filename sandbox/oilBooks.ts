import { type Call } from './answers';
import { type Row } from './data';

/** Money in yuan without the dust of binary fractions. */
export const cents = (money: number) => Math.round(money * 100) / 100;
export const signed = (money: number) => money.toFixed(2);
export const codeOf = (value: unknown) => (value as { code?: number } | undefined)?.code;
/** Whether a record has one of the codes that a filter asks for; no codes ask for all. */
export const chosen = (list: string | undefined, code: unknown) => !list || list.split(',').includes(String(code));
export const within = ({ startTime, endTime }: Call['params'], time: unknown) =>
  (!startTime || startTime <= String(time)) && (!endTime || String(time) <= endTime);
export const sumOf = (rows: Row[], field: string) =>
  cents(rows.reduce((sum, one) => sum + Math.abs(Number(one[field])), 0));
