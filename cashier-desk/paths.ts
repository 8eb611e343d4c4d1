import { effectOf, parseEndpoint } from '@/app/api/line';
import { cashier } from '@/app/api/tables/cashier';

/** The paths of the services that the payment package uses. Some services take a value at the end of the path. */
export const paths = Object.fromEntries(
  Object.entries(cashier).map(([name, line]) => [name, parseEndpoint(line).path]),
) as Record<keyof typeof cashier, string>;

const changing = new Set(
  Object.values(cashier)
    .filter((line) => effectOf(line) === 'writes')
    .map((line) => parseEndpoint(line).path),
);
/** Whether a request to this path changes something on the platform. */
export const isChange = (path: string) => changing.has(path.split('?')[0]);
