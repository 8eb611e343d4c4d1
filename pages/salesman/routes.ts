import { lazyScreen } from '@/app/navigation';
import type { Customer, CustomerAddress } from '@/common/customers';
import type { PointAddress } from '@/common/places';

import type { RoadLine } from './roadLine';

/** Whose address is chosen, and for which place of the form that asked: `type` 1 loads, 2 unloads. */
type PlaceAsked = {
  index?: number;
  type?: number;
  ownerId?: string;
  ownerType?: number | string;
  custName?: string;
  /** The form itself, to return to it in one step. */
  routerFrom?: string;
};

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** `mode` 1 shows the customers, 2 their addresses, 3 the route lines. */
    LinaMain: { mode?: number }; // sic
    OwnerDetail: { id: string };
    /** `type` "add" makes a new customer. */
    AddOrEditOwner: { detail: Customer; type: string };
    /** The answer is the event "custName". */
    ChargePerson: { ownerType?: number | string };
    AddressList: { item: Customer };
    /** For "add", `detail` names the customer. With `routerFrom` the saved address goes there as "sourceAddOrEdit". */
    AddOrEditAdress: {
      detail: CustomerAddress;
      type: string;
      routerFrom?: string;
      index?: number;
      addressType?: number;
    }; // sic
    AddressDetail: { id: string };
    /** The answer is the event "sourceAddOrEdit" with the same `index` and `type`. */
    ChargeAddress: PlaceAsked;
    /** A point of the map, or one of the customer's addresses; the answer is the event "sourceAddOrEdit". */
    SelectAddressSalesMan: PlaceAsked & { selectType: 'map' | 'user' };
    /** The answer is the event "AddOrEditAdressSalesMan". */
    SelectAddressNoHeaderSalesMan: Pick<PlaceAsked, 'index' | 'type' | 'routerFrom'>;
    /** Region of one place; the answer is the event "setAddress", or from its map "sourceAddOrEdit". */
    AddressInfo: Omit<PlaceAsked, 'type'> & { detail: CustomerAddress; type?: number | string; selectType?: string };
    LineDetail: { detail: { id: string } };
    AddOrEditLine: { type: string; item?: RoadLine; detail?: object };
    /** A run below a route line; a new one has only the `pid`. */
    AddOrEditLineSub: { type: 'add' | 'edit'; detail: RoadLine };
  }
}

declare module '@/app/events' {
  interface DeviceEvents {
    /** A customer was changed; one that is new has no id yet, and no form shows it. */
    setOrderAndContractFollowerVOList: Customer & { id: string };
    AddOrEditAdressSalesMan: { item: PointAddress; index?: number; type?: number };
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  LinaMain: lazyScreen(load, 'LinaMain'),
  OwnerDetail: lazyScreen(load, 'OwnerDetail', ['id']),
  AddOrEditOwner: lazyScreen(load, 'AddOrEditOwner', ['type', 'detail.id']),
  ChargePerson: lazyScreen(load, 'ChargePerson'),
  AddressList: lazyScreen(load, 'AddressList', '客户地址', ['item.id']),
  AddOrEditAdress: lazyScreen(load, 'AddOrEditAdress', ['type', 'detail.id', 'detail.ownerId']),
  AddressDetail: lazyScreen(load, 'AddressDetail', ['id']),
  ChargeAddress: lazyScreen(load, 'ChargeAddress', '选择地址'),
  SelectAddressSalesMan: lazyScreen(load, 'SelectAddressSalesMan'),
  SelectAddressNoHeaderSalesMan: lazyScreen(load, 'SelectAddressNoHeaderSalesMan'),
  AddressInfo: lazyScreen(load, 'AddressInfo'),
  LineDetail: lazyScreen(load, 'LineDetail', ['detail.id']),
  AddOrEditLine: lazyScreen(load, 'AddOrEditLine', ['type', 'item.id']),
  AddOrEditLineSub: lazyScreen(load, 'AddOrEditLineSub', ['type', 'detail.id', 'detail.pid']),
};
