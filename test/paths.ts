import { parseEndpoint, type ServiceTable } from '@/app/api/line';
import { tables } from '@/app/api/tables';
import { allianceOrder } from '@/app/api/tables/allianceOrder';
import { cashier } from '@/app/api/tables/cashier';
import { custLegal } from '@/app/api/tables/custLegal';
import { filePaths } from '@/app/api/tables/file';
import { lendivaDriverTable as lendivaDriver, lendivaTable as lendiva } from '@/app/api/tables/lendiva';
import { tradeGoods } from '@/app/api/tables/tradeGoods';

const all = { ...tables, allianceOrder, cashier, custLegal, lendiva, lendivaDriver, tradeGoods };
type Paths = { readonly [Space in keyof typeof all]: { readonly [Name in keyof (typeof all)[Space]]: string } };

const pathsOf = (table: ServiceTable) =>
  Object.fromEntries(Object.entries(table).map(([name, line]) => [name, parseEndpoint(line).path]));

/** The path of each API method. Arguments in the path have to be appended: `${paths.message.getMessageGroup}U1`. */
export const paths = {
  ...(Object.fromEntries(Object.entries(all).map(([space, table]) => [space, pathsOf(table)])) as Paths),
  files: filePaths,
};
