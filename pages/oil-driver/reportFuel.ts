import { api } from '@/app/api';
import { goTo } from '@/app/navigation';

type Refuel = Partial<Record<'oilCount' | 'amount' | 'oilPrice', number | string>>;

/** Opens the report of what a refuel has cost; from there the driver comes back to the page `routerFrom`. */
export async function reportFuel({ oilCount, amount, oilPrice }: Refuel, routerFrom: string) {
  const reply = await api.fleet.getOilCostType<{ costTypeId?: string; typeName?: string }>({});
  const { costTypeId, typeName } = (reply.success && reply.data) || {};
  goTo('DriverAddOilReport', {
    routerFrom,
    data: { code: 'oilCost', costTypeId, name: typeName },
    oilInfo: { oilCount, amount, price: oilPrice },
  });
}
