/*
 * Drives a running sandbox over HTTP as drivers, companies, a station, a cargo owner, a workshop
 * and an insurer, and compares what each of them sees after every movement of money or cargo.
 * `logIn` turns an account into a client function that sends requests and throws when a reply
 * reports failure. The setup starts a sandbox and three such clients before each test, and the
 * teardown closes it. Payments and approvals complete in the background, so tests poll with
 * `waitUntil` before they compare amounts. Helpers such as `expectSameAmounts` and `deliverCargo`
 * use the shared clients, so they only work inside a test.
 */
import { createHash } from 'node:crypto';

import { buildRequest, type Endpoint, type ListSource } from '../app/api/endpoint';
import { endpoints } from '../app/api/tables';
import { cashier } from '../app/api/tables/cashier';
import { lists } from '../app/api/tables/lists';
import { tradeGoods } from '../app/api/tables/tradeGoods';
import { cache } from '../app/storage/keys';
import { convertTypesByName } from '../app/utils/convertTypesByName';
import { createSession } from '../test/browser/session';

import { type Sandbox, startSandbox } from '.';
import { type AccountName } from './accounts';
import { costTypes } from './costSamples';
import { paymentPassword } from './payments';

/** `any`, because the tests compare fields of many types of replies. */
type ReplyData = any; // eslint-disable-line @typescript-eslint/no-explicit-any
type Client = (source: Endpoint | ListSource, ...args: unknown[]) => Promise<ReplyData>;

/**
 * Assigned before each test and read by `logIn`, which therefore can't be called while the tests
 * are being defined.
 */
let sandbox: Sandbox;
/**
 * All three are undefined until the setup has run. The annotation on the empty array gives them
 * the type `Client` without a check for undefined at every use.
 */
let [requestAsDriver, requestAsStation, requestAsCompany]: Client[] = [];

/**
 * Creates a session for the account and reads the token and the enterprise from the storage that
 * the session returns. The headers stay in the closure, so clients of several accounts can be used
 * side by side. A given `enterpriseId` replaces the session's own, which lets one account act for
 * another enterprise.
 */
async function logIn(accountName: AccountName, enterpriseId?: string): Promise<Client> {
  const storage = (await createSession(sandbox.url, accountName)) as Record<string, { enterpriseId: string }>;
  const headers = {
    'Content-Type': 'application/json',
    'X-Auth-Token': String(storage[cache.TOKEN_ID]),
    enterpriseId: enterpriseId ?? storage[cache.ENTERPRISE_INFO].enterpriseId,
  };
  return async (source, ...args) => {
    // An endpoint is already text of the form "METHOD url". A list source keeps the two parts in
    // separate fields, so they are joined into that form here.
    const endpoint = typeof source === 'string' ? source : (`${source.methods} ${source.url}` as Endpoint);
    const { verb, url: path, data = {} } = buildRequest(endpoint, args);
    const url = new URL(path, `${sandbox.url}/`);
    // A GET request has no body, so its data goes into the query string, where each value becomes
    // text: `pageNo: 1` is sent as `pageNo=1`. Other verbs send the data as JSON.
    if (verb === 'GET') for (const [name, value] of Object.entries(data)) url.searchParams.set(name, String(value));
    const init = verb === 'GET' ? { headers } : { headers, method: verb, body: JSON.stringify(data) };
    const reply = await (await fetch(url, init)).json();
    // The result isn't used, so this call counts on `reply` being changed in place. It has to come
    // before the return, because the tests compare the converted values.
    convertTypesByName(reply);
    // A refusal becomes a rejected promise with the server's message, which is what the tests
    // match with `rejects.toThrow`.
    if (!reply.success) throw new Error(reply.msg);
    return reply.data;
  };
}

beforeEach(async () => {
  sandbox = await startSandbox({ durationFactor: 0.005 });
  // `Promise.all` keeps the order of the account names, so the names on the left must stay in the
  // same order as the names in the list.
  [requestAsDriver, requestAsStation, requestAsCompany] = await Promise.all(
    (['driver', 'station', 'enterprise'] as const).map((accountName) => logIn(accountName)),
  );
}, 60_000);
afterEach(() => sandbox.close());

/**
 * Spread into most list requests, where keys that follow it add filters. The balance checks start
 * from the current balance, so they need the first page, and a page large enough to hold the rows
 * that a test compares.
 */
const firstPage = { pageNo: 1, pageSize: 200 };
/**
 * Whole cents avoid binary fractions: 1.1 * 100 gives 110.00000000000001, which is rounded to 110.
 * Text such as '300.30' works as well, and gives 30030.
 */
const toCents = (yuan: unknown) => Math.round(Number(yuan) * 100);
/**
 * Adds in cents and only then returns to yuan, so '0.10' and '0.20' give 0.3 and not
 * 0.30000000000000004. An empty list gives 0.
 */
const sum = (amounts: unknown[]) => amounts.reduce<number>((total, amount) => total + toCents(amount), 0) / 100;

/**
 * Expects that each row's balance follows from the row before it, and that the newest one is the account's current
 * balance.
 */
function expectConsistentBalances(
  rows: ReplyData[],
  balance: unknown,
  readChange: (row: ReplyData) => [amount: unknown, balanceAfter: unknown],
) {
  // The rows must be ordered from newest to oldest, and `readChange` must return a signed amount,
  // negative for money that leaves the account.
  const changes = rows.map(readChange);
  // Undoing a change gives the balance that the next older row must show. With a balance of 90 and
  // the changes [-10, 90] and [5, 100], the expected balances are 90 and 90 - (-10) = 100. The
  // oldest row's amount isn't checked, because no row comes before it.
  const expectedBalances = [
    balance,
    ...changes.slice(0, -1).map(([amount, balanceAfter]) => (toCents(balanceAfter) - toCents(amount)) / 100),
  ];
  // `expectedBalances` holds the current balance even if there are no rows. The slice drops it
  // then, so an empty list passes whatever the balance is.
  expect(changes.map(([, balanceAfter]) => Number(balanceAfter))).toEqual(
    expectedBalances.slice(0, changes.length).map(Number),
  );
}
/**
 * `money` already has its sign in these lists, so it is used as it is.
 */
const readAccountChange = (row: ReplyData): [unknown, unknown] => [row.money, row.afterBalanceMoney];
/**
 * These lists give amounts without a sign, so state 2 is turned into a negative change. The
 * balance after the change has one of two names, depending on the list.
 */
const readTransaction = (row: ReplyData): [unknown, unknown] => [
  row.state.code === 2 ? -row.money : row.money,
  row.balance ?? row.afterBalanceTotal,
];

/**
 * Expects that the driver, the station attendant and the company see the same amounts in every list, total and card.
 */
