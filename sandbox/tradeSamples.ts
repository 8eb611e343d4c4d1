/*
 * Builds fixed sample data for used trucks, a truck mall, service shops and merchant orders.
 * Samples without relative times are exported as constants, while used trucks and merchant orders
 * come from functions, because `ago` has to be evaluated when they are requested. Small factories
 * fill in the repeated fields, and some of them spread overrides last so that a sample can replace
 * a default. Records refer to each other by plain string ids such as `brandId` and `merchantId`,
 * which the types don't check.
 */
import { accounts } from './accounts';
import { ago, type Row } from './data';

const createNode = (id: number, name: string, children: Row[] = [], logo = '') => ({ id, name, logo, children });
/**
 * Takes three consecutive ids from the one given: 111 becomes 111 for 2022, 112 for 2020 and 113
 * for 2018. The starting ids of two series must therefore be at least three apart to keep the ids
 * in the tree unique.
 */
const createYearNodes = (id: number) => [2022, 2020, 2018].map((year, index) => createNode(id + index, `${year}款`));
/** Brands of used trucks, with their series and model years. */
export const brandTree = [
  createNode(
    1,
    '滇野重卡',
    [createNode(11, '乘云G7 牵引车', createYearNodes(111)), createNode(12, '驮山D5 载货车', createYearNodes(121))],
    'logo_truck-trailer_blue',
  ),
  createNode(
    2,
    '金江汽车',
    [createNode(21, '领程6×4 牵引车', createYearNodes(211)), createNode(22, '矿砺 自卸车', createYearNodes(221))],
    'logo_truck_orange',
  ),
  createNode(3, '苍洱动力', [createNode(31, '远途430 牵引车', createYearNodes(311))]),
];

/**
 * Codes follow the position in the list, starting at 1, so new reasons belong at the end.
 * Inserting one earlier would shift the codes and break records such as truck 8800, which stores
 * code 1 together with the name.
 */
export const tradeDictionaries: Record<string, { code: number; name: string }[]> = {
  OutShelfEnum: ['车辆已售出', '价格不合适', '暂时不卖了', '信息填写有误'].map((name, index) => ({
    code: index + 1,
    name,
  })),
};

/**
 * Only the fields that need a precise type are spelled out. The other fields of a sample, such as
 * `validDays` or `reason`, come in through `Row`.
 */
export type UsedTruck = {
  id: string;
  userId: string;
  state: { code: number };
  list: { enterpriseId: string; entName: string; money: string }[];
} & Row;

/**
 * Returns new objects on each call, so changes to one result don't reach the next. `createTime`
 * and `validDays` have to be edited together: 4 days old with 26 left and 1 day old with 29 left
 * both make 30, and the truck listed 60 days ago has 0 left.
 */
export function createTruckSamples(): UsedTruck[] {
  const seller = { userId: '10001', createUserMobile: accounts.driver.mobile };
  // Spread before a sample's own fields, so a later `headPicture` replaces this one while the
  // other two pictures stay.
  const photos = {
    headPicture: 'photo_truck_blue',
    bodyPicture: 'photo_truck-trailer_blue',
    mileagePicture: 'photo_gauge_blue',
  };
  return [
    {
      ...seller,
      ...photos,
      id: '8801',
      state: { code: 2 },
      createTime: ago(4, 'day'),
      validDays: 26,
      brandName: '滇野重卡',
      seriesName: '乘云G7 牵引车',
      yearName: '2020款',
      licensingTime: '2020-05-18',
      mileage: '42.6',
      list: [
        { enterpriseId: '2003', entName: '滇西恒通运输有限公司', money: '15.8' },
        { enterpriseId: '2006', entName: '金沙江货运部', money: '14.2' },
      ],
    },
    {
      ...photos,
      id: '8802',
      userId: '10041',
      createUserMobile: accounts.carOwner.mobile,
      headPicture: 'photo_truck-trailer_orange',
      state: { code: 1 },
      createTime: ago(1, 'day'),
      validDays: 29,
      brandName: '金江汽车',
      seriesName: '矿砺 自卸车',
      yearName: '2018款',
      licensingTime: '2018-09-03',
      mileage: '31',
      list: [],
    },
    {
      ...seller,
      ...photos,
      id: '8800',
      headPicture: 'photo_truck_green',
      state: { code: 3 },
      reason: { code: 1, name: '车辆已售出' },
      createTime: ago(60, 'day'),
      validDays: 0,
      brandName: '苍洱动力',
      seriesName: '远途430 牵引车',
      yearName: '2016款',
      licensingTime: '2016-03-11',
      mileage: '78',
      list: [{ enterpriseId: '2006', entName: '金沙江货运部', money: '6.5' }],
    },
  ];
}

/**
 * The category id is the brand id with a C in front, B1 giving CB1. `createMallTruck` derives it
 * in the same way, which is what ties a truck to its brand's category, so change both together.
 */
