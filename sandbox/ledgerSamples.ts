/*
 * Creates the ledger of the sample accounts, with a history of top-ups, transfers and payments
 * that fits their closing balances. One function per group of accounts turns fixed samples and the
 * oil data into transactions, and createSampleLedger hands them all to the Ledger constructor. The
 * constructor derives the opening balances and replays the transactions sorted by time, so their
 * order here doesn't matter but their `time` does. A withdrawal that would take an account below
 * zero during this replay is refused, so amounts and times have to fit together.
 */
import dayjs from 'dayjs';

import { accounts } from './accounts';
import { ago, type Row } from './data';
import { Ledger, type LedgerTransaction } from './ledger';
import {
  createAllocationTransaction,
  createWriteOffTransaction,
  type OilData,
  stationCardChangeKinds,
} from './oilSamples';
import { organisationAllocationDetail, organisationPurchase } from './organisationSamples';
import {
  organisationTransferKinds,
  petroChinaTransferKinds,
  shellTransferKinds,
  type TransferKinds,
} from './transferKinds';

/** The balances when a sandbox starts. */
const closingBalances = {
  // Drivers' cards for the platform's own stations. The last card works on credit, and 20000 is its credit limit.
  7101: 5230.8,
  7102: 860.5,
  7103: 640,
  7201: 20000,
  // PetroChina: companies, their cards and organisations, and the cards of the organisations.
  'petroChina:2001': 186500.5,
  'petroChina:2002': 52000,
  'petroChina:2003': 8600,
  ZS1: 3260.5,
  ZS2: 1180,
  ZS3: 128400,
  ZS5: 260,
  ZJ1: 1860.5,
  ZJ3: 320,
  // Shell: companies, the internal account of one of them, and their cards.
  'shell:2001': 64200,
  'shellInternal:2001': 12800,
  'shell:2003': 3000,
  SH1: 1850,
  SH2: 620.5,
  SH4: 85,
  SH5: 300,
  SN1: 640,
  SN2: 60,
  // Repair cards of a driver and of vehicle owners. WL3 is the part of AC1's balance that the owner lets somebody else
  // spend.
  RA1: 1800,
  RA2: 350,
  AC1: 2600,
  AC2: 5400,
  WL3: 800,
  'bank:6228480868001234567': 8600,
  'bank:6217003860009988': 12.5,
};

const driver = { userName: accounts.driver.name, mobile: accounts.driver.mobile };
const operatorName = accounts.enterprise.name;
const vehicleCard = { cardType: { code: 1, name: '车辆油卡' }, carNo: '云AD5821', ...driver };

/** The details of a change, and its id if it has a fixed one. */
type ChangeDetail = Row & { changeId?: number };
/**
 * Makes a transaction with a single posting: money that enters or leaves the ledger, such as a
 * top-up or a payment. `changeId` is taken out of the details and becomes the entry's id; without
 * it `id` is undefined and Ledger.addTransaction uses its next number.
 */
const createTransaction = (
  hoursAgo: number,
  accountId: string,
  amount: number,
  kind: Row,
  { changeId: id, ...detail }: ChangeDetail = {},
): LedgerTransaction => ({
  id,
  time: ago(hoursAgo),
  postings: [{ accountId, amount, kind }],
  detail,
});
/**
 * Moves one amount between two accounts, so their total stays the same. A fixed `changeId` belongs
 * to the first posting and the second gets the next number: 9901 is the entry of 7103 and 9902
 * that of 7101. A negative amount reverses the direction, as in the recall, where -800 returns 800
 * to petroChina:2001.
 */
const createTransfer = (
  hoursAgo: number,
  fromAccountId: string,
  toAccountId: string,
  amount: number,
  kinds: TransferKinds,
  { changeId: id, ...detail }: ChangeDetail,
): LedgerTransaction => ({
  id,
  time: ago(hoursAgo),
  postings: [
    { accountId: fromAccountId, amount: -amount, kind: kinds[0] },
    { accountId: toAccountId, amount, kind: kinds[1] },
  ],
  detail,
});

/**
 * An allocation with status 2 is booked once, at its `updateTime`; one with status 4 is booked
 * there and a second time at its `backTime`. Write-offs work alike: a non-zero status books the
 * payment, and status 2 also the refund. `time` comes after the spread to replace the one from the
 * create function. It must be text that sorts by date, since the ledger compares times as strings.
 */
