/*
 * Builds the starting data about companies' fuel cards: which accounts are open, what was
 * allocated or topped up, and what was bought. The two create functions return new arrays on each
 * call, so adding an entry to one result leaves the next one unaffected. The lists of purposes and
 * routes are created once and shared by whoever imports them. Purchases are sorted by their time
 * strings in descending order.
 */
import { ago, type Row } from './data';
import { organisationPurchase } from './organisationSamples';

/** What companies record about their fuel cards. The cards themselves are in `OilData`: drivers use them, too. */
export type EnterpriseOilData = {
  /**
   * Active accounts, by type and company, such as "petroChina:2001". "shellInternal" is a company's separate Shell
   * account for Chengdu.
   */
  activeAccountIds: Set<string>;
  /** Allocations to sub-cards, newest first. */
  allocations: (Row & { id: string; cardId: string; money: number; state: number; time: string })[];
  /**
   * Newest first, as new top-ups are inserted at the start.
   */
  recharges: Row[];
};

const enterpriseId = '2001';
const operatorName = '王敏';

/**
 * The ids follow the position, from 51 to 54, so inserting a name in the middle changes the ids
 * after it.
 */
export const petroChinaPurposes = ['运输用油', '长途补贴', '车辆保养', '节日福利'].map((purposeName, index) => ({
  distributionPurposeId: 51 + index,
  purposeName,
}));
export const stationCardPurposes = ['运输用油', '短途配送', '超额补贴'].map((name, index) => ({
  id: 61 + index,
  name,
}));
/**
 * The codes run from RL01 to RL03. The fixed 0 keeps them at two digits for up to nine routes.
 */
export const allocationRoutes = ['昆明-大理', '昆明-曲靖', '昆明-楚雄'].map((name, index) => ({
  name,
  bizCode: `RL0${index + 1}`,
}));

/**
 * Purpose and route repeat names from the lists above as plain text, so a name changed there has
 * to be changed here, too.
 */
const allocationFields = {
  distributionOrderNo: 'BY5301122200561',
  purposeName: '运输用油',
  roadMarkName: '昆明-大理',
  proof: 'photo_transfer_blue',
};
const subsidyFields = { distributionOrderNo: 'BY5301122000562', purposeName: '长途补贴' };

/**
 * Company 2002 has a PetroChina account but no Shell account, so it can't receive Shell transfers.
 * The second allocation, in state 2, has been taken back. Its backTime has to be later than its
 * time, hence ago(60) after ago(70).
 */
export const createEnterpriseOilData = (): EnterpriseOilData => ({
  activeAccountIds: new Set([
    ...['petroChina:2001', 'petroChina:2002', 'petroChina:2003', 'petroChina:2004'],
    ...['shell:2001', 'shellInternal:2001', 'shell:2003'],
  ]),
  allocations: [
    {
      ...allocationFields,
      id: '5601',
      cardId: 'ZS1',
      money: 2000,
      state: 1,
      time: ago(20),
      distributionUserName: operatorName,
    },
    {
      ...subsidyFields,
      id: '5602',
      cardId: 'ZS2',
      money: 800,
      state: 2,
      time: ago(70),
      distributionUserName: operatorName,
      backUserName: operatorName,
      backTime: ago(60),
      backReason: '运输任务取消',
    },
  ],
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
});

/** Fuel purchases with PetroChina cards. One of them failed. */
export const createPetroChinaPurchaseSamples = (): Row[] =>
  [
    ...[4, 4, 3].map((code, index) => ({
      verificationRecordId: String(5901 + index),
      enterpriseId,
      verificationStatus: { code, name: code === 4 ? '核销成功' : '核销失败' },
      amount: ['739.50', '1260.00', '400.00'][index],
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
    organisationPurchase,
  ].sort((a, b) => b.createTime.localeCompare(a.createTime));
