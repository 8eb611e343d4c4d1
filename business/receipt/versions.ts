import { fileIds } from '@/common';

import type { ReceiptCard } from './records';
import { isCounted, netOf } from './weights';

type Fields = Record<string, unknown>;
/** A field that the user has changed, while somebody else has made something of it that he never saw. */
export type Clash = {
  field: string;
  now: unknown;
  mine: unknown;
  /** It follows from a weight of each, and is neither's: nobody has read it yet. */
  isNeither?: boolean;
};

const figures = ['roughWeight', 'tarWeight', 'netWeight', 'mileage'];
/** 12, "12" and "12.000" are one weight, whoever writes it; a zero is none. */
const figureOf = (value: unknown) => Number(value || 0);
function readingOf(field: string, value: unknown) {
  if (figures.includes(field)) return figureOf(value);
  return value instanceof Object ? JSON.stringify(value) : String(value ?? '').trim();
}

/** Photos are added and taken away one by one. Keys that are numbers would lose their order. */
const photosOf = (ids: unknown) => Object.fromEntries(fileIds(ids as string).map((id) => [`id ${id}`, id]));
/** Cards have no id, and can be deleted: each knows its `place` among those of the platform. */
const byPlace = (list: unknown, places = list): Fields =>
  Object.fromEntries(((list ?? []) as Fields[]).map((item, i) => [(places as Fields[])[i]?.place ?? i, item]));
/** Cards are known by their photos, those without any by their weight. */
const markOf = ({ fileUrl, roughWeight }: ReceiptCard) => fileUrl || roughWeight;
/** Whether the cards that are left there are those that are left here: none reads like another one of the `former`. */
const isSameRest = (now: ReceiptCard[], mine: ReceiptCard[], former: ReceiptCard[]) => {
  const marks = former.map(markOf);
  return (
    now.length === mine.length &&
    now.map(markOf).every((mark, i) => mark === marks[mine[i].place ?? i] || !marks.includes(mark))
  );
};

function mergeFields(versions: (Fields | undefined)[], clashes: Clash[]) {
  const [now, mine] = versions as [Fields, Fields];
  const take = (field: string) => {
    const values = versions.map((one) => one?.[field]);
    return merge(field, values, clashes);
  };
  const { netWeight, localPaths, ...rest } = { ...now, ...mine };
  const merged: Fields = Object.fromEntries(Object.keys(rest).map((field) => [field, take(field)]));
  if (netWeight !== undefined) merged.netWeight = mergedNet(merged, now, mine, clashes) ?? take('netWeight');
  // The phone's own copies stand in the order of his photos.
  if (localPaths && merged.fileUrl === mine.fileUrl) merged.localPaths = localPaths;
  return merged;
}

/** The net follows from the weights, whoever typed them; but of counted goods a reviewer types the number itself. */
function mergedNet(card: ReceiptCard, now: ReceiptCard, mine: ReceiptCard, clashes: Clash[]) {
  const workedOut = ({ roughWeight, tarWeight }: ReceiptCard) => netOf(roughWeight, tarWeight);
  const isTyped = (one: ReceiptCard) => figureOf(one.netWeight) !== figureOf(workedOut(one));
  if (isCounted(card) && (isTyped(now) || isTyped(mine))) return;
  const net = workedOut(card) === workedOut(now) ? now.netWeight : workedOut(card);
  if (figureOf(net) === figureOf(mine.netWeight)) return mine.netWeight;
  if (figureOf(net) !== figureOf(now.netWeight)) {
    clashes.push({ field: 'netWeight', now: now.netWeight, mine: mine.netWeight, isNeither: true });
  }
  return net;
}

/** `versions` stand in this order everywhere: the platform's now, the user's, what the platform had before, what he sent. */
function merge(field: string, versions: unknown[], clashes: Clash[]): unknown {
  const [now, mine, known] = versions;
  const [there, here, ...former] = versions.map((one) => readingOf(field, one));
  if (there === here) return mine;
  if (former.every((reading) => reading === here)) return now;

  if (field === 'fileUrl') {
    const photos = mergeFields(versions.map(photosOf), clashes);
    return Object.values(photos).filter(Boolean).join();
  }
  if (Array.isArray(now) && Array.isArray(mine)) {
    // What was deleted here is gone there, too; else somebody else has deleted a card, and nobody knows which.
    const before = (known ?? []) as ReceiptCard[];
    const isGone = now.length < before.length;
    if (!isGone || isSameRest(now, mine, before)) {
      const [, ...others] = versions.map((one) => byPlace(one));
      const items = mergeFields([byPlace(now, isGone ? mine : now), ...others], clashes);
      return Object.values(items).filter((item) => item !== undefined);
    }
  } else if (now instanceof Object && mine instanceof Object) {
    return mergeFields(versions as Fields[], clashes);
  }
  if (!former.includes(there)) clashes.push({ field, now, mine });
  return mine;
}

/**
 * Receipts as the platform has them `now`, with what the user has made of them: `mine` is his form, and `others` are what
 * the platform had before, and what he has sent without an answer. Where `mine` and all `others` agree, the field follows
 * `now`. Any other one is his, and stays until the platform has it; `clashes` are those that somebody else has changed, too.
 */
export function mergedReceipts<Receipts extends object>(now: Receipts, mine: Receipts, others: readonly Receipts[]) {
  const clashes: Clash[] = [];
  const merged = merge('', [now, mine, ...others], clashes) as Receipts;
  return { merged, clashes };
}
