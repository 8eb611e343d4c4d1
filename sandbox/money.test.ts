import { createHash } from 'node:crypto';

import { buildRequest, type Endpoint, type ListSource } from '../app/api/line';
import { tables } from '../app/api/tables';
import { cashier } from '../app/api/tables/cashier';
import { lists } from '../app/api/tables/lists';
import { tradeGoods } from '../app/api/tables/tradeGoods';
import { cache } from '../app/storage/keys';
import { convertTypesByName } from '../app/utils/convertTypesByName';
import { sessionOf } from '../test/browser/session';

import { type Sandbox, startSandbox } from '.';
import { type AccountName } from './accounts';
import { costTypes } from './costSamples';
import { paymentPassword } from './payments';

/** `any`, because the tests compare fields of many types of replies. */
type Found = any; // eslint-disable-line @typescript-eslint/no-explicit-any
type Phone = (asked: Endpoint | ListSource, ...given: unknown[]) => Promise<Found>;

let sandbox: Sandbox;
let [driver, station, company]: Phone[] = [];

async function phone(account: AccountName, enterpriseId?: string): Promise<Phone> {
  const known = (await sessionOf(sandbox.url, account)) as Record<string, { enterpriseId: string }>;
  const headers = {
    'Content-Type': 'application/json',
    'X-Auth-Token': String(known[cache.TOKEN_ID]),
    enterpriseId: enterpriseId ?? known[cache.ENTERPRISE_INFO].enterpriseId,
  };
  return async (asked, ...given) => {
    const line = typeof asked === 'string' ? asked : (`${asked.methods} ${asked.url}` as Endpoint);
    const { verb, url: address, data = {} } = buildRequest(line, given);
    const url = new URL(address, `${sandbox.url}/`);
    if (verb === 'GET') for (const [name, value] of Object.entries(data)) url.searchParams.set(name, String(value));
    const init = verb === 'GET' ? { headers } : { headers, method: verb, body: JSON.stringify(data) };
    const reply = await (await fetch(url, init)).json();
    convertTypesByName(reply);
    if (!reply.success) throw new Error(reply.msg);
    return reply.data;
  };
}

beforeEach(async () => {
  sandbox = await startSandbox({ durationFactor: 0.005 });
  [driver, station, company] = await Promise.all(
    (['driver', 'station', 'enterprise'] as const).map((item) => phone(item)),
  );
}, 60_000);
afterEach(() => sandbox.close());

const all = { pageNo: 1, pageSize: 200 };
const fen = (yuan: unknown) => Math.round(Number(yuan) * 100);
const sum = (amounts: unknown[]) => amounts.reduce<number>((total, amount) => total + fen(amount), 0) / 100;

/**
 * Expects that each row's balance follows from the row before it, and that the newest one is the account's current
 * balance.
 */
function expectStatement(rows: Found[], balance: unknown, read: (row: Found) => [amount: unknown, left: unknown]) {
  const steps = rows.map(read);
  const lefts = [balance, ...steps.slice(0, -1).map(([amount, left]) => (fen(left) - fen(amount)) / 100)];
  expect(steps.map(([, left]) => Number(left))).toEqual(lefts.slice(0, steps.length).map(Number));
}
const ofChange = (row: Found): [unknown, unknown] => [row.money, row.afterBalanceMoney];
const ofTransaction = (row: Found): [unknown, unknown] => [
  row.state.code === 2 ? -row.money : row.money,
  row.balance ?? row.afterBalanceTotal,
];

/**
 * Expects that the driver, the station attendant and the company see the same amounts in every list, total and card.
 */
