import { type Data, now } from './data';
import { type Call, type Handler, refuse } from './handlers';
import { formatMoney } from './oilHelpers';
import { createWriteOffTransaction, type OilPayCode, oilSites, type PetroChinaAccount } from './oilSamples';

/** How long a pay code can be scanned, including a few seconds for the network. */
const codeLifetimeMs = 75_000;
/** How long a payment takes at the bank. */
const paymentDurationMs = 3000;

export function issuePayCode({ data, caller }: Call, kind: OilPayCode['kind'], accountId: string) {
  const no = data.nextId();
  const code = { no, text: `TV${no}${Math.random().toString().slice(2, 14)}`, userId: caller.userId, kind, accountId };
  data.oil.codes.unshift({ ...code, issuedAt: Date.now(), status: 0 });
  return code;
}

type ChargedCard = { enterpriseId: string; entName?: string; isEnabled: boolean } & Partial<PetroChinaAccount>;
/** Returns the card that a pay code charges, with the company behind it. */
function getChargedCard({ oil }: Data, { kind, accountId }: OilPayCode): ChargedCard {
  if (kind === 'petroChina') {
    const card =
      oil.petroChinaAccounts.find(({ userAccountId }) => userAccountId === accountId) ?? refuse('没有这张油卡');
    return { ...card, isEnabled: card.state === 1 };
  }
  const card =
    [...oil.stationCards, ...oil.agreementCards].find(({ id }) => id === accountId) ?? refuse('没有这张油卡');
  const { legalCustId: enterpriseId, legalName, legalCustName, status } = card;
  return { enterpriseId, entName: legalName ?? legalCustName, isEnabled: status !== 'Y' };
}

/** Records the result of a fuel purchase with a PetroChina card, so that the card's company sees it. */
function recordPetroChinaPurchase(data: Data, code: OilPayCode, isPaid: boolean) {
  const chargedCard = getChargedCard(data, code);
  const purchase = {
    ...code.order,
    verificationRecordId: data.nextId(),
    enterpriseId: chargedCard.enterpriseId,
    entName: chargedCard.entName,
    organizationId: chargedCard.organizationId,
    organizationName: chargedCard.organizationName ?? '总部',
    verificationStatus: isPaid ? { code: 4, name: '核销成功' } : { code: 3, name: '核销失败' },
    amount: formatMoney(code.order!.amount),
    oilLabel: `${String(code.order?.oilLabel)}#`,
    createTime: now(),
    cardNo: chargedCard.cardNo,
    cardType: chargedCard.cardType,
    cardOwnerName: chargedCard.carNo,
  };
  data.oil.petroChinaPurchases.unshift(purchase);
  return purchase;
}

/** Ends a payment without moving money. The fuel purchase can then be charged to another card. */
export function failPayment(data: Data, code: OilPayCode, errorMsg: string) {
  const { oil } = data;
  code.status = code.kind === 'petroChina' ? 3 : 6;
  code.order = { ...code.order!, errorMsg };
  oil.tickets = [...oil.tickets, code.ticket!].sort((a, b) => String(b.createTime).localeCompare(String(a.createTime)));
  if (code.kind === 'petroChina') recordPetroChinaPurchase(data, code, false);
}

/** Moves the money once the bank has processed the payment. From then on, everybody involved sees it. */
function processPayment(data: Data, code: OilPayCode) {
  const writeOff = data.oil.writeOffs.find(({ pumpOilNo }) => pumpOilNo === code.no)!;
  if (data.ledger.getBalance(code.accountId) < writeOff.writeOffAmount) return failPayment(data, code, '余额不足');
  Object.assign(writeOff, { writeOffStatus: 1, writeOffTime: now() });
  const transaction = createWriteOffTransaction(code.accountId, writeOff);
  if (code.kind === 'petroChina') transaction.detail = recordPetroChinaPurchase(data, code, true);
  Object.assign(code, { status: 4, order: { ...code.order, transactionId: data.ledger.addTransaction(transaction) } });
}

export function startPayment(data: Data, code: OilPayCode) {
  code.status = 1;
  data.runLater(paymentDurationMs, () => processPayment(data, code));
}

export const findPayCode = ({ data }: Call, no?: string) =>
  data.oil.codes.find((code) => code.no === no) ?? refuse('付款码不存在');

export const toPetroChinaOrderReply = ({ no, status, order }: OilPayCode) => ({
  ...order,
  amount: order && formatMoney(order.amount),
  serialNo: no,
  // While a payment is being processed (1), PetroChina still reports that it is waiting for the driver's confirmation
  // (2).
  verificationStatus: { code: status === 1 ? 2 : status },
});

/**
 * Charges a fuel purchase to the pay code that the station's attendant has scanned. The pump's record of the purchase
 * is called a ticket.
 */
export const chargePayCode: Handler = ({ data, caller, params }) => {
  const { oil } = data;
  const code = oil.codes.find(({ text }) => text === params.qccode) ?? refuse('不是有效的付款码');
  if (code.status || Date.now() - code.issuedAt > codeLifetimeMs) refuse('付款码已失效，请司机刷新后重试');
  const ticket = oil.tickets.find(({ id }) => id === params.tcc) ?? refuse('该加油单据已核销');
  const amount = ticket.amount / 100;
  const driver = data.people.find(({ userId }) => userId === code.userId) ?? caller;
  const chargedCard = getChargedCard(data, code);
  if (!chargedCard.isEnabled) refuse('司机的油卡已禁用');
  if (data.ledger.getBalance(code.accountId) < amount) {
    code.status = code.kind === 'petroChina' ? 3 : 6;
    code.order = { amount, errorMsg: '余额不足' };
    refuse('司机油卡余额不足');
  }

  const site = oilSites.find(({ siteNo }) => siteNo === ticket.siteNo);
  const oilCount = ticket.liter / 100;
  const price = ticket.price / 100;
  const oilType = String(ticket.gasType).replace(/#.*/, '');
  const driverCar = data.cars.find(({ driverIds }) => driverIds.includes(code.userId));
  const carNo = chargedCard.carNo ?? driverCar?.carNo ?? '';
  oil.tickets = oil.tickets.filter((other) => other !== ticket);
  // An earlier attempt to pay with another card may have left a record for this fuel purchase. The new record replaces
  // it.
  oil.writeOffs = oil.writeOffs.filter(({ tcc }) => tcc !== ticket.id);
  oil.writeOffs.unshift({
    pumpOilNo: code.no,
    userId: code.userId,
    kind: code.kind,
    enterpriseId: chargedCard.enterpriseId,
    siteNo: ticket.siteNo,
    stationName: site?.siteName,
    tcc: ticket.id,
    writeOffStatus: 0,
    writeOffAmount: amount,
    writeOffAmountPer: price,
    oil: oilType,
    oilCount,
    gunNo: ticket.gunNo,
    carNo,
    oilTime: ticket.createTime,
    writeOffTime: now(),
    legalName: chargedCard.entName,
    driverName: driver.name,
    driverMobile: driver.wholeMobile,
  });
  code.ticket = ticket;
  code.order = {
    amount,
    oilLabel: oilType,
    oilPrice: price,
    oilCount,
    epsNo: `EPS${ticket.id}`,
    cnpcOrderTime: now(),
    stationName: site?.siteName,
    cardType: chargedCard.cardType,
    carNo,
    userName: driver.name,
    mobile: driver.wholeMobile,
  };
  if (code.kind === 'petroChina') code.status = 2;
  else startPayment(data, code);
};
