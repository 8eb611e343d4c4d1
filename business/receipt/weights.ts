import type { Amount } from '@/app/utils';
import { hasAmount, unitName } from '@/common';

import { isRequired, isVideo, needsWeights, type ReceiptCard, type ReceiptGuide } from './records';

/** A zero left in a field means nothing. */
export const leftFigure = (text: string) => (Number(text) === 0 ? '' : text);

export const netOf = (rough?: Amount, tare?: Amount) => (Number(rough || 0) - Number(tare || 0)).toFixed(3);

const netNames: Record<string, string | undefined> = {
  ton: '净重',
  kg: '净重',
  Trip: '净重',
  piece: '件数',
  square: '方数',
};
/** What the difference of the weights is called; goods in other units have none. */
export const netNameOf = (unit?: string | null) => netNames[unit ?? ''];
/** The unit beside a weight: what is paid by the trip is weighed in tons. */
export const weightUnitOf = (unit?: string | null) => (unit === 'Trip' ? '吨' : unitName(unit));

/** Goods that are counted have no gross and tare weight. */
export const isCounted = ({ weightUnit }: Pick<ReceiptCard, 'weightUnit'>) =>
  ['件数', '方数'].includes(netNameOf(weightUnit) ?? '');

const isEmpty = (figure?: Amount) => figure === undefined || figure === null || figure === '';

/** The first weight that a report lacks; nothing when all that are required are there. */
function missingWeight(card: ReceiptCard, guide: ReceiptGuide) {
  if (!needsWeights(guide)) return;
  if (isEmpty(card.roughWeight)) return '毛重';
  if (isEmpty(card.tarWeight) && !isCounted(guide)) return '皮重';
  if (isEmpty(card.netWeight)) return netNameOf(guide.weightUnit);
}

/** What is wrong with the weights of a report: freight is paid by them. */
export function weightProblem(card: ReceiptCard, guide: ReceiptGuide) {
  const missing = missingWeight(card, guide);
  if (missing) return `${missing}必传`;
  // Else the truck's own weight would be paid as goods.
  const isHalf = isEmpty(card.roughWeight) !== isEmpty(card.tarWeight) && hasAmount(card.roughWeight || card.tarWeight);
  if (isHalf && !isCounted(guide)) return '请同时填写毛重和皮重';
  return Number(card.netWeight || 0) < 0 ? '毛重不可小于皮重' : undefined;
}

/** Of goods that are counted only the number is typed: the tare that the platform wants beside it is 0. */
export const withTare = (card: ReceiptCard, guide: ReceiptGuide): ReceiptCard =>
  isCounted(guide) && !isEmpty(card.roughWeight) && isEmpty(card.tarWeight) ? { ...card, tarWeight: '0' } : card;

/** Messages for the required pictures and videos that a report lacks. */
export const missingFiles = ({ annexBusinessRelationList }: ReceiptCard) =>
  (annexBusinessRelationList ?? [])
    .filter((item) => isRequired(item) && !item.fileUrl)
    .map((item) => `${item.curName ?? item.itemName ?? ''}的${isVideo(item) ? '视频' : '图片'}必填`);