async function expectSameAmounts() {
  // The platform's own stations
  const cards = await requestAsDriver(endpoints.oil.listDriverCard);
  // The driver's total has to equal the sum of the cards, and it is also the starting balance for
  // the transactions of all cards together.
  const { balanceTotal } = await requestAsDriver(endpoints.energy.queryBalanceTotal);
  expect(Number(balanceTotal)).toBe(sum(cards.map((card: ReplyData) => card.ownerBalance)));
  const { list: transactions } = await requestAsDriver(lists.energy.pageTransactionByEntIdNew, firstPage);
  expectConsistentBalances(transactions, balanceTotal, readTransaction);
  const { list: accounts } = await requestAsCompany(lists.energy.queryAccountList, firstPage);
  for (const { id, ownerBalance } of cards) {
    // A card that is missing from the company's list makes `find` return undefined, and the test
    // then fails with a TypeError instead of a failed comparison.
    expect(accounts.find((account: ReplyData) => account.id === id).ownerBalance).toBe(ownerBalance);
    const { list: cardTransactions } = (
      await requestAsCompany(lists.energy.pageTransactionRecord, { ...firstPage, accountCarownerId: id })
    ).pageInfo;
    expectConsistentBalances(cardTransactions, ownerBalance, readTransaction);
    // The driver's list of one card must hold the same transactions in the same order as the
    // company's. The reply may come without `records`, which counts as an empty list.
    const { records } = await requestAsDriver(lists.energy.pageTransaction, { ...firstPage, id, type: 1 });
    expect(records?.map((record: ReplyData) => [record.id, record.money]) ?? []).toEqual(
      cardTransactions.map((transaction: ReplyData) => [transaction.id, transaction.money]),
    );
  }

  // Fuel purchases that the station has written off
  const writeOffs = (await requestAsStation(lists.energy.pageVerificationDetail, firstPage)).records;
  // Separates the two kinds of purchases, and drops those with status 0 or lower. Refunded
  // purchases remain, because the company's list shows them too.
  const filterPaidOrRefunded = (isPetroChina: boolean) =>
    writeOffs.filter(
      (writeOff: ReplyData) => (writeOff.kind === 'petroChina') === isPetroChina && writeOff.writeOffStatus > 0,
    );
  const stationPurchasesReply = await requestAsCompany(lists.energy.pageVerification, firstPage);
  expect(stationPurchasesReply.pageInfo.list.map((purchase: ReplyData) => [purchase.id, purchase.amount])).toEqual(
    filterPaidOrRefunded(false).map((writeOff: ReplyData) => [writeOff.pumpOilNo, writeOff.writeOffAmount]),
  );
  // Only status 1 counts towards the totals. Refunded purchases appear in the list compared above,
  // but must not be part of the sum.
  const paidWriteOffs = filterPaidOrRefunded(false).filter((writeOff: ReplyData) => writeOff.writeOffStatus === 1);
  const total = sum(paidWriteOffs.map((writeOff: ReplyData) => writeOff.writeOffAmount));
  expect(stationPurchasesReply.verificationTotal).toBe(total);
  // The statistics endpoint computes its own reply, so it is compared with the same total as the
  // list.
  expect((await requestAsCompany(endpoints.energy.verificationStatistics)).verificationTotal).toBe(total);
  const petroChinaPurchasesReply = await requestAsCompany(lists.fuel.pageVerification, {
    ...firstPage,
    verificationStatusList: [4],
  });
  expect(petroChinaPurchasesReply.verificationMoney).toBe(
    sum(petroChinaPurchasesReply.pageInfo.list.map((purchase: ReplyData) => purchase.amount)),
  );
  const amounts = petroChinaPurchasesReply.pageInfo.list.map((purchase: ReplyData) => purchase.amount);
  // This comparison goes one way: each amount from the station must appear in the company's list,
  // which may hold further amounts. Neither the order nor the number of equal amounts is checked.
  expect(amounts).toEqual(
    expect.arrayContaining(filterPaidOrRefunded(true).map((writeOff: ReplyData) => writeOff.writeOffAmount)),
  );

  // PetroChina and Shell: the company's accounts, and the driver's cards as the driver and the company see them
  const { entBalanceMoney } = await requestAsCompany(endpoints.rebate.entAccountDetail);
  const petroChinaChangesReply = await requestAsCompany(lists.fuel.pageEntAccountChangeOut, firstPage);
  // The changes of the company's account must lead back from its current balance, just as those of
  // a card do.
  expectConsistentBalances(petroChinaChangesReply.pageInfo.list, entBalanceMoney, readAccountChange);
  const shellAccount = await requestAsCompany(endpoints.energy.entAccountDetail);
  const shellChangesReply = await requestAsCompany(lists.shell.pageEntAccountChangeOut, {
    ...firstPage,
    entAccountType: 2,
  });
  expectConsistentBalances(shellChangesReply.pageInfo.list, shellAccount.entBalanceMoney, readAccountChange);
  // Pairs the endpoint that gives the driver's cards with the company's lists for the same chain,
  // so that both chains go through the same checks. `as const` keeps each pair a tuple, without
  // which the two elements would lose their separate types.
  for (const [accountsEndpoint, chainLists] of [
    [endpoints.rebate.queryUserAccountList, lists.fuel],
    [endpoints.energy.queryUserAccountList, lists.shell],
  ] as const) {
    // The company sees vehicle cards and driver cards in two lists, while the driver gets both
    // kinds in one. The pages are therefore merged before the cards are looked up.
    const pages = await Promise.all(
      [chainLists.pageCarAccount, chainLists.pageDriverAccount].map((listSource) =>
        requestAsCompany(listSource, firstPage),
      ),
    );
    const cardAccounts = pages.flatMap(({ pageInfo }) => pageInfo.list);
    for (const { userAccountId, balanceMoney } of await requestAsDriver(accountsEndpoint)) {
      expect(cardAccounts.find((account: ReplyData) => account.userAccountId === userAccountId).balanceMoney).toBe(
        balanceMoney,
      );
      const filter = { ...firstPage, userAccountId };
      const { list } = await requestAsDriver(chainLists.queryUserAccountChange, filter);
      expectConsistentBalances(list, balanceMoney, readAccountChange);
      // Both sides send the same filter and must get equal rows. Because the driver's rows were
      // just checked against the balance, this covers the company's rows as well.
      expect((await requestAsCompany(chainLists.queryUserAccountChange, filter)).list).toEqual(list);
    }
  }
}

/** Returns the balances of the driver's cards and of the company's account, which show what a step has changed. */
async function loadBalances() {
  // The cards are picked by position: the first station card, and the first and second PetroChina
  // cards. If the order of these replies changed, the expected numbers in the tests would refer to
  // other cards.
  const stationCards = await requestAsDriver(endpoints.oil.listDriverCard);
  const petroChinaCards = await requestAsDriver(endpoints.rebate.queryUserAccountList);
  const { entBalanceMoney } = await requestAsCompany(endpoints.rebate.entAccountDetail);
  return {
    stationCard: Number(stationCards[0].ownerBalance),
    vehicleCard: petroChinaCards[0].balanceMoney,
    driverCard: petroChinaCards[1].balanceMoney,
    company: entBalanceMoney,
  };
}

