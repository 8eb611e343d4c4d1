/*
 * Defines the option lists, brands, prices and record types of the wholesale service, and builds
 * the records that a company starts with. Requests carry plain codes; findOption and findByCode
 * turn them into the code and name pairs that the records store. createSale is the single place
 * that turns a request into an order, both for the handlers and for the sample order in
 * createWholesaleData.
 */
import dayjs from 'dayjs';

import { ago, roundToCents, type Row } from './data';

export type WholesaleEnumValue = { code: number; name: string };
/**
 * Codes follow the position, starting at 1, so 92#汽油 gets 3. Inserting a name in the middle would
 * shift the codes after it, and the price tables are keyed by them.
 */
const createOptions = (...names: string[]): WholesaleEnumValue[] =>
  names.map((name, index) => ({ code: index + 1, name }));
/**
 * Accepts the code as a number or as text, so '3' and 3 find the same option. An unknown or
 * missing code silently gives the first option, so callers that must reject it have to check it
 * themselves.
 */
const findByCode = (list: WholesaleEnumValue[], code: unknown) =>
  list.find((option) => option.code === Number(code)) ?? list[0];

export const wholesaleOptions: Record<string, WholesaleEnumValue[]> = {
  OilTypeEnum: createOptions('0#柴油', '-10#柴油', '92#汽油', '95#汽油'),
  TonnageEnum: createOptions('10吨', '20吨', '30吨', '35吨'),
  CompartmentEnum: createOptions('单仓', '双仓', '三仓'),
  PumpEnum: createOptions('带泵', '不带泵'),
};
export const findOption = (enumName: keyof typeof wholesaleOptions, code: unknown) =>
  findByCode(wholesaleOptions[enumName], code);
/**
 * Code 3, 自提, is the one that createSaleOrder accepts. The other two have to go through an
 * inquiry.
 */
export const takeTypes = createOptions('平台配送', '平台派车客户自结', '自提');

/** Prices are for the nearest zone, in yuan per ton, keyed by the code of the oil type. */
export const fuelBrands = [
  { id: '8801', brandName: '滇中石化', depotName: '昆明安宁油库', prices: { 1: 7250, 2: 7480, 3: 8360, 4: 8790 } },
  { id: '8802', brandName: '云岭能源', depotName: '曲靖沾益油库', prices: { 1: 7180, 3: 8295 } },
];
type Brand = (typeof fuelBrands)[number];
/**
 * Ids are compared as text, so the number 8801 finds nothing. The caller decides whether a missing
 * brand is refused or replaced.
 */
export const brandOf = (id: unknown): Brand | undefined => fuelBrands.find((fuelBrand) => fuelBrand.id === id);

/** Fuel costs more in places that are farther from the depots. */
export const priceZoneOf = (city = '') =>
  /昆明|曲靖/.test(city) ? { rangeName: '滇中价区', extra: 0 } : { rangeName: '滇西价区', extra: 120 };

/**
 * The codes don't follow the order of events. An order starts at 5 and moves to 1 when it is paid
 * or to 4 when it is cancelled. Pickups move it on to 2 and 3, and a cancelled pickup can move it
 * back.
 */
export const orderStateNames: Record<number, string> = {
  1: '待提油',
  2: '提油中',
  3: '已完成',
  4: '已取消',
  5: '未支付',
};
export const orderStateOf = (code: number): WholesaleEnumValue => ({ code, name: orderStateNames[code] });

export type Sale = {
  id: string;
  saleNo: string;
  state: WholesaleEnumValue;
  saleCount: number;
  /**
   * Tons taken so far, including pickups that are still under way. It stays between 0 and
   * saleCount, and the difference is what can still be taken.
   */
  takedStock: number;
} & Row;
/**
 * The sale must be the same object as the one in the sales list. With a copy, cancelling a pickup
 * would not free its weight in the order.
 */
export type Pickup = { id: string; sale: Sale; takeCount: number; appState: WholesaleEnumValue } & Row;
/**
 * The request holds the customer's original codes, from which the order is created once the
 * inquiry is accepted.
 */
