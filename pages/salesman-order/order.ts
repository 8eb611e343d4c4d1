import type { Amount } from '@/app/utils';
import { type GoodsInfo, type LossTerms, type StoredOrderAddress } from '@/business/freight';

export type NamedItem = { id?: string; name?: string };
export type Person = { name?: string; mobile?: string };

/**
 * One of the two ways to specify how much of the freight is paid to the fuel card: as an amount per vehicle, or as a
 * percentage.
 */
export type OilCardAmountType = { code: number; name: string; desc: string; value: number };

export type OrderRow = {
  id?: string;
  orderId: string;
  orderNo?: string;
  status?: number;
  loadAddress?: string;
  unLoadAddress?: string;
  goodsTypeName?: string;
  packagingTypeName?: string;
  custName?: string;
  custMobile?: string;
  businessName?: string;
  businessMobile?: string;
  createTime?: string;
};

/** A transport order: its customer, places, goods, vehicles and prices. */
export type Order = LossTerms &
  GoodsInfo & {
    orderId?: string;
    orderNo?: string;
    status?: number;
    custId?: string;
    custName?: string;
    /** 1 = a person, any other number = a company. */
    custType?: number | string;
    avatarId?: string;
    businessName?: string;
    businessMobile?: string;
    followerVOList?: Person[] | null;
    contractNo?: string;
    contractName?: string;
    /** The cargo source from which the order was created. */
    sourceId?: string;
    sourceCode?: string;
    loadAddress?: StoredOrderAddress[] | null;
    unLoadAddress?: StoredOrderAddress[] | null;
    roadId?: string;
    roadName?: string;
    mileage?: Amount;
    oilConsumption?: Amount;
    operateCost?: Amount;
    roadAddressFromToId?: string;
    /** Text in the form "from => to". */
    roadAddressFromToDetail?: string;
    standardTime?: Amount;
    axisNumber?: Amount;
    expectedEmptyMileage?: Amount;
    expectedLoadMileage?: Amount;
    expectedCost?: Amount;
    /** 1 = ordinary, 2 = drop-and-hook: trailers are coupled and dropped on the way. */
    orderMode?: number;
    vehicleType?: NamedItem[] | null;
    vehicleLength?: NamedItem[] | null;
    orderStartTime?: string;
    orderEndTime?: string;
    weight?: Amount;
    weightUnit?: string;
    freightConsignorPer?: Amount;
    freightDriverPer?: Amount;
    /** The price for the vehicle owner, which a dispatcher enters. */
    freightCarownerPer?: Amount;
    freightUnit?: string;
    /** 1 if the freight includes tax. */
    isTax?: number;
    /** 1 if the freight is settled through the driver (司机代结运费). */
    isDaijie?: number;
    oilCardAmountType?: Partial<OilCardAmountType> | null;
    oilCardMoney?: Amount;
    goodsCostMoney?: Amount;
    messageCost?: Amount;
    remark?: string | null;
    updateName?: string;
    updateTime?: string;
  };

type OrderState = { name: string; variant: 'orange' | 'green' | 'grey' };

/** `nameInDetails` replaces the name on the details page, where a dispatched order counts as completed. */
export const orderStates: Record<string, (OrderState & { nameInDetails?: string }) | undefined> = {
  0: { name: '待调度', variant: 'orange' },
  1: { name: '已调度', variant: 'grey', nameInDetails: '已完成' },
  2: { name: '已取消', variant: 'grey' },
  3: { name: '已过期', variant: 'grey' },
  4: { name: '进行中', variant: 'green' },
};
