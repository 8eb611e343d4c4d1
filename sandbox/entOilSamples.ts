import dayjs from 'dayjs';

import { type Row } from './data';
import { organisationChanges } from './organisationSamples';

const form = 'YYYY-MM-DD HH:mm:ss';
const ago = (hours: number) => dayjs().subtract(hours, 'hour').format(form);

/** What the enterprise side of the fuel cards keeps; the cards themselves are those that the drivers see. */
export type EntOilBook = {
  /**
   * Accounts at the oil company that are open, by enterprise; those for Shell cards have "shell:" before it, and the region's
   * internal ones "shellInternal:".
   */
  balances: Map<string, number>;
  /** Allocations to sub-cards, the newest first. */
  allocations: (Row & { id: string; cardId: string; money: number; state: number; time: string })[];
  /** Changes of the enterprise's account and of its sub-cards. */
  accountChanges: Row[];
  cardChanges: Row[];
  refuels: Row[];
  recharges: Row[];
  transfers: Row[];
  /** Allocations for the platform's own stations, which somebody has to approve. */
  pumps: (Row & { id: string; status: { code: number; name: string } })[];
};

const enterpriseId = '2001';
const operator = '王敏';

export const purposes = ['运输用油', '长途补贴', '车辆保养', '节日福利'].map((purposeName, index) => ({
  distributionPurposeId: 51 + index,
  purposeName,
}));
export const ways = ['运输用油', '短途配送', '超额补贴'].map((name, index) => ({ id: 61 + index, name }));
export const oilRoads = ['昆明-大理', '昆明-曲靖', '昆明-楚雄'].map((name, index) => ({
  name,
  bizCode: `RL0${index + 1}`,
}));

