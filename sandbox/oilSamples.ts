import dayjs from 'dayjs';

import { accounts } from './accounts';
import { ago, type Row } from './data';
import { createEnterpriseOilData, createPetroChinaPurchaseSamples, type EnterpriseOilData } from './entOilSamples';
import { type LedgerTransaction } from './ledger';
import { formatMoney } from './oilHelpers';
import { createOrganisationOilData, organisationAccounts, type OrganisationOilData } from './organisationSamples';
import { createShellData, type ShellData } from './shellSamples';

/**
 * The account of a PetroChina card or of an organisation, in the format of the platform's replies. Its balance is in
 * the ledger.
 */
export type PetroChinaAccount = {
  userAccountId: string;
  /** The user who can pay with the card, or the organisation's administrator. Empty if there is none. */
  userId: string;
  enterpriseId: string;
  entName: string;
  cardType: { code: number; name: string };
  /** 1 = enabled, 2 = disabled. */
  state: number;
  carNo?: string;
  cardNo?: string;
  organizationId?: string;
  organizationName?: string;
  maxCardNumber?: string;
};
/** A card for the platform's own stations. A company puts money on it, or it works on credit. */
export type StationCard = {
  id: string;
  userId: string;
  legalCustId: string;
  legalName?: string;
  /** "Y" if the card is blocked. */
  status?: string;
  legalCustName?: string;
  carownerName?: string;
  allianceName?: string;
};
export type OilTicket = { id: string; siteNo: string; amount: number; price: number; liter: number } & Row;
/** A fuel purchase that an attendant has charged. `writeOffStatus`: 0 = not paid (yet), 1 = paid, 2 = refunded. */
export type WriteOff = {
  pumpOilNo: string;
  userId: string;
  kind: OilPayCode['kind'];
  enterpriseId: string;
  writeOffStatus: number;
  writeOffAmount: number;
  /** The id of the pump's record of the fuel purchase. */
  tcc: string;
} & Row;
/** A pay code that was issued, and the progress of its payment. */
export type OilPayCode = {
  no: string;
  text: string;
  userId: string;
  /**
   * With "petroChina" cards, the driver has to confirm the payment. With other cards, the payment is made immediately.
   */
  kind: 'petroChina' | 'own' | 'agreement';
  accountId: string;
  issuedAt: number;
  /**
   * 0 = issued, 1 = being paid, 2 = waiting for the driver's confirmation, 3 = failed, 4 = paid, 6 = the balance is too
   * low.
   */
  status: number;
  order?: Row & { amount: number };
  ticket?: OilTicket;
};
/** An allocation of money to a card for the platform's own stations. */
export type OilAllocation = {
  id: string;
  cardId: string;
  userId: string;
  enterpriseId: string;
  /** 1 = waiting for approval, 2 = allocated, 3 = rejected, 4 = recalled, 5 = cancelled. */
  status: number;
  /** The whole amount, the part that was paid for, and the free part on top. */
  oilPumpAmount: number;
  oilPumpAmountNomal: number; // sic
  oilPumpAmountYouhui: number;
  createTime: string;
} & Row;

export type OilData = {
  enterpriseData: EnterpriseOilData;
  organisationData: OrganisationOilData;
  petroChinaAccounts: PetroChinaAccount[];
  currentAccountIds: Map<string, string>;
  stationCards: StationCard[];
  agreementCards: StationCard[];
  tickets: OilTicket[];
  codes: OilPayCode[];
  writeOffs: WriteOff[];
  /** Fuel purchases with PetroChina cards, including failed ones, newest first. */
  petroChinaPurchases: Row[];
  shares: Row[];
  allocations: OilAllocation[];
  rechargeOrders: Row[];
  shell: ShellData;
};

const driverId = '10001';

const createStationPlace = (
  city: string,
  district: string,
  address: string,
  gdLatitude: number,
  gdLongitude: number,
) => ({
  province: '云南省',
  city,
  district,
  address,
  gdLatitude,
  gdLongitude,
});

export const oilStations = [
  {
    stationType: { code: 3 },
    stationName: '海口镇加油站',
    ...createStationPlace('昆明市', '西山区', '海口镇中宝路9号', 24.802, 102.571),
  },
  {
    stationType: { code: 3 },
    stationName: '昆明西郊加油站',
    ...createStationPlace('昆明市', '西山区', '春雨路128号', 24.985, 102.63),
  },
  {
    stationType: { code: 3 },
    stationName: '安宁连然加油站',
    ...createStationPlace('安宁市', '连然街道', '昆畹路56号', 24.921, 102.485),
  },
  {
    stationType: { code: 3 },
    stationName: '呈贡七甸加油站',
    ...createStationPlace('昆明市', '呈贡区', '七甸工业园', 24.953, 102.934),
  },
  {
    stationType: { code: 1 },
    stationName: '西山加油站',
    ...createStationPlace('昆明市', '西山区', '海口工业园区兴海路', 24.79, 102.58),
  },
  {
    stationType: { code: 2 },
    stationName: '楚雄东加油站',
    ...createStationPlace('楚雄市', '鹿城镇', '永安路延长线', 25.05, 101.58),
  },
];