/**
 * Checks at once, and then again 20 ms after each negative answer. It has no limit of its own, so
 * a condition that is never met only ends with the timeout of the test.
 */
async function waitUntil(isDone: () => Promise<boolean>) {
  while (!(await isDone())) await new Promise((resolve) => setTimeout(resolve, 20));
}
const issueStationCardCode = () => requestAsDriver(endpoints.energy.qccodeByEnterpriseId, '2001');
const issuePetroChinaCode = () => requestAsDriver(endpoints.rebate.queryCodeAndBalance, 'ZS1');
const charge = (qccode: string, tcc: string) => requestAsStation(endpoints.oil.driverVerification, { qccode, tcc });
/**
 * Returns undefined, not an empty array, when the reply has no `records`. The test relies on this
 * difference to show that no ticket is open.
 */
const loadTicketIds = async () =>
  (await requestAsStation(lists.energy.findGvrOilRecord, { ...firstPage, siteNo: 'XS01' })).records?.map(
    ({ id }: ReplyData) => id,
  );

/**
 * Returns a function instead of an answer, because `waitUntil` has to ask again on every round.
 */
const createStationCardPaymentCheck = (payCodeNo: string) => async () =>
  (await requestAsDriver(endpoints.oil.getVerificationResult, { pumpOilNo: payCodeNo })).status === 4;
const createPetroChinaPaymentCheck = (payCodeNo: string) => async () =>
  (await requestAsDriver(endpoints.rebate.verificationResult, payCodeNo)).verificationStatus.code > 2;

// The steps build on each other: every expected balance includes all the movements before it, so a
// step can't be moved or removed without new numbers further down. `expectSameAmounts` runs after
// each step, which shows the step that broke the agreement.
test('the driver, the station attendant and the company see the same amounts after every movement of fuel money', async () => {
  await expectSameAmounts();
  expect(await loadBalances()).toEqual({
    stationCard: 5230.8,
    vehicleCard: 3260.5,
    driverCard: 1180,
    company: 186500.5,
  });

  const firstCode = await issueStationCardCode();
  await charge(firstCode.qccode, '8101');
  // The payment isn't complete when `charge` returns. The card then falls from 5230.80 to 4645.20,
  // which makes the purchase 585.60.
  await waitUntil(createStationCardPaymentCheck(firstCode.no));
  await expectSameAmounts();
  expect(await loadBalances()).toMatchObject({ stationCard: 4645.2 });

  const secondCode = await issuePetroChinaCode();
  await charge(secondCode.payCode, '8103');
  // This kind of code needs the driver's consent after the charge, with status 1 to accept.
  // Without it, the wait below would run into the timeout. The vehicle card pays 3260.50 - 3040.90
  // = 219.60.
  await requestAsDriver(endpoints.rebate.payConfirm, { serialNo: secondCode.serialNo, status: 1 });
  await waitUntil(createPetroChinaPaymentCheck(secondCode.serialNo));
  await expectSameAmounts();
  expect(await loadBalances()).toMatchObject({ stationCard: 4645.2, vehicleCard: 3040.9 });

  // A driver who refuses pays nothing, and the attendant charges another card.
  const refusedCode = await issuePetroChinaCode();
  await charge(refusedCode.payCode, '8102');
  // While the driver is deciding, ticket 8102 isn't offered to the attendant. The refusal with
  // status 2 brings it back, so that it can be charged again.
  expect(await loadTicketIds()).toBeUndefined();
  await requestAsDriver(endpoints.rebate.payConfirm, { serialNo: refusedCode.serialNo, status: 2 });
  expect(await loadTicketIds()).toEqual(['8102']);
  await expectSameAmounts();
  const lastCode = await issueStationCardCode();
  await charge(lastCode.qccode, '8102');
  await waitUntil(createStationCardPaymentCheck(lastCode.no));
  await expectSameAmounts();
  // The station card pays 4645.20 - 3695.20 = 950 for ticket 8102. The vehicle card still has
  // 3040.90, which shows that the refused charge took nothing from it.
  expect(await loadBalances()).toMatchObject({ stationCard: 3695.2, vehicleCard: 3040.9 });

  // The driver puts money on a fuel card, and pays for it with a bank card and points.
  const [order] = (await requestAsDriver(lists.trade.orderPage, { ...firstPage, status: 0 })).result;
  // The cashier identifies the payment by the `sign` in this reply, so the order has to be
  // confirmed before it can be paid.
  const { jumpData } = await requestAsDriver(tradeGoods.featchOrderConfirmPay, { orderNo: order.orderNo });
  await requestAsDriver(cashier.atOncePayV2, {
    sign: jumpData.sign,
    choosePaymentBrandCode: 'QVKJZF',
    cardNo: '6228480868001234567',
    md5Password: createHash('md5').update(paymentPassword).digest('hex'),
  });
  // Waits for any change from the starting balance of 1180, and leaves the exact amount to the
  // comparison below: 1180 + 500 = 1680.
  await waitUntil(async () => (await loadBalances()).driverCard !== 1180);
  await expectSameAmounts();
  expect(await loadBalances()).toMatchObject({ driverCard: 1680 });

  // Money that the driver has requested is shown in the company's list, and arrives once it is approved.
  const { id } = await requestAsDriver(endpoints.oil.allotApply, {
    accountCarownerId: '7101',
    oilPumpAmount: '300.30',
  });
  // This has to be read straight after the request, because the test itself never approves it: the
  // status changes in the background.
  const { list: allocations } = (await requestAsCompany(lists.energy.pumpOilManage, firstPage)).pageInfo;
  expect(allocations[0]).toMatchObject({ id, oilPumpAmount: '300.30', status: { name: '待审核' } });
  // The money arrives with the approval and not with the request: 3695.20 + 300.30 = 3995.50.
  await waitUntil(async () => (await requestAsDriver(endpoints.oil.getPumpDetailById, { id })).status.value === 2);
  await expectSameAmounts();
  expect(await loadBalances()).toMatchObject({ stationCard: 3995.5 });

  const parties = { outCustId: '10001', outEnterpriseId: '2001', inCustId: '10005' };
  // Moves 100.10 off the driver's station card, which leaves 3995.50 - 100.10 = 3895.40.
  await requestAsCompany(endpoints.energy.balanceTransfer, { ...parties, transferMoney: '100.10' });
  await expectSameAmounts();
  await requestAsCompany(endpoints.rebate.distributionBack, {
    userDistributionRecordId: '5601',
    backReason: '运输任务取消',
  });
  await expectSameAmounts();
  // Taking back the distribution moves 2000 from the vehicle card to the company: 3040.90 - 2000 =
  // 1040.90, and 186500.50 + 2000 = 188500.50. `toEqual` also shows that the other two balances
  // stay the same.
  expect(await loadBalances()).toEqual({
    stationCard: 3895.4,
    vehicleCard: 1040.9,
    driverCard: 1680,
    company: 188500.5,
  });
}, 30_000);