async function expectAgreement() {
  // The platform's own stations
  const cards = await driver(tables.oil.listDriverCard);
  const { balanceTotal } = await driver(tables.energy.queryBalanceTotal);
  expect(Number(balanceTotal)).toBe(sum(cards.map((card: Found) => card.ownerBalance)));
  const { list: together } = await driver(lists.energy.pageTransactionByEntIdNew, all);
  expectStatement(together, balanceTotal, ofTransaction);
  const { list: accounts } = await company(lists.energy.queryAccountList, all);
  for (const { id, ownerBalance } of cards) {
    expect(accounts.find((account: Found) => account.id === id).ownerBalance).toBe(ownerBalance);
    const { list: seen } = (await company(lists.energy.pageTransactionRecord, { ...all, accountCarownerId: id }))
      .pageInfo;
    expectStatement(seen, ownerBalance, ofTransaction);
    const { records } = await driver(lists.energy.pageTransaction, { ...all, id, type: 1 });
    expect(records?.map((record: Found) => [record.id, record.money]) ?? []).toEqual(
      seen.map((item: Found) => [item.id, item.money]),
    );
  }

  // Fuel purchases that the station has written off
  const written = (await station(lists.energy.pageVerificationDetail, all)).records;
  const settled = (isPetro: boolean) =>
    written.filter((item: Found) => (item.kind === 'petro') === isPetro && item.writeOffStatus > 0);
  const own = await company(lists.energy.pageVerification, all);
  expect(own.pageInfo.list.map((item: Found) => [item.id, item.amount])).toEqual(
    settled(false).map((item: Found) => [item.pumpOilNo, item.writeOffAmount]),
  );
  const paid = settled(false).filter((item: Found) => item.writeOffStatus === 1);
  const total = sum(paid.map((item: Found) => item.writeOffAmount));
  expect(own.verificationTotal).toBe(total);
  expect((await company(tables.energy.verificationStatistics)).verificationTotal).toBe(total);
  const petro = await company(lists.fuel.pageVerification, { ...all, verificationStatusList: [4] });
  expect(petro.verificationMoney).toBe(sum(petro.pageInfo.list.map((item: Found) => item.amount)));
  const amounts = petro.pageInfo.list.map((item: Found) => item.amount);
  expect(amounts).toEqual(expect.arrayContaining(settled(true).map((item: Found) => item.writeOffAmount)));

  // PetroChina and Shell: the company's accounts, and the driver's cards as the driver and the company see them
  const { entBalanceMoney } = await company(tables.rebate.entAccountDetail);
  const ofCompany = await company(lists.fuel.pageEntAccountChangeOut, all);
  expectStatement(ofCompany.pageInfo.list, entBalanceMoney, ofChange);
  const shell = await company(tables.energy.entAccountDetail);
  const ofShell = await company(lists.shell.pageEntAccountChangeOut, { ...all, entAccountType: 2 });
  expectStatement(ofShell.pageInfo.list, shell.entBalanceMoney, ofChange);
  for (const [ask, chain] of [
    [tables.rebate.queryUserAccountList, lists.fuel],
    [tables.energy.queryUserAccountList, lists.shell],
  ] as const) {
    const pages = await Promise.all(
      [chain.pageCarAccount, chain.pageDriverAccount].map((listSource) => company(listSource, all)),
    );
    const managed = pages.flatMap(({ pageInfo }) => pageInfo.list);
    for (const { userAccountId, balanceMoney } of await driver(ask)) {
      expect(managed.find((item: Found) => item.userAccountId === userAccountId).balanceMoney).toBe(balanceMoney);
      const changes = { ...all, userAccountId };
      const { list } = await driver(chain.queryUserAccountChange, changes);
      expectStatement(list, balanceMoney, ofChange);
      expect((await company(chain.queryUserAccountChange, changes)).list).toEqual(list);
    }
  }
}

/** Returns the balances of the driver's cards and of the company's account, which show what a step has changed. */
async function balances() {
  const own = await driver(tables.oil.listDriverCard);
  const petro = await driver(tables.rebate.queryUserAccountList);
  const { entBalanceMoney } = await company(tables.rebate.entAccountDetail);
  return {
    own: Number(own[0].ownerBalance),
    vehicle: petro[0].balanceMoney,
    second: petro[1].balanceMoney,
    company: entBalanceMoney,
  };
}

async function until(isDone: () => Promise<boolean>) {
  while (!(await isDone())) await new Promise((resolve) => setTimeout(resolve, 20));
}
const ownCode = () => driver(tables.energy.qccodeByEnterpriseId, '2001');
const petroCode = () => driver(tables.rebate.queryCodeAndBalance, 'ZS1');
const charge = (qccode: string, tcc: string) => station(tables.oil.driverVerification, { qccode, tcc });
const tickets = async () =>
  (await station(lists.energy.findGvrOilRecord, { ...all, siteNo: 'XS01' })).records?.map(({ id }: Found) => id);

