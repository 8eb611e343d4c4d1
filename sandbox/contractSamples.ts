import dayjs from 'dayjs';

import { ago, type Contract, type Row } from './data';
import { cargoOwners } from './orderSamples';
import { createStop, type PlaceKey } from './waybillSamples';

const day = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD');

const placeFields = ['province', 'provinceId', 'city', 'cityId', 'district', 'districtId', 'addressDetails'];
const endOf = (end: 'From' | 'To', place: PlaceKey): Row => {
  const point = createStop(place, end === 'From' ? 1 : 2, 1);
  return {
    ...Object.fromEntries(placeFields.map((field) => [field + end, point[field]])),
    [`addressDetails${end}Alias`]: point.addressAlias || point.addressDetails,
    [`lat${end}`]: point.lat,
    [`lgt${end}`]: point.lgt,
  };
};

const party = (signerType: string, signerName: string, index: number): Row => ({
  id: `s${index}`,
  contaratId: '', // sic
  signId: '',
  createTime: '',
  signSquare: `${signerType}方`,
  signType: `${signerType}方`,
  signerType,
  signerName,
});

type Sample = {
  name: string;
  customer: number;
  ends: [PlaceKey, PlaceKey];
  goods: string;
  total: number | '';
  age: number;
};

function contract(id: string, { name, customer, ends, goods, total, age }: Sample, more: Row = {}): Contract {
  const owner = cargoOwners[customer];
  return {
    id,
    enterpriseId: '2001',
    contractNo: `HT${dayjs().subtract(age, 'day').format('YYYYMMDD')}00${id.slice(-1)}`,
    contractName: name,
    contractState: 1,
    createUserId: '10002',
    createUserName: '王敏',
    createTime: ago(age, 'day'),
    custId: owner.id,
    custName: owner.name,
    custType: owner.ownerType,
    cargoOwnerVO: {
      businessName: owner.businessName,
      businessMobile: owner.businessMobile,
      followerVOList: [{ name: '周海波', mobile: '13987650011' }],
    },
    ...endOf('From', ends[0]),
    ...endOf('To', ends[1]),
    goodsName: goods,
    goodsTypeId: '',
    totalWeightWay: total ? 1 : 2,
    weightTotal: total,
    weightTotalUnit: 'ton',
    weightAlreadyUnit: 'ton',
    transportStartTime: day(-age),
    transportEndTime: day(365 - age),
    amountPer: '126',
    amountPerUnit: 'ton',
    deductibleMode: 1,
    deductibleNum: '0.2',
    deductibleUnit: 'ton',
    lossesAmount: '380',
    lossesUnit: 'ton',
    remark: '',
    originFileId: '',
    signerList: [party('甲', String(owner.name), 1), party('乙', '顺达物流有限公司', 2)],
    letters: [],
    ...more,
  };
}

const letter = (id: string, amountPer: string, carryDay: number, age: number, more: Row = {}): Row => ({
  id,
  createUserName: '王敏',
  createTime: ago(age, 'day'),
  name: `运费调价函（${dayjs().add(carryDay, 'day').format('YYYY年M月')}）`,
  amountPer,
  amountPerUnit: 'ton',
  carryTime: day(carryDay),
  originFileId: '',
  remark: '',
  ...more,
});

/** The company's current and finished contracts with its customers. */
export const contractSamples = (): Contract[] => [
  contract(
    '7101',
    { name: '2026年度水泥运输合同', customer: 0, ends: ['cement', 'dali'], goods: '水泥', total: 600, age: 12 },
    {
      remark: '每月25日对账，进厂需穿反光背心。',
      letters: [
        letter('7901', '131', -2, 4, { remark: '柴油价格上调，双方协商一致。', originFileId: 'photo_receipt_blue' }),
        letter('7902', '128.5', -9, 10),
      ],
    },
  ),
  contract(
    '7102',
    { name: '瑞丽口岸螺纹钢运输合同', customer: 0, ends: ['steel', 'ruili'], goods: '螺纹钢', total: '', age: 20 },
    { amountPer: '268', deductibleMode: 3, deductibleNum: '', deductibleUnit: '', lossesAmount: '', lossesUnit: '' },
  ),
  contract(
    '7103',
    { name: '草铺钢厂短途倒运合同', customer: 1, ends: ['steel', 'chuxiong'], goods: '钢材', total: 1200, age: 25 },
    { createUserId: '10006', createUserName: '孙丽', deductibleMode: 2, deductibleNum: '0.3', deductibleUnit: '%' },
  ),
  contract(
    '7104',
    { name: '祥云果蔬秋季运输合同', customer: 3, ends: ['xiangyun', 'yard'], goods: '苹果', total: 90, age: 28 },
    { contractState: 2, lossesAmount: '', lossesUnit: '' },
  ),
];