/**
 * Rounds each weight to whole kilograms before adding, for the same reason as `toCents`: '40.125'
 * becomes 40125. An empty list gives 0.
 */
const sumInKilograms = (tons: unknown[]) =>
  tons.reduce<number>((total, ton) => total + Math.round(Number(ton) * 1000), 0);
/** Expects that the dispatched weight of each order is the total weight of its waybills. */
async function expectOrderWeights() {
  // `progress` is the weight that is still to be dispatched, so `weight - progress` is what the
  // waybills have taken from the order.
  const { list: orders } = await requestAsCompany(lists.salesman.pageOrder, firstPage);
  for (const { orderNo, weight, progress } of orders) {
    const { list } = (await requestAsCompany(lists.supply.pageWayBillAndStatisticsAll, { ...firstPage, orderNo }))
      .pageInfo;
    // Waybills with a status code of 5 or more don't count, because a voided waybill has given its
    // weight back.
    const weights = list.filter(({ status }: ReplyData) => status.code < 5).map((waybill: ReplyData) => waybill.weight);
    // The order number is on both sides, so it can't cause a difference, but a failure then names
    // the order.
    expect([orderNo, sumInKilograms([weight]) - sumInKilograms([progress])]).toEqual([
      orderNo,
      sumInKilograms(weights),
    ]);
  }
}

test('a voided waybill returns its weight to the order, and accepts no more reports', async () => {
  const loadOrder = () => requestAsCompany(endpoints.dispatch.getContactOrderDetail, { orderId: '6101' });
  const dispatch = {
    orderId: '6101',
    carNo: ['云AD5821'],
    driver: [{ id: '10001', name: '李建国' }],
    weight: '40.125',
  };
  await requestAsCompany(endpoints.dispatch.createTransportOrder, dispatch);
  // 320 - 40.125 = 279.875. The expected fraction also shows that the weight isn't rounded to
  // whole or tenths of tons.
  expect(await loadOrder()).toMatchObject({ status: 4, progress: 279.875 });
  await expectOrderWeights();
  const [{ transportId }] = await requestAsDriver(endpoints.supply.queryWaybillList);
  // The report's id is fetched while the waybill is still valid. The later upload is then refused
  // because the waybill is void, and not because the id is missing.
  const { id } = await requestAsDriver(endpoints.supply.getUploadTick, { transportId });

  await requestAsCompany(endpoints.dispatch.deleteTransportOrder, { transportId });
  expect(await loadOrder()).toMatchObject({ status: 0, progress: 320 });
  await expectOrderWeights();
  await expect(requestAsDriver(endpoints.supply.uploadTick, { transportId, id, details: [] })).rejects.toThrow(
    '该运单已作废',
  );
  // The refusal alone isn't enough: the voided waybill must also disappear from the driver's list.
  expect(
    (await requestAsDriver(endpoints.supply.queryWaybillList)).some(
      (waybill: ReplyData) => waybill.transportId === transportId,
    ),
  ).toBe(false);

  // Two vehicles can carry more than is left of an order.
  for (const weight of ['60', '50']) {
    await requestAsCompany(endpoints.dispatch.createTransportOrder, { ...dispatch, orderId: '6102', weight });
  }
  // Only the second of the two waybills is voided. It must return just what it had taken, so that
  // the order again agrees with the one that is left.
  const [newestWaybill] = await requestAsDriver(endpoints.supply.queryWaybillList);
  await requestAsCompany(endpoints.dispatch.deleteTransportOrder, { transportId: newestWaybill.transportId });
  await expectOrderWeights();
});

test("the freight depends on the weight at unloading, which can't be changed after the settlement", async () => {
  const requestAsOwner = await logIn('owner');
  const prices = { driverJmPer: '110', driverLsPer: '105', driverOriginalPer: '' };
  await requestAsCompany(endpoints.supply.forwardSources, { id: '5101', ...prices });
  await requestAsDriver(endpoints.supply.competeOrder, { id: '5101', carNoList: '云AD5821' });
  const loadWaybills = () => requestAsDriver(endpoints.supply.queryWaybillList);
  const { transportId } = (await loadWaybills()).find(({ sourceId }: ReplyData) => sourceId === '5101');
  // The first report is for loading and the second for unloading, and each needs a new id. The
  // different weights show which one counts for the freight.
  for (const netWeight of ['31', '30.5']) {
    const { id } = await requestAsDriver(endpoints.supply.getUploadTick, { transportId });
    await requestAsDriver(endpoints.supply.uploadTick, { transportId, id, details: [{ netWeight }] });
  }
  const loadDetailsAs = (client: Client) => client(endpoints.supply.getTransportDetaill, { transportId });
  // The driver sees his own price: 30.5 * 110 = 3355. With the weight at loading it would be 31 *
  // 110 = 3410.
  expect(await loadDetailsAs(requestAsDriver)).toMatchObject({
    netWeight: 30.5,
    freightDriverPer: 110,
    totalFeightFee: 3355,
  });
  // The owner sees the same weight at the price that the owner pays: 30.5 * 118 = 3599.
  expect(await loadDetailsAs(requestAsOwner)).toMatchObject({
    netWeight: 30.5,
    freightDriverPer: 118,
    totalFeightFee: 3599,
  });

  const { startAddr, endAddr } = await requestAsCompany(endpoints.dispatch.getCallBackOrder, { transportId });
  // The reported addresses are sent back as they were loaded, together with receipt state 4, which
  // approves them.
  await requestAsOwner(endpoints.supply.finishWayBillCargOwner, { transportId, startAddr, endAddr, receiptState: 4 });
  expect(await requestAsOwner(endpoints.supply.isRecipeModified, { transportId })).toBe(true);
  await requestAsOwner(endpoints.supply.confirmSettlement, { waybillIds: [`w${transportId}`], payPicId: 'photo' });
  // The answer was true just before the settlement, so the settlement is what closes the receipts.
  // The refused update below shows that the server enforces this and doesn't only report it.
  expect(await requestAsOwner(endpoints.supply.isRecipeModified, { transportId })).toBe(false);
  await expect(requestAsCompany(endpoints.supply.updateloadTick, { transportId, startAddr, endAddr })).rejects.toThrow(
    '已结算',
  );
});

/**
 * Publishes a cargo source as the owner, and has a driver deliver it. `statesBeforeReports` lists the waybill's states
 * before each report.
 */
