import { showMessageBox } from '@/app/navigation';
import { codeOf } from '@/app/utils';
import { hasAmount } from '@/common';

import { priceOf, type SourceRecord } from './source';

function formatFuelCardShare({ oilCardAmount, oilCardAmountType }: SourceRecord) {
  if (!hasAmount(oilCardAmount)) return '无';
  return codeOf(oilCardAmountType) === 1 ? `${Number(oilCardAmount)}元` : `运费的${Number(oilCardAmount)}%`;
}

// Some replies contain only the codes.
const taxNames: Record<string, string | undefined> = { 0: '不含税', 1: '含税' };
const payerNames: Record<string, string | undefined> = { 0: '无服务费', 1: '托运方', 2: '承运方' };

/**
 * Returns the terms that a carrier accepts by signing up for a source. Lists contain the price, the deposit and the fuel
 * card, so a missing amount means that there is none. Any other term is undefined if the record does not contain it.
 */
function termsOf(source: SourceRecord, hasUnit: boolean): Record<string, string | undefined> {
  const price = priceOf(source);
  return {
    运费单价: price ? `${Number(price.amount)}元${hasUnit ? `/${price.unit}` : ''}` : '电话议价',
    订金: hasAmount(source.deposit) ? `${Number(source.deposit)}元` : '无',
    含油卡: formatFuelCardShare(source),
    装货开始日期: source.orderStartTime?.slice(0, 10),
    装货结束日期: source.orderEndTime?.slice(0, 10),
    是否含税: taxNames[String(codeOf(source.isTax))],
    服务费支付方: payerNames[String(codeOf(source.servicefeePayer))],
  };
}

/**
 * Shows the terms that differ from those that the carrier has seen, and returns whether there are any. Publishers may
 * change a source until a vehicle has signed up for it.
 */
export function warnIfTermsChanged(seenSource: SourceRecord, currentSource: SourceRecord) {
  const hasUnits = Boolean(seenSource.freightUnit?.name && currentSource.freightUnit?.name);
  const seenTerms = termsOf(seenSource, hasUnits);
  const changedTerms = Object.entries(termsOf(currentSource, hasUnits)).filter(
    ([name, text]) => text && seenTerms[name] && text !== seenTerms[name],
  );
  if (!changedTerms.length) return false;
  const text = changedTerms.map((term) => term.join('：')).join('\n');
  showMessageBox({ title: '货源信息已变更，请确认', text, okText: '确定' });
  return true;
}
