import dayjs from 'dayjs';

/** 1 loads, 2 unloads. */
export type AddressKind = 1 | 2;

/** A place of a source. One from the map is the whole point, with coordinates. */
export type SourceAddress = {
  type: AddressKind;
  id?: string;
  province: string;
  provinceId: string;
  city: string;
  cityId: string;
  district: string;
  districtId: string;
  addressDetails: string;
  addressAlias: string;
  /** "HH:mm" */
  loadingStartTime: string;
  loadingEndTime: string;
  sort?: number;
  /** The form was checked and the region is missing. */
  isErr?: boolean;
  lat?: number | string;
  lgt?: number | string;
};

export type Unit = { code: string | number; name?: string };
export type Named = { id: string; name: string };

/** Who may carry a source, and with how many vehicles. */
export type Carrier = {
  enterpriseId: string;
  enterpriseName: string;
  /** 1 without a limit of its own, 2 up to `carQuota` vehicles, 3 the vehicles in `cars`. */
  assignType: number;
  carQuota: number;
  carQuotaSurplus: number;
  cars: string[];
  isErrEnt?: boolean;
  isErrCarNum?: boolean;
  isErrCars?: boolean;
};

type Amount = string | number;

/** What the release form holds. */
export type SourceForm = {
  installAddressList: SourceAddress[];
  offAddressList: SourceAddress[];
  /** Places are picked on the map, which allows a fence; else their region is chosen and the rest typed. */
  curVersionCode: boolean;
  isOpenElectronicFence: boolean;
  electronicFenceRadius: Amount;
  truckTypeRequests: (Partial<Named> & { truckTypeId: string })[];
  truckLengthRequests: (Partial<Named> & { truckLengthId: string })[];
  carQuota: Amount;
  carNums: Carrier[];
  goodsTypeId: string;
  goodsTypeName: string;
  packagingTypeId: string;
  packagingTypeName: string;
  weight: Amount;
  weightUnit?: Unit;
  /** 1 a price for each unit, 2 agreed by phone. */
  pricingType: number;
  freightConsignorPer: Amount;
  freightUnit?: Unit;
  orderStartTime: string;
  orderEndTime: string;
  isWeighing: number;
  needReceipt: number;
  isTax: number;
  servicefeePayer: number;
  isOilCard: boolean;
  oilCardAmount: Amount;
  oilCardAmountType: number[];
  isDeposit: boolean;
  deposit: Amount;
  selectCustomerMap?: Named;
  selectContractMap?: { contractNo: string; contractName?: string };
  selectRoadLineMap?: Named;
  remark: string;
  /** Why the review has refused the source. */
  reason: string;
  sourceType: number;
  sourceModel?: number;
};

export const blankAddress = (type: AddressKind): SourceAddress => ({
  type,
  id: '',
  province: '',
  provinceId: '',
  city: '',
  cityId: '',
  district: '',
  districtId: '',
  addressDetails: '',
  addressAlias: '',
  loadingStartTime: '',
  loadingEndTime: '',
  isErr: false,
});

/** All that a change between the two ways to give addresses takes away. */
export const blankPlaces = () => ({
  isOpenElectronicFence: false,
  electronicFenceRadius: '',
  installAddressList: [blankAddress(1)],
  offAddressList: [blankAddress(2)],
});

export const newSourceForm = (sourceType = 1, byMap = false): SourceForm => ({
  ...blankPlaces(),
  curVersionCode: byMap,
  truckTypeRequests: [],
  truckLengthRequests: [],
  carQuota: '',
  carNums: [],
  goodsTypeId: '',
  goodsTypeName: '',
  packagingTypeId: '',
  packagingTypeName: '',
  weight: '',
  weightUnit: undefined,
  pricingType: 1,
  freightConsignorPer: '',
  freightUnit: undefined,
  orderStartTime: '',
  orderEndTime: '',
  // The publisher has to say it, for the freight may depend on the weights.
  isWeighing: 0,
  needReceipt: 1,
  isTax: 1,
  servicefeePayer: 0,
  isOilCard: false,
  oilCardAmount: '',
  oilCardAmountType: [1],
  isDeposit: false,
  deposit: '',
  remark: '',
  reason: '',
  sourceType,
  sourceModel: sourceType === 2 ? 1 : undefined,
});

type Coded = { code: number; name?: string } | null;

/** A source as the platform gives it; what is not named here has the form's own shape. */
export type SourceReply = Omit<
  Partial<SourceForm>,
  'carNums' | 'isOpenElectronicFence' | 'isTax' | 'needReceipt' | 'isWeighing' | 'servicefeePayer' | 'oilCardAmountType'
