import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import type { Amount } from '@/app/utils';

/** 1: a card with a balance, funded by allocations; 2: an agreement card, which works on credit. */
export type PayCardType = 1 | 2;

/** A card for the platform's own stations, funded by a company. */
export type PayCard = {
  id: string;
  /** The company, for cards with a balance. */
  legalName?: string;
  legalCustId?: string;
  /** The company, for agreement cards. */
  legalCustName?: string;
  ownerBalance?: Amount;
  /** A copy of `id`. The pages for the card's transactions, allocations and shares read it from here. */
  accountCarownerId?: string;
};

export const toCardFaceProps = ({ legalName, legalCustName, ownerBalance }: PayCard, type: PayCardType) =>
  type === 2
    ? { companyName: legalCustName, amount: '挂账卡' }
    : { companyName: legalName, amount: `¥${ownerBalance ?? ''}` };

export async function requestPayCode({ id }: PayCard, type: PayCardType) {
  const requestCode = type === 2 ? api.oil.qccodeForAgreement : api.oil.getFictitiousCardQrCode;
  const reply = await requireData(requestCode({ id }));
  if (reply.success) return { text: reply.data.qccode, codeNo: reply.data.no };
  tip(reply.msg);
}
