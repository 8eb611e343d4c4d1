import { toFileIds } from '@/common';

import type { ReceiptCard } from './records';
import { calculateNetWeight, isCountedGoods } from './weights';

type Fields = Record<string, unknown>;
/** A field that the user has changed, and that somebody else has set to a value that the user has never seen. */
export type Conflict = {
  field: string;
  currentValue: unknown;
  ownValue: unknown;
  /**
   * Whether the merged value is neither `now` nor `mine`. For example, the user has changed the gross weight and
   * somebody else the tare weight, so the net weight is a new one.
   */
  isCombined?: boolean;
};

const figures = ['roughWeight', 'tarWeight', 'netWeight', 'mileage'];
/** The same weight can be written as 12, "12" or "12.000". A zero counts as no weight. */
const figureOf = (value: unknown) => Number(value || 0);
function readingOf(field: string, value: unknown) {
  if (figures.includes(field)) return figureOf(value);
  return value instanceof Object ? JSON.stringify(value) : String(value ?? '').trim();
}

/**
 * Photos are added and removed one by one, so they are merged by id. The keys have a prefix, because numeric keys would
 * lose their order.
 */
const photosOf = (ids: unknown) => Object.fromEntries(toFileIds(ids as string).map((id) => [`id ${id}`, id]));
/**
 * Returns the items of a list, keyed by their position in the platform's list. The cards of a report (`ReceiptCard`)
 * have no id and can be deleted, so each card stores this position as its `originalIndex`.
 */
const byPlace = (list: unknown, places = list): Fields =>
  Object.fromEntries(((list ?? []) as Fields[]).map((item, i) => [(places as Fields[])[i]?.originalIndex ?? i, item]));
/** Cards are recognised by their photos, or by their weight if they have none. */
const markOf = ({ fileUrl, roughWeight }: ReceiptCard) => fileUrl || roughWeight;
/**
 * Whether the cards that are missing on the platform (`now`) are those that the user has deleted in the form (`mine`).
 * For example, there were A, B and C (`former`), and the user has deleted B. The platform now has:
 * - A and C: true.
 * - A and B: false, because somebody else has deleted C.
 * - A and an unknown card: true. The unknown card is taken for C, edited by somebody else.
 */
const isSameRest = (now: ReceiptCard[], mine: ReceiptCard[], former: ReceiptCard[]) => {
  const marks = former.map(markOf);
  return (
    now.length === mine.length &&
    now.map(markOf).every((mark, i) => mark === marks[mine[i].originalIndex ?? i] || !marks.includes(mark))
  );
};

function mergeFields(versions: (Fields | undefined)[], conflicts: Conflict[]) {
  const [now, mine] = versions as [Fields, Fields];
  const take = (field: string) => {
    const values = versions.map((version) => version?.[field]);
    return merge(field, values, conflicts);
  };
  const { netWeight, localPaths, ...rest } = { ...now, ...mine };
  const merged: Fields = Object.fromEntries(Object.keys(rest).map((field) => [field, take(field)]));
  if (netWeight !== undefined) merged.netWeight = mergedNet(merged, now, mine, conflicts) ?? take('netWeight');
  // `localPaths` is in the same order as the user's photos, so keep it only if the merge has not changed them.
  if (localPaths && merged.fileUrl === mine.fileUrl) merged.localPaths = localPaths;
  return merged;
}

/**
 * The net weight is calculated from the other weights, no matter who typed them. For counted goods, however, a reviewer
 * types the count directly.
 */
function mergedNet(card: ReceiptCard, now: ReceiptCard, mine: ReceiptCard, conflicts: Conflict[]) {
  const workedOut = ({ roughWeight, tarWeight }: ReceiptCard) => calculateNetWeight(roughWeight, tarWeight);
  const isTyped = (one: ReceiptCard) => figureOf(one.netWeight) !== figureOf(workedOut(one));
  if (isCountedGoods(card) && (isTyped(now) || isTyped(mine))) return;
  const net = workedOut(card) === workedOut(now) ? now.netWeight : workedOut(card);
  if (figureOf(net) === figureOf(mine.netWeight)) return mine.netWeight;
  if (figureOf(net) !== figureOf(now.netWeight)) {
    conflicts.push({ field: 'netWeight', currentValue: now.netWeight, ownValue: mine.netWeight, isCombined: true });
  }
  return net;
}

/**
 * `versions` always has this order: the platform's current version, the user's, the platform's previous one, and what
 * the user has sent.
 */
function merge(field: string, versions: unknown[], conflicts: Conflict[]): unknown {
  const [now, mine, known] = versions;
  const [there, here, ...former] = versions.map((version) => readingOf(field, version));
  if (there === here) return mine;
  if (former.every((reading) => reading === here)) return now;

  if (field === 'fileUrl') {
    const photos = mergeFields(versions.map(photosOf), conflicts);
    return Object.values(photos).filter(Boolean).join();
  }
  if (Array.isArray(now) && Array.isArray(mine)) {
    // Merge the lists card by card. If somebody else has deleted a card, keep the user's whole list instead: cards at
    // the same position no longer belong together.
    const before = (known ?? []) as ReceiptCard[];
    const isGone = now.length < before.length;
    if (!isGone || isSameRest(now, mine, before)) {
      const [, ...others] = versions.map((version) => byPlace(version));
      const items = mergeFields([byPlace(now, isGone ? mine : now), ...others], conflicts);
      return Object.values(items).filter((item) => item !== undefined);
    }
  } else if (now instanceof Object && mine instanceof Object) {
    return mergeFields(versions as Fields[], conflicts);
  }
  if (!former.includes(there)) conflicts.push({ field, currentValue: now, ownValue: mine });
  return mine;
}

/**
 * Merges the user's changes into the platform's current receipts, field by field.
 * - `now`: the platform's current receipts
 * - `mine`: the receipts in the user's form
 * - `others`: the platform's earlier receipts, and those that the user has sent without getting a reply
 *
 * If `mine` and all `others` agree on a field, the user has not changed it, and the value from `now` is used.
 * Otherwise, the user's value is kept. `conflicts` lists the fields that both the user and somebody else have changed.
 */
export function mergeReceipts<Receipts extends object>(now: Receipts, mine: Receipts, others: readonly Receipts[]) {
  const conflicts: Conflict[] = [];
  const merged = merge('', [now, mine, ...others], conflicts) as Receipts;
  return { merged, conflicts };
}
