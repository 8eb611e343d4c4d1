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

export const enumValue = (field: keyof typeof enumNames, code: unknown) =>
  code === undefined || code === null || code === ''
    ? null
    : { code, name: (enumNames[field] as Record<string, string>)[String(code)] ?? '' };

export const remainingCarsOf = ({ carQuota, registered }: Source) => Math.max(0, Number(carQuota) - registered.length);

const addressOf = ({ city = '', district = '', addressAlias = '' }: Row = {}) =>
  `${String(city)}${String(district)}${String(addressAlias)}`;
const carrierReply = (row: CarrierRow) => ({
  ...row,
  assignType: enumValue('assignType', row.assignType),
  cars: (row.cars ?? []).map((carNo) => ({ carNo })),
});

/** Returns the first loading place and the last unloading place of a source, each as a single string. */
export function routeAddressesOf({ orderSourceAddressRespons: places }: Source) {
  const [from, to] = [places.find(({ type }) => Number(type) === 1), places.findLast(({ type }) => Number(type) !== 1)];
  return { startAddress: addressOf(from), endAddress: addressOf(to) };
}

export const truckNamesOf = ({ truckTypeRequests, truckLengthRequests }: Source) => ({
  truckTypeNames: truckTypeRequests,
  truckLengthNames: truckLengthRequests,
});

/** Returns a source as companies receive it in lists: with names in addition to its codes and ids. */
export function sourceReply(data: Data, source: Source) {
  return {
    ...source,
    enterpriseName: data.enterprises.find(({ enterpriseId }) => enterpriseId === source.enterpriseId)?.entName,
    custName: data.customers.find(({ id }) => id === source.custId)?.name,
    contractName: data.contracts.find(({ contractNo }) => contractNo === source.contractNo)?.contractName,
    roadName: data.roads.find(({ id }) => id === source.roadId)?.name,
    status: enumValue('status', source.status),
    weightUnit: enumValue('weightUnit', source.weightUnit),
    freightUnit: enumValue('weightUnit', source.freightUnit),
    isTax: enumValue('isTax', source.isTax),
    needReceipt: enumValue('needReceipt', source.needReceipt),
    isWeighing: enumValue('isWeighing', source.isWeighing),
    servicefeePayer: enumValue('servicefeePayer', source.servicefeePayer),
    servicePercentStr: source.servicefeePayer ? '3%' : '',
    oilCardAmountType: enumValue('oilCardAmountType', source.oilCardAmountType),
    assignType: enumValue('assignType', source.carNums?.[0]?.assignType ?? 1),
    carNums: (source.carNums ?? []).map(carrierReply),
    registered: undefined,
    forwards: undefined,
    carQuotaSur: source.registered.length,
  };
}

/** Returns the price for the driver of a vehicle. A company that has forwarded the source can have its own prices. */
export function driverPriceOf({ forwards, freightConsignorPer }: Source, { enterpriseId, cooperationType }: Car) {
  const { driverJmPer, driverLsPer } = forwards?.[enterpriseId] ?? {};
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
export function driverSourceReply(data: Data, source: Source, { userId }: Person) {
  const places = source.orderSourceAddressRespons;
  const car = data.cars.find(({ driverIds }) => driverIds.includes(userId));
  const loadingPlace = places.find(({ type }) => Number(type) === 1);
  const carrierRow = source.carNums?.find(({ enterpriseId }) => enterpriseId === car?.enterpriseId);
  const owesDeposit = data.waybills.some(
    ({ sourceId, driverId, status, depositStatus }) =>
      sourceId === source.id && driverId === userId && status < 5 && (depositStatus as Row | null)?.code === 0,
  );
  return {
    ...sourceReply(data, source),
    assignType: enumValue('assignType', carrierRow?.assignType ?? 1),
    ...Object.fromEntries(hiddenFields.map((field) => [field, undefined])),
    ...routeAddressesOf(source),
    ...truckNamesOf(source),
    freightConsignorPer: car ? driverPriceOf(source, car) : source.freightConsignorPer,
    // A driver who still owes the deposit must be able to open the source and pay, even if enough vehicles have
    // registered or the source has ended.
    status: enumValue('status', owesDeposit ? 4 : source.status),
    carQuotaSurplus: remainingCarsOf(source) || Number(owesDeposit),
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