async function deliverCargo(source: object, netWeight = 30) {
  // The default source is 30 tons at 100 for one vehicle, so it costs 3000. `source` is spread
  // last and replaces any of these terms. `netWeight` is used for every report, in the unit of the
  // price.
  const requestAsOwner = await logIn('owner');
  const places = { orderSourceAddressRespons: [{ type: 1 }, { type: 2 }], enterpriseId: '2002', carQuota: 1 };
  const terms = { pricingType: 1, freightConsignorPer: 100, freightUnit: 'ton', weight: 30, status: 5 };
  await requestAsOwner(endpoints.supply.insertOrUpdateOrderSource, { ...places, ...terms, ...source });
  // Takes the first row as the source that was just published, so this depends on the list
  // starting with the newest one.
  const [{ id: sourceId }] = (await requestAsOwner(lists.supply.pageMineAndEnterpriseWaybillSource, firstPage)).list;
  await requestAsDriver(endpoints.supply.competeOrder, { id: sourceId, carNoList: '云AD5821' });
  const loadNewestWaybill = async () => (await requestAsDriver(endpoints.supply.queryWaybillList))[0];
  const { transportId } = await loadNewestWaybill();
  const statesBeforeReports = [];
  // Sends reports until the status reaches 3, however many the kind of cargo needs. `waybill` is
  // loaded before the report, so the pair pushed at the end of a round is still the state before
  // it. If the status stopped advancing, the loop would only end with the test's timeout.
  for (let waybill = await loadNewestWaybill(); waybill.status < 3; waybill = await loadNewestWaybill()) {
    const { id } = await requestAsDriver(endpoints.supply.getUploadTick, { transportId });
    await requestAsDriver(endpoints.supply.uploadTick, { transportId, id, details: [{ netWeight }] });
    statesBeforeReports.push([waybill.status, waybill.loadingStatus]);
  }
  return { requestAsOwner, transportId, statesBeforeReports };
}

test('a driver also reports the pick-up and the return of a container', async () => {
  // Source type 2 needs five reports, where the driver in the freight test above sends two.
  const { transportId, statesBeforeReports } = await deliverCargo({ sourceType: 2 });
  // The status stays 1 until the container is loaded, so that the driver can still give back the waybill.
  expect(statesBeforeReports).toEqual(
    [5, 6, 1].map((loadingStatus) => [1, loadingStatus]).concat([2, 7].map((loadingStatus) => [2, loadingStatus])),
  );
  // The company only reviews the reports of loading and unloading.
  const { startAddr, endAddr } = await requestAsCompany(endpoints.dispatch.getCallBackOrder, { transportId });
  // `toMatchObject` also compares the lengths of arrays, so exactly one loading and one unloading
  // address may come back from the five reports.
  expect([startAddr, endAddr]).toMatchObject([[{ netWeight: 30 }], [{ netWeight: 30 }]]);
});

// The columns are the payer in words, the payer's code, the fee in the freight list, and the fees
// in the service lists of the publisher and the carrier. Undefined means that the list shows no
// fee for this waybill. The freight is 30 * 100 = 3000, and 90 is 3 % of it.
test.each([
  ['nobody', 0, 0, undefined, undefined],
  ['the publisher', 1, 90, 90, undefined],
  ['the carrier', 2, 90, undefined, 90],
])(
  'charges the service fee to %s, as the cargo source specifies',
  async (_, servicefeePayer, fee, publisherFee, carrierFee) => {
    const { requestAsOwner, transportId } = await deliverCargo({ servicefeePayer });
    // Looks up the waybill by its id with a leading "w". The optional access turns a missing row
    // into undefined instead of an error, which is what the table expects for a party that doesn't
    // pay.
    const loadFee = async (client: Client, list: ListSource, filter: object) =>
      (await client(list, { ...firstPage, ...filter })).waybillAppVOList.list.find(
        (waybill: ReplyData) => waybill.waybillId === `w${transportId}`,
      )?.serviceMoney;
    const [publisher, carrier] = [{ consignEnterpriseId: '2002' }, { carryEnterpriseId: '2001' }];
    expect(await loadFee(requestAsOwner, lists.supply.queryWaybillFreight, publisher)).toBe(fee);
    expect(await loadFee(requestAsOwner, lists.supply.queryWaybillService, publisher)).toBe(publisherFee);
    expect(await loadFee(requestAsCompany, lists.supply.queryWaybillService, carrier)).toBe(carrierFee);
  },
);

// After the three columns in the title come the price, the planned weight, the delivered weight
// and the freight. Weights are in the unit of the price, and in tons for a price per trip. So
// 30,500 kg at 0.12 cost 3660, and 120 pieces at 4.55 cost 546, but a trip costs 5200 whether it
// carries 28 tons or 32. With a quota of four vehicles, 490 pieces give 490 / 4 = 122.5 for each.
test.each([
  ['ton', 320, 'ton', 118, 32, 30.5, 3599],
  ['ton', 320, 'kg', 0.12, 32_000, 30_500, 3660],
  ['kg', 128_000, 'ton', 118, 32, 30.5, 3599],
  ['piece', 490, 'piece', 4.55, 122.5, 120, 546],
  ['square', 96.4, 'square', 61.5, 24.1, 24.1, 1482.15],
  ['ton', 60, 'Trip', 5200, 32, 28, 5200],
  ['piece', 490, 'ton', 100, 32, 31, 3100],
  ['piece', 490, 'Trip', 5200, 32, 28, 5200],
])(
  'everybody sees the same freight for cargo measured in %s (%d in total) and priced per %s',
  async (weightUnit, weight, freightUnit, ...rest) => {
    const [freightConsignorPer, plannedWeight, deliveredWeight, freight] = rest;
    const cargo = { weightUnit, weight, freightUnit, freightConsignorPer, carQuota: 4 };
    const { requestAsOwner, transportId } = await deliverCargo(cargo, deliveredWeight);
    const { startAddr, endAddr } = await requestAsCompany(endpoints.dispatch.getCallBackOrder, { transportId });
    await requestAsOwner(endpoints.supply.finishWayBillCargOwner, { transportId, startAddr, endAddr, receiptState: 4 });

    const expectedFreight = { totalFeightFee: freight, netWeight: deliveredWeight }; // sic
    // There is one price here, with no separate one for the driver, so the three parties must
    // agree on the freight and on both weights.
    for (const client of [requestAsDriver, requestAsCompany, requestAsOwner]) {
      const waybill = await client(endpoints.supply.getTransportDetaill, { transportId });
      expect(waybill).toMatchObject({ ...expectedFreight, plannedWeight });
    }
    const settlement = await requestAsDriver(endpoints.supply.getSettlementDetails, { transportId });
    // Nothing is deducted from the freight, so the amount to be paid equals it. Both are
    // converted, because the reply may hold them as text.
    expect([settlement.totalFeightFee, settlement.payAmount].map(Number)).toEqual([freight, freight]); // sic
    const { waybillAppVOList } = await requestAsOwner(lists.supply.queryWaybillFreight, {
      ...firstPage,
      consignEnterpriseId: '2002',
    });
    const settlementRow = waybillAppVOList.list.find(({ waybillId }: ReplyData) => waybillId === `w${transportId}`);
    // A trip isn't a unit of weight, so the settlement list must show the delivered weight in
    // tons.
    const unit = freightUnit === 'Trip' ? 'ton' : freightUnit;
    expect(settlementRow).toMatchObject({
      netWeight: deliveredWeight,
      weightUnit: { code: unit },
      freightMoney: freight,
    });
  },
);

