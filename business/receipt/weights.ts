import type { Amount } from '@/app/utils';
import { hasAmount, unitName } from '@/common';

import { isRequired, isVideo, needsWeights, type ReceiptCard, type ReceiptGuide } from './records';

/** A zero that is left in a field counts as empty. */
export const leftFigure = (text: string) => (Number(text) === 0 ? '' : text);

export const netOf = (rough?: Amount, tare?: Amount) => (Number(rough || 0) - Number(tare || 0)).toFixed(3);

const netNames: Record<string, string | undefined> = {
  ton: '净重',
  kg: '净重',
  Trip: '净重',
  piece: '件数',
  square: '方数',
};
/** Returns the name of the difference between the weights. Goods in other units have none. */
export const netNameOf = (unit?: string | null) => netNames[unit ?? ''];
/** Returns the unit to show next to a weight. Goods that are paid by the trip are weighed in tons. */
export const weightUnitOf = (unit?: string | null) => (unit === 'Trip' ? '吨' : unitName(unit));

/** Whether the goods are counted. Counted goods have no gross and tare weight. */
export const isCounted = ({ weightUnit }: Pick<ReceiptCard, 'weightUnit'>) =>
  ['件数', '方数'].includes(netNameOf(weightUnit) ?? '');

const isEmpty = (figure?: Amount) => figure === undefined || figure === null || figure === '';

/** Returns the first weight that a report lacks, or undefined if all required weights are there. */
function missingWeight(card: ReceiptCard, guide: ReceiptGuide) {
  if (!needsWeights(guide)) return;
  if (isEmpty(card.roughWeight)) return '毛重';
  if (isEmpty(card.tarWeight) && !isCounted(guide)) return '皮重';
  if (isEmpty(card.netWeight)) return netNameOf(guide.weightUnit);
}

/** Returns what is wrong with the weights of a report, on which the freight depends. */
export function weightProblem(card: ReceiptCard, guide: ReceiptGuide) {
  const missing = missingWeight(card, guide);
  if (missing) return `${missing}必传`;
  // Otherwise, the truck's own weight would be paid as goods.
  const isHalf = isEmpty(card.roughWeight) !== isEmpty(card.tarWeight) && hasAmount(card.roughWeight || card.tarWeight);
  if (isHalf && !isCounted(guide)) return '请同时填写毛重和皮重';
  return Number(card.netWeight || 0) < 0 ? '毛重不可小于皮重' : undefined;
}

/** For counted goods, only the number is typed. The platform also wants a tare, which is 0. */
export const withTare = (card: ReceiptCard, guide: ReceiptGuide): ReceiptCard =>
  isCounted(guide) && !isEmpty(card.roughWeight) && isEmpty(card.tarWeight) ? { ...card, tarWeight: '0' } : card;

/** Returns messages for the required pictures and videos that a report lacks. */
export const missingFiles = ({ annexBusinessRelationList }: ReceiptCard) =>
  (annexBusinessRelationList ?? [])
    .filter((item) => isRequired(item) && !item.fileUrl)
    .map((item) => `${item.curName ?? item.itemName ?? ''}的${isVideo(item) ? '视频' : '图片'}必填`);
