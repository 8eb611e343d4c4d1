import { lazyScreens, type NoParams } from '@/app/navigation';
import type { SelectedAddress } from '@/business/customers';
import type { FreightAddress } from '@/business/freight';

import type { RecommendedCar } from './apiTypes';

/** An address and its position in an order or a waybill. `addressTypeFlag`: 1 = loading, 2 = unloading. */
type OrderAddress = { addressDetail: FreightAddress; indexFlag?: number; addressTypeFlag?: number };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** The first tab of the dispatcher's home page. */
    DispatchHomeTab: { isTab?: boolean };
    /**
     * If `cur` is 1, the page opens on the waybills tab. Going back leads to the list of orders, or to the form in
     * `routerFrom`.
     */
    DispatchOrderDetailAndWaybill: { orderId: string; cur?: number; routerFrom?: 'ImmediateSendSubmit' };
    DispatchOrderDetail: { orderId: string };
    /** `orderMode` 2 = drop-and-hook (甩挂). With `routerFrom`, going back leads to that page. */
    ImmediateSendCar: { orderId: string; orderMode?: number; routerFrom?: string };
    /** If `cur` is 1, several vehicles are dispatched at once. */
    ImmediateSendSubmit: {
      orderId: string;
      orderMode?: number;
      carNo: string[];
      isTrailerCarNo?: string;
      checkListClick: RecommendedCar[];
      cur: number;
    };
    /** `item` is the id of the currently selected route line. The result is sent as the event "road". */
    ImmediateSendLine: { item?: string };
    /** The result is sent as the event "getStandardOilConsumption". */
    ImmediateSendOil: { roadId: string; oilId?: string; standardOilConsumption?: string };
    EditOrderDetail: { orderId: string; type?: string; detail?: object };
    MyTransportAbility: NoParams;
    SendCarOk: { orderId: string };
    /**
     * The form for one loading or unloading address of an order or a waybill. The result is sent as the event
     * "addOrEditPage".
     */
    DispatchSelectAddress: {
      addressDetail: FreightAddress;
      addressTypeFlag: number;
      indexFlag: number;
      ownerId?: string;
      custName?: string;
      isHideHeader?: boolean;
    };
    /** Lets the user select a point on the map, or one of the customer's addresses. */
    SelectAddressDispatcher: {
      selectType: 'map' | 'user';
      /** 1 = loading, 2 = unloading. */
      type?: number;
      index?: number;
      ownerId?: string;
      custName?: string;
      isHideHeader?: boolean;
      addressDetail?: FreightAddress;
    };
    /** The result is sent as the event "custName". */
    ChangeCustInfo: { projectId?: string; isChild?: boolean };
  }
}

declare module '@/app/events' {
  interface DeviceEvents {
    addOrEditPage: OrderAddress;
    transportUpdate: OrderAddress;
    selectAddressDispatcher: { item: SelectedAddress; index?: number; type?: number };
    getStandardOilConsumption: { roadId: string; standardOilConsumption?: number | string; curOilConsumption?: string };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  DispatchHomeTab: {},
  DispatchOrderDetailAndWaybill: { idParams: ['orderId'] },
  DispatchOrderDetail: { idParams: ['orderId'] },
  ImmediateSendCar: { idParams: ['orderId'] },
  ImmediateSendSubmit: { title: '确认调度', idParams: ['orderId', 'carNo'] },
  ImmediateSendLine: {},
  ImmediateSendOil: { title: '选择油耗标准' },
  EditOrderDetail: { title: '编辑订单', idParams: ['orderId'] },
  MyTransportAbility: { title: '我的运力' },
  SendCarOk: {},
  DispatchSelectAddress: {},
  SelectAddressDispatcher: {},
  ChangeCustInfo: {},
});