export function entOilBook(): EntOilBook {
  const rebate = {
    startTime: '2026-11-01',
    endTime: '2026-11-30',
    rebate: 2,
    verificationMoney: 42600,
    settleMoney: 852,
  };
  return {
    balances: new Map([
      [enterpriseId, 186500.5],
      ['2002', 52000],
      ['2003', 8600],
      ['2004', 0],
      ['shell:2001', 64200],
      ['shellInternal:2001', 12800],
      ['shell:2003', 3000],
    ]),
    allocations: [
      {
        id: '5601',
        distributionOrderNo: 'BY2026122200561',
        cardId: 'ZS1',
        money: 2000,
        state: 1,
        time: ago(20),
        purposeName: '运输用油',
        roadMarkName: '昆明-大理',
        distributionUserName: operator,
        proof: 'photo_receipt_blue',
      },
      {
        id: '5602',
        distributionOrderNo: 'BY2026122000562',
        cardId: 'ZS2',
        money: 800,
        state: 2,
        time: ago(70),
        purposeName: '长途补贴',
        distributionUserName: operator,
        backUserName: operator,
        backTime: ago(60),
        backReason: '运输任务取消',
      },
    ],
    accountChanges: [
      {
        enterpriseAccountChangeId: '5701',
        enterpriseId,
        businessType: { code: 2, name: '拨油' },
        money: '-2000.00',
        createTime: ago(20),
        afterBalanceMoney: '186500.50',
        businessDetailVO: {
          distributionOrderNo: 'BY2026122200561',
          cardType: { code: 1, name: '车辆油卡' },
          carNo: '云AD5821',
          distributionMoney: '2000.00',
          purposeName: '运输用油',
          distributionTime: ago(20),
          proof: 'photo_receipt_blue',
        },
      },
      {
        enterpriseAccountChangeId: '5702',
        enterpriseId,
        businessType: { code: 6, name: '返利' },
        money: '852.00',
        createTime: ago(200),
        afterBalanceMoney: '188500.50',
        businessDetailVO: {
          rebatePeriod: '2026-11',
          entName: '顺达物流有限公司',
          status: { code: 2 },
          detailVOList: [rebate],
          updateUserName: '平台结算',
          updateTime: ago(200),
        },
      },
      {
        enterpriseAccountChangeId: '5703',
        enterpriseId,
        businessType: { code: 1, name: '充值' },
        money: '100000.00',
        createTime: ago(320),
        afterBalanceMoney: '187648.50',
        businessDetailVO: {
          orderNo: 'CZ2026121000031',
          orderTime: ago(324),
          payTime: ago(320),
          payType: { name: '线下转账' },
          rechargeMoney: '100000.00',
          receiveEnterpriseName: '中石油云南销售公司',
        },
      },
    ],
    cardChanges: [
      ...organisationChanges,
      {
        userAccountChangeId: '5801',
        userAccountId: 'ZS1',
        userBusinessType: { code: 3, name: '核销' },
        money: '-739.50',
        createTime: ago(5),
        afterBalanceMoney: '3260.50',
        businessDetailVO: { stationName: '昆明西郊加油站', oilLabel: '0#柴油', oilCount: '101.02' },
      },
      {
        userAccountChangeId: '5802',
        userAccountId: 'ZS1',
        userBusinessType: { code: 1, name: '拨油' },
        money: '2000.00',
        createTime: ago(20),
        afterBalanceMoney: '4000.00',
        businessDetailVO: { distributionOrderNo: 'BY2026122200561', purposeName: '运输用油', updateUserName: operator },
      },
    ],
    refuels: [4, 4, 3].map((code, index) => ({
      verificationRecordId: String(5901 + index),
      enterpriseId,
      verificationStatus: { code, name: ['', '未核销', '核销中', '核销失败', '核销成功', '已过期'][code] },
      amount: [739.5, 1260, 400][index],
      stationName: ['昆明西郊加油站', '安宁连然加油站', '呈贡七甸加油站'][index],
      oilLabel: '0#柴油',
      oilPrice: 7.32,
      oilCount: [101.02, 172.13, 54.64][index],
      cnpcOrderTime: ago(5 + index * 30),
      createTime: ago(5 + index * 30),
      entName: '顺达物流有限公司',
      organizationName: '总部',
      userName: '李建国',
      mobile: '13800000001',
      cardNo: '9030 0018 2200',
      cardType: { code: 1, name: '车辆油卡' },
      cardOwnerName: '云AD5821',
    })),
    recharges: [
      {
        id: '6001',
        enterpriseId,
        payType: { code: 2, name: '线下转账' },
        status: { code: 5, name: '支付成功' },
        rechargeMoney: 100000,
        createTime: ago(324),
      },
    ],
    transfers: [
      {
        transferId: '6101',
        account: 'petro',
        enterpriseId,
        transferMoney: '3000.00',
        inEntName: '滇西恒通运输有限公司',
        orderNo: 'QB2026121800007',
        updateUserName: operator,
        updateTime: ago(110),
        remark: '联合承运油费',
      },
    ],
    pumps: [1, 2, 3].map((code, index) => ({
      id: String(6201 + index),
      enterpriseId,
      status: { code, name: ['', '待审核', '已拨油', '已拒绝'][code] },
      oilPumpNo: `BY2026122${index}0062`,
      carownerCustName: ['李建国', '李建国', '赵国强'][index],
      carownerPhone: ['13800000001', '13800000001', '13800000005'][index],
      carNo: ['云AD5821', '云AD5821', '云AF9036'][index],
      oilPumpAmount: [1500, 3000, 8000][index],
      oilPumpAmountNomal: [1400, 3000, 8000][index], // sic
      oilPumpAmountYouhui: [100, 0, 0][index],
      oilAmountPer: 7.32,
      pumpWayName: '运输用油',
      wayId: 61,
      createTime: ago(6 + index * 40),
      picUrl: index ? '' : 'photo_receipt_blue',
      ...(code === 3 && { backReason: '超出本月额度' }),
    })),
  };
}
