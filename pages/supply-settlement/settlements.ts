import { useStore } from '@/app/stores';
import type { Amount } from '@/app/utils';

/** Publishers pay the freight, carriers get it. */
export type Side = 'Publish' | 'Carriage';

/** The side that a page was opened for; a menu names none, then the user's business says it. */
export function useSide(routerFrom?: Side): Side {
  const { modCode } = useStore().userStore;
  return routerFrom ?? (modCode === 'cargoOwner' ? 'Publish' : 'Carriage');
}

/** The two companies of a settlement as the lists ask for them: the user's own, and the other one when it is chosen. */
export const companiesOf = (side: Side, own?: string, other?: string | number) =>
  side === 'Publish'
    ? { consignEnterpriseId: own, carryEnterpriseId: other }
    : { carryEnterpriseId: own, consignEnterpriseId: other };

/** How far a freight, a service fee or a bill is settled, and the look of its tag. */
export const settlementStates: Record<number, [name: string, tag: string] | undefined> = {
  0: ['未提交', 'orange'],
  1: ['待结算', 'orange'],
  2: ['已结算', 'default'],
};

export const stateTabs = [
  { name: '全部', code: '' },
  { name: '已结算', code: 2 },
  { name: '待结算', code: 1 },
] as const;

type Unit = { code?: string; name?: string } | null;

/** What one waybill costs; bills name some of the amounts differently. */
export type WaybillCost = {
  waybillId: string;
  carNo?: string;
  consignEnterpriseName?: string;
  carryEnterpriseName?: string;
  freightState?: number;
  serviceState?: number;
  state?: { code?: number } | null;
  startCity?: string;
  startDistrict?: string;
  endCity?: string;
  endDistrict?: string;
  netWeight?: Amount;
  weightUnit?: Unit;
  freightConsignorPer?: Amount;
  freightUnit?: Unit;
  freightMoney?: Amount;
  amount?: Amount;
  serviceMoney?: Amount;
  serviceCost?: Amount;
  servicePercentStr?: string;
  isTax?: { code?: number; name?: string } | null;
  createTime?: string;
  finishTime?: string | null;
};

/** Waybills that were settled together. */
export type Bill = {
  id: string;
  /** Who was paid. */
  enterpriseName?: string;
  enterpriseNamePay?: string;
  amount?: Amount;
  state?: { code?: number } | null;
  settlementTime?: string | null;
};