export type Inquiry = { id: string; state: WholesaleEnumValue; request: Row } & Row;
export type WholesaleData = {
  addresses: ({ id: string; isDefault: WholesaleEnumValue } & Row)[];
  cars: ({
    id: string;
    tonnage: WholesaleEnumValue;
    compartment: WholesaleEnumValue;
    isPump: WholesaleEnumValue;
  } & Row)[];
  contracts: ({ id: string; state: WholesaleEnumValue } & Row)[];
  /** Contracts that were signed on the signing page. */
  idsOfSignedContracts: Set<string>;
  sales: Sale[];
  pickups: Pickup[];
  inquiries: Inquiry[];
  /** Numbers of the orders whose payment has been started. */
  saleNosWithStartedPayment: Set<string>;
};

const manager = { managerId: '8701', managerName: '杨丽华', managerMobile: '13888001122' };
const yardAddress = {
  province: '云南省',
  provinceId: '530000',
  city: '昆明市',
  cityId: '530100',
  district: '官渡区',
  districtId: '530111',
  address: '经开区洛羊物流园3号',
};
const steelworksAddress = {
  ...yardAddress,
  city: '昆明市',
  district: '安宁市',
  districtId: '530181',
  address: '昆钢大道88号停车场',
};

/** Returns a new order as the platform stores it, from the customer's request. */
export function createSale(id: string, request: Row, brand: Brand, price: number, createTime: string): Sale {
  // Payment finds the order by this number. It joins CG, the day of creation as eight digits and
  // the last four characters of the id, so id 8501 gives a number that ends in 8501.
  const saleNo = `CG${dayjs(createTime).format('YYYYMMDD')}${id.slice(-4)}`;
  // The request is spread first, so that the values below win. A request can therefore add fields,
  // but it can't set its own price, state or taken weight.
  return {
    ...request,
    ...manager,
    id,
    orderId: id,
    saleNo,
    createTime,
    brandId: brand.id,
    brandName: brand.brandName,
    depotName: brand.depotName,
    salePrice: price,
    saleCount: Number(request.saleCount),
    takedStock: 0,
    takeType: findByCode(takeTypes, request.takeType),
    oilType: findOption('OilTypeEnum', request.oilType),
    state: orderStateOf(5),
  };
}

export function createWholesaleData(): WholesaleData {
  // The two numbers in each row are codes for tonnage and compartment: 3 and 1 mean 30吨 and 单仓.
  // The constant tuples keep a type for each position, which the lookups by index below rely on.
  const cars = [
    ['8601', '云A6D218', 3, 1, '苏国梁', '13887120456', '530111198504126618'],
    ['8602', '云AH7750', 2, 2, '马文斌', '13987553021', '530127199011080035'],
  ] as const;
  // createSale returns an unpaid order with nothing taken, so both fields are overridden
  // afterwards. The 12 tons match the sample pickup below, which leaves 20 of 32 to take.
  const paidSale = {
    ...createSale(
      '8501',
      { ...yardAddress, takeType: 3, oilType: 1, saleCount: 32, customerId: '8401' },
      fuelBrands[0],
      7210,
      ago(12, 'day'),
    ),
    state: orderStateOf(2),
    takedStock: 12,
  };
  const [, secondCar] = cars;
  // Builds new lists and sets on each call, so companies don't share records. The order and its
  // pickup deliberately refer to one paidSale object. There is no contract yet, so toPay asks for
  // one first.
  return {
    addresses: [
      { id: '8901', ...yardAddress, addressAlias: '洛羊物流园3号门（找老周）', isDefault: { code: 1, name: '是' } },
      { id: '8902', ...steelworksAddress, addressAlias: '昆钢大道88号停车场', isDefault: { code: 2, name: '否' } },
    ],
    cars: cars.map(([id, carNo, tonnage, compartment, driverName, driverMobile, idCard]) => ({
      id,
      carNo,
      tonnage: findOption('TonnageEnum', tonnage),
      compartment: findOption('CompartmentEnum', compartment),
      isPump: findOption('PumpEnum', 1),
      driverName,
      driverMobile,
      idCard,
    })),
    contracts: [],
    idsOfSignedContracts: new Set(),
    sales: [paidSale],
    pickups: [
      {
        id: '8301',
        sale: paidSale,
        takeCount: 12,
        takeMoney: roundToCents(12 * 7210),
        appState: { code: 2, name: '已完成' },
        state: { code: 2 },
        createTime: ago(9, 'day'),
        deliveryTime: ago(8, 'day'),
        carNo: secondCar[1],
        driverName: secondCar[4],
        driverMobile: secondCar[5],
        idCard: secondCar[6],
        createUserName: '王敏',
      },
    ],
    inquiries: [],
    saleNosWithStartedPayment: new Set(),
  };
}
