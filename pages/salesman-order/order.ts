import type { Amount } from '@/app/utils';
import { type GoodsInfo, type LossTerms, type OrderPoint } from '@/business/freight';

export type Named = { id?: string; name?: string };
export type Person = { name?: string; mobile?: string };

/** How the share of a freight that goes onto an oil card is given. */
export type OilCardType = { code: number; name: string; desc: string; value: number };

export type OrderRow = {
  id?: string;
  orderId: string;
  orderNo?: string;
  status?: number | string;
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

/** A transport order: for whom, from where to where, what, on which vehicles and for how much. */
export type Order = LossTerms &
  GoodsInfo & {
    orderId?: string;
    orderNo?: string;
    status?: number | string;
    custId?: string;
    custName?: string;
    /** 1 a person, anything else an enterprise. */
    custType?: number | string;
    avatarId?: string;
    businessName?: string;
    businessMobile?: string;
    followerVOList?: Person[] | null;
    contractNo?: string;
    contractName?: string;
    /** The cargo source of which the order was made. */
    sourceId?: string;
    sourceCode?: string;
    loadAddress?: OrderPoint[] | null;
    unLoadAddress?: OrderPoint[] | null;
    roadId?: string;
    roadName?: string;
    mileage?: Amount;
    oilConsumption?: Amount;
    operateCost?: Amount;
    roadAddressFromToId?: string;
    /** "from => to". */
    roadAddressFromToDetail?: string;
    standardTime?: Amount;
    axisNumber?: Amount;
    expectedEmptyMileage?: Amount;
    expectedLoadMileage?: Amount;
    expectedCost?: Amount;
    /** 1 ordinary, 2 drop-and-hook. */
    orderMode?: number;
    vehicleType?: Named[] | null;
    vehicleLength?: Named[] | null;
    orderStartTime?: string;
    orderEndTime?: string;
    weight?: Amount;
    weightUnit?: string;
    freightConsignorPer?: Amount;
    freightDriverPer?: Amount;
    /** Agreed by a dispatcher. */
    freightCarownerPer?: Amount;
    freightUnit?: string;
    /** 1 with tax. */
    isTax?: number;
    /** 1 the driver settles the freight for the owner. */
    isDaijie?: number;
    oilCardAmountType?: Partial<OilCardType> | null;
    oilCardMoney?: Amount;
    goodsCostMoney?: Amount;
    messageCost?: Amount;
    remark?: string | null;
    updateName?: string;
    updateTime?: string;
  };

type State = { name: string; look: 'orange' | 'green' | 'grey' };

/** The detail calls a dispatched order done. */
export const orderStates: Record<string, (State & { inDetail?: string }) | undefined> = {
  0: { name: '待调度', look: 'orange' },
  1: { name: '已调度', look: 'grey', inDetail: '已完成' },
  2: { name: '已取消', look: 'grey' },
  3: { name: '已过期', look: 'grey' },
  4: { name: '进行中', look: 'green' },
};

/** Orders that wait or are under way can still be changed. */
export const isOpen = ({ status }: Pick<Order, 'status'>) => ['0', '4'].includes(String(status));
