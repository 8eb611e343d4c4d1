import { codeOf, type EnumValue } from '@/app/utils';
import type { AddressKind } from '@/business/freight';
import {
  type AnnexItem,
  getMissingFileMessages,
  isUnweighedGoods,
  mergeFileIds,
  needsWeights,
  netWeightLabelOf,
  type ReceiptCardData,
  type ReceiptRecord,
  type ReceiptRequirements,
  toStoredItems,
  withoutTypedZeroTare,
} from '@/business/receipt';
import { waybillTypeCodes } from '@/business/waybill';

/** The report about one loading or unloading place, together with the place itself. */
export type ReviewPoint = ReceiptCardData & Pick<ReceiptRequirements, 'id' | 'addr' | 'isDaoduan'> & { type?: number };

/** The receipts of a waybill, as loaded for review. The record has more fields, which are sent back unchanged. */
export type ReviewDetail = {
  transportId?: string;
  waybillType?: number;
  /** 1 = weights are required. */
  isWeighing?: number;
  needReceipt?: number;
  receiptState?: EnumValue | null;
  /** The reason for the latest rejection. */
  receiptVerifyRemark?: string | null;
  startAddr: ReviewPoint[];
  endAddr: ReviewPoint[];
  tickAllResponses?: ReceiptRecord[];
};

export const getPointsField = (kind: AddressKind) => (kind === 1 ? 'startAddr' : 'endAddr');

const isMissingOrZero = (weight: ReceiptCardData['netWeight']) => !Number(weight || 0);

/**
 * Returns the receipts for the form. If nothing has been reported yet, the form starts with one empty receipt for
 * loading and one for unloading.
 */
export function receiptsFrom(
  data: Partial<ReviewDetail> | null | undefined,
  transportId: string,
  freightUnit?: string | null,
) {
  if (!data) {
    const point: ReviewPoint = { createTime: '', fileUrl: '', weightUnit: String(freightUnit || 'ton') };
    return { transportId, startAddr: [point], endAddr: [point] };
  }
  // Weights that were not measured are shown as empty instead of 0. A net weight may have been reported without gross
  // and tare weights.
  const clearUnmeasuredWeights = (point: ReviewPoint): ReviewPoint =>
    !isUnweighedGoods(point) && isMissingOrZero(point.roughWeight) && isMissingOrZero(point.tarWeight)
      ? { ...point, roughWeight: '', tarWeight: '', netWeight: isMissingOrZero(point.netWeight) ? '' : point.netWeight }
      : point;
  return {
    ...data,
    startAddr: (data.startAddr ?? []).map(clearUnmeasuredWeights),
    endAddr: (data.endAddr ?? []).map(clearUnmeasuredWeights),
  };
}

export const withPoint = (
  detail: ReviewDetail,
  kind: AddressKind,
  index: number,
  change: ReviewPoint,
): ReviewDetail => ({
  ...detail,
  [getPointsField(kind)]: detail[getPointsField(kind)].map((point, otherIndex) =>
    otherIndex === index ? { ...point, ...change } : point,
  ),
});

/**
 * Returns a string with everything that the reviewer sees of the receipts, including other people's decisions. It is
 * used to compare two versions.
 */
export const reviewSnapshotOf = ({ startAddr, endAddr, receiptState, receiptVerifyRemark }: ReviewDetail) =>
  JSON.stringify([
    [codeOf(receiptState), receiptVerifyRemark ?? ''],
    ...[...startAddr, ...endAddr].map((point) => [
      // A weight that was sent as a string may come back as a number.
      [point.roughWeight, point.tarWeight, point.netWeight].map((weight) => Number(weight || 0)),
      [point.createTime, point.weightUnit, point.fileUrl],
      point.annexBusinessRelationList?.map(({ fileUrl, value }) => [fileUrl, value]),
    ]),
  ]);

/** Where to add new photos: to a place or, if `itemIndex` is set, to an item of the driver's report on this place. */
export type PhotoTarget = { kind: AddressKind; index: number; itemIndex?: number };