// After the unit and the load come the old unit and price, the planned freight, the new unit and
// price, the reported weight, the new freight and what the driver earns. In the first row, 32 tons
// are 32,000 kg, which cost 3840 at 0.12. The report of 30,500 kg is then 30.5 tons, which cost
// 3599 at 118, while the driver still earns 30,500 * 0.12 = 3660.
test.each([
  ['ton', 32, 'kg', 0.12, 3840, 'ton', 118, 30_500, 3599, 3660],
  ['kg', 32_000, 'ton', 118, 3776, 'kg', 0.12, 30.5, 3660, 3599],
  ['ton', 32, 'Trip', 5200, 5200, 'Trip', 5300, 28, 5300, 5200],
  ['piece', 122.5, 'piece', 4, 490, 'piece', 5, 120, 600, 480],
])(
  'a new price does not change what the driver earns for cargo measured in %s (%d per vehicle) and priced per %s',
  async (weightUnit, vehicleLoad, ...rest) => {
    const [freightUnit, price, plannedFreight, newUnit, newPrice, netWeight, freight, driverFreight] = rest;
    const places = { loadAddress: [{ id: '', type: 1 }], unLoadAddress: [{ id: '', type: 2 }] };
    const prices = { freightUnit, freightConsignorPer: price, freightDriverPer: price };
    // The order is for four vehicle loads, so the remaining weight can be checked as a multiple of
    // `vehicleLoad`.
    const order = { ...places, ...prices, goodsTypeName: '水泥', weightUnit, weight: vehicleLoad * 4 };
    const { id: orderId } = await requestAsCompany(endpoints.salesman.createOrder, order);
    const dispatch = { orderId, carNo: ['云AD5821'], driver: [{ id: '10001' }], weight: String(vehicleLoad) };
    // The waybills are created one after the other. The first one in the list is changed and later
    // voided, and the other one keeps its load.
    for (let index = 0; index < 2; index++) await requestAsCompany(endpoints.dispatch.createTransportOrder, dispatch);
    const loadWaybill = async () =>
      (await requestAsCompany(lists.supply.pageWayBillAndStatisticsAll, firstPage)).pageInfo.list[0];
    const { transportId, totalFeightFee } = await loadWaybill(); // sic
    expect(totalFeightFee).toBe(plannedFreight); // sic

    // The report forms still ask for the original unit.
    const { id } = await requestAsDriver(endpoints.supply.getUploadTick, { transportId });
    const terms = { transportId, freightUnit: newUnit, freightConsignorPer: newPrice };
    // The price changes after the report form was opened and before it is sent. The weight must
    // still be read in the unit that the form showed.
    await requestAsCompany(endpoints.supply.updateWaybillCostInfo, terms);
    await requestAsDriver(endpoints.supply.uploadTick, { transportId, id, details: [{ netWeight }] });
    const { id: dueReportId } = await requestAsDriver(endpoints.supply.getUploadTick, { transportId });
    await requestAsDriver(endpoints.supply.uploadTick, { transportId, id: dueReportId, details: [{ netWeight }] });
    expect(await loadWaybill()).toMatchObject({ totalFeightFee: freight }); // sic
    // The driver's settlement keeps to the original price, while the company's list above already
    // shows the new one.
    const settlement = await requestAsDriver(endpoints.supply.getSettlementDetails, { transportId });
    expect(Number(settlement.totalFeightFee)).toBe(driverFreight); // sic

    // The new price doesn't change how much of the order is left, either.
    const loadRemainingWeight = async () =>
      (await requestAsCompany(endpoints.dispatch.getContactOrderDetail, { orderId })).progress;
    // Two of four loads are dispatched, so two are left, which is 64 of 128 tons in the first row.
    // Voiding one waybill brings back a whole load and gives 96. A weight taken in the wrong unit
    // would show here.
    expect(await loadRemainingWeight()).toBe(vehicleLoad * 2);
    await requestAsCompany(endpoints.dispatch.deleteTransportOrder, { transportId });
    expect(await loadRemainingWeight()).toBe(vehicleLoad * 3);
  },
);

test('carriers that are paid together get separate bills', async () => {
  const { requestAsOwner, transportId } = await deliverCargo({});
  // Uses the same account as the company, but acts for enterprise 2003, so the two clients are two
  // different carriers.
  const requestAsPartner = await logIn('enterprise', '2003');
  await requestAsPartner(endpoints.supply.competeOrder, { id: '5101', carNoList: '云L27743' });
  const { list } = (await requestAsPartner(lists.supply.pageWayBillAndStatisticsAll, firstPage)).pageInfo;
  // One waybill from each carrier. Both are approved first, and then settled in a single request,
  // which must still give two bills.
  const transportIds = [transportId, list[0].transportId];
  for (const id of transportIds) {
    const approval = { transportId: id, startAddr: [], endAddr: [], receiptState: 4 };
    await requestAsOwner(endpoints.supply.finishWayBillCargOwner, approval);
  }
  await requestAsOwner(endpoints.supply.confirmSettlement, {
    waybillIds: transportIds.map((id) => `w${id}`),
    payPicId: 'photo',
  });

  // Only the first two bills are read, so this relies on the new bills leading the list. Name and
  // amount become a pair, to match the expected entries.
  const loadBills = async (client: Client, filter: object) => {
    const { list: bills } = (await client(lists.supply.pageWaybillFreightBill, { ...firstPage, ...filter })).list;
    return bills.slice(0, 2).map((bill: ReplyData) => [bill.enterpriseName, bill.amount]);
  };
  // `Object.entries` gives pairs of name and amount. The first carrier delivered 30 tons at 100,
  // which is 3000. The partner never reports a weight, and its 3776 is 32 * 118.
  const [ownBill, partnerBill] = Object.entries({ 顺达物流有限公司: 3000, 滇西恒通运输有限公司: 3776 });
  // Both sides are sorted, so the order of the two bills doesn't matter. Each carrier must then
  // find its own bill, and the partner no other one.
  expect((await loadBills(requestAsOwner, { consignEnterpriseId: '2002' })).sort()).toEqual(
    [ownBill, partnerBill].sort(),
  );
  expect((await loadBills(requestAsCompany, { carryEnterpriseId: '2001' }))[0]).toEqual(ownBill);
  expect(await loadBills(requestAsPartner, { carryEnterpriseId: '2003' })).toEqual([partnerBill]);
});

