import { showMessageBox } from '@/app/navigation';

import { priceOf, type SourceRecord } from './source';

/** Returns the terms that a carrier accepts by signing up for a source. */
function formatTerms(source: SourceRecord) {
  const price = priceOf(source);
  const deposit = Number(source.deposit ?? 0);
  return [
    `运费单价：${price ? `${Number(price.amount)}元/${price.unit}` : '电话议价'}`,
    `订金：${deposit ? `${deposit}元` : '无'}`,
  ].join('\n');
}

/**
 * Shows the current terms if they differ from those that the carrier has seen, and returns whether they do. Publishers
 * may change a source until a vehicle has signed up for it.
 */
export function warnIfTermsChanged(seenSource: SourceRecord, currentSource: SourceRecord) {
  const terms = formatTerms(currentSource);
  const hasChanged = terms !== formatTerms(seenSource);
  if (hasChanged) showMessageBox({ title: '货源信息已变更，请确认', text: terms, okText: '确定' });
  return hasChanged;
}
