import { cache, SyncStorage } from '@/app/storage';
import type { ReceiptCardData } from '@/business/receipt';
import { hasContent } from '@/business/waybill';

import { prepareCard } from './checks';

type Draft = { id: string; details: ReceiptCardData[] };

/** The saved drafts. There can be several, because a notification can open the report of another waybill. */
const loadDrafts = () => SyncStorage.getItem<Draft[]>(cache.REPORT_DRAFT) ?? [];
const replaceDraft = (id: string | undefined, ...newDrafts: Draft[]) =>
  SyncStorage.setItem(
    cache.REPORT_DRAFT,
    [...newDrafts, ...loadDrafts().filter((draft) => draft.id !== id)].slice(0, 5),
  );

/**
 * Returns what the driver has already filled in for this report. Drafts are saved because phones may kill the app while
 * the camera is open.
 */
export const loadDraftCards = (id?: string) => loadDrafts().find((draft) => draft.id === id)?.details;

/** Saves the draft of a report, or removes it if the form is empty again. */
export function saveDraft(id: string, cards: readonly ReceiptCardData[]) {
  const details = cards.map((card) => prepareCard(card));
  replaceDraft(id, ...(details.some(hasContent) ? [{ id, details }] : []));
}

export const removeDraft = (id?: string) => replaceDraft(id);
