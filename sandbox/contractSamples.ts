/*
 * Builds sample contracts between a transport company and its customers, with price adjustment
 * letters for one of them. Dates are counted from the current day, so the samples have the same
 * age whenever they are created. Customers come from `cargoOwners` and addresses from the places
 * of the waybill samples. `coversWaybill` matches contracts with waybills by customer, goods and
 * cities, so changing one of these here also changes the quantity that a contract shows as
 * carried.
 */
import dayjs from 'dayjs';

import { ago, type CustomerContract, type Row } from './data';
import { cargoOwners } from './orderSamples';
import { createStop, type PlaceKey } from './waybillSamples';

/**
 * Negative numbers give past dates: -2 is the day before yesterday.
 */
const dateAfterDays = (days: number) => dayjs().add(days, 'day').format('YYYY-MM-DD');

const placeFields = ['province', 'provinceId', 'city', 'cityId', 'district', 'districtId', 'addressDetails'];
/**
 * Copies each field of a stop under a name with the suffix, so `city` becomes `cityFrom` or
 * `cityTo`. The alias falls back to the full address if the place has none.
 */
const createAddressFields = (suffix: 'From' | 'To', placeKey: PlaceKey): Row => {
  const stop = createStop(placeKey, suffix === 'From' ? 1 : 2, 1);
  return {
    ...Object.fromEntries(placeFields.map((field) => [field + suffix, stop[field]])),
    [`addressDetails${suffix}Alias`]: stop.addressAlias || stop.addressDetails,
    [`lat${suffix}`]: stop.lat,
    [`lgt${suffix}`]: stop.lgt,
  };
};

/**
 * The ids are unique only within a contract, as each sample has the signers `s1` and `s2`.
 */
const createSigner = (signerType: string, signerName: string, index: number): Row => ({
  id: `s${index}`,
  contaratId: '', // sic
  signId: '',
  createTime: '',
  signSquare: `${signerType}方`,
  signType: `${signerType}方`,
  signerType,
  signerName,
});

/**
 * An empty `weight` means that no total was agreed. `createContract` then sets `totalWeightWay` to
 * 2, and replies can't contain a percentage of completion.
 */
type ContractSample = {
  name: string;
  customerIndex: number;
  route: [PlaceKey, PlaceKey];
  goods: string;
  weight: number | '';
  ageDays: number;
};

function createContract(
  id: string,
  { name, customerIndex, route, goods, weight, ageDays }: ContractSample,
  overrides: Row = {},
): CustomerContract {
  // The contract number consists of the creation day and the last digit of the id, so 7103 ends in
  // 003; samples of the same age need different last digits. Transport starts on the creation day
  // and ends 365 days later: a contract that is 12 days old runs for another 353 days.
  const owner = cargoOwners[customerIndex];
  return {
    id,
    enterpriseId: '2001',
    contractNo: `HT${dayjs(ago(ageDays, 'day')).format('YYYYMMDD')}00${id.slice(-1)}`,
    contractName: name,
    contractState: 1,
    createUserId: '10002',
    createUserName: '王敏',
    createTime: ago(ageDays, 'day'),
    custId: owner.id,
    custName: owner.name,
    custType: owner.ownerType,
    cargoOwnerVO: {
      businessName: owner.businessName,
      businessMobile: owner.businessMobile,
      followerVOList: [{ name: '周海波', mobile: '13987650011' }],
    },
    ...createAddressFields('From', route[0]),
    ...createAddressFields('To', route[1]),
    goodsName: goods,
    goodsTypeId: '',
    totalWeightWay: weight ? 1 : 2,
    weightTotal: weight,
    weightTotalUnit: 'ton',
    weightAlreadyUnit: 'ton',
    transportStartTime: dateAfterDays(-ageDays),
    transportEndTime: dateAfterDays(365 - ageDays),
    amountPer: '126',
    amountPerUnit: 'ton',
    deductibleMode: 1,
    deductibleNum: '0.2',
    deductibleUnit: 'ton',
    lossesAmount: '380',
    lossesUnit: 'ton',
    remark: '',
    originFileId: '',
    signerList: [createSigner('甲', String(owner.name), 1), createSigner('乙', '顺达物流有限公司', 2)],
    letters: [],
    ...overrides,
  };
}

/**
 * `effectiveInDays` sets both `carryTime` and the month in the name, while `ageDays` only sets the
 * creation time. A letter can thus be written before it takes effect, like 7901, which is 4 days
 * old and in force for 2.
 */
const createLetter = (
  id: string,
  amountPer: string,
  effectiveInDays: number,
  ageDays: number,
  overrides: Row = {},
): Row => ({
  id,
  createUserName: '王敏',
  createTime: ago(ageDays, 'day'),
  name: `运费调价函（${dayjs().add(effectiveInDays, 'day').format('YYYY年M月')}）`,
  amountPer,
  amountPerUnit: 'ton',
  carryTime: dateAfterDays(effectiveInDays),
  originFileId: '',
  remark: '',
  ...overrides,
});

/** The company's current and finished contracts with its customers. */
export const createContractSamples = (): CustomerContract[] => [
  createContract(
    '7101',
    {
      name: '2026年度水泥运输合同',
      customerIndex: 0,
      route: ['cement', 'dali'],
      goods: '水泥',
      weight: 600,
      ageDays: 12,
    },
    {
      remark: '每月25日对账，进厂需穿反光背心。',
      letters: [
        createLetter('7901', '131', -2, 4, {
          remark: '柴油价格上调，双方协商一致。',
          originFileId: 'document_file-text_blue',
        }),
        createLetter('7902', '128.5', -9, 10),
      ],
    },
  ),
  createContract(
    '7102',
    {
      name: '瑞丽口岸螺纹钢运输合同',
      customerIndex: 0,
      route: ['steel', 'ruili'],
      goods: '螺纹钢',
      weight: '',
      ageDays: 20,
    },
    { amountPer: '268', deductibleMode: 3, deductibleNum: '', deductibleUnit: '', lossesAmount: '', lossesUnit: '' },
  ),
  createContract(
    '7103',
    {
      name: '草铺钢厂短途倒运合同',
      customerIndex: 1,
      route: ['steel', 'chuxiong'],
      goods: '钢材',
      weight: 1200,
      ageDays: 25,
    },
    { createUserId: '10006', createUserName: '孙丽', deductibleMode: 2, deductibleNum: '0.3', deductibleUnit: '%' },
  ),
  createContract(
    '7104',
    {
      name: '祥云果蔬秋季运输合同',
      customerIndex: 3,
      route: ['xiangyun', 'yard'],
      goods: '苹果',
      weight: '',
      ageDays: 28,
    },
    { contractState: 2, lossesAmount: '', lossesUnit: '' },
  ),
];
