import { effectOf, parseEndpoint } from '@/app/api/endpoint';
import { cashier } from '@/app/api/tables/cashier';

/** The paths of the services that the payment package uses. Some services take a value at the end of the path. */
export const paths = Object.fromEntries(
  Object.entries(cashier).map(([name, endpoint]) => [name, parseEndpoint(endpoint).path]),
) as Record<keyof typeof cashier, string>;

const pathsOfChanges = new Set(
  Object.values(cashier)
    .filter((endpoint) => effectOf(endpoint) === 'writes')
    .map((endpoint) => parseEndpoint(endpoint).path),
);
/** Whether a request to this path changes something on the platform. */
export const isChangePath = (path: string) => pathsOfChanges.has(path.split('?')[0]);
