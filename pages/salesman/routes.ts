import { lazyScreens } from '@/app/navigation';
import type { Customer, CustomerAddress } from '@/business/customers';
import type { PointAddress } from '@/business/places';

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
    AddOrEditOwner: { detail: Customer; type: 'add' | 'edit' };
    /** The answer is the event "custName". */
    ChargePerson: { ownerType?: number | string };
    AddressList: { item: Customer };
    /** For "add", `detail` names the customer. With `routerFrom` the saved address goes there as "sourceAddOrEdit". */
    AddOrEditAdress: {
      detail: CustomerAddress;
      type: 'add' | 'edit';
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
    AddOrEditLine: { type: 'add' | 'edit'; item?: RoadLine; detail?: object };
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

export const routes = lazyScreens(() => import('./screens'), {
  LinaMain: {},
  OwnerDetail: { about: ['id'] },
  AddOrEditOwner: { about: ['type', 'detail.id'] },
  ChargePerson: {},
  AddressList: { title: '客户地址', about: ['item.id'] },
  AddOrEditAdress: { about: ['type', 'detail.id', 'detail.ownerId'] },
  AddressDetail: { about: ['id'] },
  ChargeAddress: { title: '选择地址' },
  SelectAddressSalesMan: {},
  SelectAddressNoHeaderSalesMan: {},
  AddressInfo: {},
  LineDetail: { about: ['detail.id'] },
  AddOrEditLine: { about: ['type', 'item.id'] },
  AddOrEditLineSub: { about: ['type', 'detail.id', 'detail.pid'] },
});