const paidOwn = (no: string) => async () =>
  (await driver(tables.oil.getVerificationResult, { pumpOilNo: no })).status === 4;
const endedPetro = (no: string) => async () =>
  (await driver(tables.rebate.verificationResult, no)).verificationStatus.code > 2;

test('the driver, the station attendant and the company see the same amounts after every movement of fuel money', async () => {
  await expectAgreement();
  expect(await balances()).toEqual({ own: 5230.8, vehicle: 3260.5, second: 1180, company: 186500.5 });

  const first = await ownCode();
  await charge(first.qccode, '8101');
  await until(paidOwn(first.no));
  await expectAgreement();
  expect(await balances()).toMatchObject({ own: 4645.2 });

  const second = await petroCode();
  await charge(second.payCode, '8103');
  await driver(tables.rebate.payConfirm, { serialNo: second.serialNo, status: 1 });
  await until(endedPetro(second.serialNo));
  await expectAgreement();
  expect(await balances()).toMatchObject({ own: 4645.2, vehicle: 3040.9 });

  // A driver who refuses pays nothing, and the attendant charges another card.
  const refused = await petroCode();
  await charge(refused.payCode, '8102');
  expect(await tickets()).toBeUndefined();
  await driver(tables.rebate.payConfirm, { serialNo: refused.serialNo, status: 2 });
  expect(await tickets()).toEqual(['8102']);
  await expectAgreement();
  const other = await ownCode();
  await charge(other.qccode, '8102');
  await until(paidOwn(other.no));
  await expectAgreement();
  expect(await balances()).toMatchObject({ own: 3695.2, vehicle: 3040.9 });

  // The driver puts money on a fuel card, and pays for it with a bank card and points.
  const [order] = (await driver(lists.trade.orderPage, { ...all, status: 0 })).result;
  const { jumpData } = await driver(tradeGoods.featchOrderConfirmPay, { orderNo: order.orderNo });
  await driver(cashier.atOncePayV2, {
    sign: jumpData.sign,
    choosePaymentBrandCode: 'QVKJZF',
    cardNo: '6228480868001234567',
    md5Password: createHash('md5').update(paymentPassword).digest('hex'),
  });
  await until(async () => (await balances()).second !== 1180);
  await expectAgreement();
  expect(await balances()).toMatchObject({ second: 1680 });

  // Money that the driver has requested is shown in the company's list, and arrives once it is approved.
  const { id } = await driver(tables.oil.allotApply, { accountCarownerId: '7101', oilPumpAmount: '300.30' });
  const { list: pumps } = (await company(lists.energy.pumpOilManage, all)).pageInfo;
  expect(pumps[0]).toMatchObject({ id, oilPumpAmount: '300.30', status: { name: '待审核' } });
  await until(async () => (await driver(tables.oil.getPumpDetailById, { id })).status.value === 2);
  await expectAgreement();
  expect(await balances()).toMatchObject({ own: 3995.5 });

  const sides = { outCustId: '10001', outEnterpriseId: '2001', inCustId: '10005' };
  await company(tables.energy.balanceTransfer, { ...sides, transferMoney: '100.10' });
  await expectAgreement();
  await company(tables.rebate.distributionBack, { userDistributionRecordId: '5601', backReason: '运输任务取消' });
  await expectAgreement();
  expect(await balances()).toEqual({ own: 3895.4, vehicle: 1040.9, second: 1680, company: 188500.5 });
}, 30_000);

const kilos = (tons: unknown[]) => tons.reduce<number>((total, ton) => total + Math.round(Number(ton) * 1000), 0);
/** Expects that the dispatched weight of each order is the total weight of its waybills. */
async function expectOrders() {
  const { list: orders } = await company(lists.salesman.pageOrder, all);
  for (const { orderNo, weight, progress } of orders) {
    const { list } = (await company(lists.supply.pageWayBillAndStatisticsAll, { ...all, orderNo })).pageInfo;
    const carried = list.filter(({ status }: Found) => status.code < 5).map((item: Found) => item.weight);
    expect([orderNo, kilos([weight]) - kilos([progress])]).toEqual([orderNo, kilos(carried)]);
  }
}

