import { useStore } from '@/app/stores';
import type { Amount, EnumValue } from '@/app/utils';

/** Publishers pay the freight, and carriers receive it. */
export type CompanyRole = 'Publish' | 'Carriage';

/**
 * Returns the role for which a page was opened. Menus don't pass a role, so it then depends on the user's business
 * platform.
 */
export function useCompanyRole(routerFrom?: CompanyRole): CompanyRole {
  const { modCode } = useStore().userStore;
  return routerFrom ?? (modCode === 'cargoOwner' ? 'Publish' : 'Carriage');
}

/** The companies of a settlement: the user's own, and the other one if it is selected. */
export type CompanyParams =
  | { consignEnterpriseId: string; carryEnterpriseId?: string | number }
  | { carryEnterpriseId: string; consignEnterpriseId?: string | number };

/**
 * Returns the companies of a settlement as params for the lists: the user's own, and the other one if it is selected.
 */
export const toCompanyParams = (companyRole: CompanyRole, ownId: string, otherId?: string | number): CompanyParams =>
  companyRole === 'Publish'
    ? { consignEnterpriseId: ownId, carryEnterpriseId: otherId }
    : { carryEnterpriseId: ownId, consignEnterpriseId: otherId };

/** The states of a freight charge, a service fee or a bill, with the name and type of their tags. */
export const settlementStates: Record<number, [name: string, tagType: string] | undefined> = {
  0: ['未提交', 'orange'],
  1: ['待结算', 'orange'],
  2: ['已结算', 'default'],
};

export const stateTabs = [
  { name: '全部', code: '' },
  { name: '已结算', code: 2 },
  { name: '待结算', code: 1 },
] as const;

/** The costs of a waybill. Bills use different field names for some of the amounts. */
export type WaybillCost = {
  waybillId: string;
  carNo?: string;
  consignEnterpriseName?: string;
  carryEnterpriseName?: string;
  /** The states of the freight and of the service fee: see `settlementStates`. Bills use `state` instead. */
  freightState?: number;
  serviceState?: number;
  state?: EnumValue | null;
  startCity?: string;
  startDistrict?: string;
  endCity?: string;
  endDistrict?: string;
  netWeight?: Amount;
  weightUnit?: EnumValue<string> | null;
  freightConsignorPer?: Amount;
  freightUnit?: EnumValue<string> | null;
  freightMoney?: Amount;
  amount?: Amount;
  serviceMoney?: Amount;
  serviceCost?: Amount;
  servicePercentStr?: string;
  isTax?: EnumValue | null;
  createTime?: string;
  finishTime?: string | null;
};

/** Waybills that were settled together. */
export type Bill = {
  id: string;
  /** The company that was paid. */
  enterpriseName?: string;
  enterpriseNamePay?: string;
  amount?: Amount;
  /** One of the `settlementStates`. */
  state?: EnumValue | null;
  settlementTime?: string | null;
};
