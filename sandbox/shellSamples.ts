import { ago, type Row } from './data';

/** A Shell card, in the format that the driver's app receives. */
export type ShellCard = {
  userAccountId: string;
  /** The user who can pay with the card. Empty if there is none. */
  userId: string;
  enterpriseId: string;
  entName: string;
  /** 1 = vehicle card, 2 = driver card. */
  cardType: 1 | 2;
  cardNo: string;
  state: number;
  isCurrent: boolean;
  /** Whether the card gets its money from the internal account, the company's separate Shell account for Chengdu. */
  isInternal: boolean;
};

export type ShellData = {
  cards: ShellCard[];
  allocations: (Row & { id: string; cardId: string; money: number; state: number; time: string })[];
  orders: Row[];
};

const enterpriseId = '2001';
const entName = '顺达物流有限公司';
const createCard = (userAccountId: string, cardType: 1 | 2, cardNo: string, userId: string) => ({
  userAccountId,
  userId,
  enterpriseId,
  entName,
  cardType,
  cardNo,
  state: 1,
  isCurrent: userAccountId === 'SH1',
  isInternal: userAccountId.startsWith('SN'),
});

export const createShellData = (): ShellData => ({
  cards: [
    createCard('SH1', 1, '云AD5821', '10001'),
    createCard('SH2', 2, '90300018', '10001'),
    createCard('SH3', 2, '90300021', ''),
    createCard('SH4', 2, '90300022', '10005'),
    { ...createCard('SH5', 1, '云AF9036', '10005'), state: 2 },
    createCard('SN1', 1, '川AK7210', '10005'),
    createCard('SN2', 2, '90310007', '10005'),
  ],
  allocations: [
    {
      id: '7301',
      distributionOrderNo: 'SB5301122100071',
      cardId: 'SH1',
      money: 2000,
      state: 1,
      time: ago(29),
      distributionUserName: '王敏',
    },
  ],
  orders: [2, 2, 4].map((code, index) => ({
    verificationRecordId: String(7501 + index),
    enterpriseId,
    isInternal: false,
    entName,
    verificationStatus: { code, name: code === 2 ? '已核销' : '核销失败' },
    payStatus: { code: code === 2 ? 1 : 3, name: code === 2 ? '已支付' : '支付失败' },
    amount: ['150.00', '1016.40', '300.00'][index],
    stationName: ['攀枝花仁和加油站', '西昌南坛加油站', '西昌南坛加油站'][index],
    oilType: { name: '0#柴油' },
    oilPrice: [7.18, 7.05, 7.05][index],
    oilCount: [20.89, 144.17, 42.55][index],
    oilGun: 2,
    createTime: ago(4 + index * 26),
    orderTime: ago(4 + index * 26),
    userName: '李建国',
    mobile: '13800000001',
    cardType: { code: 1, name: '车辆油卡' },
    cardNo: '云AD5821',
    carNo: '云AD5821',
  })),
});