test('a voided waybill returns its weight to the order, and accepts no more reports', async () => {
  const order = () => company(tables.dispatch.getContactOrderDetail, { orderId: '6101' });
  const sent = { orderId: '6101', carNo: ['云AD5821'], driver: [{ id: '10001', name: '李建国' }], weight: '40.125' };
  await company(tables.dispatch.createTransportOrder, sent);
  expect(await order()).toMatchObject({ status: 4, progress: 279.875 });
  await expectOrders();
  const [{ transportId }] = await driver(tables.supply.queryWaybillList);
  const { id } = await driver(tables.supply.getUploadTick, { transportId });

  await company(tables.dispatch.deleteTransportOrder, { transportId });
  expect(await order()).toMatchObject({ status: 0, progress: 320 });
  await expectOrders();
  await expect(driver(tables.supply.uploadTick, { transportId, id, details: [] })).rejects.toThrow('该运单已作废');
  expect((await driver(tables.supply.queryWaybillList)).some((item: Found) => item.transportId === transportId)).toBe(
    false,
  );

  // Two vehicles can carry more than is left of an order.
  for (const weight of ['60', '50']) {
    await company(tables.dispatch.createTransportOrder, { ...sent, orderId: '6102', weight });
  }
  const [newest] = await driver(tables.supply.queryWaybillList);
  await company(tables.dispatch.deleteTransportOrder, { transportId: newest.transportId });
  await expectOrders();
});

test("the freight depends on the weight at unloading, which can't be changed after the settlement", async () => {
  const owner = await phone('owner');
  const prices = { driverJmPer: '110', driverLsPer: '105', driverOriginalPer: '' };
  await company(tables.supply.forwardSources, { id: '5101', ...prices });
  await driver(tables.supply.competeOrder, { id: '5101', carNoList: '云AD5821' });
  const own = () => driver(tables.supply.queryWaybillList);
  const { transportId } = (await own()).find(({ sourceId }: Found) => sourceId === '5101');
  for (const netWeight of ['31', '30.5']) {
    const { id } = await driver(tables.supply.getUploadTick, { transportId });
    await driver(tables.supply.uploadTick, { transportId, id, details: [{ netWeight }] });
  }
  const seenBy = (who: Phone) => who(tables.supply.getTransportDetaill, { transportId });
  expect(await seenBy(driver)).toMatchObject({ netWeight: 30.5, freightDriverPer: 110, totalFeightFee: 3355 });
  expect(await seenBy(owner)).toMatchObject({ netWeight: 30.5, freightDriverPer: 118, totalFeightFee: 3599 });

  const { startAddr, endAddr } = await company(tables.dispatch.getCallBackOrder, { transportId });
  await owner(tables.supply.finishWayBillCargOwner, { transportId, startAddr, endAddr, receiptState: 4 });
  expect(await owner(tables.supply.isRecipeModified, { transportId })).toBe(true);
  await owner(tables.supply.confirmSettlement, { waybillIds: [`w${transportId}`], payPicId: 'photo' });
  expect(await owner(tables.supply.isRecipeModified, { transportId })).toBe(false);
  await expect(company(tables.supply.updateloadTick, { transportId, startAddr, endAddr })).rejects.toThrow('已结算');
});

/** Publishes a cargo source as the owner, and has a driver deliver it. `due` lists the driver's reports in order. */
async function haul(source: object, netWeight = 30) {
  const owner = await phone('owner');
  const places = { orderSourceAddressRespons: [{ type: 1 }, { type: 2 }], enterpriseId: '2002', carQuota: 1 };
  const terms = { pricingType: 1, freightConsignorPer: 100, freightUnit: 'ton', weight: 30, status: 5 };
  await owner(tables.supply.insertOrUpdateOrderSource, { ...places, ...terms, ...source });
  const [{ id: sourceId }] = (await owner(lists.supply.pageMineAndEnterpriseWaybillSource, all)).list;
  await driver(tables.supply.competeOrder, { id: sourceId, carNoList: '云AD5821' });
  const newest = async () => (await driver(tables.supply.queryWaybillList))[0];
  const { transportId } = await newest();
  const due = [];
  for (let waybill = await newest(); waybill.status < 3; waybill = await newest()) {
    const { id } = await driver(tables.supply.getUploadTick, { transportId });
    await driver(tables.supply.uploadTick, { transportId, id, details: [{ netWeight }] });
    due.push([waybill.status, waybill.loadingStatus]);
  }
  return { owner, transportId, due };
}

