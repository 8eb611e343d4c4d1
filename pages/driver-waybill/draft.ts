import { cache, SyncStorage } from '@/app/storage';
import type { ReceiptCard } from '@/business/receipt';
import { isFilled } from '@/business/waybill';

import { sentCard } from './checks';

type Draft = { id: string; details: ReceiptCard[] };

const drafts = () => SyncStorage.getItem<Draft[]>(cache.REPORT_DRAFT) ?? [];
const keep = (id: string | undefined, ...own: Draft[]) =>
  SyncStorage.setItem(cache.REPORT_DRAFT, [...own, ...drafts().filter((draft) => draft.id !== id)].slice(0, 5));

/** What was filled in of this report before; phones close an app that waits behind their camera. */
export const draftOf = (id?: string) => drafts().find((draft) => draft.id === id)?.details;

/** A notice may lead from one report to that of another waybill and back. One that was emptied again is gone. */
export function keepDraft(id: string, cards: readonly ReceiptCard[]) {
  const details = cards.map((card) => sentCard(card));
  keep(id, ...(details.some(isFilled) ? [{ id, details }] : []));
}

export const dropDraft = (id?: string) => keep(id);
