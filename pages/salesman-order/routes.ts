import { type AnyParams, lazyScreen, type NoParams } from '@/app/navigation';

import type { ContractRow } from './contracts';
import type { CustomerOfSource, GoodsSource } from './goodsSource';
import type { OrderRow } from './order';
import type { RoadPoint } from './road';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    SalesmanMain: NoParams;
    /** A tab of the salesman's home, too. */
    SalesmanTransport: { isTab?: boolean };
    /**
     * `type` "edit" changes the order that `detail` holds. For "add", `addType` tells what `detail` is: "normal" nothing
     * yet, "align" an order to copy, "source" a cargo source, "contract" a contract.
     */
    AddOrEditOrder: { detail: AnyParams; type: string; addType?: string };
    OrderDetail: { item: Pick<OrderRow, 'orderId'> };
    /** The answer is the event "associatedContract". */
    OrderContract: { selectContractMap?: ContractRow };
    SourceMain: NoParams;
    SourceDetail: { id: string };
    /** Asks for the customer first, then opens `AddOrEditSource`. */
    AddSourceBeforeSalesMan: { detail?: CustomerOfSource; type?: string };
    AddOrEditSource: { detail: Partial<GoodsSource>; type: string };
    /** The answer is the event "sourceAddOrEdit" with the same `index` and `type`. */
    AssociatedSource: { index?: number; type?: number };
    /** A route line; the answer is the event "road". */
    AssociatedSourceSecond: NoParams;
    /** Two ends of a route line; the answer is the event "roadPoint". */
    AssociatedSourceThird: { roadId?: string };
    /** A logistics contract; the answer is the event "associatedContract". */
    AssociatedContract: NoParams;
  }
}

declare module '@/app/events' {
  interface DeviceEvents {
    associatedContract: ContractRow;
    roadPoint: RoadPoint;
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  SalesmanMain: lazyScreen(load, 'SalesmanMain'),
  SalesmanTransport: lazyScreen(load, 'SalesmanTransport'),
  AddOrEditOrder: lazyScreen(load, 'AddOrEditOrder', ['type', 'addType', 'detail.orderId', 'detail.id']),
  OrderDetail: lazyScreen(load, 'OrderDetail', ['item.orderId']),
  OrderContract: lazyScreen(load, 'OrderContract'),
  SourceMain: lazyScreen(load, 'SourceMain'),
  SourceDetail: lazyScreen(load, 'SourceDetail', ['id']),
  AddSourceBeforeSalesMan: lazyScreen(load, 'AddSourceBeforeSalesMan', '新增货源'),
  AddOrEditSource: lazyScreen(load, 'AddOrEditSource', ['type', 'detail.id', 'detail.ownerId']),
  AssociatedSource: lazyScreen(load, 'AssociatedSource', '关联货源'),
  AssociatedSourceSecond: lazyScreen(load, 'AssociatedSourceSecond', '路线选择'),
  AssociatedSourceThird: lazyScreen(load, 'AssociatedSourceThird', '所属区域点位'),
  AssociatedContract: lazyScreen(load, 'AssociatedContract', '关联合同'),
};
