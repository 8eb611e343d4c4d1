/** A record of the platform as one screen hands it to another. */
export type PlatformRecord = Record<string, unknown>;

export type WaterPhoto = {
  fileId?: string;
  pictureId: string;
  uploadTime?: string;
  address?: string;
};

/** Events of the bus that screens send each other. */
export type BusEvents = {
  WaterCameraFile: WaterPhoto[];
  certiCameraMsg: { filePath: string };
  filterSearch: PlatformRecord;
  currentEnterpriseSelect: PlatformRecord;
  curStation: { siteNo?: string; siteName?: string } & PlatformRecord;
  enterpriseSelectionCallback: { enterpriseId: string; entName?: string; license?: string } & PlatformRecord;
  /** What is chosen in the last step of an application, for the step before. */
  insuranceChoice: { holder: unknown; chosen: Record<string, string> };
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
};

type Picked<Fields = unknown> = Fields & PlatformRecord;

/** Events of the phone's emitter that screens send each other; the spellings are fixed. */
export type DeviceEvents = {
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
  /** With the record that was saved; one that was deleted has only its id. */
  refrashWhoAddressList: PlatformRecord | undefined;
  refrashWhoCarList: PlatformRecord | undefined;
  refrasWholesaleContractList: undefined;
  refrashTaskTiyouList: undefined;
  refreshOilCardList: PlatformRecord[] | undefined;
  refrashDriverSourceList: PlatformRecord | undefined;
  refrashRepairList: string;
  updateOrder: true;
  UPDATE_INTEGRAL: true;
  getMsgCount: undefined;
  agreementBack: undefined;
  setzIndex: undefined;
  dropdownClick: unknown;
  setOrderAndContractFollowerVOList: Picked<{ id: string }>;
  addOrEditPage: Picked<{ addressDetail?: unknown; indexFlag?: number; addressTypeFlag?: unknown }>;
  transportUpdate: Picked<{ addressDetail?: unknown; indexFlag?: number; addressTypeFlag?: unknown }>;
  custName: PlatformRecord;
  sourceAddOrEdit: { item: PlatformRecord; index?: number; type?: number };
  setAddress: Picked<{ index?: number }>;
  selectAddressDispatcher: { item: PlatformRecord; index?: number; type?: number };
  AddOrEditAdressSalesMan: { item: PlatformRecord; index?: number; type?: number };
  selectAddress: PlatformRecord;
  road: PlatformRecord;
  roadPoint: PlatformRecord;
  roadId: PlatformRecord;
  company: PlatformRecord;
  associatedContract: PlatformRecord;
  getStandardOilConsumption: { standardOilConsumption?: unknown; curOilConsumption?: unknown };
  getCarNumber: { carNums?: unknown; carQuota?: unknown };
  getCarnum: PlatformRecord[];
  custEnt: Picked<{ enterpriseId?: string; entName?: string }>;
  custEntNameSouce: { item: PlatformRecord; index?: number };
  getEnterpriseInfo: PlatformRecord;
  oilCardList: PlatformRecord[];
  selectedDriver: PlatformRecord;
  setOrgPerson: PlatformRecord | undefined;
  transportNo: { transportNo: string };
  getScanContent: string;
  getSearchName: Picked<{ name?: string; longitude?: number; latitude?: number }>;
  getWholesaleAddress: { info: PlatformRecord; routeFrom?: string };
  getWholesaleCar: PlatformRecord;
  WholesaleAddOrEdit: PlatformRecord;
  getContractSubmitInfo: { type: number; params: unknown };
  /** The same while it is being typed. */
  contractTyped: { type: number; params: unknown };
  getRepairCarNo: PlatformRecord;
};
