import dayjs from 'dayjs';

import { accounts } from './accounts';
import { ago, perSandbox, type Row } from './data';

/** The partner that repairs vehicles. */
export const repairShop = { enterpriseId: '2008', entName: '安宁连然汽修厂' };

export type RepairAccount = {
  userAccountId: string;
  userId: string;
  entName: string;
  cardNo: string;
};
/** `status`: 1 = open, 2 = waiting for the driver's confirmation, 4 = paid. */
export type RepairOrder = {
  verificationRecordId: string;
  enterpriseId: string;
  status: number;
  amount: number;
  /** The driver whose code was scanned. */
  payerId?: string;
} & Row;
/** A vehicle owner's repair card: the user's own (`type` 1), or one that its owner shares with the user (`type` 2). */
export type OwnerCard = {
  id: string;
  userId: string;
  type: number;
  /** The owner's ledger account. A shared card also has its own account, `id`, with what the user may still spend. */
  accountCarownerId: string;
  /** How many more payments can be made with a shared card. Undefined if only the amount is limited. */
  empowerNum?: number;
} & Row;
/** A pay code for a driver, or for one of a vehicle owner's cards. */
export type RepairPayCode = {
  no: string;
  text: string;
  userId: string;
  issuedAt: number;
  card?: OwnerCard;
  order?: RepairOrder;
};

const createStation = (
  stationName: string,
  districtName: string,
  stationAddress: string,
  coordinates: [number, number],
) => ({
  stationName,
  provinceName: '云南省',
  cityName: '昆明市',
  districtName,
  stationAddress,
  gdLatitude: coordinates[0],
  gdLongitude: coordinates[1],
});
export const repairStations = [
  createStation('安宁连然汽修厂', '安宁市', '连然街道昆畹路71号', [24.918, 102.482]),
  createStation('海口重卡维修站', '西山区', '海口镇中宝路32号', [24.799, 102.574]),
  createStation('呈贡七甸轮胎服务站', '呈贡区', '七甸工业园2号路', [24.951, 102.938]),
];

const createRepairItem = (repairPurposeId: string, purposeName: string, sort: number, remark = '') => ({
  repairPurposeId,
  enterpriseId: '2008',
  purposeName,
  sort: String(sort),
  remark,
});

function createRepairData() {
  const stationFields = { enterpriseId: '2008', createUserName: accounts.repairStation.name };
  const driverFields = { payerId: '10001', userName: accounts.driver.name, mobile: accounts.driver.mobile };
  const items = [
    createRepairItem('R1', '更换机油机滤', 90, '含15W-40柴机油18升'),
    createRepairItem('R2', '更换轮胎', 80),
    createRepairItem('R3', '刹车片检修', 70, '按轴计费'),
    createRepairItem('R4', '四轮定位', 60),
    createRepairItem('R5', '电路检修', 50),
  ];
  const unpaidOrderFields = { ...stationFields, status: 1, remark: '', repairProof: '' };
  const orders: RepairOrder[] = [
    {
      ...unpaidOrderFields,
      verificationRecordId: '7302',
      amount: 860,
      purposeList: [items[0], items[2]],
      carNo: '云AD5821',
      carId: '4001',
      createTime: ago(0.5),
    },
    {
      ...unpaidOrderFields,
      verificationRecordId: '7301',
      amount: 120,
      purposeList: [items[3]],
      carNo: '',
      carId: '',
      createTime: ago(3),
    },
    {
      ...stationFields,
      ...driverFields,
      verificationRecordId: '7300',
      status: 4,
      amount: 1350,
      purposeList: [items[1]],
      carNo: '云AD5821',
      carId: '4001',
      remark: '左后外侧轮胎',
      repairProof: 'photo_tire_blue',
      createTime: ago(170),
      verificationTime: ago(169),
    },
  ];
  const cards: OwnerCard[] = [
    {
      id: 'WL1',
      userId: '10041',
      type: 1,
      accountCarownerId: 'AC1',
      carOwnerName: accounts.carOwner.name,
      carOwnerMobile: accounts.carOwner.mobile,
      status: 'Y',
    },
    {
      id: 'WL2',
      userId: '10002',
      type: 1,
      accountCarownerId: 'AC2',
      carOwnerName: accounts.enterprise.name,
      carOwnerMobile: accounts.enterprise.mobile,
      status: 'Y',
    },
    {
      id: 'WL3',
      userId: '10002',
      type: 2,
      accountCarownerId: 'AC1',
      carOwnerName: accounts.carOwner.name,
      carOwnerMobile: accounts.carOwner.mobile,
      driverName: accounts.enterprise.name,
      driverMobile: accounts.enterprise.mobile,
      empowerNum: 3,
      empowerEndTime: dayjs().add(20, 'day').format('YYYY-MM-DD'),
      status: 'Y',
      empowerStatus: 'Y',
    },
  ];
  const card: RepairAccount = {
    userAccountId: 'RA1',
    userId: '10001',
    entName: '顺达物流有限公司',
    cardNo: 'JX53010008821',
  };
  return {
    accounts: [card, { ...card, userAccountId: 'RA2', entName: '滇西恒通运输有限公司', cardNo: 'JX53290001207' }],
    codes: [] as RepairPayCode[],
    items,
    orders,
    cards,
    shares: [
      {
        id: '7601',
        account: 'AC2',
        type: 2,
        isRecovery: 'N',
        driverName: accounts.driver.name,
        driverMobil: accounts.driver.mobile, // sic
        carNo: '云AD5821',
        isQuota: 'Y',
        authBalance: 1000,
        total: 240,
        mallBuy: 12.5,
        number: 2,
        isLimit: 'Y',
        empowerNum: 3,
        empowerStartTime: ago(400),
        empowerEndTime: ago(-600),
      },
    ] as Row[],
  };
}

/** A sandbox's repair records. */
export const repairDataOfSandbox = perSandbox(createRepairData);
