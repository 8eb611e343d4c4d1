import dayjs from 'dayjs';

import { showMessageBox } from '@/app/navigation';
import { type CodeField, codeOf } from '@/app/utils';
import { hasAmount } from '@/common';

import { priceOf, type SourceRecord } from './source';

function formatFuelCardShare({ oilCardAmount, oilCardAmountType }: SourceRecord) {
  if (!hasAmount(oilCardAmount)) return '无';
  return codeOf(oilCardAmountType) === 1 ? `${Number(oilCardAmount)}元` : `运费的${Number(oilCardAmount)}%`;
}

const formatDay = (time?: string) => time && dayjs(time).format('YYYY-MM-DD');

/** Returns the name of a code, because some replies contain only the code. Unknown codes are called `otherName`. */
function nameOfCode(field: CodeField | undefined, names: Record<number, string>, otherName: string) {
  const code = codeOf(field);
  return String(code ?? '') && (names[Number(code)] ?? otherName);
}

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
    装货开始日期: formatDay(source.orderStartTime),
    装货结束日期: formatDay(source.orderEndTime),
    是否含税: nameOfCode(source.isTax, { 1: '含税' }, '不含税'),
    服务费支付方: nameOfCode(source.servicefeePayer, { 0: '无服务费', 1: '托运方' }, '承运方'),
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
