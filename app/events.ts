// Events that pages send each other. Their names are fixed, even if they are misspelt. An event that passes a business
// object, such as a customer, is declared next to the type of the object, or in the `routes.ts` of its feature.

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

/**
 * Events on React Native's `DeviceEventEmitter`. Add new events to `BusEvents` instead: app/navigation/hooks.ts
 * explains why.
 */
export interface DeviceEvents {
  /**
   * An event from the phone. It is also declared here, so that pages can listen with `useDeviceEvent`, which calls all
   * listeners. `useNativeEventEmitter` calls only the newest one.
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
