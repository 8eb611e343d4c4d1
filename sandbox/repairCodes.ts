import { type Data, now, type Row } from './data';
import { type Call, refuse } from './handlers';
import { type OwnerCard, repairDataOfSandbox, type RepairOrder, type RepairPayCode, repairShop } from './repairData';

export const repairDataOf = ({ data }: Call) => repairDataOfSandbox(data);
export const filterOwnRows = <Item extends { userId: string }>(rows: Item[], { caller }: Call) =>
  rows.filter(({ userId }) => userId === caller.userId);
export const formatRepairItems = ({ purposeList }: Row) =>
  (purposeList as Row[]).map(({ purposeName }) => purposeName).join('、');

export function issueRepairPayCode(call: Call, card?: RepairPayCode['card']) {
  const no = call.data.nextId();
  const text = `JX:${no}:${Math.random().toString().slice(2, 14)}`;
  repairDataOf(call).codes.unshift({ no, text, userId: call.caller.userId, issuedAt: Date.now(), card });
  return text;
}

export const findRepairOrder = (call: Call) =>
  repairDataOf(call).orders.find((order) => order.verificationRecordId === call.params.verificationRecordId) ??
  refuse('没有这个检修单');
export const toRepairOrderReply = (order: RepairOrder) => ({
  ...order,
  verificationStatus: { code: order.status },
  purposeName: formatRepairItems(order),
});
/**
 * Returns the accounts that are charged for a payment with this card. A payment with a shared card reduces both the
 * owner's balance and what the user may still spend.
 */
const ledgerAccountIdsOf = ({ id, type, accountCarownerId }: OwnerCard) =>
  type === 2 ? [id, accountCarownerId] : [accountCarownerId];
export const getAvailableBalance = ({ data }: Pick<Call, 'data'>, card: OwnerCard) =>
  Math.min(...ledgerAccountIdsOf(card).map((accountId) => data.ledger.getBalance(accountId)));

/**
 * Takes the money for an order from an owner's card. If the card no longer has enough money, or has no payments left,
 * the order is open again.
 */
export function processRepairPayment(data: Data, code: RepairPayCode, card: OwnerCard, order: RepairOrder) {
  if (getAvailableBalance({ data }, card) < order.amount || card.empowerNum === 0) {
    code.order = undefined;
    order.status = 1;
    return;
  }
  const payerFields = {
    userName: card.driverName ?? card.carOwnerName,
    mobile: card.driverMobile ?? card.carOwnerMobile,
  };
  Object.assign(order, { ...payerFields, status: 4, verificationTime: now() });
  if (card.empowerNum) card.empowerNum--;
  data.ledger.addTransaction({
    postings: ledgerAccountIdsOf(card).map((accountId) => ({ accountId, amount: -order.amount, kind: { code: 1 } })),
    detail: { detail: formatRepairItems(order), verificationName: repairShop.entName },
  });
}
