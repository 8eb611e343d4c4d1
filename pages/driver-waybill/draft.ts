import { cache, SyncStorage } from '@/app/storage';
import type { ReceiptCard } from '@/common/receipt';
import { isFilled } from '@/common/waybill';

import { sentCard } from './checks';

type Draft = { id: string; details: ReceiptCard[] };

/** What was filled in of this report before; phones close an app that waits behind their camera. */
export function draftOf(id?: string) {
  const draft = SyncStorage.getItem<Draft>(cache.REPORT_DRAFT);
  return id && draft?.id === id ? draft.details : undefined;
}

/** Keeps the newest report alone: a driver fills in one after the other. One that he has emptied again is gone. */
export function keepDraft(id: string, cards: readonly ReceiptCard[]) {
  const details = cards.map((card) => sentCard(card));
  if (details.some(isFilled)) SyncStorage.setItem(cache.REPORT_DRAFT, { id, details });
  else if (draftOf(id)) dropDraft();
}

export const dropDraft = () => SyncStorage.removeItem(cache.REPORT_DRAFT);
