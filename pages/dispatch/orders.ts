import { closeFlowAndGoTo } from '@/app/navigation';
import type { Amount, EnumValue } from '@/app/utils';
import type { FreightAddress, LossTerms } from '@/business/freight';

type NamedItem = { id?: string; name?: string };
type Person = { name?: string; mobile?: string };

/** The fields that a transport order has both in lists and on its details page. */
type OrderBase = {
  orderId: string;
  /** 1 = ordinary, 2 = drop-and-hook: trailers are coupled and dropped on the way. */
  orderMode?: number;
  status?: number;
  custName?: string;
  businessName?: string;
  goodsTypeId?: string;
  goodsTypeName?: string;
  packagingTypeId?: string;
  packagingTypeName?: string;
  weight?: Amount;
  weightUnit?: string;
  freightConsignorPer?: Amount;
  freightUnit?: string;
};

export type OrderRow = OrderBase & {
  createTime?: string;
  loadAddressAlias?: string;
  loadAddressDetails?: string;
  loadAddress?: string;
  unLoadAddressAlias?: string;
  unLoadAddressDetails?: string;
  unLoadAddress?: string;
  /** The part of the weight for which no vehicle has been dispatched yet. */
  progress?: Amount;
};

export type Order = OrderBase &
  LossTerms & {
    orderNo?: string;
    waybillNo?: string;
    orderStartTime?: string;
    orderEndTime?: string;
    contractNo?: string;
    contractName?: string;
    /** The cargo source from which the order was created. */
    sourceId?: string;
    sourceCode?: string;
    startAddress?: string;
    endAddress?: string;
    goodsName?: string;
    weightTotal?: Amount;
    custId?: string;
    /** 1 = a person, 2 = a company. */
    custType?: number | string;
    /** 1 = the cargo owner, 2 = a freight agent (信息部). */
    consignorType?: number | string;
    businessMobile?: string;
    followerVOList?: Person[] | null;
    freightDriverPer?: Amount;
    freightCarownerPer?: Amount;
    isTax?: number;
    isDaijie?: number;
    oilCardMoney?: Amount;
    oilCardAmountType?: EnumValue | null;
    goodsCostMoney?: Amount;
    messageCost?: Amount;
    vehicleType?: NamedItem[] | null;
    vehicleLength?: NamedItem[] | null;
    createrName?: string; // sic
    createMobile?: string;
    standardTime?: Amount;
    remark?: string | null;
    loadAddress?: FreightAddress[] | null;
    unLoadAddress?: FreightAddress[] | null;
  };

/**
 * Opens the list of orders to be dispatched. Depending on the user, this is the home page, a tab of the home page or a
 * separate page.
 */
export const openOrderList = () => closeFlowAndGoTo('CarDispatchMain', 'DispatchHomeTab');

/** `tagType` is the style of the label. */
export const orderStates: Record<number, { name: string; tagType: string } | undefined> = {
  0: { name: '待调度', tagType: 'orange' },
  4: { name: '进行中', tagType: 'success' },
  1: { name: '完成调度', tagType: 'default' },
  2: { name: '已取消', tagType: 'default' },
  3: { name: '已过期', tagType: 'default' },
};

/** Returns the text for a contract's quantity. A quantity below 1 means that there is no limit. */
export function formatTotalWeight(weightTotal?: Amount) {
  if (weightTotal == null) return '--';
  return Math.trunc(Number(weightTotal)) ? String(weightTotal) : '不限量';
}

/** Returns the weight for which vehicles have already been dispatched, rounded to hide floating-point errors. */
export const dispatchedWeightOf = ({ weight, progress }: OrderRow) =>
  Number((Number(weight ?? 0) - Number(progress ?? 0)).toFixed(3));
