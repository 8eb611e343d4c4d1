import { tip } from '@/app/navigation';
import type { CodeField } from '@/app/utils';

import { type AnnexItem, isRequiredItem } from './records';

const nameOf = (code?: CodeField) => (typeof code === 'object' ? code?.name : undefined) ?? '';

/**
 * Returns the configured items for a new form, without content. The platform has not assigned an
 * `annexBusinessRelationId` yet, so each item gets its `itemId` instead.
 */
export const createAnnexItems = (configuredItems?: readonly AnnexItem[] | null): AnnexItem[] =>
  (configuredItems ?? []).map((item): AnnexItem => ({
    ...item,
    fileUrl: '',
    value: '',
    annexBusinessRelationId: item.itemId,
  }));

/** Prepares the items for a new report. `idField` is the field with their id in the settings. */
export const toReportItems = (items: readonly AnnexItem[], idField: 'itemId' | 'id' = 'itemId') =>
  items.map(({ localPaths: _, ...item }): AnnexItem => ({
    ...item,
    // The platform assigns a new one.
    annexBusinessRelationId: '',
    annexUploadConfigItemId: item[idField] ?? item.annexUploadConfigItemId,
  }));

/** Returns a message for each required item that is still empty. */
const getMissingItemMessages = (items: readonly AnnexItem[]) =>
  items
    .filter((item) => isRequiredItem(item) && !item.fileUrl && !item.value)
    .map((item) => `${item.itemName ?? ''}的${nameOf(item.itemType)}必填`);

/** If required items are missing from a form, tells the user which ones and returns true. */
export function warnIfItemsMissing(items: readonly AnnexItem[]) {
  const messages = getMissingItemMessages(items);
  if (messages.length) [...messages, '请完善必填项'].forEach((text) => tip(text));
  return messages.length > 0;
}
