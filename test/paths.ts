/*
 * Turns the app's endpoint tables into a lookup of URL paths by service and method, so that tests
 * use the same paths as the app. Each endpoint is parsed and only its path is kept, while the file
 * service's paths are added as they are.
 */
import { parseEndpoint, type ServiceTable } from '@/app/api/endpoint';
import { endpoints } from '@/app/api/tables';
import { allianceOrder } from '@/app/api/tables/allianceOrder';
import { cashier } from '@/app/api/tables/cashier';
import { custLegal } from '@/app/api/tables/custLegal';
import { fileServicePaths } from '@/app/api/tables/file';
import { lendivaDriverTable as lendivaDriver, lendivaTable as lendiva } from '@/app/api/tables/lendiva';
import { tradeGoods } from '@/app/api/tables/tradeGoods';

export const allEndpoints = { ...endpoints, allianceOrder, cashier, custLegal, lendiva, lendivaDriver, tradeGoods };
/**
 * Object.fromEntries loses the exact keys. This type restores them, so a misspelled service or
 * method fails to compile.
 */
type PathsByService = {
  readonly [Service in keyof typeof allEndpoints]: { readonly [Name in keyof (typeof allEndpoints)[Service]]: string };
};

const pathsOf = (table: ServiceTable) =>
  Object.fromEntries(Object.entries(table).map(([name, endpoint]) => [name, parseEndpoint(endpoint).path]));

/** The path of each API method. Arguments in the path have to be appended: `${paths.message.getMessageGroup}U1`. */
export const paths = {
  ...(Object.fromEntries(
    Object.entries(allEndpoints).map(([service, table]) => [service, pathsOf(table)]),
  ) as PathsByService),
  files: fileServicePaths,
};
