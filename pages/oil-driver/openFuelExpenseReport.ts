import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { requireData } from '@/app/request';

type FuelPurchase = Partial<Record<'oilCount' | 'amount' | 'oilPrice', number | string>>;

/** Opens the expense report for a fuel purchase. From there, the driver returns to the page `routerFrom`. */
export async function openFuelExpenseReport({ oilCount, amount, oilPrice }: FuelPurchase, routerFrom: string) {
  const reply = await requireData(api.fleet.getOilCostType<{ costTypeId?: string; typeName?: string }>({}));
  if (!reply.success) return tip(reply.msg);
  const { costTypeId, typeName } = reply.data;
  goTo('DriverAddOilReport', {
    routerFrom,
    data: { code: 'oilCost', costTypeId, name: typeName },
    oilInfo: { oilCount, amount, price: oilPrice },
  });
}
