import { type Answer, type Call, refuse } from './answers';
import { now } from './data';
import { type OilCode, oilSites, oilTransaction } from './oilSamples';

/** How long a pay code can be scanned, with some seconds for the way. */
const codeLife = 75_000;
/** What a payment takes at the bank. */
export const payTime = 3000;

export function issue({ data, me }: Call, kind: OilCode['kind'], accountId: string) {
  const no = data.nextId();
  const code = { no, text: `TV${no}${Math.random().toString().slice(2, 14)}`, userId: me.userId, kind, accountId };
  data.oil.codes.unshift({ ...code, issued: Date.now(), status: 0 });
  return code;
}

const holderOf = ({ data }: Call, { kind, accountId }: OilCode) =>
  kind === 'agreement'
    ? data.oil.agreements.find(({ id }) => id === accountId)!
    : data.oil.cards.find(({ id }) => id === accountId)!;

/** Takes the money once the payment is through; both sides see it from then on. */
export function settle(call: Call, code: OilCode) {
  const { data } = call;
  const { oil } = data;
  if (!code.doneAt || Date.now() < code.doneAt) return;
  const record = oil.writeOffs.find(({ pumpOilNo }) => pumpOilNo === code.no);
  const amount = Number(code.order?.amount);
  code.doneAt = undefined;
  code.status = 4;
  Object.assign(record ?? {}, { writeOffStatus: 1, writeOffTime: now() });
  if (code.kind === 'petro') {
    oil.accounts.find(({ userAccountId }) => userAccountId === code.accountId)!.balanceMoney -= amount;
    return;
  }
  const holder = holderOf(call, code);
  holder.ownerBalance -= amount;
  const total = oil.cards.reduce((sum, { ownerBalance }) => sum + ownerBalance, 0);
  const detailAPPVOList = [{ entName: record?.legalName, oilCount: record?.oilCount, writeOffAmount: amount }];
  const id = data.nextId();
  oil.transactions.unshift(oilTransaction(id, 3, amount, total, { ...record, detailAPPVOList, createTime: now() }));
  Object.assign(code.order ?? {}, { transactionId: id });
}

export function codeBy(call: Call, no?: string) {
  const code = call.data.oil.codes.find((one) => one.no === no) ?? refuse('付款码不存在');
  settle(call, code);
  return code;
}

export const petroOrder = ({ no, status, order }: OilCode) => ({
  ...order,
  serialNo: no,
  verificationStatus: { code: status },
});

/** A station books the refuel of a ticket on the code that its attendant has scanned. */
export const writeOff: Answer = (call) => {
  const { data, me, params } = call;
  const { oil } = data;
  const code = oil.codes.find(({ text }) => text === params.qccode) ?? refuse('不是有效的付款码');
  if (code.status || Date.now() - code.issued > codeLife) refuse('付款码已失效，请司机刷新后重试');
  const ticket = oil.tickets.find(({ id }) => id === params.tcc) ?? refuse('该加油单据已核销');
  const amount = ticket.amount / 100;
  const driver = data.people.find(({ userId }) => userId === code.userId) ?? me;
  const account = oil.accounts.find(({ userAccountId }) => userAccountId === code.accountId);
  if (account ? account.state !== 1 : holderOf(call, code).status === 'Y') refuse('司机的油卡已禁用');
  const balance = account ? account.balanceMoney : holderOf(call, code).ownerBalance;
  if (balance < amount) {
    code.status = account ? 3 : 6;
    code.order = { amount, errorMsg: '余额不足' };
    refuse('司机油卡余额不足');
  }

  const site = oilSites.find(({ siteNo }) => siteNo === ticket.siteNo);
  const oilCount = ticket.liter / 100;
  const price = ticket.price / 100;
  const gas = String(ticket.gasType).replace(/#.*/, '');
  oil.tickets = oil.tickets.filter((one) => one !== ticket);
  oil.writeOffs.unshift({
    pumpOilNo: code.no,
    userId: code.userId,
    siteNo: ticket.siteNo,
    stationName: site?.siteName,
    writeOffStatus: 0,
    writeOffAmount: amount,
    writeOffAmountPer: price,
    oil: gas,
    oilCount,
    gunNo: ticket.gunNo,
    carNo: account?.carNo ?? '云AD5821',
    oilTime: ticket.createTime,
    writeOffTime: now(),
    legalName: account ? account.entName : (holderOf(call, code).legalName ?? holderOf(call, code).legalCustName),
    driverName: driver.name,
    driverMobile: driver.wholeMobile,
  });
  code.order = {
    amount,
    oilLabel: gas,
    oilPrice: price,
    oilCount,
    epsNo: `EPS${ticket.id}`,
    cnpcOrderTime: now(),
    stationName: site?.siteName,
    cardType: account?.cardType,
    carNo: account?.carNo,
    userName: driver.name,
    mobile: driver.wholeMobile,
  };
  if (account) code.status = 2;
  else Object.assign(code, { status: 1, doneAt: Date.now() + payTime });
  return { pumpOilNo: code.no };
};
