import {
  addFiles,
  type AnnexItem,
  isCountedGoods,
  missingFileMessages,
  needsWeights,
  netWeightLabel,
  type ReceiptCard,
  type ReceiptGuide,
  type ReceiptRecord,
  toStoredItems,
} from '@/business/receipt';
import { type CodeField, codeOf, typeCodes } from '@/business/waybill';

/** The report about one loading or unloading place, together with the place itself. */
export type ReviewPoint = ReceiptCard & Pick<ReceiptGuide, 'id' | 'addr' | 'isDaoduan'> & { type?: number };

/** The receipts of a waybill, as loaded for review. The record has more fields, which are sent back unchanged. */
export type ReviewDetail = {
  transportId?: string;
  waybillType?: number;
  /** 1 = weights are required. */
  isWeighing?: number;
  needReceipt?: number;
  receiptState?: CodeField;
  /** The reason for the latest rejection. */
  receiptVerifyRemark?: string | null;
  startAddr: ReviewPoint[];
  endAddr: ReviewPoint[];
  tickAllResponses?: ReceiptRecord[];
};

/** 1 = loading, 2 = unloading. */
export type PointKind = 1 | 2;
export const pointsOf = (kind: PointKind) => (kind === 1 ? 'startAddr' : 'endAddr');

const isNone = (figure: ReceiptCard['netWeight']) => !Number(figure || 0);

/**
 * Returns the receipts for the form. If nothing has been reported yet, the form starts with one empty receipt for
 * loading and one for unloading.
 */
export function receiptsFrom(
  data: Partial<ReviewDetail> | null | undefined,
  transportId: string,
  freightUnit?: string | number,
) {
  if (!data) {
    const point = { createTime: '', fileUrl: '', weightUnit: String(freightUnit || 'ton') };
    return { transportId, startAddr: [point], endAddr: [point] };
  }
  // Weights that were not measured are shown as empty instead of 0. A net weight may have been reported without gross
  // and tare weights.
  const shown = (point: ReviewPoint): ReviewPoint =>
    !isCountedGoods(point) && isNone(point.roughWeight) && isNone(point.tarWeight)
      ? { ...point, roughWeight: '', tarWeight: '', netWeight: isNone(point.netWeight) ? '' : point.netWeight }
      : point;
  return { ...data, startAddr: (data.startAddr ?? []).map(shown), endAddr: (data.endAddr ?? []).map(shown) };
}

export const withPoint = (detail: ReviewDetail, kind: PointKind, index: number, change: ReviewPoint): ReviewDetail => ({
  ...detail,
  [pointsOf(kind)]: detail[pointsOf(kind)].map((point, other) => (other === index ? { ...point, ...change } : point)),
});

/**
 * Returns a string with everything that the reviewer sees of the receipts, including other people's decisions. It is
 * used to compare two versions.
 */
export const shownOf = ({ startAddr, endAddr, receiptState, receiptVerifyRemark }: ReviewDetail) =>
  JSON.stringify([
    [codeOf(receiptState), receiptVerifyRemark ?? ''],
    ...[...startAddr, ...endAddr].map((point) => [
      // A weight that was sent as a string may come back as a number.
      [point.roughWeight, point.tarWeight, point.netWeight].map((weight) => Number(weight || 0)),
      [point.createTime, point.weightUnit, point.fileUrl],
      point.annexBusinessRelationList?.map(({ fileUrl, value }) => [fileUrl, value]),
    ]),
  ]);

/** Where to add new photos: to a place or, if `position` is set, to an item of the driver's report on this place. */
export type PhotoPlace = { kind: PointKind; index: number; position?: number };

export function withPhotos(detail: ReviewDetail, { kind, index, position }: PhotoPlace, ids: string[]): ReviewDetail {
  const { fileUrl, annexBusinessRelationList } = detail[pointsOf(kind)][index];
  if (position === undefined) return withPoint(detail, kind, index, { fileUrl: addFiles(fileUrl, ids) });
  const items = (annexBusinessRelationList ?? []).map((item, other): AnnexItem =>
    other === position ? { ...item, fileUrl: addFiles(item.fileUrl, ids) } : item,
  );
  return withPoint(detail, kind, index, { annexBusinessRelationList: items });
}

function faultOf(point: ReviewPoint, known: ReviewPoint | undefined, word: string, isWeighed: boolean) {
  if (!point.createTime) return `请提交${word}货报备时间`;
  if (isWeighed && isCountedGoods(point)) {
    if (isNone(point.netWeight)) return `请填写${word}货货物${netWeightLabel(point.weightUnit)}`;
  } else if (isWeighed) {
    if (isNone(point.roughWeight)) return `请填写${word}货货物毛重`;
    if (isNone(point.tarWeight)) return `请填写${word}货货物皮重（车的重量）`;
  }
  // If only the gross weight is filled in, the truck's own weight would be paid for as if it were goods.
  const isGross = !isNone(point.netWeight) && Number(point.netWeight) === Number(point.roughWeight);
  // A net weight that the platform already has is valid.
  const isNew = Number(point.netWeight) !== Number(known?.netWeight);
  // A stored tare of 0 is a number, and valid. A typed one counts as empty: the field clears it when it loses focus,
  // but on phones, the tap on the submit button is handled before that.
  const hasTare = (point.tarWeight ?? '') !== '' && point.tarWeight !== '0';
  if (isGross && isNew && !isCountedGoods(point) && !hasTare) return '请同时填写毛重和皮重';
  return Number(point.netWeight || 0) < 0 ? '净重计算错误，请重新填写' : '';
}

/**
 * Whether weights are required. They are optional if the driver was allowed to submit the report for this place without
 * them, because the reviewer can't know them.
 */
function mustWeigh({ isWeighing, tickAllResponses = [], ...detail }: ReviewDetail, kind: PointKind, index: number) {
  const record = tickAllResponses.filter(({ type }) => type === kind)[index];
  return [detail[pointsOf(kind)][index], record].every((item) =>
    needsWeights({ isWeighing, isDaoduan: item?.isDaoduan }),
  );
}

/**
 * Returns an error message if something in the receipts is wrong or missing, otherwise an empty string. `known`
 * contains the receipts that the platform already has.
 */
export function receiptsFault(detail: ReviewDetail, known?: ReviewDetail) {
  const { startAddr, endAddr, waybillType } = detail;
  const faults = [
    ...startAddr.map((point, index) => faultOf(point, known?.startAddr[index], '装', mustWeigh(detail, 1, index))),
    ...endAddr.map((point, index) => faultOf(point, known?.endAddr[index], '卸', mustWeigh(detail, 2, index))),
  ];
  // Reports for cargo sources by road have vouchers instead of the photos and videos that the platform asks for.
  const files = waybillType === typeCodes.sourceByRoad ? [] : [...startAddr, ...endAddr].flatMap(missingFileMessages);
  return [...faults, ...files].find(Boolean) ?? '';
}

/** Returns the receipts in the platform's format. */
export function receiptsToSend(detail: ReviewDetail): ReviewDetail {
  const sent = ({ annexBusinessRelationList: items, ...point }: ReviewPoint): ReviewPoint => ({
    ...point,
    weightUnit: point.weightUnit === 'trip' ? 'ton' : point.weightUnit,
    ...(items !== undefined && { annexBusinessRelationList: items && toStoredItems(items) }),
  });
  return { ...detail, startAddr: detail.startAddr.map(sent), endAddr: detail.endAddr.map(sent) };
}
