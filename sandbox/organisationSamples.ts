import { ago, type Row } from './data';
import { type PetroChinaAccount } from './oilSamples';

/** What organisations have allocated to their cards, newest first. */
export type OrganisationOilData = {
  allocations: (Row & { id: string; cardId: string; money: number; state: number })[];
};

const company = { enterpriseId: '2001', entName: '顺达物流有限公司' };
const organisation = { ...company, organizationId: '61', organizationName: '昆明车队' };
const cardDefaults = { ...organisation, cardType: { code: 2, name: '司机油卡' } };

/** An organisation without an administrator, and the cards of the organisation that the sample driver manages. */
export const organisationAccounts: PetroChinaAccount[] = [
  {
    ...company,
    userId: '',
    userAccountId: 'ZS7',
    cardType: { code: 3, name: '机构油卡' },
    organizationId: '62',
    organizationName: '曲靖车队',
    state: 2,
  },
  { ...cardDefaults, userId: '10005', userAccountId: 'ZJ1', cardNo: '9030 0061 0001', state: 1 },
  { ...cardDefaults, userId: '', userAccountId: 'ZJ2', cardNo: '9030 0061 0002', state: 1 },
  { ...cardDefaults, userId: '10005', userAccountId: 'ZJ3', cardNo: '9030 0061 0003', state: 2 },
];

const allocationFields = { distributionOrderNo: 'JB5301122100061', updateUserName: '李建国', createTime: ago(44) };
export const organisationPurchase = {
  ...organisation,
  verificationRecordId: '6401',
  verificationStatus: { code: 4, name: '核销成功' },
  stationName: '昆明西郊加油站',
  oilLabel: '0#柴油',
  oilPrice: 7.32,
  oilCount: 87.36,
  amount: '639.50',
  userName: '赵国强',
  mobile: '13800000005',
  cardNo: '9030 0061 0001',
  carNo: '云AF9036',
  cardType: cardDefaults.cardType,
  createTime: ago(18),
  cnpcOrderTime: ago(18),
};

export const createOrganisationOilData = (): OrganisationOilData => ({
  allocations: [
    { ...allocationFields, id: '6301', cardId: 'ZJ1', money: 2500, state: 1, proof: 'photo_transfer_blue' },
  ],
});

/**
 * The details of the sample allocation from an organisation to one of its cards. They are shown in the balance
 * histories of the organisation and of the card.
 */
export const organisationAllocationDetail = {
  ...cardDefaults,
  ...allocationFields,
  cardNo: '9030 0061 0001',
  userName: '赵国强',
  mobile: '13800000005',
  state: { code: 1, name: '已拨油' },
  distributionMoney: '2500.00',
  distributionTime: ago(44),
  createUserName: '李建国',
  proof: 'photo_transfer_blue',
};
