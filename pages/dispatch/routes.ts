import { lazyScreens, type NoParams } from '@/app/navigation';
import type { PickedAddress } from '@/business/customers';
import type { FreightAddress } from '@/business/freight';

import type { PickedCar } from './cars';

/** An address, and which one of an order or a waybill it becomes: `addressTypeFlag` 1 loads, 2 unloads. */
type PlaceOfOrder = { addressDetail: FreightAddress; indexFlag?: number; addressTypeFlag?: number };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** The first tab of the dispatcher's home. */
    DispatchHomeTab: { isTab?: boolean };
    /** `cur` 1 starts with the order's waybills. The way back leads to the orders, or to the form in `routerFrom`. */
    DispatchOrderDetailAndWaybill: { orderId: string; cur?: number; routerFrom?: 'ImmediateSendSubmit' };
    DispatchOrderDetail: { orderId: string };
    /** `orderMode` 2 is drop-and-hook. With `routerFrom` the way back leads there. */
    ImmediateSendCar: { orderId: string; orderMode?: number; routerFrom?: string };
    /** `cur` 1 sends several vehicles at once. */
    ImmediateSendSubmit: {
      orderId: string;
      orderMode?: number;
      carNo: string[];
      isTrailerCarNo?: string;
      checkListClick: PickedCar[];
      cur: number;
    };
    /** `item` is the id of the route line chosen so far; the answer is the event "road". */
    ImmediateSendLine: { item?: string };
    /** The answer is the event "getStandardOilConsumption". */
    ImmediateSendOil: { roadId: string; oilId?: string; standardOilConsumption?: string };
    EditOrderDetail: { orderId: string; type?: string; detail?: object };
    MyTransportAbility: NoParams;
    SendCarOk: { orderId: string };
    /** Place of an address row; the answer is the event "addOrEditPage". */
    DispatchSelectAddress: {
      addressDetail: FreightAddress;
      addressTypeFlag: number;
      indexFlag: number;
      ownerId?: string;
      custName?: string;
      isHideHeader?: boolean;
    };
    /** A point on the map, or one of the customer's addresses. */
    SelectAddressDispatcher: {
      selectType: 'map' | 'user';
      /** 1 loading, 2 unloading. */
      type?: number;
      index?: number;
      ownerId?: string;
      custName?: string;
      isHideHeader?: boolean;
      addressDetail?: FreightAddress;
    };
    /** The answer is the event "custName". */
    ChangeCustInfo: { projectId?: string; isChild?: boolean };
  }
}

declare module '@/app/events' {
  interface DeviceEvents {
    addOrEditPage: PlaceOfOrder;
    transportUpdate: PlaceOfOrder;
    selectAddressDispatcher: { item: PickedAddress; index?: number; type?: number };
    getStandardOilConsumption: { roadId: string; standardOilConsumption?: number | string; curOilConsumption?: string };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  DispatchHomeTab: {},
  DispatchOrderDetailAndWaybill: { about: ['orderId'] },
  DispatchOrderDetail: { about: ['orderId'] },
  ImmediateSendCar: { about: ['orderId'] },
  ImmediateSendSubmit: { title: '确认调度', about: ['orderId', 'carNo'] },
  ImmediateSendLine: {},
  ImmediateSendOil: { title: '选择油耗标准' },
  EditOrderDetail: { title: '编辑订单', about: ['orderId'] },
  MyTransportAbility: { title: '我的运力' },
  SendCarOk: {},
  DispatchSelectAddress: {},
  SelectAddressDispatcher: {},
  ChangeCustInfo: {},
});