test('a driver also reports the pick-up and the return of a container', async () => {
  const { transportId, due } = await haul({ sourceType: 2 });
  // The status stays 1 until the container is loaded, so that the driver can still give back the waybill.
  expect(due).toEqual([5, 6, 1].map((report) => [1, report]).concat([2, 7].map((report) => [2, report])));
  // The company only reviews the reports of loading and unloading.
  const { startAddr, endAddr } = await company(tables.dispatch.getCallBackOrder, { transportId });
  expect([startAddr, endAddr]).toMatchObject([[{ netWeight: 30 }], [{ netWeight: 30 }]]);
});

test.each([
  ['nobody', 0, 0, undefined, undefined],
  ['the publisher', 1, 90, 90, undefined],
  ['the carrier', 2, 90, undefined, 90],
])(
  'charges the service fee to %s, as the cargo source specifies',
  async (_, servicefeePayer, fee, byPublisher, byCarrier) => {
    const { owner, transportId } = await haul({ servicefeePayer });
    const costOf = async (who: Phone, list: ListSource, side: object) =>
      (await who(list, { ...all, ...side })).waybillAppVOList.list.find(
        (item: Found) => item.waybillId === `w${transportId}`,
      )?.serviceMoney;
    const [publisher, carrier] = [{ consignEnterpriseId: '2002' }, { carryEnterpriseId: '2001' }];
    expect(await costOf(owner, lists.supply.queryWaybillFreight, publisher)).toBe(fee);
    expect(await costOf(owner, lists.supply.queryWaybillService, publisher)).toBe(byPublisher);
    expect(await costOf(company, lists.supply.queryWaybillService, carrier)).toBe(byCarrier);
  },
);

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
    const [freightConsignorPer, planned, unloaded, freight] = rest;
    const cargo = { weightUnit, weight, freightUnit, freightConsignorPer, carQuota: 4 };
    const { owner, transportId } = await haul(cargo, unloaded);
    const { startAddr, endAddr } = await company(tables.dispatch.getCallBackOrder, { transportId });
    await owner(tables.supply.finishWayBillCargOwner, { transportId, startAddr, endAddr, receiptState: 4 });

    const paid = { totalFeightFee: freight, netWeight: unloaded }; // sic
    for (const who of [driver, company, owner]) {
      const seen = await who(tables.supply.getTransportDetaill, { transportId });
      expect(seen).toMatchObject({ ...paid, plannedWeight: planned });
    }
    const settlement = await driver(tables.supply.getSettlementDetails, { transportId });
    expect([settlement.totalFeightFee, settlement.payAmount].map(Number)).toEqual([freight, freight]); // sic
    const { waybillAppVOList } = await owner(lists.supply.queryWaybillFreight, { ...all, consignEnterpriseId: '2002' });
    const owed = waybillAppVOList.list.find(({ waybillId }: Found) => waybillId === `w${transportId}`);
    const unit = freightUnit === 'Trip' ? 'ton' : freightUnit;
    expect(owed).toMatchObject({ netWeight: unloaded, weightUnit: { code: unit }, freightMoney: freight });
  },
);

