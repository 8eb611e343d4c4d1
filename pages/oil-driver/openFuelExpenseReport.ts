import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { requireData } from '@/app/request';

import type { ShellOrder } from './apiTypes';

type FuelPurchase = Pick<ShellOrder, 'oilCount' | 'amount' | 'oilPrice'>;

/** Opens the expense report for a fuel purchase. From there, the driver returns to the page `routerFrom`. */
export async function openFuelExpenseReport({ oilCount, amount, oilPrice }: FuelPurchase, routerFrom: string) {
  const reply = await requireData(api.fleet.getOilCostType({}));
  if (!reply.success) return tip(reply.msg);
  const { costTypeId, typeName } = reply.data;
  goTo('DriverAddOilReport', {
    routerFrom,
    data: { code: 'oilCost', costTypeId, name: typeName },
    oilInfo: { oilCount, amount, price: oilPrice },
  });
}
