import { type AnyParams, lazyScreens, type NoParams } from '@/app/navigation';
import type { LinkableContract } from '@/business/contracts/apiTypes';
import type { TransportOrderRow } from '@/business/freight';

import type { GoodsSource, SourceCustomer } from './goodsSource';
import type { RoadPointFields } from './road';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    SalesmanMain: NoParams;
    /** Also shown as a tab on the salesman's home page. */
    SalesmanTransport: { isTab?: boolean };
    /**
     * `type` "edit" opens the order in `detail` for editing. For "add", `addType` determines what `detail` contains:
     * "normal" = nothing, "align" = an order to copy, "source" = a cargo source, "contract" = a contract.
     */
    AddOrEditOrder: { detail: AnyParams; type: 'add' | 'edit'; addType?: 'normal' | 'align' | 'source' | 'contract' };
    OrderDetail: { item: Pick<TransportOrderRow, 'orderId'> };
    /** The result is sent as the event "associatedContract". */
    OrderContract: { selectContractMap?: LinkableContract };
    SourceMain: NoParams;
    SourceDetail: { id: string };
    /** Asks for the customer first, then opens `AddOrEditSource`. */
    AddSourceBeforeSalesMan: { detail?: SourceCustomer; type?: string };
    AddOrEditSource: { detail: Partial<GoodsSource>; type: 'add' | 'edit' };
    /** The result is sent as the event "sourceAddOrEdit", with the same `index` and `type`. */
    AssociatedSource: { index?: number; type?: number };
    /** Lets the user select a route line. The result is sent as the event "road". */
    AssociatedSourceSecond: NoParams;
    /** Lets the user select two places on a route line. The result is sent as the event "roadPoint". */
    AssociatedSourceThird: { roadId?: string };
    /** Lets the user select a logistics contract. The result is sent as the event "associatedContract". */
    AssociatedContract: NoParams;
  }
}

declare module '@/app/events' {
  interface DeviceEvents {
    associatedContract: LinkableContract;
    roadPoint: RoadPointFields;
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  SalesmanMain: {},
  SalesmanTransport: {},
  AddOrEditOrder: { idParams: ['type', 'addType', 'detail.orderId', 'detail.id'] },
  OrderDetail: { idParams: ['item.orderId'] },
  OrderContract: {},
  SourceMain: {},
  SourceDetail: { idParams: ['id'] },
  AddSourceBeforeSalesMan: { title: '新增货源' },
  AddOrEditSource: { idParams: ['type', 'detail.id', 'detail.ownerId'] },
  AssociatedSource: { title: '关联货源' },
  AssociatedSourceSecond: { title: '路线选择' },
  AssociatedSourceThird: { title: '所属区域点位' },
  AssociatedContract: { title: '关联合同' },
});