test('a driver who takes a source again after giving it back gets a new waybill with a new number', async () => {
  // Numbers that repeat only now and then could pass a single round, so the same source is taken
  // and given back twenty times.
  for (let round = 0; round < 20; round++) {
    await requestAsDriver(endpoints.supply.competeOrder, { id: '5102', carNoList: '云AD5821' });
    const [{ transportId, sourceId }] = await requestAsDriver(endpoints.supply.queryWaybillList);
    expect(sourceId).toBe('5102');
    await requestAsDriver(endpoints.supply.cancelWaybill, { transportId });
  }
  const { list } = (await requestAsCompany(lists.supply.pageWayBillAndStatisticsAll, firstPage)).pageInfo;
  // A set drops duplicates, so the sizes are only equal if every waybill on the page has its own
  // number.
  expect(new Set(list.map(({ transportNo }: ReplyData) => transportNo)).size).toBe(list.length);
});

test('a driver can still select a vehicle for a cargo source after registering it for that source', async () => {
  // Returns undefined if the reply has no data, which is how a driver without a vehicle for this
  // source is recognised.
  const loadPlates = async (client: Client) =>
    (await client(endpoints.supply.myCarList, { sourceId: '5105' }))?.map(({ carNo }: ReplyData) => carNo);
  await requestAsDriver(endpoints.supply.competeOrder, { id: '5105', carNoList: '云AD5821' });
  // Taking the source must not remove the plate from the driver's choice. The idle driver asks
  // about the same source and gets nothing, so the plate isn't simply offered to everybody.
  expect(await loadPlates(requestAsDriver)).toEqual(['云AD5821']);
  expect(await loadPlates(await logIn('driverIdle'))).toBeUndefined();
});

test('a driver only reports what the source asks for, and gets a message if the receipt is rejected', async () => {
  const requestAsOwner = await logIn('owner');
  const terms = { isWeighing: 2, needReceipt: 2, carQuota: 10, status: 5 };
  // The request contains an id, so it changes the terms of an existing source instead of
  // publishing a new one.
  await requestAsOwner(endpoints.supply.insertOrUpdateOrderSource, { id: '5101', enterpriseId: '2002', ...terms });
  await requestAsDriver(endpoints.supply.competeOrder, { id: '5101', carNoList: '云AD5821' });
  const [{ transportId }] = await requestAsDriver(endpoints.supply.queryWaybillList);
  // The id is taken out for the upload, and the remaining fields are what the form asks of the
  // driver.
  const { id, ...requirements } = await requestAsDriver(endpoints.supply.getUploadTick, { transportId });
  expect(requirements).toMatchObject({ isWeighing: 2, needReceipt: 2 });
  // A report without any details must be accepted, because this source asks for neither a weight
  // nor a receipt.
  await requestAsDriver(endpoints.supply.uploadTick, { transportId, id, details: [] });

  const { startAddr, endAddr } = await requestAsCompany(endpoints.dispatch.getCallBackOrder, { transportId });
  const refusal = { receiptState: 3, receiptVerifyRemark: '凭证不清晰' };
  // State 3 rejects the receipt, and the remark must reach the driver inside the text of the
  // message.
  await requestAsOwner(endpoints.supply.finishWayBillCargOwner, { transportId, startAddr, endAddr, ...refusal });
  const { list } = await requestAsDriver(lists.message.queryMessageList, { ...firstPage, source: 'VERIFY_NOTICE' });
  expect(list[0]).toMatchObject({ messageContent: expect.stringContaining('凭证不清晰') });
  // `extralJson` is text, so it has to be parsed. Its id leads from the message back to the
  // waybill.
  expect(JSON.parse(list[0].extralJson)).toMatchObject({ typeParentCode: 'receipt', id: transportId });
});

test('saving receipts without changes leaves weight and freight as they were', async () => {
  const loadDeliveredWaybills = async () => {
    const { list } = (await requestAsCompany(lists.supply.pageWayBillAndStatisticsAll, { ...firstPage, status: 3 }))
      .pageInfo;
    // Keeps only the id and the two values that must stay the same, so other fields may change
    // when the receipts are saved.
    return list.map(({ transportId, weight, totalFeightFee }: ReplyData) => ({ transportId, weight, totalFeightFee })); // sic
  };
  const waybillsBefore = await loadDeliveredWaybills();
  // Every receipt is saved just as it was loaded. Rounding or converting the weight on the way in
  // or out would show up as a difference in the comparison below.
  for (const { transportId } of waybillsBefore) {
    const { startAddr, endAddr } = await requestAsCompany(endpoints.dispatch.getCallBackOrder, { transportId });
    await requestAsCompany(endpoints.supply.updateloadTick, { transportId, startAddr, endAddr });
  }
  expect(await loadDeliveredWaybills()).toEqual(waybillsBefore);
});

test('the total includes a withdrawn cost only if the request asks for withdrawn ones', async () => {
  const cost = { costTypeId: costTypes[0].costTypeId, costTime: '2026-01-05', annexBusinessRelationList: [] };
  // The costs are added one after the other, so that the first row of the list is the later one,
  // for 30.
  for (const money of ['55', '30']) await requestAsDriver(endpoints.supply.addCostVerifyRecord, { ...cost, money });
  const loadCosts = (applyState = '') =>
    requestAsDriver(endpoints.supply.pageVerifyRecord, { time1: '2026-01-05', time2: '2026-01-05', applyState });
  const [{ costVerifyId }] = (await loadCosts()).page.list;
  await requestAsDriver(endpoints.supply.cancelCostVerifyRecord, { costVerifyId });
  // After the cost of 30 is withdrawn, the plain request must give 55 and not 85. The request for
  // state 4 gives only the withdrawn 30.
  expect([(await loadCosts()).moneyTotal, (await loadCosts('4')).moneyTotal]).toEqual([55, 30]);
});