test.each([
  ['ton', 32, 'kg', 0.12, 3840, 'ton', 118, 30_500, 3599, 3660],
  ['kg', 32_000, 'ton', 118, 3776, 'kg', 0.12, 30.5, 3660, 3599],
  ['ton', 32, 'Trip', 5200, 5200, 'Trip', 5300, 28, 5300, 5200],
  ['piece', 122.5, 'piece', 4, 490, 'piece', 5, 120, 600, 480],
])(
  'a new price does not change what the driver earns for cargo measured in %s (%d per vehicle) and priced per %s',
  async (weightUnit, sent, ...rest) => {
    const [freightUnit, price, planned, newUnit, newPrice, netWeight, freight, driversFreight] = rest;
    const places = { loadAddress: [{ id: '', type: 1 }], unLoadAddress: [{ id: '', type: 2 }] };
    const prices = { freightUnit, freightConsignorPer: price, freightDriverPer: price };
    const order = { ...places, ...prices, goodsTypeName: '水泥', weightUnit, weight: sent * 4 };
    const { id: orderId } = await company(tables.salesman.createOrder, order);
    const dispatch = { orderId, carNo: ['云AD5821'], driver: [{ id: '10001' }], weight: String(sent) };
    for (let vehicle = 0; vehicle < 2; vehicle++) await company(tables.dispatch.createTransportOrder, dispatch);
    const seen = async () => (await company(lists.supply.pageWayBillAndStatisticsAll, all)).pageInfo.list[0];
    const { transportId, totalFeightFee } = await seen(); // sic
    expect(totalFeightFee).toBe(planned); // sic

    // The report forms still ask for the original unit.
    const { id } = await driver(tables.supply.getUploadTick, { transportId });
    const terms = { transportId, freightUnit: newUnit, freightConsignorPer: newPrice };
    await company(tables.supply.updateWaybillCostInfo, terms);
    await driver(tables.supply.uploadTick, { transportId, id, details: [{ netWeight }] });
    const { id: last } = await driver(tables.supply.getUploadTick, { transportId });
    await driver(tables.supply.uploadTick, { transportId, id: last, details: [{ netWeight }] });
    expect(await seen()).toMatchObject({ totalFeightFee: freight }); // sic
    const settlement = await driver(tables.supply.getSettlementDetails, { transportId });
    expect(Number(settlement.totalFeightFee)).toBe(driversFreight); // sic

    // The new price doesn't change how much of the order is left, either.
    const left = async () => (await company(tables.dispatch.getContactOrderDetail, { orderId })).progress;
    expect(await left()).toBe(sent * 2);
    await company(tables.dispatch.deleteTransportOrder, { transportId });
    expect(await left()).toBe(sent * 3);
  },
);

test('carriers that are paid together get separate bills', async () => {
  const { owner, transportId } = await haul({});
  const partner = await phone('enterprise', '2003');
  await partner(tables.supply.competeOrder, { id: '5101', carNoList: '云L27743' });
  const { list } = (await partner(lists.supply.pageWayBillAndStatisticsAll, all)).pageInfo;
  const ids = [transportId, list[0].transportId];
  for (const id of ids) {
    const approval = { transportId: id, startAddr: [], endAddr: [], receiptState: 4 };
    await owner(tables.supply.finishWayBillCargOwner, approval);
  }
  await owner(tables.supply.confirmSettlement, { waybillIds: ids.map((id) => `w${id}`), payPicId: 'photo' });

  const billsOf = async (who: Phone, side: object) => {
    const { list: bills } = (await who(lists.supply.pageWaybillFreightBill, { ...all, ...side })).list;
    return bills.slice(0, 2).map((bill: Found) => [bill.enterpriseName, bill.amount]);
  };
  const [own, others] = Object.entries({ 顺达物流有限公司: 3000, 滇西恒通运输有限公司: 3776 });
  expect((await billsOf(owner, { consignEnterpriseId: '2002' })).sort()).toEqual([own, others].sort());
  expect((await billsOf(company, { carryEnterpriseId: '2001' }))[0]).toEqual(own);
  expect(await billsOf(partner, { carryEnterpriseId: '2003' })).toEqual([others]);
});

test('a driver who takes a source again after giving it back gets a new waybill with a new number', async () => {
  for (let time = 0; time < 20; time++) {
    await driver(tables.supply.competeOrder, { id: '5102', carNoList: '云AD5821' });
    const [{ transportId, sourceId }] = await driver(tables.supply.queryWaybillList);
    expect(sourceId).toBe('5102');
    await driver(tables.supply.cancelWaybill, { transportId });
  }
  const { list } = (await company(lists.supply.pageWayBillAndStatisticsAll, all)).pageInfo;
  expect(new Set(list.map(({ transportNo }: Found) => transportNo)).size).toBe(list.length);
});

