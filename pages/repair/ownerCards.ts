import type { Amount } from '@/app/utils';
import { type CardUsage, type ShareRecord, usageOf } from '@/business/cards';

/** A vehicle owner's repair card (`type` 1), or one that its owner shares with the user (`type` 2). */
export type OwnerCard = {
  id: string;
  type?: number;
  /** "N" = can't be used. */
  status?: string;
  /** "N" = can't be used. */
  enterpriseStatus?: string;
  /** "N" = no longer shared with the user. */
  empowerStatus?: string;
  accountCarownerId?: string;
  legalCustId?: string;
  carOwnerName?: string;
  caronwerCustName?: string; // sic
  carOwnerMobile?: string;
  /** The balance. If it is missing or 0, `total` is shown. */
  nowAmount?: Amount;
  total?: Amount;
  /** The driver who may use a shared card, how many more times, and until when. */
  driverName?: string;
  driverMobile?: string;
  empowerNum?: Amount;
  empowerEndTime?: string;
};

const colors = ['#22B8A6', '#0C7483'] as const;

export const toCardFaceProps = ({ carOwnerName, caronwerCustName, carOwnerMobile, nowAmount, total }: OwnerCard) => ({
  companyName: caronwerCustName ?? carOwnerName,
  note: carOwnerMobile,
  amount: `¥ ${Number(nowAmount) ? nowAmount : (total ?? 0)}`,
  colors,
});

/** Whether a shared card is disabled. If an owner's own card is blocked, only the card's page shows it. */
export const isSharedCardDisabled = ({ type, empowerStatus, status }: OwnerCard) =>
  type === 2 && (empowerStatus === 'N' || status === 'N');
export const canPay = ({ status, enterpriseStatus }: OwnerCard) => status !== 'N' && enterpriseStatus !== 'N';

/** Returns the number under which a pay code is written off: the part between its first and its last colon. */
export const parseWriteOffNo = (code?: string) => /:(\S*):/.exec(code ?? '')?.[1];

/** A transaction on an owner's card. */
export type RepairCardTransaction = {
  id: string;
  /** 1 = payment, 3 = allocation by a company, 4 = recall. */
  transactionType?: number;
  detail?: string;
  verificationName?: string;
  /** 2: money was taken from the card. */
  state?: number;
  money?: Amount;
  createTime?: string;
  balance?: Amount;
};

const transactionTitles: Record<number, string | undefined> = { 3: '法人配检修费', 4: '法人回收余额' };

export function titleOf({ transactionType = 0, detail = '', verificationName }: RepairCardTransaction) {
  if (transactionType === 1) return [detail, verificationName].filter(Boolean).join('-');
  return transactionTitles[transactionType] ?? detail;
}

/** The total that was paid with a shared card, at stations and in the mall. */
export const shareUsageOf = (record: ShareRecord): CardUsage => ({
  ...usageOf(record),
  spentAmount: Math.round((Number(record.total ?? 0) + Number(record.mallBuy ?? 0)) * 100) / 100,
  amountCaption: '累计核销(元)',
});
