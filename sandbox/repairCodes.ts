import { type Call, refuse } from './answers';
import { cents, now, type Row } from './data';
import { type Code, type Order, repairBook, repairPeople } from './repairBook';

export const bookOf = ({ data }: Call) => repairBook(data);
export const mine = (rows: { userId?: unknown }[], { me }: Call) => rows.filter(({ userId }) => userId === me.userId);
export const itemNames = ({ purposeList }: Row) =>
  (purposeList as Row[]).map(({ purposeName }) => purposeName).join('、');

export function issue(call: Call, card?: Code['card']) {
  const no = call.data.nextId();
  const text = `JX:${no}:${Math.random().toString().slice(2, 14)}`;
  bookOf(call).codes.unshift({ no, text, userId: call.me.userId, issued: Date.now(), card });
  return text;
}

export const orderBy = (call: Call) =>
  bookOf(call).orders.find((one) => one.verificationRecordId === call.params.verificationRecordId) ??
  refuse('没有这个检修单');
export const shown = (order: Order) => ({
  ...order,
  verificationStatus: { code: order.status },
  purposeName: itemNames(order),
});
/** Takes the money from an owner's card once the payment is through. */
export function settle({ data }: Call, code: Code) {
  const { card, order, doneAt } = code;
  if (!card || !order || !doneAt || Date.now() < doneAt) return;
  code.doneAt = undefined;
  card.nowAmount = cents(card.nowAmount - order.amount);
  const payer = { userName: card.driverName ?? card.carOwnerName, mobile: card.driverMobile ?? card.carOwnerMobile };
  Object.assign(order, { ...payer, status: 4, verificationTime: now() });
  repairBook(data).trades.unshift({
    id: data.nextId(),
    account: card.accountCarownerId,
    cardId: card.id,
    transactionType: 1,
    state: 2,
    detail: itemNames(order),
    verificationName: repairPeople.enterprise.entName,
    money: order.amount,
    balance: card.nowAmount,
    createTime: now(),
  });
}
