import dayjs from 'dayjs';

import {
  calculateFreight,
  convertAmount,
  type Data,
  now,
  type Receipt,
  roundToThreeDecimals,
  type Row,
  type Waybill,
} from './data';
import { type Call, type Handlers, handlersFor, refuse } from './handlers';
import { annexesByConfigCode, createReceipts, drawSlipsOf } from './receiptSamples';

/** Returns all points of a waybill in order, each with its report. */
export function receiptsOf(data: Data, waybill: Waybill) {
  const source = data.sources.find(({ id }) => id === waybill.sourceId);
  const storedReceipts = data.receipts.get(waybill.transportId);
  if (storedReceipts) return storedReceipts;
  const sampleReceipts = createReceipts(waybill, source);
  data.receipts.set(waybill.transportId, sampleReceipts);
  for (const { id, picture } of sampleReceipts.flatMap((receipt) => drawSlipsOf(waybill, receipt))) {
    data.files.set(id, { name: `${id}.svg`, type: 'image/svg+xml', bytes: Buffer.from(picture) });
  }
  return sampleReceipts;
}

const waybillOf = ({ caller, data, params }: Call) =>
  (caller &&
    data.waybills.find(({ transportNo, transportId }) =>
      params.transportNo ? transportNo === params.transportNo : transportId === params.transportId,
    )) ||
  refuse('没有这张运单');

const isOpen = ({ createTime }: Receipt) => !createTime;

function findNextReport(call: Call) {
  const waybill = waybillOf(call);
  const { details: _, ...nextReceipt } = receiptsOf(call.data, waybill).find(isOpen) ?? refuse('该运单已全部报备');
  return nextReceipt;
}

/** Returns the photo ids of a report, joined by commas: its vouchers, and what else the company asks for. */
const joinPhotoIds = ({ details }: Receipt) =>
  details
    .flatMap(({ fileUrl, annexBusinessRelationList }) => [
      fileUrl,
      ...((annexBusinessRelationList ?? []) as Row[])
        .filter(({ itemType }) => itemType === 1)
        .map((annex) => annex.fileUrl),
    ])
    .filter(Boolean)
    .join();
export const reportedPointsOf = (data: Data, waybill: Waybill) =>
  receiptsOf(data, waybill)
    .filter((receipt) => !isOpen(receipt))
    .map((receipt) => ({ id: receipt.id, type: receipt.type, addr: receipt.addr, fileUrl: joinPhotoIds(receipt) }));

/**
 * Returns when a waybill was created, accepted, loaded, delivered and completed. Ignore the times of states that it
 * hasn't reached yet.
 */
export function stateTimesOf(data: Data, waybill: Waybill) {
  const createTime = String(waybill.createTime);
  const minutesAfter = (time: string, minutes: number) =>
    [dayjs(time).add(minutes, 'minute').format('YYYY-MM-DD HH:mm:ss'), now()].sort()[0];
  const reports = receiptsOf(data, waybill).filter((receipt) => !isOpen(receipt));
  const loadingTime = reports.findLast(({ type }) => type === 1)?.createTime ?? createTime;
  const deliveryTime = reports.findLast(({ type }) => type === 2)?.createTime ?? loadingTime;
  return [createTime, minutesAfter(createTime, 10), loadingTime, deliveryTime, minutesAfter(deliveryTime, 90)];
}

/**
 * Once everything is reported, sets the waybill's weight and freight to those of the unloaded goods. The order still
 * counts the planned weight.
 */
export function updateWeightAndFreight(data: Data, waybill: Waybill) {
  const unloadingReceipts = receiptsOf(data, waybill).filter(({ type }) => type === 2);
  const weights = unloadingReceipts.flatMap(({ details, weightUnit: unit }) =>
    details.map((detail) => convertAmount(detail.netWeight, detail.weightUnit ?? unit, waybill.freightUnit)),
  );
  // If the goods were not weighed everywhere, use the planned weight.
  const totalWeight = weights.every(Boolean) ? weights.reduce((sum, amount) => sum + amount, 0) : waybill.plannedWeight;
  const weight = roundToThreeDecimals(Number(totalWeight) || 0);
  const { status, freightConsignorPer, totalFeightFee } = waybill;
  if (status < 3 || !weight || !Number(waybill.weight)) return;
  Object.assign(waybill, { weight, plannedWeight: waybill.plannedWeight ?? waybill.weight });
  if (Number(totalFeightFee)) waybill.totalFeightFee = calculateFreight(freightConsignorPer, waybill); // sic
}

/**
 * Accepts the report for one point of a waybill, such as a loading point. After the last report, the waybill awaits
 * review.
 */
function submitReport(call: Call) {
  const waybill = waybillOf(call);
  if (waybill.status > 3) refuse(waybill.status === 5 ? '该运单已作废' : '该运单已完成');
  const receipts = receiptsOf(call.data, waybill);
  const receipt = receipts.find(({ id }) => id === call.params.id) ?? refuse('没有这条报备');
  if (!isOpen(receipt)) refuse('该报备已提交');
  Object.assign(receipt, { createTime: now(), details: (call.body as { details: Row[] }).details });
  const nextReceipt = receipts.find(isOpen);
  // Somebody else may have reported for a driver who hasn't accepted the waybill yet. In this case, the waybill counts
  // as accepted.
  const driverStatus = { code: 2, name: '已接单' };
  const isUnderWay = nextReceipt && ![1, 3, 4].includes(nextReceipt.type);
  const progressFields = { receiptState: { code: 1, name: '待上传' }, ...(isUnderWay && { status: 2, driverStatus }) };
  if (nextReceipt) Object.assign(waybill, { loadingStatus: nextReceipt.loadingStatus, ...progressFields });
  else Object.assign(waybill, { status: 3, loadingStatus: 0, receiptState: { code: 2, name: '待审核' } });
  updateWeightAndFreight(call.data, waybill);
}

