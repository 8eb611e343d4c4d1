import { type Car, type CarrierRow, type Data, type Person, type Row, type Source } from './data';

const enumNames = {
  status: { 0: '待发布', 1: '已完成', 2: '已取消', 4: '进行中', 5: '待审核', 6: '已终止' },
  weightUnit: { ton: '吨', kg: '千克', piece: '件', square: '方', Trip: '车' },
  isTax: { 0: '不含税', 1: '含税' },
  needReceipt: { 1: '要填写', 2: '不填写' },
  isWeighing: { 1: '要填写', 2: '不填写' },
  servicefeePayer: { 0: '无服务费', 1: '托运方', 2: '承运方' },
  oilCardAmountType: { 1: '金额', 2: '比例' },
  assignType: { 1: '无上限', 2: '可承运上限', 3: '可承运车辆' },
};

export const toEnumValue = (field: keyof typeof enumNames, code: unknown) =>
  code === undefined || code === null || code === ''
    ? null
    : { code, name: (enumNames[field] as Record<string, string>)[String(code)] ?? '' };

export const countRemainingCars = ({ carQuota, registeredCars }: Source) =>
  Math.max(0, Number(carQuota) - registeredCars.length);

const addressOf = ({ city = '', district = '', addressAlias = '' }: Row = {}) =>
  `${String(city)}${String(district)}${String(addressAlias)}`;
const toCarrierReply = (row: CarrierRow) => ({
  ...row,
  assignType: toEnumValue('assignType', row.assignType),
  cars: (row.cars ?? []).map((carNo) => ({ carNo })),
});

/** Returns the first loading place and the last unloading place of a source, each as a single string. */
export function routeAddressesOf({ orderSourceAddressRespons: places }: Source) {
  const [from, to] = [places.find(({ type }) => Number(type) === 1), places.findLast(({ type }) => Number(type) !== 1)];
  return { startAddress: addressOf(from), endAddress: addressOf(to) };
}

export const truckFieldsOf = ({ truckTypeRequests, truckLengthRequests }: Source) => ({
  truckTypeNames: truckTypeRequests,
  truckLengthNames: truckLengthRequests,
});

/** Returns a source as companies receive it in lists: with names in addition to its codes and ids. */
export function toSourceReply(data: Data, source: Source) {
  return {
    ...source,
    enterpriseName: data.enterprises.find(({ enterpriseId }) => enterpriseId === source.enterpriseId)?.entName,
    custName: data.customers.find(({ id }) => id === source.custId)?.name,
    contractName: data.contracts.find(({ contractNo }) => contractNo === source.contractNo)?.contractName,
    roadName: data.roads.find(({ id }) => id === source.roadId)?.name,
    status: toEnumValue('status', source.status),
    weightUnit: toEnumValue('weightUnit', source.weightUnit),
    freightUnit: toEnumValue('weightUnit', source.freightUnit),
    isTax: toEnumValue('isTax', source.isTax),
    needReceipt: toEnumValue('needReceipt', source.needReceipt),
    isWeighing: toEnumValue('isWeighing', source.isWeighing),
    servicefeePayer: toEnumValue('servicefeePayer', source.servicefeePayer),
    servicePercentStr: source.servicefeePayer ? '3%' : '',
    oilCardAmountType: toEnumValue('oilCardAmountType', source.oilCardAmountType),
    assignType: toEnumValue('assignType', source.carNums?.[0]?.assignType ?? 1),
    carNums: (source.carNums ?? []).map(toCarrierReply),
    registeredCars: undefined,
    forwardingPrices: undefined,
    carQuotaSur: source.registeredCars.length,
  };
}

/** Returns the price for the driver of a vehicle. A company that has forwarded the source can have its own prices. */
export function driverPriceOf(
  { forwardingPrices, freightConsignorPer }: Source,
  { enterpriseId, cooperationType }: Car,
) {
  const { driverJmPer, driverLsPer } = forwardingPrices?.[enterpriseId] ?? {};
  return (cooperationType === 3 ? driverJmPer : cooperationType === 5 && driverLsPer) || freightConsignorPer;
}

const hiddenFields = [
  'carQuota',
  'isTax',
  'isWeighing',
  'needReceipt',
  'servicefeePayer',
  'servicePercentStr',
  'remark',
];

/**
 * Returns a source as drivers receive it: without the terms between companies, and with the loading times in separate
 * fields.
 */
export function toDriverSourceReply(data: Data, source: Source, { userId }: Person) {
  const places = source.orderSourceAddressRespons;
  const car = data.cars.find(({ driverIds }) => driverIds.includes(userId));
  const loadingPlace = places.find(({ type }) => Number(type) === 1);
  const carrierRow = source.carNums?.find(({ enterpriseId }) => enterpriseId === car?.enterpriseId);
  const owesDeposit = data.waybills.some(
    ({ sourceId, driverId, status, depositStatus }) =>
      sourceId === source.id && driverId === userId && status < 5 && (depositStatus as Row | null)?.code === 0,
  );
  return {
    ...toSourceReply(data, source),
    assignType: toEnumValue('assignType', carrierRow?.assignType ?? 1),
    ...Object.fromEntries(hiddenFields.map((field) => [field, undefined])),
    ...routeAddressesOf(source),
    ...truckFieldsOf(source),
    freightConsignorPer: car ? driverPriceOf(source, car) : source.freightConsignorPer,
    // A driver who still owes the deposit must be able to open the source and pay, even if enough vehicles have
    // registered or the source has ended.
    status: toEnumValue('status', owesDeposit ? 4 : source.status),
    carQuotaSurplus: countRemainingCars(source) || Number(owesDeposit),
    loadTime: loadingPlace?.loadingStartTime,
    unLoadTime: loadingPlace?.loadingEndTime,
    orderSourceAddressRespons: places.map(({ type, province, city, district, addressDetails }) => ({
      type,
      province,
      city,
      district,
      addressDetails,
    })),
  };
}