export const oilSites = [
  {
    id: '1',
    enterpriseId: '2007',
    siteNo: 'XS01',
    siteName: '西山加油站',
    address: '昆明市西山区海口工业园区兴海路',
    lat: 24.79,
    lgt: 102.58,
  },
  {
    id: '2',
    enterpriseId: '',
    siteNo: 'CX02',
    siteName: '楚雄东加油站',
    address: '楚雄市鹿城镇永安路延长线',
    lat: 25.05,
    lgt: 101.58,
  },
];

const company = { enterpriseId: '2001', entName: '顺达物流有限公司' };
const cardDefaults = { ...company, userId: driverId, state: 1 };

const createSampleWriteOff = (hoursAgo: number, index: number, writeOffStatus: number): WriteOff => ({
  pumpOilNo: `HX${dayjs().format('YYYYMMDD')}00${index}`,
  userId: driverId,
  kind: 'own',
  enterpriseId: company.enterpriseId,
  siteNo: 'XS01',
  stationName: '西山加油站',
  tcc: String(8001 + index),
  writeOffStatus,
  writeOffAmount: [860, 1200.5, 300, 640][index],
  writeOffAmountPer: 7.32,
  oil: '0',
  oilCount: [117.49, 164, 40.98, 87.43][index],
  gunNo: index + 2,
  carNo: '云AD5821',
  oilTime: ago(hoursAgo + 0.1),
  writeOffTime: ago(hoursAgo),
  legalName: company.entName,
  driverName: accounts.driver.name,
  driverMobile: accounts.driver.mobile,
  ...(writeOffStatus === 2 && { refundTime: ago(hoursAgo - 2), refundReason: '油枪计量有误' }),
});

const createSampleAllocation = (
  index: number,
  hoursAgo: number,
  status: number,
  amount: number,
  overrides: Row = {},
): OilAllocation => ({
  id: String(7401 + index),
  cardId: '7101',
  userId: driverId,
  enterpriseId: company.enterpriseId,
  legalName: company.entName,
  allianceName: '西山加油站',
  status,
  oilPumpNo: `BY${dayjs().format('YYYYMMDD')}0${index}`,
  carownerCustName: accounts.driver.name,
  carownerPhone: accounts.driver.mobile,
  carNo: '云AD5821',
  oilPumpAmount: amount,
  oilPumpAmountNomal: amount, // sic
  oilPumpAmountYouhui: 0,
  oilAmountPer: 7.32,
  pumpWayName: '运输用油',
  wayId: 61,
  createTime: ago(hoursAgo),
  updateTime: ago(hoursAgo - 1),
  picUrl: index ? '' : 'photo_transfer_blue',
  ...overrides,
});

/** The types of balance changes on drivers' cards for the platform's own stations. */
export const stationCardChangeKinds = {
  allocation: { code: 1, name: '拨油' },
  recall: { code: 2, name: '拨油收回' },
  payment: { code: 3, name: '核销' },
  refund: { code: 4, name: '核销退款' },
  outgoingTransfer: { code: 5, name: '余额转出' },
  incomingTransfer: { code: 6, name: '余额转入' },
};

/** Returns a fuel purchase, or its refund, as a transaction for the ledger. */
export function createWriteOffTransaction(accountId: string, writeOff: WriteOff, isRefund = false): LedgerTransaction {
  const { writeOffAmount, legalName: entName, oilCount } = writeOff;
  const [kind, amount] = isRefund
    ? [stationCardChangeKinds.refund, writeOffAmount]
    : [stationCardChangeKinds.payment, -writeOffAmount];
  const detail = { ...writeOff, detailAPPVOList: [{ entName, oilCount, writeOffAmount: formatMoney(writeOffAmount) }] };
  return { postings: [{ accountId, kind, amount, lowBalanceMessage: '油卡余额不足' }], detail };
}
/** Returns an allocation of money to a card, or its recall, as a transaction for the ledger. */
export function createAllocationTransaction(allocation: OilAllocation, isRecall = false): LedgerTransaction {
  const { cardId: accountId, oilPumpAmount, status: code } = allocation;
  const [kind, amount] = isRecall
    ? [stationCardChangeKinds.recall, -oilPumpAmount]
    : [stationCardChangeKinds.allocation, oilPumpAmount];
  const status = { code, name: isRecall ? '已收回' : '已拨油' };
  return { postings: [{ accountId, kind, amount }], detail: { ...allocation, status } };
}

