import { goOnTo } from '@/app/navigation';
import type { Amount } from '@/app/utils';
import type { FreightAddress, LossTerms } from '@/business/freight';

type Named = { id?: string; name?: string };
type Person = { name?: string; mobile?: string };

/** What the lists and the detail of a transport order have in common. */
type OrderBase = {
  orderId: string;
  /** 1 ordinary, 2 drop-and-hook. */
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
  /** What of the weight still waits for vehicles. */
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
    /** The cargo source of which the order was made. */
    sourceId?: string;
    sourceCode?: string;
    startAddress?: string;
    endAddress?: string;
    goodsName?: string;
    weightTotal?: Amount;
    custId?: string;
    /** 1 a person, anything else an enterprise. */
    custType?: number | string;
    /** 1 owner of the goods, 2 an information department. */
    consignorType?: number | string;
    businessMobile?: string;
    followerVOList?: Person[] | null;
    freightDriverPer?: Amount;
    freightCarownerPer?: Amount;
    isTax?: number;
    isDaijie?: number;
    oilCardMoney?: Amount;
    oilCardAmountType?: { code?: number } | null;
    goodsCostMoney?: Amount;
    messageCost?: Amount;
    vehicleType?: Named[] | null;
    vehicleLength?: Named[] | null;
    createrName?: string; // sic
    createMobile?: string;
    standardTime?: Amount;
    remark?: string | null;
    loadAddress?: FreightAddress[] | null;
    unLoadAddress?: FreightAddress[] | null;
  };

/** The orders to be sent off, wherever this user has them: his home, its tab or a page of their own. */
export const openOrders = () => goOnTo('CarDispatchMain', 'DispatchHomeTab');

/** `tag` is the look of the label. */
export const orderStates: Record<number, { name: string; tag: string } | undefined> = {
  0: { name: '待调度', tag: 'orange' },
  4: { name: '进行中', tag: 'success' },
  1: { name: '完成调度', tag: 'default' },
  2: { name: '已取消', tag: 'default' },
  3: { name: '已过期', tag: 'default' },
};

/** An open order can be changed, and vehicles can be sent for it. */
export const isOpen = ({ status }: OrderBase) => status === 0 || status === 4;

/** The quantity of a contract; below one whole unit there is no limit. */
export function totalText(weightTotal?: Amount) {
  if (weightTotal == null) return '--';
  return Math.trunc(Number(weightTotal)) ? String(weightTotal) : '不限量';
}

/** What vehicles have taken over already, without the noise of binary fractions. */
export const sentWeight = ({ weight, progress }: OrderRow) =>
  Number((Number(weight ?? 0) - Number(progress ?? 0)).toFixed(3));