test('a driver can still select a vehicle for a cargo source after registering it for that source', async () => {
  const carsFor = async (who: Phone) =>
    (await who(tables.supply.myCarList, { sourceId: '5105' }))?.map(({ carNo }: Found) => carNo);
  await driver(tables.supply.competeOrder, { id: '5105', carNoList: '云AD5821' });
  expect(await carsFor(driver)).toEqual(['云AD5821']);
  expect(await carsFor(await phone('driverIdle'))).toBeUndefined();
});

test('a driver only reports what the source asks for, and gets a message if the receipt is rejected', async () => {
  const owner = await phone('owner');
  const terms = { isWeighing: 2, needReceipt: 2, carQuota: 10, status: 5 };
  await owner(tables.supply.insertOrUpdateOrderSource, { id: '5101', enterpriseId: '2002', ...terms });
  await driver(tables.supply.competeOrder, { id: '5101', carNoList: '云AD5821' });
  const [{ transportId }] = await driver(tables.supply.queryWaybillList);
  const { id, ...guide } = await driver(tables.supply.getUploadTick, { transportId });
  expect(guide).toMatchObject({ isWeighing: 2, needReceipt: 2 });
  await driver(tables.supply.uploadTick, { transportId, id, details: [] });

  const { startAddr, endAddr } = await company(tables.dispatch.getCallBackOrder, { transportId });
  const refusal = { receiptState: 3, receiptVerifyRemark: '凭证不清晰' };
  await owner(tables.supply.finishWayBillCargOwner, { transportId, startAddr, endAddr, ...refusal });
  const { list } = await driver(lists.message.queryMessageList, { ...all, source: 'VERIFY_NOTICE' });
  expect(list[0]).toMatchObject({ messageContent: expect.stringContaining('凭证不清晰') });
  expect(JSON.parse(list[0].extralJson)).toMatchObject({ typeParentCode: 'receipt', id: transportId });
});

test('saving receipts without changes leaves weight and freight as they were', async () => {
  const delivered = async () => {
    const { list } = (await company(lists.supply.pageWayBillAndStatisticsAll, { ...all, status: 3 })).pageInfo;
    return list.map(({ transportId, weight, totalFeightFee }: Found) => ({ transportId, weight, totalFeightFee })); // sic
  };
  const before = await delivered();
  for (const { transportId } of before) {
    const { startAddr, endAddr } = await company(tables.dispatch.getCallBackOrder, { transportId });
    await company(tables.supply.updateloadTick, { transportId, startAddr, endAddr });
  }
  expect(await delivered()).toEqual(before);
});

test('the total includes a withdrawn cost only if the request asks for withdrawn ones', async () => {
  const cost = { costTypeId: costTypes[0].costTypeId, costTime: '2026-01-05', annexBusinessRelationList: [] };
  for (const money of ['55', '30']) await driver(tables.supply.addCostVerifyRecord, { ...cost, money });
  const found = (applyState = '') =>
    driver(tables.supply.pageVerifyRecord, { time1: '2026-01-05', time2: '2026-01-05', applyState });
  const [{ costVerifyId }] = (await found()).page.list;
  await driver(tables.supply.cancelCostVerifyRecord, { costVerifyId });
  expect([(await found()).moneyTotal, (await found('4')).moneyTotal]).toEqual([55, 30]);
});