> & {
  id: string;
  status: Coded | number;
  orderSourceAddressRespons?: SourceAddress[];
  isOpenElectronicFence?: number;
  publishType?: number;
  isTax?: Coded;
  needReceipt?: Coded;
  isWeighing?: Coded;
  servicefeePayer?: Coded;
  oilCardAmountType?: Coded;
  carNums?: (Omit<Carrier, 'assignType' | 'cars'> & { assignType: Coded; cars?: { carNo: string }[] })[];
  roadId?: string;
  roadName?: string;
};

const toBeReleased = 0;
const isAmount = (value?: Amount) => Boolean(Number(value));
const dayOf = (time?: string) => (time ? dayjs(time).format('YYYY-MM-DD') : '');

/** The form for a source that is changed or copied. Its loading days are over, unless it was never released. */
export function formOf(source: SourceReply): SourceForm {
  const form = newSourceForm(source.sourceType);
  const status = typeof source.status === 'object' ? source.status?.code : source.status;
  const placesOf = (kind: AddressKind) => {
    const places = (source.orderSourceAddressRespons ?? []).filter(({ type }) => Number(type) === kind);
    return places.length ? places : [blankAddress(kind)];
  };
  const days = status === toBeReleased ? [dayOf(source.orderStartTime), dayOf(source.orderEndTime)] : ['', ''];
  const own = Object.fromEntries(
    Object.keys(form).flatMap((key) => {
      const value = source[key as keyof SourceReply];
      return value === undefined || value === null ? [] : [[key, value]];
    }),
  );
  return {
    ...form,
    ...own,
    installAddressList: placesOf(1),
    offAddressList: placesOf(2),
    curVersionCode: source.publishType === 2,
    isOpenElectronicFence: source.isOpenElectronicFence === 1,
    orderStartTime: days[0],
    orderEndTime: days[1],
    servicefeePayer: source.servicefeePayer?.code ?? 0,
    isTax: source.isTax?.code ?? 0,
    needReceipt: source.needReceipt?.code ?? 0,
    isWeighing: source.isWeighing?.code ?? 0,
    carNums: (source.carNums ?? []).map((row) => ({
      ...row,
      assignType: row.assignType?.code ?? 1,
      cars: (row.cars ?? []).map(({ carNo }) => carNo),
    })),
    selectRoadLineMap: source.roadId ? { id: source.roadId, name: source.roadName ?? '' } : undefined,
    isOilCard: isAmount(source.oilCardAmount),
    oilCardAmountType: [source.oilCardAmountType?.code ?? 1],
    isDeposit: isAmount(source.deposit),
  };
}

type Target = { id?: string; enterpriseId?: string; status: number };

/** The record that is saved. Without an `id` it makes a new source, also from a copy. */
export function recordOf(form: SourceForm, { id = '', enterpriseId, status }: Target) {
  const addresses = [...form.installAddressList, ...form.offAddressList];
  return {
    id,
    enterpriseId,
    orderSourceAddressRespons: addresses.map((address, sort) => ({ ...address, sort })),
    carQuota: form.carQuota,
    truckLengthRequests: form.truckLengthRequests,
    truckTypeRequests: form.truckTypeRequests,
    packagingTypeId: form.packagingTypeId,
    packagingTypeName: form.packagingTypeName,
    goodsTypeId: form.goodsTypeId,
    goodsTypeName: form.goodsTypeName,
    weight: form.weight,
    weightUnit: form.weightUnit?.code ?? '',
    freightUnit: form.freightUnit?.code ?? '',
    freightConsignorPer: form.freightConsignorPer,
    orderStartTime: `${form.orderStartTime} 00:00:00`,
    orderEndTime: `${form.orderEndTime} 23:59:59`,
    remark: form.remark,
    isTax: form.isTax,
    isWeighing: form.isWeighing,
    servicefeePayer: form.servicefeePayer,
    status,
    carNums: form.carNums,
    electronicFenceRadius: form.electronicFenceRadius,
    isOpenElectronicFence: form.isOpenElectronicFence ? 1 : 0,
    publishType: form.curVersionCode ? 2 : 1,
    pricingType: form.pricingType,
    needReceipt: form.needReceipt,
    sourceType: form.sourceType,
    sourceModel: form.sourceModel ?? '',
    custId: form.selectCustomerMap?.id ?? null,
    contractNo: form.selectContractMap?.contractNo ?? null,
    roadId: form.selectRoadLineMap?.id ?? null,
    oilCardAmount: form.isOilCard ? form.oilCardAmount : '',
    oilCardAmountType: form.oilCardAmountType[0],
    deposit: form.deposit,
  };
}
