import { createHash } from 'node:crypto';

import { accounts } from './accounts';
import { type Call } from './answers';
import { type Data, perSandbox, personByMobile, type Row } from './data';

type NewBill = {
  businessOrderNo: string;
  tradeAmount: number;
  businessCode: string;
  /** Who pays: a person (1, the caller, unless said otherwise) or an enterprise (2). */
  buyerType?: 1 | 2;
  buyerId?: string;
};
/** What somebody pays at the cashier. */
export type Bill = Required<NewBill> & {
  sign: string;
  buyerUserId: string;
  state: { code: string; name: string };
  onPaid: (channel: Row) => void;
};
export type BankCard = {
  userId: string;
  cardNo: string;
  bankName: string;
  icon: string;
  channelTypeCode: string;
};

/** The platform keeps the digest of a transaction password, never its digits. */
const digest = (digits: string) => createHash('md5').update(digits).digest('hex');
export const samplePassword = '123456';

function newBook(data: Data) {
  const userId = personByMobile(data, accounts.driver.mobile)?.userId ?? '';
  const own = { userId, channelTypeCode: 'QUICK' };
  return {
    bills: [] as Bill[],
    passwords: new Map([[userId, digest(samplePassword)]]),
    cards: [
      { ...own, cardNo: '6228480868001234567', bankName: '滇农银行', icon: 'logo_bank_green' },
      { ...own, cardNo: '6217003860009988', bankName: '云汇银行', icon: 'logo_bank_indigo' },
    ] as BankCard[],
    /** Cards whose owner has been sent a code. */
    cardChecks: new Map<string, BankCard>(),
    /** Who has proved a bank card and may set a new password without the old one. */
    proven: new Set<string>(),
    /** Enterprises that may pay through their bank's online service. */
    opened: new Set<string>(),
  };
}

/** What whoever has to approve a payment, or to see the money arrive, takes for it. */
export const deskTime = 60_000;

/** What the sandbox's cashier knows: bills, transaction passwords and signed bank cards. */
export const cashierBook = perSandbox(newBook);

/**
 * The `jumpData` with which a screen opens the cashier; `onPaid` runs once, when the payment has arrived. The same order
 * number gives the same bill, so that somebody who left the cashier can pay later.
 */
export function jumpToPay({ data, me }: Call, bill: NewBill, onPaid: Bill['onPaid']) {
  const { bills } = cashierBook(data);
  let known = bills.find(({ businessOrderNo }) => businessOrderNo === bill.businessOrderNo);
  if (!known) {
    known = {
      buyerType: 1,
      buyerId: me.userId,
      ...bill,
      sign: `bill-${data.nextId()}`,
      buyerUserId: me.userId,
      state: { code: 'WAIT_PAY', name: '待支付' },
      onPaid,
    };
    bills.push(known);
  }
  const { businessOrderNo, businessCode, tradeAmount, sign, buyerType, buyerId, buyerUserId } = known;
  return { businessOrderNo, businessCode, tradeAmount, sign, buyerType, buyerId, buyerUserId };
}

/** What is given up cannot be paid any more, whoever still has the cashier open; false when it is paid already. */
export function closeBill(data: Data, businessOrderNo: string) {
  const bill = cashierBook(data).bills.find((one) => one.businessOrderNo === businessOrderNo);
  if (bill?.state.code === 'WAIT_PAY') bill.state = { code: 'CLOSED', name: '已取消' };
  return !bill || bill.state.code === 'CLOSED';
}
