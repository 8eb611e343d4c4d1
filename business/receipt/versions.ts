import { toFileIds } from '@/common';

import { cardFieldsWith, type ReceiptCardData } from './records';
import { calculateNetWeight, isUnweighedGoods } from './weights';

type Fields = Record<string, unknown>;
/** A field that the user has changed, and that somebody else has set to a value that the user has never seen. */
export type Conflict = {
  field: string;
  currentValue: unknown;
  ownValue: unknown;
  /**
   * Whether the merged value is neither `currentValue` nor `ownValue`. For example, the user has changed the gross
   * weight and somebody else the tare weight, so the net weight is a new one.
   */
  hasCombinedValue?: boolean;
};

const numberFields: readonly string[] = cardFieldsWith('number', 'calculated');
/** The same weight can be written as 12, "12" or "12.000". A zero counts as no weight. */
const toNumber = (value: unknown) => Number(value || 0);
function comparisonKeyOf(field: string, value: unknown) {
  if (numberFields.includes(field)) return toNumber(value);
  return value instanceof Object ? JSON.stringify(value) : String(value ?? '').trim();
}

/**
 * Photos are added and removed one by one, so they are merged by id. The keys have a prefix, because numeric keys would
 * lose their order.
 */
const keyByFileId = (ids: unknown) => Object.fromEntries(toFileIds(ids as string).map((id) => [`id ${id}`, id]));
/**
 * Returns the items of a list, keyed by their position in the platform's list. The cards of a report
 * (`ReceiptCardData`) have no id and can be deleted, so each card stores this position as its `originalIndex`.
 */
const keyByOriginalIndex = (list: unknown, listWithOriginalIndexes = list): Fields =>
  Object.fromEntries(
    ((list ?? []) as Fields[]).map((item, i) => [(listWithOriginalIndexes as Fields[])[i]?.originalIndex ?? i, item]),
  );
/** Cards are recognised by their photos, or by their weight if they have none. */
const identifierOf = ({ fileUrl, roughWeight }: ReceiptCardData) => fileUrl || roughWeight;
/**
 * Whether the cards that are missing on the platform (`currentCards`) are those that the user has deleted in the form
 * (`ownCards`). For example, there were A, B and C (`previousCards`), and the user has deleted B. The platform now has:
 * - A and C: true.
 * - A and B: false, because somebody else has deleted C.
 * - A and an unknown card: true. The unknown card is taken for C, edited by somebody else.
 */
const hasSameDeletions = (
  currentCards: ReceiptCardData[],
  ownCards: ReceiptCardData[],
  previousCards: ReceiptCardData[],
) => {
  const identifiers = previousCards.map(identifierOf);
  return (
    currentCards.length === ownCards.length &&
    currentCards
      .map(identifierOf)
      .every(
        (identifier, i) =>
          identifier === identifiers[ownCards[i].originalIndex ?? i] || !identifiers.includes(identifier),
      )
  );
};

function mergeFields(versions: (Fields | undefined)[], conflicts: Conflict[]) {
  const [currentFields, ownFields] = versions as [Fields, Fields];
  const mergeField = (field: string) => {
    const values = versions.map((version) => version?.[field]);
    return merge(field, values, conflicts);
  };
  const { netWeight, localPaths, ...otherFields } = { ...currentFields, ...ownFields };
  const mergedFields: Fields = Object.fromEntries(Object.keys(otherFields).map((field) => [field, mergeField(field)]));
  if (netWeight !== undefined)
    mergedFields.netWeight =
      mergeNetWeight(mergedFields, currentFields, ownFields, conflicts) ?? mergeField('netWeight');
  // `localPaths` is in the same order as the user's photos, so keep it only if the merge has not changed them.
  if (localPaths && mergedFields.fileUrl === ownFields.fileUrl) mergedFields.localPaths = localPaths;
  return mergedFields;
}