/**
 * The fuel cards of the sample driver, what the driver did with them, and what the pumps of the partner station report.
 */
export function createOilData(): OilData {
  const vehicleCardType = { code: 1, name: '车辆油卡' };
  const driverCardType = { code: 2, name: '司机油卡' };
  return {
    enterpriseData: createEnterpriseOilData(),
    organisationData: createOrganisationOilData(),
    petroChinaAccounts: [
      { ...cardDefaults, userAccountId: 'ZS1', cardType: vehicleCardType, carNo: '云AD5821' },
      { ...cardDefaults, userAccountId: 'ZS2', cardType: driverCardType, cardNo: '9030 0018 2201' },
      {
        ...cardDefaults,
        userAccountId: 'ZS3',
        cardType: { code: 3, name: '机构油卡' },
        organizationId: '61',
        organizationName: '昆明车队',
      },
      { ...cardDefaults, userAccountId: 'ZS4', cardType: vehicleCardType, carNo: '云AF9036', state: 2 },
      { ...cardDefaults, userId: '10005', userAccountId: 'ZS5', cardType: driverCardType, cardNo: '9030 0018 2205' },
      { ...cardDefaults, userId: '', userAccountId: 'ZS6', cardType: driverCardType, cardNo: '9030 0018 2206' },
      ...organisationAccounts.map((account) => ({ ...account })),
    ],
    currentAccountIds: new Map([[driverId, 'ZS1']]),
    stationCards: [
      { id: '7101', userId: driverId, legalName: '顺达物流有限公司', legalCustId: '2001' },
      { id: '7102', userId: driverId, legalName: '滇西恒通运输有限公司', legalCustId: '2003' },
      { id: '7103', userId: '10005', legalName: '顺达物流有限公司', legalCustId: '2001' },
    ],
    agreementCards: [
      {
        id: '7201',
        userId: driverId,
        legalCustName: '云岭建材贸易有限公司',
        carownerName: '李建国',
        allianceName: '西山加油站',
        legalCustId: '2002',
      },
    ],
    tickets: [0, 1, 2, 3].map((index) => ({
      id: String(8101 + index),
      siteNo: index < 3 ? 'XS01' : 'CX02',
      gunNo: index + 1,
      amount: [58560, 95000, 21960, 73200][index],
      price: 732,
      liter: [8000, 12978, 3000, 10000][index],
      gasType: '0#柴油',
      createTime: ago(0.1 + index * 0.4),
    })),
    codes: [],
    writeOffs: [
      createSampleWriteOff(2, 0, 1),
      createSampleWriteOff(27, 1, 1),
      createSampleWriteOff(50, 2, 2),
      createSampleWriteOff(75, 3, 0),
    ],
    petroChinaPurchases: createPetroChinaPurchaseSamples(),
    shares: [
      {
        id: '7301',
        accountCarownerId: '7101',
        driverName: '赵国强',
        driverMobil: '13800000005', // sic
        carNo: '云AF9036',
        type: 2,
        isRecovery: 'N',
        isQuota: 'Y',
        authBalance: 500,
        total: 120.5,
        totalAmount: 120.5,
        isLimit: 'Y',
        number: 1,
        empowerNum: 4,
        empowerStartTime: ago(72),
        empowerEndTime: ago(-240),
      },
    ],
    allocations: [
      createSampleAllocation(0, 6, 1, 1500, { oilPumpAmountNomal: 1400, oilPumpAmountYouhui: 100 }), // sic
      createSampleAllocation(1, 21, 2, 3000),
      createSampleAllocation(2, 86, 3, 8000, {
        userId: '10005',
        cardId: '7103',
        carownerCustName: '赵国强',
        carownerPhone: '13800000005',
        carNo: '云AF9036',
        rejectReason: '超出本月额度',
      }),
      createSampleAllocation(3, 101, 4, 500, { backTime: ago(90), backReason: '运输任务取消' }),
    ],
    rechargeOrders: [0, 4, 5].map((status, index) => ({
      orderNo: `YK${dayjs().format('YYYYMMDD')}0${index}`,
      userId: driverId,
      productName: '油卡充值',
      oilAccountNo: '9030 0018 2201',
      status,
      amount: [490, 1000, 200][index],
      integral: [10, 0, 0][index],
      payChannel: 1,
      orderTime: ago(5 + index * 40),
      payTime: status === 4 ? ago(44.9) : '',
      allianceMemId: '2007',
    })),
    shell: createShellData(),
  };
}
