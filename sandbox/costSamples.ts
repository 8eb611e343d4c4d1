/*
 * Builds the sample costs of two drivers, together with the lists of cost types, labels and review
 * states that the cost handlers look things up in. Each sample names its type by position in
 * `costTypes`, and `createCost` turns that and an age in hours into a full record with times
 * relative to now. Review states and item types are also found by position, counted from 1, so the
 * order of these lists matters.
 */
import dayjs from 'dayjs';

import { accounts } from './accounts';
import { ago, type Row } from './data';
import { odometerAt } from './receiptSamples';

/**
 * `type` counts from 1, so 3 picks the third name, 数字. `overrides` is spread last and can replace
 * any field, such as `exampleFile`.
 */
const createItem = (itemId: string, itemName: string, type: number, isRequired = false, overrides: Row = {}): Row => ({
  itemId,
  itemName,
  itemType: { code: type, name: ['图片', '视频', '数字', '文本', '日期', '时间'][type - 1] },
  itemProperty: isRequired ? { code: 2, name: '必填' } : { code: 1, name: '选填' },
  exampleFile: '',
  ...overrides,
});

/** The kinds of costs, and what drivers have to submit for each. */
export const costTypes = [
  {
    costTypeId: '6001',
    typeName: '通行费',
    costTypeParentCode: 'otherCost',
    items: [
      createItem('a1', '通行票据', 1, true, { exampleFile: 'photo_ticket_blue' }),
      createItem('a2', '通行路段', 4),
    ],
  },
  {
    costTypeId: '6002',
    typeName: '停车费',
    costTypeParentCode: 'otherCost',
    items: [createItem('a3', '停车小票', 1, true, { exampleFile: 'photo_ticket_blue' })],
  },
  {
    costTypeId: '6003',
    typeName: '维修费',
    costTypeParentCode: 'repairCost',
    items: [
      createItem('a4', '维修单据', 1, true, { exampleFile: 'photo_ticket_green' }),
      createItem('a5', '维修视频', 2),
      createItem('a6', '维修时里程', 3, false, { unit: 'km' }),
      createItem('a7', '下次保养日期', 5),
    ],
  },
  {
    costTypeId: '6004',
    typeName: '油费',
    costTypeParentCode: 'oilCost',
    items: [
      createItem('a8', '加油小票', 1, true, { exampleFile: 'photo_ticket_blue' }),
      createItem('a9', '加油机读数', 1, false, { exampleFile: 'photo_gas-pump_orange' }),
    ],
  },
  {
    costTypeId: '6005',
    typeName: '尿素费',
    costTypeParentCode: 'ureaCost',
    items: [createItem('b1', '加注小票', 1, true, { exampleFile: 'photo_ticket_blue' })],
  },
];

/** The company's own names for costs, by kind of cost. */
export const costLabels: Record<string, string[] | undefined> = {
  otherCost: ['运输成本', '管理费用'],
  repairCost: ['日常保养', '事故维修'],
  oilCost: ['油卡加油', '现金加油'],
  ureaCost: ['现金加注'],
};

/**
 * Whatever a record holds beyond the listed fields is `unknown` and has to be converted before
 * use, as in `String(cost.carNo)`.
 */
export type ReportedCost = {
  id: string;
  /**
   * Decides which list the record appears in, and whether its id is repeated as `costOilId` or
   * `costVerifyId`.
   */
  isFuelOrUrea: boolean;
  enterpriseId: string;
  driverUserId: string;
  /**
   * Has to start with YYYY-MM-DD, because `listCosts` compares the first ten characters with the
   * requested period.
   */
  costTime: string;
} & Row;

export const costStateNames = ['审核中', '已通过', '已拒绝', '已撤销'];
/**
 * `costStateOf(3)` has the name 已拒绝. A code outside 1 to 4 gets an undefined name.
 */
export const costStateOf = (code: number) => ({ code, name: costStateNames[code - 1] });

const driverLi = {
  driverUserId: '10001',
  driverName: '李建国',
  driverMobile: accounts.driver.mobile,
  carNo: '云AD5821',
  carId: '4001',
};
const driverZhao = {
  driverUserId: '10005',
  driverName: '赵国强',
  driverMobile: '13800000005',
  carNo: '云AF9036',
  carId: '4002',
};