export function withPhotos(detail: ReviewDetail, { kind, index, itemIndex }: PhotoTarget, ids: string[]): ReviewDetail {
  const { fileUrl, annexBusinessRelationList } = detail[getPointsField(kind)][index];
  if (itemIndex === undefined) return withPoint(detail, kind, index, { fileUrl: mergeFileIds(fileUrl, ids) });
  const items = (annexBusinessRelationList ?? []).map((item, otherIndex): AnnexItem =>
    otherIndex === itemIndex ? { ...item, fileUrl: mergeFileIds(item.fileUrl, ids) } : item,
  );
  return withPoint(detail, kind, index, { annexBusinessRelationList: items });
}

function validatePoint(
  point: ReviewPoint,
  savedPoint: ReviewPoint | undefined,
  action: string,
  areWeightsRequired: boolean,
) {
  if (!point.createTime) return `请提交${action}货报备时间`;
  if (areWeightsRequired && isUnweighedGoods(point)) {
    if (isMissingOrZero(point.netWeight)) return `请填写${action}货货物${netWeightLabelOf(point.weightUnit)}`;
  } else if (areWeightsRequired) {
    if (isMissingOrZero(point.roughWeight)) return `请填写${action}货货物毛重`;
    if (isMissingOrZero(point.tarWeight)) return `请填写${action}货货物皮重（车的重量）`;
  }
  // If only the gross weight is filled in, the truck's own weight would be paid for as if it were goods.
  const isNetEqualToGross = !isMissingOrZero(point.netWeight) && Number(point.netWeight) === Number(point.roughWeight);
  // A net weight that the platform already has is valid.
  const isNewWeight = Number(point.netWeight) !== Number(savedPoint?.netWeight);
  // A stored tare of 0 is valid, too.
  const { tarWeight } = withoutTypedZeroTare(point);
  if (isNetEqualToGross && isNewWeight && !isUnweighedGoods(point) && (tarWeight ?? '') === '')
    return '请同时填写毛重和皮重';
  return Number(point.netWeight || 0) < 0 ? '净重计算错误，请重新填写' : '';
}

/**
 * Whether weights are required. They are optional if the driver was allowed to submit the report for this place without
 * them, because the reviewer can't know them.
 */
function mustWeigh({ isWeighing, tickAllResponses = [], ...detail }: ReviewDetail, kind: AddressKind, index: number) {
  const record = tickAllResponses.filter(({ type }) => type === kind)[index];
  return [detail[getPointsField(kind)][index], record].every((item) =>
    needsWeights({ isWeighing, isDaoduan: item?.isDaoduan }),
  );
}

/**
 * Returns an error message if something in the receipts is wrong or missing, otherwise an empty string. `savedReceipts`
 * contains the receipts that the platform already has.
 */
export function validateReceipts(detail: ReviewDetail, savedReceipts?: ReviewDetail) {
  const { startAddr, endAddr, waybillType } = detail;
  const pointErrors = [
    ...startAddr.map((point, index) =>
      validatePoint(point, savedReceipts?.startAddr[index], '装', mustWeigh(detail, 1, index)),
    ),
    ...endAddr.map((point, index) =>
      validatePoint(point, savedReceipts?.endAddr[index], '卸', mustWeigh(detail, 2, index)),
    ),
  ];
  // Reports for cargo sources by road have vouchers instead of the photos and videos that the platform asks for.
  const fileErrors =
    waybillType === waybillTypeCodes.sourceByRoad ? [] : [...startAddr, ...endAddr].flatMap(getMissingFileMessages);
  return [...pointErrors, ...fileErrors].find(Boolean) ?? '';
}

/** Returns the receipts in the platform's format. */
export function toPlatformReceipts(detail: ReviewDetail): ReviewDetail {
  const toSentPoint = ({ annexBusinessRelationList: items, ...point }: ReviewPoint): ReviewPoint => ({
    ...point,
    weightUnit: point.weightUnit === 'trip' ? 'ton' : point.weightUnit,
    ...(items !== undefined && { annexBusinessRelationList: items && toStoredItems(items) }),
  });
  return { ...detail, startAddr: detail.startAddr.map(toSentPoint), endAddr: detail.endAddr.map(toSentPoint) };
}