const createStationCardTransactions = ({ writeOffs, allocations }: OilData): LedgerTransaction[] => [
  createTransfer(
    120,
    '7103',
    '7101',
    451.3,
    [stationCardChangeKinds.outgoingTransfer, stationCardChangeKinds.incomingTransfer],
    {
      changeId: 9901,
      outEnterpriseName: '顺达物流有限公司',
      outDriverName: '赵国强',
      outDriverMobile: '13800000005',
      inDriverName: driver.userName,
      inDriverMobile: driver.mobile,
      updateUserName: operatorName,
      createTime: ago(120),
    },
  ),
  ...allocations
    .filter(({ status }) => status === 2 || status === 4)
    .map((allocation) => ({ ...createAllocationTransaction(allocation), time: String(allocation.updateTime) })),
  ...allocations
    .filter(({ status }) => status === 4)
    .map((allocation) => ({ ...createAllocationTransaction(allocation, true), time: String(allocation.backTime) })),
  ...writeOffs
    .filter(({ writeOffStatus }) => writeOffStatus)
    .map((writeOff) => ({ ...createWriteOffTransaction('7101', writeOff), time: String(writeOff.writeOffTime) })),
  ...writeOffs
    .filter(({ writeOffStatus }) => writeOffStatus === 2)
    .map((writeOff) => ({ ...createWriteOffTransaction('7101', writeOff, true), time: String(writeOff.refundTime) })),
];

/**
 * Purchases with verification code 4 are charged to ZS1, except organisationPurchase, which is
 * charged to ZJ1. It is recognised by identity, so a copy of it in `petroChinaPurchases` would be
 * charged to ZS1. The 0 hours are only a filler, because `time` is replaced by the purchase's
 * `createTime`.
 */
function createPetroChinaTransactions({ petroChinaPurchases }: OilData): LedgerTransaction[] {
  const rebateTime = ago(200);
  // The rebate covers the whole calendar month before the one in which it is paid.
  const rebateMonth = dayjs(rebateTime).subtract(1, 'month');
  // 2 percent of the verified 42600 makes 852, the same amount that the rebate transaction adds to
  // petroChina:2001.
  const rebate = {
    startTime: rebateMonth.startOf('month').format('YYYY-MM-DD'),
    endTime: rebateMonth.endOf('month').format('YYYY-MM-DD'),
    rebate: 2,
    verificationMoney: 42600,
    settleMoney: 852,
  };
  // Shared by the allocation to ZS2 and its recall ten hours later, which have to describe the
  // same card.
  const driverCard = { cardType: { code: 2, name: '司机油卡' }, cardNo: '9030 0018 2201', ...driver };
  const subsidy = { distributionOrderNo: 'BY5301122000562', distributionMoney: '800.00', purposeName: '长途补贴' };
  return [
    createTransaction(
      320,
      'petroChina:2001',
      100000,
      { code: 1, name: '充值' },
      {
        orderNo: 'CZ5301121000031',
        orderTime: ago(324),
        payTime: ago(320),
        payType: { name: '线下转账' },
        rechargeMoney: '100000.00',
        receiveEnterpriseName: '中石油云南销售公司',
      },
    ),
    createTransaction(
      200,
      'petroChina:2001',
      852,
      { code: 6, name: '返利' },
      {
        rebatePeriod: rebateMonth.format('YYYY-MM'),
        entName: '顺达物流有限公司',
        status: { code: 2 },
        detailVOList: [rebate],
        updateUserName: '平台结算',
        updateTime: rebateTime,
      },
    ),
    createTransfer(120, 'petroChina:2001', 'ZS3', 50000, petroChinaTransferKinds.organisationTopUp, {
      distributionOrderNo: 'JC5301121800012',
      distributionMoney: '50000.00',
      organizationName: '昆明车队',
      createUserName: operatorName,
      createTime: ago(120),
      updateUserName: operatorName,
      updateTime: ago(120),
      remark: '车队油费',
    }),
    createTransfer(110, 'petroChina:2001', 'petroChina:2003', 3000, petroChinaTransferKinds.transfer, {
      transferId: '6101',
      transferMoney: '3000.00',
      outEntName: '顺达物流有限公司',
      inEntName: '滇西恒通运输有限公司',
      orderNo: 'QB5301121800007',
      updateUserName: operatorName,
      updateTime: ago(110),
      remark: '联合承运油费',
    }),
    createTransfer(70, 'petroChina:2001', 'ZS2', 800, petroChinaTransferKinds.allocation, {
      ...driverCard,
      ...subsidy,
      distributionTime: ago(70),
    }),
    createTransfer(60, 'petroChina:2001', 'ZS2', -800, petroChinaTransferKinds.recall, {
      ...driverCard,
      ...subsidy,
      distributionTime: ago(70),
      backTime: ago(60),
      backReason: '运输任务取消',
    }),
    createTransaction(44.9, 'ZS2', 1000, petroChinaTransferKinds.organisationTopUp[1], {
      updateUserName: driver.userName,
    }),
    createTransfer(44, 'ZS3', 'ZJ1', 2500, organisationTransferKinds.allocation, {
      changeId: 6501,
      ...organisationAllocationDetail,
    }),
    createTransfer(20, 'petroChina:2001', 'ZS1', 2000, petroChinaTransferKinds.allocation, {
      changeId: 5701,
      ...vehicleCard,
      distributionOrderNo: 'BY5301122200561',
      distributionMoney: '2000.00',
      purposeName: '运输用油',
      roadMarkName: '昆明-大理',
      distributionTime: ago(20),
      updateUserName: operatorName,
      proof: 'photo_transfer_blue',
    }),
    ...petroChinaPurchases
      .filter(({ verificationStatus }) => (verificationStatus as Row).code === 4)
      .map((purchase) => ({
        ...createTransaction(
          0,
          purchase === organisationPurchase ? 'ZJ1' : 'ZS1',
          -Number(purchase.amount),
          stationCardChangeKinds.payment,
          purchase,
        ),
        time: String(purchase.createTime),
      })),
  ];
}

