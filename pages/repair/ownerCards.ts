import { type CardUsage, type ShareRecord, usageOf } from '@/business/cards';

/** A vehicle owner's repair card (`type` 1), or one that its owner shares with the user (`type` 2). */
export type OwnerCard = {
  id: string;
  type?: number;
  status?: string;
  enterpriseStatus?: string;
  empowerStatus?: string;
  accountCarownerId?: string;
  legalCustId?: string;
  carOwnerName?: string;
  caronwerCustName?: string; // sic
  carOwnerMobile?: string;
  nowAmount?: number | string | null;
  total?: number | string | null;
  driverName?: string;
  driverMobile?: string;
  empowerNum?: number | string | null;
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
  transactionType?: number;
  detail?: string;
  verificationName?: string;
  /** 2: money was taken from the card. */
  state?: number;
  money?: number | string;
  createTime?: string;
  balance?: string | number;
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
