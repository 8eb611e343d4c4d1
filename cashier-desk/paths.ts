import { addressOf } from '@/app/api/line';
import { cashier } from '@/app/api/tables/cashier';

/** Where the package's services are; a value of the path itself comes behind it. */
export const paths = Object.fromEntries(
  Object.entries(cashier).map(([name, line]) => [name, addressOf(line).path]),
) as Record<keyof typeof cashier, string>;