test('a repair can be paid for with several cards, or with a card that its owner shares', async () => {
  const [requestAsWorkshop, requestAsCarOwner] = await Promise.all([logIn('repairStation'), logIn('carOwner')]);
  // Hides the outer `charge`, which is for fuel. The workshop creates the order, finds its id at
  // the top of the waiting list, because the id is needed for the scan, and then scans the payer's
  // code.
  async function charge(amount: string, qrContent: string) {
    await requestAsWorkshop(endpoints.repair.createOrder, {
      amount,
      carNo: '',
      purposeRequestList: [{ purposeName: '电路检修' }],
    });
    const [order] = (await requestAsWorkshop(lists.repair.waitVerification, firstPage)).verificationRecordListVOS.list;
    const { verificationRecordId } = order;
    await requestAsWorkshop(endpoints.repair.scanOrder, { verificationRecordId, qrContent });
    return verificationRecordId;
  }
  const createPaymentCheck = (verificationRecordId: string) => async () =>
    (await requestAsWorkshop(endpoints.repair.orderDetail, { verificationRecordId })).verificationStatus.code === 4;

  const firstRecordId = await charge('1900.55', (await requestAsDriver(endpoints.repair.createQr)).qrContent);
  // A code that the driver shows still needs the driver's consent before money moves.
  await requestAsDriver(endpoints.repair.payConfirm, { verificationRecordId: firstRecordId, operateType: '1' });
  const cardBalances = (await requestAsDriver(endpoints.repair.queryUserAccount)).map(
    (card: ReplyData) => card.balanceMoney,
  );
  // One card doesn't cover 1900.55, so the payment empties the first and takes the rest from the
  // second. Together they had 1900.55 + 249.45 = 2150.
  expect(cardBalances).toEqual([0, 249.45]);
  const { list } = await requestAsDriver(lists.repair.queryUserAccountChange, firstPage);
  // One payment can touch several cards, so the changes are compared with the sum of all balances,
  // using the combined amounts of each row.
  expectConsistentBalances(list, sum(cardBalances), (row) => [row.moneyTotal, row.afterBalanceMoneyTotal]);

  // Here the code belongs to a shared card, and the test sends no consent: it only waits until the
  // order is paid.
  await waitUntil(
    createPaymentCheck(await charge('300.10', await requestAsCompany(endpoints.repair.maincode, { id: 'WL3' }))),
  );
  expect((await requestAsCompany(endpoints.repair.repairGetAuthById, { id: 'WL3' })).empowerNum).toBe(2);
  const loadCardAmount = async (client: Client, id: string) =>
    (await client(lists.repair.pageOilEmpower, firstPage)).records.find((card: ReplyData) => card.id === id).nowAmount;
  const loadLatestBalance = async (client: Client, source: ListSource, id: string) =>
    (await client(source, { ...firstPage, id })).records[0].balance;
  // The shared card pays 300.10 and keeps 499.90, so it had 800. The card list gives numbers and
  // the transactions give text with two decimals, and the two must agree. The same payment takes
  // the owner's own card from 2600 to 2299.90.
  expect([
    await loadCardAmount(requestAsCompany, 'WL3'),
    await loadLatestBalance(requestAsCompany, lists.repair.pageDriverTransaction, 'WL3'),
  ]).toEqual([499.9, '499.90']);
  // A payment with a shared card also reduces the owner's balance.
  expect([
    await loadCardAmount(requestAsCarOwner, 'WL1'),
    await loadLatestBalance(requestAsCarOwner, lists.repair.pageTransaction, 'AC1'),
  ]).toEqual([2299.9, '2299.90']);
});

test('insurance that a company applies for is quoted, paid once at the quoted price, and only then issued', async () => {
  const requestAsInsurer = await logIn('insurer');
  const { logisticsInsuranceApi: applicationApi, insurance: quotationApi } = endpoints;
  const vehicleDTO = { plateNumber: '云AF9036', vehicleNo: 'LZZ5CLSB3NA514002', carType: 1 };
  const insuranceDTOS = [{ insuranceTypeId: '1', insuredAmount: 200000 }];
  await requestAsCompany(applicationApi.submitApply, { insuranceType: 'MANDATORY', insuranceDTOS, vehicleDTO });

  const [{ applyTransactionNo }] = (await requestAsInsurer(lists.insurance.applicationsToQuote, firstPage)).list;
  expect(await requestAsInsurer(quotationApi.querySelectedInsurance, applyTransactionNo)).toMatchObject({
    forceSelecteds: [{ sumInsured: 200000 }],
  });
  const quotation = { baseQuotation: { applyTransactionNo, quotationNo: 'AT-1' } };
  await requestAsInsurer(quotationApi.companyAtOnceQuotation, quotation);
  // Sending the quotation again must replace the first one. Two quotations would show up as a
  // second row or a different total below.
  await requestAsInsurer(quotationApi.companyAtOnceQuotation, quotation); // a correction

  const unpaidApplications = (await requestAsCompany(lists.factoring.queryToBePayApply, firstPage)).list as ReplyData[];
  // The array has one element, so exactly one unpaid application may match, with the quoted total
  // of 4960.
  expect(unpaidApplications.filter(({ applyNo }) => applyNo === applyTransactionNo)).toMatchObject([
    { totalAmount: 4960 },
  ]);
  const payOrderNo = await requestAsCompany(applicationApi.querySubmitPay, { applyNos: [applyTransactionNo] });
  // The payment order already exists after the first call, even though nothing has been paid. The
  // second call must therefore be refused, or the application could be paid twice.
  await expect(requestAsCompany(applicationApi.querySubmitPay, { applyNos: [applyTransactionNo] })).rejects.toThrow(
    '请勿重复提交',
  );

  const isAwaitingPolicy = async () =>
    (await requestAsInsurer(lists.insurance.applicationsToInsure, firstPage)).list.some(
      (application: ReplyData) => application.applyTransactionNo === applyTransactionNo,
    );
  // Checked after the payment order is created and before it is paid, because only the payment may
  // move the application to the insurer's list of policies to issue.
  expect(await isAwaitingPolicy()).toBe(false);
  const { jumpData } = await requestAsCompany(applicationApi.queryJumpToPay, { payOrderNo });
  await requestAsCompany(cashier.atOncePayV2, { sign: jumpData.sign, choosePaymentBrandCode: 'BLZF' });
  await waitUntil(isAwaitingPolicy);
  // The mandatory part is taken out so that the policy's fields can be merged into it. The rest
  // goes back to the insurer's endpoint unchanged.
  const { mandatoryInsurance, ...quotedApplication } = await requestAsInsurer(
    quotationApi.appQuotationDetail,
    applyTransactionNo,
    '2005',
    2,
  );
  const policy = { policyNo: 'PD1', policyFileId: 'photo|', activeStart: '2026-01-01', activeEnd: '2026-12-31' };
  const issuedPolicy = { ...quotedApplication, mandatoryInsurance: { ...mandatoryInsurance, ...policy } };
  await requestAsInsurer(quotationApi.companyAtOnceTakePolicy, issuedPolicy);
  expect((await requestAsCompany(lists.factoring.pagePolicy, firstPage)).list[0]).toMatchObject({
    policyNo: 'PD1',
    plateNumber: '云AF9036',
  });
  // The company's view of the policy must keep the insured sum of 200000 from the application, and
  // 4480 of the total of 4960 for the mandatory part. The file was sent as 'photo|' and comes back
  // with the local id 'photo'.
  expect(await requestAsCompany(applicationApi.policyDetailByPolicyNo, 'PD1')).toMatchObject({
    mandatoryInsurance: { totalAmount: 4480, sumInsuranceAmount: 200000, fileDTOS: [{ localId: 'photo' }] },
  });
});