const createBrand = (zoneType: string, id: string, name: string, picFileId: string) => ({
  zoneType,
  id,
  categoryId: `C${id}`,
  name,
  picFileId,
});
export const mallBrands = [
  createBrand('1', 'B1', '滇野重卡', 'photo_truck-trailer_blue'),
  createBrand('1', 'B2', '金江汽车', 'photo_truck_orange'),
  createBrand('1', 'B3', '苍洱动力', 'photo_truck_green'),
  createBrand('2', 'B4', '滇野新能源', 'photo_charging-station_teal'),
];

/**
 * The sales figure is the last two digits of the id, so 9026 has sold 26 and 9003 has sold 3. The
 * id must be numeric, or the figure becomes NaN. The category id has to match the one from
 * `createBrand`.
 */
const createMallTruck = (
  id: string,
  brandId: string,
  name: string,
  details: string,
  originalPrice: number,
  picFileId: string,
) => ({
  id,
  brandId,
  categoryId: `C${brandId}`,
  name,
  details,
  originalPrice,
  picFileId,
  salesReal: Number(id) % 100,
  allianceMemId: 'M1',
  content: `<p>${name}，适合云贵高原长坡路况。</p><ul><li>整车质保36个月或50万公里</li><li>昆明、大理、曲靖可上门交车</li></ul>`,
});
export const mallTrucks = [
  createMallTruck('9026', 'B1', '乘云G7 560马力 6×4牵引车', '缓速器标配，高顶双卧', 428000, 'photo_truck-trailer_blue'),
  createMallTruck('9014', 'B1', '驮山D5 6.8米载货车', '国六，轻量化底盘', 196000, 'photo_truck_blue'),
  createMallTruck('9009', 'B2', '领程 480马力 6×4牵引车', '低油耗标载版', 365000, 'photo_truck-trailer_orange'),
  createMallTruck('9003', 'B3', '远途430 4×2牵引车', '快递快运专用', 312000, 'photo_truck_green'),
  createMallTruck(
    '9018',
    'B4',
    '乘云E 换电牵引车 282kWh',
    '5分钟换电，续航180公里',
    688000,
    'photo_truck-trailer_teal',
  ),
];

/**
 * Takes any number of values. With none, as for 整车重量, the parameter is still listed but its value
 * list is empty, so readers can't count on a first value.
 */
const createParameter = (name: string, ...values: string[]) => ({
  name,
  goodsInfoParameterVOS: values.map((text) => ({ value: text })),
});
export const parameterSheet = [
  {
    name: '基本参数',
    apiGoddsCategoryParameterVOList: [
      createParameter('驱动形式', '6×4'),
      createParameter('轴距', '3300+1350mm'),
      createParameter('可选颜色', '云白', '滇池蓝', '丹霞红'),
      createParameter('整车重量'),
    ],
  },
  {
    name: '动力系统',
    apiGoddsCategoryParameterVOList: [
      createParameter('最大马力', '560马力'),
      createParameter('排放标准', '国六'),
      createParameter('变速箱', '16挡AMT'),
    ],
  },
];

/**
 * Picture ids join the group id and the index as text: group 1 with 8 pictures gets '10' to '17'.
 * The four colours repeat, so the picture at index 4 is blue again, like the one at index 0.
 */
const createAlbumGroup = (id: number, name: string, count: number, icon: string) => ({
  id,
  name,
  goodsSubgraphVOS: Array.from({ length: count }, (_, index) => ({
    id: `${id}${index}`,
    picFileId: `photo_${icon}_${['blue', 'green', 'orange', 'teal'][index % 4]}`,
  })),
});
export const albumGroups = [
  createAlbumGroup(1, '外观', 8, 'truck-trailer'),
  createAlbumGroup(2, '内饰', 3, 'steering-wheel'),
  createAlbumGroup(3, '底盘', 2, 'tire'),
];

/**
 * `coordinates` is latitude first, then longitude; swapping them passes the type check. Overrides
 * are spread last and replace whole fields, so a shop without them opens from 08:00 to 20:00 and
 * offers just 免费检测.
 */
const createShop = (
  id: string,
  serviceType: string,
  shopName: string,
  shopAddress: string,
  coordinates: number[],
  overrides: Row = {},
) => ({
  id,
  serviceType,
  shopName,
  shopAddress,
  latitude: coordinates[0],
  longitude: coordinates[1],
  businessStartDay: '周一',
  businessEndDay: '周日',
  businessStartTime: '08:00',
  businessEndTime: '20:00',
  mobile: '087168880001',
  imageId: '',
  shopDesc: '',
  serviceAndNameList: [{ name: '免费检测' }],
  ...overrides,
});
/**
 * Returns an object rather than a bare list, so it can be passed as the overrides directly or
 * spread among other fields. The names replace the default service and aren't added to it.
 */
