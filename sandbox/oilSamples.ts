import dayjs from 'dayjs';

import { accounts } from './accounts';
import { type Enterprise, type Member, type Row } from './data';
import { entOilBook, type EntOilBook } from './entOilSamples';
import { organisationAccounts, organisationBook, type OrganisationBook } from './organisationSamples';
import { shellBook, type ShellBook } from './shellSamples';

const form = 'YYYY-MM-DD HH:mm:ss';
const ago = (hours: number) => dayjs().subtract(hours, 'hour').format(form);

/** A card account of one driver; the platform's replies hold its fields as they are. */
export type OilAccount = { userId: string; userAccountId: string; balanceMoney: number; state: number } & Row;
export type OilCard = { userId: string; id: string; ownerBalance: number } & Row;
export type OilTicket = { id: string; siteNo: string; amount: number; price: number; liter: number } & Row;
/** A pay code that was issued, and how far the payment on it has come. */
export type OilCode = {
  no: string;
  text: string;
  userId: string;
  /** "petro" cards wait for the driver's word, the others pay at once. */
  kind: 'petro' | 'own' | 'agreement';
  accountId: string;
  issued: number;
  status: number;
  /** When the payment is through, for those under way. */
  doneAt?: number;
  order?: Row;
};

export type OilBook = {
  enterprise: EntOilBook;
  organisation: OrganisationBook;
  accounts: OilAccount[];
  currentAccount: Map<string, string>;
  cards: OilCard[];
  agreements: OilCard[];
  tickets: OilTicket[];
  codes: OilCode[];
  writeOffs: Row[];
  transactions: Row[];
  shares: Row[];
  pumps: Row[];
  orders: Row[];
  shell: ShellBook;
};

const driverId = '10001';
export const station = accounts.station;

/** The partner station whose attendant writes refuels off. */
export const stationPeople = {
  person: { userId: '10301', mobile: station.mobile, name: station.name },
  enterprise: {
    enterpriseId: '2007',
    entName: '西山加油站',
    logo: 'logo_gas-pump_orange',
    auditState: { code: 1, name: '已认证' },
  } satisfies Enterprise,
  member: {
    userId: '10301',
    enterpriseId: '2007',
    type: 'qyyg',
    platform: 'businessPlat',
    manager: true,
  } satisfies Member,
};

const place = (city: string, district: string, address: string, gdLatitude: number, gdLongitude: number) => ({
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
    ...place('昆明市', '西山区', '海口镇中宝路9号', 24.802, 102.571),
  },
  {
    stationType: { code: 3 },
    stationName: '昆明西郊加油站',
    ...place('昆明市', '西山区', '春雨路128号', 24.985, 102.63),
  },
  {
    stationType: { code: 3 },
    stationName: '安宁连然加油站',
    ...place('安宁市', '连然街道', '昆畹路56号', 24.921, 102.485),
  },
  {
    stationType: { code: 3 },
    stationName: '呈贡七甸加油站',
    ...place('昆明市', '呈贡区', '七甸工业园', 24.953, 102.934),
  },
  {
    stationType: { code: 1 },
    stationName: '西山加油站',
    ...place('昆明市', '西山区', '海口工业园区兴海路', 24.79, 102.58),
  },
  {
    stationType: { code: 2 },
    stationName: '楚雄东加油站',
    ...place('楚雄市', '鹿城镇', '永安路延长线', 25.05, 101.58),
  },
];

export const oilSites = [
  {
    id: '1',
    siteNo: 'XS01',
    siteName: '西山加油站',
    address: '昆明市西山区海口工业园区兴海路',
    lat: 24.79,
    lgt: 102.58,
  },
  { id: '2', siteNo: 'CX02', siteName: '楚雄东加油站', address: '楚雄市鹿城镇永安路延长线', lat: 25.05, lgt: 101.58 },
];

const card = { userId: driverId, enterpriseId: '2001', entName: '顺达物流有限公司', state: 1 };
const oils = ['0', '0', '92', '0', '-10'];

const writeOff = (hours: number, index: number, writeOffStatus: number) => ({
  pumpOilNo: `HX${dayjs().format('YYYYMMDD')}00${index}`,
  userId: driverId,
  siteNo: 'XS01',
  stationName: '西山加油站',
  writeOffStatus,
  writeOffAmount: [860, 1200.5, 300, 640][index],
  writeOffAmountPer: 7.32,
  oil: oils[index],
  oilCount: [117.49, 164, 40.98, 87.43][index],
  gunNo: index + 2,
  carNo: '云AD5821',
  oilTime: ago(hours + 0.1),
  writeOffTime: ago(hours),
  legalName: '顺达物流有限公司',
  driverName: accounts.driver.name,
  driverMobile: accounts.driver.mobile,
  ...(writeOffStatus === 2 && { refundTime: ago(hours - 2), refundReason: '油枪计量有误' }),
});

const business = ['', '拨油', '拨油收回', '核销', '核销退款', '余额转出', '余额转入'];

