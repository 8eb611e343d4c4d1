/*
 * Builds the sample customers of company 2001, their addresses and the company's route lines. Most
 * customers come from `cargoOwners`, with bank details added by position, and addresses refer to
 * their customer by id. Places are written as keys, which `createStop` expands into address
 * fields; a route takes its start and end from two such stops. Many ids and times are calculated
 * from positions or ids, so reordering entries changes the records.
 */
import { ago, type Row } from './data';
import { cargoOwners } from './orderSamples';
import { createStop, type PlaceKey } from './waybillSamples';

/**
 * Any id other than 10002 gives 孙丽, and so does a missing one.
 */
const salesmanNameOf = (userId: unknown) => (userId === '10002' ? '王敏' : '孙丽');

/**
 * Matched with `cargoOwners` by position. Customers beyond the end of this list simply get no bank
 * fields, because spreading undefined adds nothing.
 */
const bankAccounts: Row[] = [
  { taxpayerNum: '91530112MA6K2X3T0Q', openBrank: '中国银行昆明西山支行', bankNo: '135650012208' },
  { taxpayerNum: '91530181MA6N8R5D7A', openBrank: '建设银行安宁支行', bankNo: '53050161448800000126' },
];

/** The customers of 顺达物流 with all their details. */
export const createCustomerSamples = (): Row[] => [
  ...cargoOwners.map((customer, index) => ({
    ...customer,
    enterpriseId: '2001',
    followerVOList: index % 2 ? [] : [{ name: '周海波', mobile: '13987650011' }],
    remarks: index === 0 ? '每月25日对账，开票前先发磅单照片。' : '',
    license: index === 0 ? 'document_certificate_blue' : '',
    invoice: customer.ownerType === 2 ? customer.name : '',
    ...bankAccounts[index],
    createTime: ago(20 + 31 * index, 'day'),
    createName: salesmanNameOf(customer.userId),
    updateName: salesmanNameOf(customer.userId),
    updateTime: ago(2 + 9 * index, 'day'),
  })),
  {
    id: '3005',
    enterpriseId: '2001',
    name: '安宁宏发石材厂',
    ownerType: 2,
    businessName: '李宏发',
    businessMobile: '13577010055',
    userId: '10002',
    state: 2,
    createTime: ago(400, 'day'),
    updateName: '王敏',
    updateTime: ago(90, 'day'),
  },
];

/**
 * The position of a row becomes part of its id: the first is 200210 and the fifth 300114. Add new
 * rows at the end to keep the existing ids.
 */
const addresses: [customer: string, place: PlaceKey, type: 1 | 2, alias: string][] = [
  ['2002', 'cement', 1, '一厂2号门'],
  ['2002', 'yard', 1, ''],
  ['2002', 'dali', 2, '大理总仓'],
  ['2002', 'xiangyun', 2, ''],
  ['3001', 'steel', 1, '钢厂北门'],
  ['3001', 'yard', 1, ''],
  ['3001', 'ruili', 2, ''],
  ['3001', 'chuxiong', 2, ''],
  ['3002', 'yard', 1, ''],
  ['3002', 'cement', 2, ''],
  ['3003', 'xiangyun', 1, '合作社冷库'],
  ['3003', 'yard', 2, ''],
  ['3004', 'yard', 1, ''],
  ['3004', 'ruili', 2, '口岸监管仓'],
];

/** The customers' addresses for loading (type 1) and unloading (type 2). */
export const createCustomerAddressSamples = (): Row[] =>
  addresses.map(([ownerId, placeKey, type, addressName], index) => {
    // An id that isn't in `cargoOwners` would leave the name and owner type undefined, and a
    // search by customer name would miss the address.
    const owner = cargoOwners.find(({ id }) => id === ownerId);
    return {
      ...createStop(placeKey, type, 1),
      id: `${ownerId}${10 + index}`,
      enterpriseId: '2001',
      ownerId,
      ownerType: owner?.ownerType,
      name: owner?.name,
      addressName,
      state: 1,
      updateName: salesmanNameOf(owner?.userId),
      updateTime: ago(3 + 5 * index, 'day'),
    };
  });

/**
 * Returns a route with exactly one subline, which covers the whole way. `id` has to be numeric,
 * because the creation time is calculated from it.
 */
function createRoad(
  id: string,
  name: string,
  [from, to]: [PlaceKey, PlaceKey],
  hours: number,
  cost: number,
  km: number,
): Row {
  const [start, end] = [createStop(from, 1, 1), createStop(to, 2, 1)];
  // Yields pairs such as `cityFrom` and `cityTo`. `matchingRoad` compares these two to find the
  // route for a trip.
  const cityFields = ['province', 'provinceId', 'city', 'cityId'].flatMap((field) => [
    [`${field}From`, start[field]],
    [`${field}To`, end[field]],
  ]);
  // Used for both the route and its subline. Route 9001 was created 101 days ago (9001 − 8900); an
  // id below 8900 would give a time in the future.
  const sharedFields = {
    directionName: '滇西方向',
    mileage: km,
    oilConsumption: 33.5,
    createTime: ago(Number(id) - 8900, 'day'),
  };
  // The `pid` of a subline is the id of its route, so 90011 belongs to 9001. The route's own `pid`
  // is empty, and `saveRoad` tells the two apart by this field.
  return {
    ...Object.fromEntries(cityFields),
    ...sharedFields,
    id,
    enterpriseId: '2001',
    uniqueKey: `r${id}`,
    pid: '',
    name,
    standardTime: hours,
    operateCost: cost,
    status: 1,
    sonRoadLine: [
      {
        ...sharedFields,
        id: `${id}1`,
        pid: id,
        name: `${String(start.district)}—${String(end.district)}`,
        startAddressDetails: `${String(start.city)}${String(start.district)}${String(start.addressDetails)}`,
        endAddressDetails: `${String(end.city)}${String(end.district)}${String(end.addressDetails)}`,
      },
    ],
  };
}

/** The company's route lines between cities. */
export const createRoadSamples = (): Row[] => [
  createRoad('9001', '昆明—瑞丽', ['yard', 'ruili'], 14, 3980, 742),
  createRoad('9002', '昆明—大理', ['cement', 'dali'], 8, 1860, 331),
  createRoad('9003', '昆明—楚雄', ['steel', 'chuxiong'], 4, 920, 158),
  createRoad('9004', '大理—昆明', ['dali', 'yard'], 8, 1860, 338),
  createRoad('9005', '昆明—大理（走国道320，避开隧道群，适合危险品及超限车辆通行）', ['yard', 'dali'], 11, 1640, 367),
];
