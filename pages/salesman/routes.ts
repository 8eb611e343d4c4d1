import { lazyScreens } from '@/app/navigation';
import type { Customer, CustomerAddress } from '@/business/customers';
import type { Road } from '@/business/freight';
import type { PointAddress } from '@/business/places';

/**
 * The customer whose addresses are offered, and the place in the form that needs an address. `type`: 1 = loading, 2 =
 * unloading.
 */
type AddressParams = {
  index?: number;
  type?: number;
  ownerId?: string;
  ownerType?: number | '';
  custName?: string;
  /** The form's route, so that the page can return to it directly. */
  routerFrom?: string;
};

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** `mode`: 1 = customers, 2 = their addresses, 3 = route lines. */
    LinaMain: { mode?: number }; // sic
    OwnerDetail: { id: string };
    AddOrEditOwner: { detail: Customer; type: 'add' | 'edit' };
    /** The result is sent as the event "custName". */
    ChargePerson: { ownerType?: number | '' };
    AddressList: { item: Customer };
    /**
     * For "add", `detail` contains the customer. `routerFrom` is the route of the form that needs the new address, if
     * any. That form receives the address as the event "sourceAddOrEdit".
     */
    AddOrEditAdress: {
      detail: CustomerAddress;
      type: 'add' | 'edit';
      routerFrom?: string;
      index?: number;
      addressType?: number;
    }; // sic
    AddressDetail: { id: string };
    /** The result is sent as the event "sourceAddOrEdit", with the same `index` and `type`. */
    ChargeAddress: AddressParams;
    /**
     * Lets the user select a point on the map, or one of the customer's addresses. The result is sent as the event
     * "sourceAddOrEdit".
     */
    SelectAddressSalesMan: AddressParams & { selectType: 'map' | 'user' };
    /** The result is sent as the event "AddOrEditAdressSalesMan". */
    SelectAddressNoHeaderSalesMan: Pick<AddressParams, 'index' | 'type' | 'routerFrom'>;
    /**
     * Lets the user select the region of a place. The result is sent as the event "setAddress", or as "sourceAddOrEdit"
     * if the place was selected on the map.
     */
    AddressInfo: Omit<AddressParams, 'type'> & {
      detail: CustomerAddress;
      type?: number | string;
      selectType?: string;
    };
    LineDetail: { detail: { id: string } };
    AddOrEditLine: { type: 'add' | 'edit'; item?: Road; detail?: object };
    /** A sub-line of a route line. A new one has only `pid`, the id of its route line. */
    AddOrEditLineSub: { type: 'add' | 'edit'; detail: Road };
  }
}

declare module '@/app/events' {
  interface DeviceEvents {
    /** Sent after an existing customer has been edited, so that open forms show the changes. */
    setOrderAndContractFollowerVOList: Customer & { id: string };
    AddOrEditAdressSalesMan: { item: PointAddress; index?: number; type?: number };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  LinaMain: {},
  OwnerDetail: { idParams: ['id'] },
  AddOrEditOwner: { idParams: ['type', 'detail.id'] },
  ChargePerson: {},
  AddressList: { title: '客户地址', idParams: ['item.id'] },
  AddOrEditAdress: { idParams: ['type', 'detail.id', 'detail.ownerId'] },
  AddressDetail: { idParams: ['id'] },
  ChargeAddress: { title: '选择地址' },
  SelectAddressSalesMan: {},
  SelectAddressNoHeaderSalesMan: {},
  AddressInfo: {},
  LineDetail: { idParams: ['detail.id'] },
  AddOrEditLine: { idParams: ['type', 'item.id'] },
  AddOrEditLineSub: { idParams: ['type', 'detail.id', 'detail.pid'] },
});