/**
 * The net weight is calculated from the other weights, no matter who typed them. If the goods are not weighed, however,
 * a reviewer types the quantity directly.
 */
function mergeNetWeight(
  mergedCard: ReceiptCardData,
  currentCard: ReceiptCardData,
  ownCard: ReceiptCardData,
  conflicts: Conflict[],
) {
  const netWeightOf = ({ roughWeight, tarWeight }: ReceiptCardData) => calculateNetWeight(roughWeight, tarWeight);
  const hasTypedNetWeight = (version: ReceiptCardData) =>
    toNumber(version.netWeight) !== toNumber(netWeightOf(version));
  if (isUnweighedGoods(mergedCard) && (hasTypedNetWeight(currentCard) || hasTypedNetWeight(ownCard))) return;
  const netWeight =
    netWeightOf(mergedCard) === netWeightOf(currentCard) ? currentCard.netWeight : netWeightOf(mergedCard);
  if (toNumber(netWeight) === toNumber(ownCard.netWeight)) return ownCard.netWeight;
  if (toNumber(netWeight) !== toNumber(currentCard.netWeight)) {
    conflicts.push({
      field: 'netWeight',
      currentValue: currentCard.netWeight,
      ownValue: ownCard.netWeight,
      hasCombinedValue: true,
    });
  }
  return netWeight;
}

/**
 * `versions` always has this order: the platform's current version, the user's, the platform's previous one, and what
 * the user has sent.
 */
function merge(field: string, versions: unknown[], conflicts: Conflict[]): unknown {
  const [currentValue, ownValue, previousValue] = versions;
  const [currentKey, ownKey, ...earlierKeys] = versions.map((version) => comparisonKeyOf(field, version));
  if (currentKey === ownKey) return ownValue;
  if (earlierKeys.every((key) => key === ownKey)) return currentValue;

  if (field === 'fileUrl') {
    const fileIds = mergeFields(versions.map(keyByFileId), conflicts);
    return Object.values(fileIds).filter(Boolean).join();
  }
  if (Array.isArray(currentValue) && Array.isArray(ownValue)) {
    // Merge the lists card by card. If somebody else has deleted a card, keep the user's whole list instead: cards at
    // the same position no longer belong together.
    const previousCards = (previousValue ?? []) as ReceiptCardData[];
    const hasFewerCards = currentValue.length < previousCards.length;
    if (!hasFewerCards || hasSameDeletions(currentValue, ownValue, previousCards)) {
      const [, ...otherVersions] = versions.map((version) => keyByOriginalIndex(version));
      const items = mergeFields(
        [keyByOriginalIndex(currentValue, hasFewerCards ? ownValue : currentValue), ...otherVersions],
        conflicts,
      );
      return Object.values(items).filter((item) => item !== undefined);
    }
  } else if (currentValue instanceof Object && ownValue instanceof Object) {
    return mergeFields(versions as Fields[], conflicts);
  }
  if (!earlierKeys.includes(currentKey)) conflicts.push({ field, currentValue, ownValue });
  return ownValue;
}

/**
 * Merges the user's changes into the platform's current receipts, field by field.
 * - `currentReceipts`: the platform's current receipts
 * - `ownReceipts`: the receipts in the user's form
 * - `earlierVersions`: the platform's earlier receipts, and those that the user has sent without getting a reply
 *
 * If `ownReceipts` and all `earlierVersions` agree on a field, the user has not changed it, and the value from
 * `currentReceipts` is used. Otherwise, the user's value is kept. `conflicts` lists the fields that both the user and
 * somebody else have changed.
 */
export function mergeReceipts<Receipts extends object>(
  currentReceipts: Receipts,
  ownReceipts: Receipts,
  earlierVersions: readonly Receipts[],
) {
  const conflicts: Conflict[] = [];
  const mergedReceipts = merge('', [currentReceipts, ownReceipts, ...earlierVersions], conflicts) as Receipts;
  return { mergedReceipts, conflicts };
}
