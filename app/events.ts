// Events that pages send each other. Their names are fixed, even if they are misspelt. An event that passes a business
// object, such as a customer, is declared elsewhere: in the `routes.ts` of its feature, or next to the type of the
// object. Add new events to `BusEvents`, not to `DeviceEvents`: app/navigation/hooks.ts explains why.

import type { HostEvents } from '@/app/host';

/** Events on the bus `msg`. */
export interface BusEvents {
  certiCameraMsg: { filePath: string };
  setUpQrCodeInterval: undefined;
  setUpWlRepairQrCodeInterval: undefined;
  refreshShareRecord: undefined;
  listCar: undefined;
  refreshApplyList: undefined;
  refreshFactoringWaitPayList: undefined;
  refreshFactoringRequestedPayList: undefined;
  refreshLendivaApplyRecord: undefined;
  onWxPaySuccess: undefined;
  initJpush: undefined;
}

/** Events on React Native's `DeviceEventEmitter`. */
export interface DeviceEvents {
  /**
   * An event from the phone. `useNativeEventEmitter` passes it only to the listener that was mounted last. It is also
   * declared here, so that a page can listen with `useEvent`, which lets all listeners get the event.
   */
  APP_NET_CONNECT_STATE_CHANGE: HostEvents['APP_NET_CONNECT_STATE_CHANGE'];
  flist: undefined;
  refrashTransportList: number | undefined;
  refrashOrderList: number | undefined;
  refrashList: number | undefined;
  refrashLineList: number;
  refrashMainSourceList: undefined;
  refrashProblemList: undefined;
  refrashLineDetail: undefined;
  refrashOwnerDetail: undefined;
  refrashAddressList: undefined;
  refreshAddress: undefined;
  rfContractList: undefined;
  rCarlist: undefined;
  rDevicelist: undefined;
  refrashEntCarList: undefined;
  refrashEntDriverList: undefined;
  refrashServerMyCarList: undefined;
  refexpList: undefined;
  refrashOilAllocationList: undefined;
  reloaAllmoney: undefined;
  refrasWholesaleContractList: undefined;
  refrashTaskTiyouList: undefined;
  refrashRepairList: string;
  updateOrder: true;
  UPDATE_INTEGRAL: true;
  getMsgCount: undefined;
  agreementBack: undefined;
  setzIndex: undefined;
  dropdownClick: unknown;
  getScanContent: string;
}