/**
 * `typeIndex` is a position in `costTypes`, not a `costTypeId`, so inserting a type before others
 * moves samples to a different type.
 */
type CostSample = { id: string; typeIndex: number; hoursAgo: number; money: number; state: number } & Row;

function createCost({ id, typeIndex, hoursAgo, money, state, ...overrides }: CostSample): ReportedCost {
  // Only `costTypeId` and `typeName` remain in `typeFields`. The items are extended below before
  // they go into the record.
  const { items, costTypeParentCode: code, ...typeFields } = costTypes[typeIndex];
  const isFuelOrUrea = code === 'oilCost' || code === 'ureaCost';
  // `ago(3)` lies 3 hours and 1191 seconds (3 × 397) back. A reviewed sample must be old enough
  // for the 100 minutes until `verifyTime`, or its review would lie in the future.
  const time = dayjs(ago(hoursAgo));
  const timeFormat = 'YYYY-MM-DD HH:mm:ss';
  // `overrides` comes last, so it fills in the driver and can set `oldMoney` apart from `money`,
  // as in 6103 with 1860 and 1806.
  return {
    id,
    isFuelOrUrea,
    [isFuelOrUrea ? 'costOilId' : 'costVerifyId']: id,
    code,
    ...typeFields,
    enterpriseId: '2001',
    fleetName: '昆明一队',
    money,
    oldMoney: money,
    costTime: time.format(isFuelOrUrea ? timeFormat : 'YYYY-MM-DD'),
    applyTime: time.add(20, 'minute').format(timeFormat),
    applyState: costStateOf(state),
    verifyTime: state === 2 || state === 3 ? time.add(100, 'minute').format(timeFormat) : '',
    annexBusinessRelationList: items.map((item) => ({
      ...item,
      annexBusinessRelationId: `${id}${String(item.itemId)}`,
      fileUrl: (item.itemProperty as { code: number }).code === 2 ? 'photo_ticket_blue' : '',
      value: '',
    })),
    driverUserId: '',
    ...overrides,
  };
}

const reimbursement = { code: 1, name: '报销' };

/**
 * Each call creates new records, which matters because the handlers change records in place.
 * `listCosts` doesn't sort, so the fuel and urea samples, and likewise the others, have to be
 * listed with the newest first.
 */
export const createCostSamples = (): ReportedCost[] => [
  createCost({ id: '6201', typeIndex: 0, hoursAgo: 3, money: 186, state: 1, ...driverZhao }),
  createCost({
    id: '6202',
    typeIndex: 1,
    hoursAgo: 26,
    money: 40,
    state: 2,
    whetherReimburse: reimbursement,
    ...driverLi,
  }),
  createCost({
    id: '6203',
    typeIndex: 2,
    hoursAgo: 50,
    money: 1280,
    state: 3,
    verifyRemark: '单据上没有维修厂的印章，请补拍',
    ...driverLi,
  }),
  createCost({ id: '6204', typeIndex: 2, hoursAgo: 74, money: 560, state: 1, ...driverZhao }),
  createCost({
    id: '6101',
    typeIndex: 4,
    hoursAgo: 4,
    money: 86.4,
    state: 2,
    whetherReimburse: reimbursement,
    oilCount: 12,
    costAddress: '昆明市西山区春雨路加油站',
    mileage: String(odometerAt(driverLi.carNo, ago(4))),
    isFull: { code: 1, name: '满' },
    ...driverLi,
  }),
  createCost({
    id: '6102',
    typeIndex: 3,
    hoursAgo: 6,
    money: 2312,
    state: 1,
    oilCount: 320,
    costAddress: '昆明市官渡区大板桥加油站',
    mileage: '0.00',
    ...driverZhao,
  }),
  createCost({
    id: '6103',
    typeIndex: 3,
    hoursAgo: 52,
    money: 1806,
    oldMoney: 1860,
    state: 2,
    whetherReimburse: reimbursement,
    oilCount: 250,
    costAddress: '大理市凤仪镇加油站',
    mileage: String(odometerAt(driverLi.carNo, ago(52))),
    isFull: { code: 2, name: '不满' },
    ...driverLi,
  }),
];
