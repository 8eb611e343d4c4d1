import {
  getMissingFileMessages,
  isCargoSourceReport,
  placeTypeOf,
  type ReceiptCardData,
  type ReceiptRecord,
  toStoredItems,
  validateWeights,
  withoutTypedZeroTare,
} from '@/business/receipt';
import { reportKindOfType } from '@/business/waybill';

import { cardsOf } from './useReportEditor';

const lacksVoucher = (report: ReceiptRecord, card: ReceiptCardData) =>
  isCargoSourceReport(report) && report.needReceipt === 1 && !card.fileUrl;
const lacksFiles = (report: ReceiptRecord, card: ReceiptCardData) =>
  !isCargoSourceReport(report) && getMissingFileMessages(card).length > 0;

const isContainerNumber = (boxNo?: string | null) => /^\d{7}$/.test(boxNo ?? '');

/** Returns an error message if a new loading or unloading report cannot be sent yet. */
export function validateWaybillReport(report: ReceiptRecord) {
  const cards = cardsOf(report);
  for (const card of cards) {
    if (lacksVoucher(report, card)) return '凭证必传';
    const weightError = validateWeights(card, report);
    if (weightError) return weightError;
  }
  if (cards.some((card) => lacksFiles(report, card))) return '请上传图片或视频';
}

/** Returns an error message if the report for a container cannot be sent yet. */
export function validateContainerReport(report: ReceiptRecord) {
  for (const { fileUrl, boxNo } of cardsOf(report)) {
    if (!fileUrl) return '请上传箱号图片';
    if (placeTypeOf(report).needsContainerNumber && !isContainerNumber(boxNo)) return '箱号不正确';
  }
}

function validateCorrection(report: ReceiptRecord) {
  const { details } = report;
  // Check only the stored cards. `cardsOf` would add an empty card to a report that was never sent, and the driver does
  // not have to fill that in here.
  for (const [index, card] of (details ?? []).entries()) {
    const name = `${reportKindOfType(report.type)?.documentName ?? ''}第${index + 1}单`;
    if (lacksVoucher(report, card)) return `${name}票据必传`;
    if (placeTypeOf(report).needsContainerNumber && !isContainerNumber(card.boxNo)) return '箱号不正确';
    const weightError = placeTypeOf(report).hasContainer
      ? undefined
      : validateWeights(withoutTypedZeroTare(card), report);
    if (weightError) return `${name}${weightError}`;
  }
  if (details?.some((card) => lacksFiles(report, card))) return '请上传图片或视频';
}

/** Returns the first problem that prevents corrected reports from being sent. */
export const validateCorrections = (reports: readonly ReceiptRecord[]) => {
  for (const report of reports) {
    const errorMessage = validateCorrection(report);
    if (errorMessage) return errorMessage;
  }
};

/**
 * Prepares a card for sending. Codes with a name, such as `{ code: 1, name: '图片' }`, become plain codes, and the paths
 * of files on the phone are left out.
 */
export const prepareCard = (card: ReceiptCardData, configCode?: string): ReceiptCardData => ({
  ...card,
  originalIndex: undefined,
  ...(card.annexBusinessRelationList && {
    annexBusinessRelationList: toStoredItems(card.annexBusinessRelationList, configCode),
  }),
});