const createServiceFields = (...names: string[]) => ({ serviceAndNameList: names.map((name) => ({ name })) });
export const shopSamples = [
  createShop('S1', '1', '安宁连然汽修厂', '安宁市连然街道昆畹路71号', [24.918, 102.482], {
    ...createServiceFields('机油保养', '刹车检修', '四轮定位', '电路检修'),
    imageId: 'photo_wrench_blue',
    shopDesc: '<p>重卡维修二十年，持有一类维修资质。</p><p>跑长途的师傅可以先打电话预约，到店不用等。</p>',
  }),
  createShop(
    'S2',
    '1',
    '海口重卡维修站',
    '西山区海口镇中宝路32号',
    [24.799, 102.574],
    createServiceFields('发动机大修', '钣金喷漆'),
  ),
  createShop('S3', '2', '呈贡七甸轮胎服务站', '呈贡区七甸工业园2号路', [24.951, 102.938], {
    ...createServiceFields('换胎补胎', '动平衡'),
    imageId: 'photo_tire_green',
  }),
  createShop(
    'S4',
    '3',
    '昆明东站卡车配件城',
    '官渡区凉亭路118号',
    [25.025, 102.771],
    createServiceFields('原厂配件', '篷布绑带'),
  ),
  createShop('S5', '4', '滇中高速救援', '安宁市太平新城服务区旁', [24.93, 102.56], {
    ...createServiceFields('拖车', '搭电', '送油'),
    businessStartTime: '00:00',
    businessEndTime: '24:00',
  }),
];

/** Merchants whose buyers collect the goods themselves, and the places where they can do so. */
export const merchantSamples = [
  { id: 'M1', merchantName: '连然汽配自提商城' },
  { id: 'M2', merchantName: '滇中卡友生活馆' },
];
/**
 * `createMerchantOrderSamples` looks these up by id and copies the merchant and the address into
 * the order. Removing a point that an order uses makes that function throw.
 */
export const pickupPointSamples = [
  { id: 'P1', merchantId: 'M1', selfAddressName: '连然店', selfAddressDetail: '安宁市连然街道昆畹路71号' },
  {
    id: 'P2',
    merchantId: 'M1',
    selfAddressName: '太平新城服务区自提点',
    selfAddressDetail: '安宁市太平新城服务区北区',
  },
  { id: 'P3', merchantId: 'M2', selfAddressName: '七甸店', selfAddressDetail: '呈贡区七甸工业园2号路' },
];

export type MerchantOrder = { businessNo: string; merchantId: string; status: number; verificationCode: string } & Row;

export function createMerchantOrderSamples(): MerchantOrder[] {
  // `as const` turns each entry into a tuple, so the destructuring below knows that the fourth
  // element is a number and can multiply it. The order of the elements must match that
  // destructuring.
  const goods = {
    oil: ['柴机油 15W-40', '18升', '国六专用', 328, 'photo_drop_orange'],
    tyre: ['全钢子午线轮胎', '12R22.5', '驱动轮 18层级', 1480, 'photo_tire_blue'],
    belt: ['货物紧固带', '5厘米×10米', '两条装', 68, 'photo_package_green'],
  } as const;
  // Derives the numbers of an order from `no` and its address from the pickup point. Order 7701,
  // two units of oil at 328, gets business number ZT530100227701, verification code 607701 and
  // amount 656. Overrides come last and aren't fed back into the amount.
  const createOrder = (
    no: number,
    pointId: string,
    status: number,
    kind: keyof typeof goods,
    num: number,
    overrides: Row = {},
  ) => {
    const [productName, skuName, skuSpecNames, productPrice, productPicId] = goods[kind];
    const point = pickupPointSamples.find(({ id }) => id === pointId)!;
    return {
      id: String(no),
      businessNo: `ZT53010022${no}`,
      merchantId: point.merchantId,
      selfAddressId: pointId,
      selfAddressName: point.selfAddressName,
      selfAddressDetail: point.selfAddressDetail,
      status,
      verificationCode: `60${no}`,
      consignee: accounts.driver.name,
      mobile: accounts.driver.mobile,
      orderTime: ago(2, 'day'),
      amount: productPrice * num,
      goods: [{ productPicId, productName, skuName, skuSpecNames, productPrice, num }],
      ...overrides,
    };
  };
  // The default order time is two days ago, so an order with an older event needs its own. Order
  // 7703 asked for a refund three days ago and is therefore placed five days ago; 7704 and 7705
  // likewise move the order before the collection or cancellation.
  return [
    createOrder(7701, 'P1', 1, 'oil', 2),
    createOrder(7702, 'P2', 1, 'tyre', 1, { refundType: 1, refundStatus: 1, submitRefundTime: ago(1, 'day') }),
    createOrder(7703, 'P1', 1, 'belt', 3, {
      refundType: 2,
      refundStatus: 3,
      submitRefundTime: ago(3, 'day'),
      orderTime: ago(5, 'day'),
    }),
    createOrder(7704, 'P1', 4, 'oil', 1, { selfTime: ago(5, 'day'), orderTime: ago(8, 'day') }),
    createOrder(7705, 'P3', 5, 'belt', 1, { cancelTime: ago(6, 'day'), orderTime: ago(7, 'day') }),
  ];
}
