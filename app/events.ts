// Events that screens send each other; their spellings are fixed. Those that hand over a record are added where their
// sender lives: in the `routes.ts` of a feature, in `business/` beside the type of the record.

import type { HostEvents } from '@/app/host';

/** Events of the bus. */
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

/** Events of the phone's emitter. */
export interface DeviceEvents {
  /** From the phone itself, for who must not keep it from the others. */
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