/** One movement of the driver's own-station account. */
export function oilTransaction(id: string, code: number, money: number, afterBalanceTotal: number, detail: Row): Row {
  const isOut = [2, 3, 5].includes(code);
  const createTime = (detail.createTime as string | undefined) ?? dayjs().format(form);
  return {
    id,
    userId: driverId,
    businessType: { code, name: business[code] },
    state: { code: isOut ? 2 : 1 },
    businessNo: `JY${id}`,
    money: money.toFixed(2),
    moneyTotal: money.toFixed(2),
    createTime,
    afterBalanceTotal: afterBalanceTotal.toFixed(2),
    businessDetailVO: { createTime, ...detail },
  };
}

const allotted = {
  legalName: '顺达物流有限公司',
  status: { code: 2, name: '已拨油' },
  carownerCustName: accounts.driver.name,
  pumpWayName: '运输用油',
};
const payers = (amount: number, oilCount: number) => ({
  detailAPPVOList: [{ entName: '顺达物流有限公司', oilCount, writeOffAmount: amount }],
});

/** The fuel cards of the sample driver, what he did with them, and what the pumps of the partner station report. */
export function oilBook(): OilBook {
  const writeOffs = [writeOff(2, 0, 1), writeOff(27, 1, 1), writeOff(50, 2, 2), writeOff(75, 3, 0)];
  const [first, , refunded] = writeOffs;
  return {
    enterprise: entOilBook(),
    organisation: organisationBook(),
    accounts: [
      {
        ...card,
        userAccountId: 'ZS1',
        cardType: { code: 1, name: '车辆油卡' },
        carNo: '云AD5821',
        balanceMoney: 3260.5,
      },
      {
        ...card,
        userAccountId: 'ZS2',
        cardType: { code: 2, name: '司机油卡' },
        cardNo: '9030 0018 2201',
        balanceMoney: 1180,
      },
      {
        ...card,
        userAccountId: 'ZS3',
        cardType: { code: 3, name: '机构油卡' },
        organizationId: '61',
        organizationName: '昆明车队',
        balanceMoney: 128400,
      },
      {
        ...card,
        userAccountId: 'ZS4',
        cardType: { code: 1, name: '车辆油卡' },
        carNo: '云AF9036',
        balanceMoney: 0,
        state: 2,
      },
      {
        ...card,
        userId: '10005',
        userAccountId: 'ZS5',
        cardType: { code: 2, name: '司机油卡' },
        cardNo: '9030 0018 2205',
        balanceMoney: 260,
      },
      {
        ...card,
        userId: '',
        userAccountId: 'ZS6',
        cardType: { code: 2, name: '司机油卡' },
        cardNo: '9030 0018 2206',
        balanceMoney: 0,
      },
      ...organisationAccounts.map((one) => ({ ...one })),
    ],
    currentAccount: new Map([[driverId, 'ZS1']]),
    cards: [
      { id: '7101', userId: driverId, legalName: '顺达物流有限公司', legalCustId: '2001', ownerBalance: 5230.8 },
      { id: '7102', userId: driverId, legalName: '滇西恒通运输有限公司', legalCustId: '2003', ownerBalance: 860.5 },
      { id: '7103', userId: '10005', legalName: '顺达物流有限公司', legalCustId: '2001', ownerBalance: 640 },
    ],
    agreements: [
      {
        id: '7201',
        userId: driverId,
        legalCustName: '云岭建材贸易有限公司',
        carownerName: '李建国',
        allianceName: '西山加油站',
        legalCustId: '2002',
        ownerBalance: 20000,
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
    writeOffs,
    transactions: [
      oilTransaction('9901', 3, 860, 6091.3, { ...first, ...payers(860, 117.49), createTime: ago(2) }),
      oilTransaction('9902', 1, 3000, 6951.3, { ...allotted, picUrl: 'photo_receipt_blue', createTime: ago(20) }),
      oilTransaction('9903', 4, 300, 3951.3, { ...refunded, ...payers(300, 40.98), createTime: ago(48) }),
      oilTransaction('9904', 3, 300, 3651.3, { ...refunded, ...payers(300, 40.98), createTime: ago(50) }),
      oilTransaction('9905', 2, 500, 3951.3, { ...allotted, backReason: '运输任务取消', createTime: ago(90) }),
      oilTransaction('9906', 6, 451.3, 4451.3, {
        outEnterpriseName: '滇西恒通运输有限公司',
        updateUserName: '王敏',
        createTime: ago(120),
      }),
    ],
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
    pumps: [2, 1, 3].map((value, index) => ({
      id: String(7401 + index),
      userId: driverId,
      legalName: '顺达物流有限公司',
      allianceName: '西山加油站',
      carNo: '云AD5821',
      status: { value, name: ['', '待拨油', '已拨油', '已拒绝'][value] },
      oilPumpAmount: [3000, 1500, 8000][index],
      oilPumpNo: `BY${dayjs().format('YYYYMMDD')}0${index}`,
      createTime: ago(20 + index * 30),
      updateTime: ago(19 + index * 30),
      rejectReason: value === 3 ? '超出本月额度' : '',
    })),
    orders: [0, 4, 5].map((status, index) => ({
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
    shell: shellBook(),
  };
}