test('a repair can be paid for with several cards, or with a card that its owner shares', async () => {
  const [workshop, owner] = await Promise.all([phone('repairStation'), phone('carOwner')]);
  async function charge(amount: string, qrContent: string) {
    await workshop(tables.repair.createOrder, { amount, carNo: '', purposeRequestList: [{ purposeName: '电路检修' }] });
    const [order] = (await workshop(lists.repair.waitVerification, all)).verificationRecordListVOS.list;
    const { verificationRecordId } = order;
    await workshop(tables.repair.scanOrder, { verificationRecordId, qrContent });
    return verificationRecordId;
  }
  const isPaid = (verificationRecordId: string) => async () =>
    (await workshop(tables.repair.orderDetail, { verificationRecordId })).verificationStatus.code === 4;

  const first = await charge('1900.55', (await driver(tables.repair.createQr)).qrContent);
  await driver(tables.repair.payConfirm, { verificationRecordId: first, operateType: '1' });
  const cards = (await driver(tables.repair.queryUserAccount)).map((card: Found) => card.balanceMoney);
  expect(cards).toEqual([0, 249.45]);
  const { list } = await driver(lists.repair.queryUserAccountChange, all);
  expectStatement(list, sum(cards), (row) => [row.moneyTotal, row.afterBalanceMoneyTotal]);

  await until(isPaid(await charge('300.10', await company(tables.repair.maincode, { id: 'WL3' }))));
  expect((await company(tables.repair.repairGetAuthById, { id: 'WL3' })).empowerNum).toBe(2);
  const cardOf = async (who: Phone, id: string) =>
    (await who(lists.repair.pageOilEmpower, all)).records.find((card: Found) => card.id === id).nowAmount;
  const newest = async (who: Phone, asked: ListSource, id: string) =>
    (await who(asked, { ...all, id })).records[0].balance;
  expect([await cardOf(company, 'WL3'), await newest(company, lists.repair.pageDriverTransaction, 'WL3')]).toEqual([
    499.9,
    '499.90',
  ]);
  // A payment with a shared card also reduces the owner's balance.
  expect([await cardOf(owner, 'WL1'), await newest(owner, lists.repair.pageTransaction, 'AC1')]).toEqual([
    2299.9,
    '2299.90',
  ]);
});

test('insurance that a company applies for is quoted, paid once at the quoted price, and only then issued', async () => {
  const insurer = await phone('insurer');
  const { logisticsInsuranceApi: applying, insurance: quoting } = tables;
  const vehicleDTO = { plateNumber: '云AF9036', vehicleNo: 'LZZ5CLSB3NA514002', carType: 1 };
  const insuranceDTOS = [{ insuranceTypeId: '1', insuredAmount: 200000 }];
  await company(applying.submitApply, { insuranceType: 'MANDATORY', insuranceDTOS, vehicleDTO });

  const [{ applyTransactionNo }] = (await insurer(lists.insurance.quotationsWaiting, all)).list;
  expect(await insurer(quoting.querySelectedInsurance, applyTransactionNo)).toMatchObject({
    forceSelecteds: [{ sumInsured: 200000 }],
  });
  const quotation = { baseQuotation: { applyTransactionNo, quotationNo: 'AT-1' } };
  await insurer(quoting.companyAtOnceQuotation, quotation);
  await insurer(quoting.companyAtOnceQuotation, quotation); // a correction

  const waiting = (await company(lists.factoring.queryToBePayApply, all)).list as Found[];
  expect(waiting.filter(({ applyNo }) => applyNo === applyTransactionNo)).toMatchObject([{ totalAmount: 4960 }]);
  const payOrderNo = await company(applying.querySubmitPay, { applyNos: [applyTransactionNo] });
  await expect(company(applying.querySubmitPay, { applyNos: [applyTransactionNo] })).rejects.toThrow('请勿重复提交');

  const isToBeInsured = async () =>
    (await insurer(lists.insurance.applicationsWaiting, all)).list.some(
      (item: Found) => item.applyTransactionNo === applyTransactionNo,
    );
  expect(await isToBeInsured()).toBe(false);
  const { jumpData } = await company(applying.queryJumpToPay, { payOrderNo });
  await company(cashier.atOncePayV2, { sign: jumpData.sign, choosePaymentBrandCode: 'BLZF' });
  await until(isToBeInsured);
  const { mandatoryInsurance, ...payload } = await insurer(quoting.appQuotationDetail, applyTransactionNo, '2005', 2);
  const policy = { policyNo: 'PD1', policyFileId: 'photo|', activeStart: '2026-01-01', activeEnd: '2026-12-31' };
  const taken = { ...payload, mandatoryInsurance: { ...mandatoryInsurance, ...policy } };
  await insurer(quoting.companyAtOnceTakePolicy, taken);
  expect((await company(lists.factoring.pagePolicy, all)).list[0]).toMatchObject({
    policyNo: 'PD1',
    plateNumber: '云AF9036',
  });
  expect(await company(applying.policyDetailByPolicyNo, 'PD1')).toMatchObject({
    mandatoryInsurance: { totalAmount: 4480, sumInsuranceAmount: 200000, fileDTOS: [{ localId: 'photo' }] },
  });
});
