import { cache, SyncStorage } from '@/app/storage';
import type { ReceiptCard } from '@/common/receipt';

import { sentCard } from './checks';

type Draft = { id: string; details: ReceiptCard[] };

const isFilled = ({ annexBusinessRelationList, weightUnit: _, ...fields }: ReceiptCard) =>
  Object.values(fields).some(Boolean) || annexBusinessRelationList?.some(({ fileUrl }) => fileUrl);

/** What was filled in of this report before; phones close an app that waits behind their camera. */
export function draftOf(id?: string) {
  const draft = SyncStorage.getItem<Draft>(cache.REPORT_DRAFT);
  return id && draft?.id === id ? draft.details : undefined;
}

/** Keeps the newest report alone: a driver fills in one after the other. */
export function keepDraft(id: string, cards: readonly ReceiptCard[]) {
  const details = cards.map((card) => sentCard(card));
  if (details.some(isFilled)) SyncStorage.setItem(cache.REPORT_DRAFT, { id, details });
}

export const dropDraft = () => SyncStorage.removeItem(cache.REPORT_DRAFT);
