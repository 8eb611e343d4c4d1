import { type Call, refuse } from './answers';
import { type Data, now, type Row } from './data';
import { type Code, type Order, type OwnerCard, repairBook, repairShop } from './repairBook';

export const bookOf = ({ data }: Call) => repairBook(data);
export const mine = <One extends { userId: string }>(rows: One[], { me }: Call) =>
  rows.filter(({ userId }) => userId === me.userId);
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
/**
 * Returns the accounts that are charged for a payment with this card. A payment with a shared card reduces both the
 * owner's balance and what the user may still spend.
 */
const accountsOf = ({ id, type, accountCarownerId }: OwnerCard) =>
  type === 2 ? [id, accountCarownerId] : [accountCarownerId];
export const heldBy = ({ data }: Pick<Call, 'data'>, card: OwnerCard) =>
  Math.min(...accountsOf(card).map((account) => data.ledger.balance(account)));

/**
 * Takes the money for an order from an owner's card. If the card no longer has enough money, or has no payments left,
 * the order is open again.
 */
export function settle(data: Data, code: Code, card: OwnerCard, order: Order) {
  if (heldBy({ data }, card) < order.amount || card.empowerNum === 0) {
    code.order = undefined;
    order.status = 1;
    return;
  }
  const payer = { userName: card.driverName ?? card.carOwnerName, mobile: card.driverMobile ?? card.carOwnerMobile };
  Object.assign(order, { ...payer, status: 4, verificationTime: now() });
  if (card.empowerNum) card.empowerNum--;
  data.ledger.book({
    sides: accountsOf(card).map((account) => ({ account, amount: -order.amount, kind: { code: 1 } })),
    detail: { detail: itemNames(order), verificationName: repairShop.entName },
  });
}
