import { createHash } from 'node:crypto';

import { accounts } from './accounts';
import { type Data, findPersonByMobile, perSandbox, type Row } from './data';
import { type Call } from './handlers';

type NewBill = {
  businessOrderNo: string;
  tradeAmount: number;
  businessCode: string;
  /** 1 = a person (by default the caller), 2 = a company. */
  buyerType?: 1 | 2;
  buyerId?: string;
};
/** A bill that a user pays on the payment page. */
export type PaymentBill = Required<NewBill> & {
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

/** The platform stores the digest of a transaction password, never its digits. */
const hashPassword = (digits: string) => createHash('md5').update(digits).digest('hex');
export const paymentPassword = '123456';

function createCashierData(data: Data) {
  const userId = findPersonByMobile(data, accounts.driver.mobile)?.userId ?? '';
  const cardDefaults = { userId, channelTypeCode: 'QUICK' };
  return {
    bills: [] as PaymentBill[],
    passwordHashes: new Map([[userId, hashPassword(paymentPassword)]]),
    cards: [
      { ...cardDefaults, cardNo: '6228480868001234567', bankName: '滇农银行', icon: 'logo_bank_green' },
      { ...cardDefaults, cardNo: '6217003860009988', bankName: '云汇银行', icon: 'logo_bank_indigo' },
    ] as BankCard[],
    /** Bank cards that are being verified by SMS code, keyed by verification number. */
    cardsByCheckNo: new Map<string, BankCard>(),
    /** Users who have proved that they own a bank card. They can set a new password without the old one. */
    verifiedCardOwnerIds: new Set<string>(),
    /** Companies that can pay through their bank's online service. */
    onlinePaymentCompanyIds: new Set<string>(),
  };
}

/** How long employees take to approve a payment, or to see that the money has arrived. */
export const approvalDurationMs = 60_000;

/** The records of the sandbox's payment service: bills, transaction passwords and linked bank cards. */
export const cashierDataOf = perSandbox(createCashierData);

/**
 * Opens a bill, unless it is already open, and returns the `jumpData` that a page needs to open the payment page.
 * `onPaid` runs after the payment has arrived.
 */
export function openBill({ data, caller }: Call, bill: NewBill, onPaid: PaymentBill['onPaid']) {
  const { bills } = cashierDataOf(data);
  // Users who have left the payment page can pay the same bill later.
  let storedBill = bills.find(({ businessOrderNo }) => businessOrderNo === bill.businessOrderNo);
  if (!storedBill) {
    storedBill = {
      buyerType: 1,
      buyerId: caller.userId,
      ...bill,
      sign: `bill-${data.nextId()}`,
      buyerUserId: caller.userId,
      state: { code: 'WAIT_PAY', name: '待支付' },
      onPaid,
    };
    bills.push(storedBill);
  }
  const { businessOrderNo, businessCode, tradeAmount, sign, buyerType, buyerId, buyerUserId } = storedBill;
  return { businessOrderNo, businessCode, tradeAmount, sign, buyerType, buyerId, buyerUserId };
}

/**
 * Closes the bill of a cancelled order, so that nobody can pay it on a payment page that is still open. Returns false
 * if the bill is already paid, or if the payment is being processed.
 */
export function closeBill(data: Data, businessOrderNo: string) {
  const bill = cashierDataOf(data).bills.find((other) => other.businessOrderNo === businessOrderNo);
  if (bill?.state.code === 'WAIT_PAY') bill.state = { code: 'CLOSED', name: '已取消' };
  return !bill || bill.state.code === 'CLOSED';
}