/**
 * Orders with verification code 2 are charged to SH1 at their `orderTime`; the others move no
 * money. SH1's closing balance of 1850 already includes these payments, so another sample order
 * changes the derived opening balance and not the 1850.
 */
const createShellTransactions = ({ shell }: OilData): LedgerTransaction[] => [
  createTransaction(200, 'shell:2001', 50000, { code: 1, name: '充值' }),
  createTransaction(
    99,
    'shellInternal:2001',
    10000,
    { code: 1, name: '充值' },
    {
      rechargeUserName: '孙会计',
      rechargeMoney: 10000,
      rechargeTime: ago(100),
    },
  ),
  createTransfer(29, 'shell:2001', 'SH1', 2000, shellTransferKinds.allocation, {
    changeId: 7201,
    ...vehicleCard,
    distributionOrderNo: 'SB5301122100071',
    distributionMoney: '2000.00',
    distributionTime: ago(29),
    updateUserName: operatorName,
  }),
  ...shell.orders
    .filter(({ verificationStatus }) => (verificationStatus as Row).code === 2)
    .map(({ amount, stationName, orderTime }) => ({
      ...createTransaction(
        0,
        'SH1',
        -Number(amount),
        { code: 4, name: '核销' },
        { stationName, updateUserName: driver.userName },
      ),
      time: String(orderTime),
    })),
];

/**
 * The closing balances of RA1, AC1 and AC2 come entirely from these transactions, so the three
 * accounts open at 0. RA1 gets 3150 and spends 1350, which leaves 1800; AC2 gets 6000 and spends
 * 600, which leaves 5400. If an amount changes, the closing balance has to change with it to keep
 * that opening balance.
 */
function createRepairTransactions(): LedgerTransaction[] {
  const companyFields = { entName: '顺达物流有限公司', cardNo: 'JX53010008821' };
  // The kind has only a code here, without a name. `verificationName` stays empty for money
  // received and names the repair shop for money spent.
  const createRepairTransaction = (
    hoursAgo: number,
    accountId: string,
    code: number,
    amount: number,
    verificationName = '',
  ) => createTransaction(hoursAgo, accountId, amount, { code }, { detail: '维修', verificationName });
  return [
    createTransaction(
      190,
      'RA1',
      3150,
      { code: 1, name: '拨检修费' },
      {
        ...companyFields,
        distributionOrderNo: 'BF5301121500031',
        distributionUserName: driver.userName,
        mobile: driver.mobile,
        createUserName: operatorName,
        remark: '检修费',
      },
    ),
    createTransaction(
      169,
      'RA1',
      -1350,
      { code: 4, name: '核销' },
      {
        changeId: 7401,
        ...driver,
        wxzEntName: '安宁连然汽修厂',
        purposeName: '更换轮胎',
        entVOList: [{ ...companyFields, money: '1350.00' }],
      },
    ),
    createRepairTransaction(61, 'AC1', 3, 2600),
    createRepairTransaction(60, 'AC2', 3, 6000),
    createRepairTransaction(20, 'AC2', 1, -600, '海口重卡维修站'),
  ];
}

/** All accounts with their balances, and the transactions that led to them. */
export const createSampleLedger = (oil: OilData) =>
  new Ledger(closingBalances, [
    ...createStationCardTransactions(oil),
    ...createPetroChinaTransactions(oil),
    ...createShellTransactions(oil),
    ...createRepairTransactions(),
  ]);
