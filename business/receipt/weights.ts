import type { Amount } from '@/app/utils';
import { hasAmount, unitNameOf } from '@/common';

import { isRequiredItem, isVideoItem, needsWeights, type ReceiptCardData, type ReceiptRequirements } from './records';

/** Returns the text to keep when the user leaves a field. A zero counts as empty. */
export const toNonZeroText = (text: string) => (Number(text) === 0 ? '' : text);

export const calculateNetWeight = (gross?: Amount, tare?: Amount) =>
  (Number(gross || 0) - Number(tare || 0)).toFixed(3);

const netWeightLabels: Record<string, string | undefined> = {
  ton: '净重',
  kg: '净重',
  Trip: '净重',
  piece: '件数',
  square: '方数',
};
/**
 * Returns the label of the net weight or, for goods that are not weighed, of the quantity. Some units have no label.
 */
export const netWeightLabelOf = (unit?: string | null) => netWeightLabels[unit ?? ''];
/** Returns the unit to show next to a weight. If the freight is paid per trip, the goods are weighed in tons. */
export const weightUnitNameOf = (unit?: string | null) => (unit === 'Trip' ? '吨' : unitNameOf(unit));

/** Whether the goods are measured in pieces or by volume. Such goods have no gross or tare weight. */
export const isUnweighedGoods = ({ weightUnit }: Pick<ReceiptCardData, 'weightUnit'>) =>
  ['件数', '方数'].includes(netWeightLabelOf(weightUnit) ?? '');

/** No truck weighs this much, so the driver has probably copied a weight in kilograms. */
const implausibleTons = 1000;
const isWeighedInTons = ({ weightUnit }: ReceiptRequirements) => weightUnit === 'ton' || weightUnit === 'Trip';

const isEmpty = (amount?: Amount) => amount === undefined || amount === null || amount === '';

/** Returns the name of the first required weight that is missing from a report, or undefined if none is missing. */
function findMissingWeightName(card: ReceiptCardData, requirements: ReceiptRequirements) {
  if (!needsWeights(requirements)) return;
  if (isEmpty(card.roughWeight)) return '毛重';
  if (isEmpty(card.tarWeight) && !isUnweighedGoods(requirements)) return '皮重';
  if (isEmpty(card.netWeight)) return netWeightLabelOf(requirements.weightUnit);
}

/**
 * Treats a tare of 0 that the user has just typed as empty, because it would pass the check. The field clears it when
 * it loses focus, but on phones, the tap on the submit button is handled before that. A stored tare of 0 is a number,
 * and may be real.
 */
export const withoutTypedZeroTare = (card: ReceiptCardData): ReceiptCardData =>
  card.tarWeight === '0' ? { ...card, tarWeight: '' } : card;

/** Returns what is wrong with the weights of a report. The freight is calculated from these weights. */
export function validateWeights(card: ReceiptCardData, requirements: ReceiptRequirements) {
  const missingWeightName = findMissingWeightName(card, requirements);
  if (missingWeightName) return `${missingWeightName}必传`;
  if (isWeighedInTons(requirements) && Number(card.roughWeight) >= implausibleTons) return '毛重单位为吨，请核对';
  // If only the gross weight is filled in, the truck's own weight would be paid for as if it were goods.
  const isIncomplete =
    isEmpty(card.roughWeight) !== isEmpty(card.tarWeight) && hasAmount(card.roughWeight || card.tarWeight);
  if (isIncomplete && !isUnweighedGoods(requirements)) return '请同时填写毛重和皮重';
  return Number(card.netWeight || 0) < 0 ? '毛重不可小于皮重' : undefined;
}

/**
 * For goods that are not weighed, the user types only the quantity, as `roughWeight`. The platform also requires a
 * tare, which is 0.
 */
export const withZeroTareIfUnweighed = (card: ReceiptCardData, requirements: ReceiptRequirements): ReceiptCardData =>
  isUnweighedGoods(requirements) && !isEmpty(card.roughWeight) && isEmpty(card.tarWeight)
    ? { ...card, tarWeight: '0' }
    : card;

/** Returns messages for the required pictures and videos that are missing from a report. */
export const getMissingFileMessages = ({ annexBusinessRelationList }: ReceiptCardData) =>
  (annexBusinessRelationList ?? [])
    .filter((item) => isRequiredItem(item) && !item.fileUrl)
    .map((item) => `${item.curName ?? item.itemName ?? ''}的${isVideoItem(item) ? '视频' : '图片'}必填`);