function editReceipts(call: Call) {
  const editedReceipts = call.body as Receipt[];
  const waybill = call.data.waybills.find(({ transportId }) => transportId === editedReceipts[0]?.transportId);
  if (!call.caller || !waybill) return refuse('没有这张运单');
  if (waybill.status > 3) refuse(`${waybill.status === 5 ? '已作废' : '已完成'}的运单不能修改回单`);
  call.data.receipts.set(waybill.transportId, editedReceipts);
  waybill.receiptState = { code: 2, name: '待审核' };
  updateWeightAndFreight(call.data, waybill);
}

/** Returns what companies review: the loading and unloading points, each with the data from its report. */
function getReceiptsForReview(call: Call) {
  const waybill = waybillOf(call);
  const receipts = receiptsOf(call.data, waybill);
  if (receipts.every(isOpen)) return null;
  const pointsOfType = (type: number) =>
    receipts.filter((receipt) => receipt.type === type).map(({ details, ...point }) => ({ ...point, ...details[0] }));
  const { waybillType, receiptState, receiptVerifyRemark = '', transportId } = waybill;
  const { isWeighing, needReceipt } = receipts.find(({ type }) => type === 1) ?? receipts[0];
  return {
    transportId,
    waybillType,
    isWeighing,
    needReceipt,
    receiptState,
    receiptVerifyRemark,
    startAddr: pointsOfType(1),
    endAddr: pointsOfType(2),
    tickAllResponses: receipts,
  };
}

type Review = { transportId?: string; startAddr: Row[]; endAddr: Row[]; receiptState: unknown } & Row;

function saveReviewedReceipts({ caller, data, body }: Call) {
  const { startAddr, endAddr, transportId = startAddr[0]?.transportId } = body as Review;
  const waybill =
    (caller && data.waybills.find((other) => other.transportId === transportId)) || refuse('没有这张运单');
  // The user may have opened the page before the freight was paid.
  if (waybill.freightBill) refuse('已结算运单不能修改回单');
  const receipts = receiptsOf(data, waybill);
  for (const point of [...startAddr, ...endAddr]) {
    const receipt = receipts.find(({ id }) => id === point.id);
    if (!receipt) continue;
    const { fileUrl, roughWeight, tarWeight, netWeight, mileage, weightUnit, annexBusinessRelationList } = point;
    const reportedFields = {
      fileUrl,
      roughWeight,
      tarWeight,
      netWeight,
      mileage,
      weightUnit,
      annexBusinessRelationList,
    };
    receipt.createTime = point.createTime as string;
    receipt.details = [{ ...receipt.details[0], ...reportedFields }, ...receipt.details.slice(1)];
  }
  updateWeightAndFreight(data, waybill);
  return waybill;
}

function completeReview(call: Call) {
  const { receiptState, receiptVerifyRemark } = call.body as Review;
  const isApproved = Number(receiptState) === 4;
  const waybill = Object.assign(saveReviewedReceipts(call), {
    receiptVerifyRemark,
    receiptState: isApproved ? { code: 4, name: '已通过' } : { code: 3, name: '已拒绝' },
    ...(isApproved && { status: 4 }),
  });
  if (isApproved) return;
  const { transportId: id, transportNo, driverId } = waybill;
  call.data.sendMessage({
    userId: driverId,
    client: 'driver',
    groupCode: 'VERIFY_NOTICE',
    messageTitle: '回单审核未通过',
    messageContent: [`运单${transportNo}的回单未通过审核`, receiptVerifyRemark].filter(Boolean).join('：'),
    extra: { BusinessType: 'verifyNotice', typeParentCode: 'receipt', id, transportNo },
  });
}
const saveReceipts = (call: Call) => void saveReviewedReceipts(call);

/** Drivers' reports on their waybills, and the companies' reviews of these reports. */
export const receiptHandlers: Handlers = {
  ...handlersFor('supply', {
    getUploadTick: findNextReport,
    getUploadTickLegal: findNextReport,
    uploadTick: submitReport,
    uploadTickLegal: submitReport,
    uploadTickCargOwner: submitReport,
    getAllTicks(call) {
      const waybill = waybillOf(call);
      const { receiptState, receiptVerifyRemark = '' } = waybill;
      const receiptList = receiptsOf(call.data, waybill).filter((receipt) => !isOpen(receipt));
      return { receiptState, receiptVerifyRemark, receiptList };
    },
    editWayBillPics: editReceipts,
    updateTicksLegal: editReceipts,
    boxNumIdentify: ({ caller, params }) => (caller && params.fileId ? '4837216' : refuse('未能识别箱号，请手动输入')),
    finishWayBillCargOwner: completeReview,
    updateTicksCargOwner: saveReceipts,
    updateloadTick: saveReceipts,
    /**
     * Receipts for a cargo source can be changed until the freight is paid. Receipts for an order can be changed for a
     * week after the waybill was created.
     */
    isRecipeModified(call) {
      const { waybillType, freightBill, createTime } = waybillOf(call);
      return Number(waybillType) > 2 ? !freightBill : dayjs().diff(String(createTime), 'day') < 7;
    },
  }),
  ...handlersFor('dispatch', { getCallBackOrder: getReceiptsForReview, checkCallBackOrder: completeReview }),
  ...handlersFor('expense', {
    queryUploadConfigItem: ({ params }) => annexesByConfigCode[params.configCode ?? ''] ?? [],
  }),
};
