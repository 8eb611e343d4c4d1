import { addressOf, kindOf } from '@/app/api/line';
import { cashier } from '@/app/api/tables/cashier';

/** Where the package's services are; a value of the path itself comes behind it. */
export const paths = Object.fromEntries(
  Object.entries(cashier).map(([name, line]) => [name, addressOf(line).path]),
) as Record<keyof typeof cashier, string>;

const changing = new Set(
  Object.values(cashier)
    .filter((line) => kindOf(line) === 'writes')
    .map((line) => addressOf(line).path),
);
/** Whether the platform changes something when it is asked this. */
export const isChange = (path: string) => changing.has(path.split('?')[0]);
