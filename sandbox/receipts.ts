import { type Answers, answers, type Call, refuse } from './answers';
import { type Data, now, type Receipt, type Row, type Waybill } from './data';

/** The report that each kind of point asks for. */
const reportOf: Record<number, number> = { 1: 1, 2: 2, 3: 5, 4: 6, 5: 7 };

const annex = (name: string, type: 1 | 2, property: 1 | 2, exampleFile = ''): Row => ({
  itemName: name,
  curName: name,
  itemType: { code: type, name: type === 1 ? '图片' : '视频' },
  itemProperty: { code: property, name: property === 1 ? '选填' : '必填' },
  exampleFile,
});
/** What companies want to see with the reports of their waybills. */
const annexes: Record<string, Row[] | undefined> = {
  waybillDepartReport: [
    annex('装车照片', 1, 2, 'photo_truck-trailer_blue'),
    annex('装货磅单', 1, 2, 'photo_receipt_blue'),
    annex('装车视频', 2, 1),
  ],
  waybillArriveReport: [
    annex('签收回单', 1, 2, 'photo_receipt_green'),
    annex('卸货磅单', 1, 1, 'photo_receipt_blue'),
    annex('卸货视频', 2, 1),
  ],
  shortBargeDepartReport: [annex('装货磅单', 1, 2, 'photo_receipt_blue')],
  shortBargeArriveReport: [annex('卸货磅单', 1, 2, 'photo_receipt_blue')],
};

const takesVouchers = ({ waybillType }: Row) => waybillType === 3 || waybillType === 4;

/** The items as a report keeps them: with the codes alone and a photo for each that is required. */
const keptAnnexes = (loads: boolean) =>
  (annexes[loads ? 'waybillDepartReport' : 'waybillArriveReport'] ?? []).map((item) => {
    const [{ code: itemType }, { code: itemProperty }] = [item.itemType, item.itemProperty] as { code: number }[];
    return { ...item, itemType, itemProperty, fileUrl: itemProperty === 2 ? (item.exampleFile as string) : '' };
  });

function reported(waybill: Waybill, type: number): Row {
  if (type > 2) return { fileUrl: 'photo_shipping-container_orange', boxNo: '4837216' };
  const weights = { roughWeight: '47.860', tarWeight: '15.900', netWeight: '31.960', weightUnit: waybill.freightUnit };
  return takesVouchers(waybill)
    ? { ...weights, fileUrl: 'photo_receipt_blue' }
    : { ...weights, mileage: type === 1 ? '182340' : '182676', annexBusinessRelationList: keptAnnexes(type === 1) };
}

/** Where a waybill asks for reports: where its container changes hands, else where it is loaded and unloaded. */
function pointsOf({ roads, waybillType, loadingStatus }: Waybill) {
  const stops = (roads ?? []) as Row[];
  if (waybillType === 4 && Number(loadingStatus) >= 5) {
    return [3, 4, 5].map((type) => ({ type, stop: type === 4 ? stops.at(-1) : stops[0] }));
  }
  return stops.map((stop, index) => ({ type: Number(stop.type ?? (index ? 2 : 1)), stop }));
}

function startOf(waybill: Waybill): Receipt[] {
  const { status, loadingStatus, waybillType, freightUnit: weightUnit } = waybill;
  const points = pointsOf(waybill);
  const due = points.findIndex(({ type }) => reportOf[type] === loadingStatus);
  return points.map(({ type, stop }, index) => {
    const isDone = status === 3 || status === 4 || (status !== 5 && index < due);
    return {
      id: `${waybill.transportId}-${index + 1}`,
      transportId: waybill.transportId,
      waybillId: waybill.waybillId,
      addressId: stop?.addressId,
      addr: [stop?.city, stop?.district, stop?.addressDetails ?? stop?.addressAlias].join(''),
      type,
      loadingStatus: reportOf[type],
      waybillType,
      needReceipt: takesVouchers(waybill) ? 1 : 0,
      isWeighing: type < 3 && weightUnit === 'ton' ? 1 : 0,
      isDaoduan: 0,
      isMileage: takesVouchers(waybill) ? 0 : 1,
      weightUnit,
      createTime: isDone ? (waybill.createTime as string) : '',
      details: isDone ? [reported(waybill, type)] : [],
    };
  });
}

/** Every point of a waybill in its order, with what has been reported there. */
export function receiptsOf(data: Data, waybill: Waybill) {
  const known = data.receipts.get(waybill.transportId) ?? startOf(waybill);
  data.receipts.set(waybill.transportId, known);
  return known;
}

const waybillOf = ({ me, data, params }: Call) =>
  (me &&
    data.waybills.find(({ transportNo, transportId }) =>
      params.transportNo ? transportNo === params.transportNo : transportId === params.transportId,
    )) ||
  refuse('没有这张运单');

const isOpen = ({ createTime }: Receipt) => !createTime;

function guide(call: Call) {
  const waybill = waybillOf(call);
  const { details: _, ...next } = receiptsOf(call.data, waybill).find(isOpen) ?? refuse('该运单已全部报备');
  return next;
}

/** Takes the report of one point; the waybill waits for the next one, or for its review after the last. */
function take(call: Call) {
  const waybill = waybillOf(call);
  const receipts = receiptsOf(call.data, waybill);
  const receipt = receipts.find(({ id }) => id === call.params.id) ?? refuse('没有这条报备');
  if (!isOpen(receipt)) refuse('该报备已提交');
  Object.assign(receipt, { createTime: now(), details: (call.body as { details: Row[] }).details });
  const next = receipts.find(isOpen);
  const isUnderWay = next && ![1, 3].includes(next.type);
  const rest = { receiptState: { code: 1, name: '待上传' }, ...(isUnderWay && { status: 2 }) };
  if (next) Object.assign(waybill, { loadingStatus: next.loadingStatus, ...rest });
  else Object.assign(waybill, { status: 3, loadingStatus: 0, receiptState: { code: 2, name: '待审核' } });
}

function change(call: Call) {
  const edited = call.body as Receipt[];
  const waybill = call.data.waybills.find(({ transportId }) => transportId === edited[0]?.transportId);
  if (!call.me || !waybill) return refuse('没有这张运单');
  if (waybill.status === 4) refuse('已完成的运单不能修改回单');
  call.data.receipts.set(waybill.transportId, edited);
  waybill.receiptState = { code: 2, name: '待审核' };
}

/** Companies look at loading and unloading points, each with the figures of its report. */
function review(call: Call) {
  const waybill = waybillOf(call);
  const receipts = receiptsOf(call.data, waybill);
  if (receipts.every(isOpen)) return null;
  const flat = (type: number) =>
    receipts.filter((receipt) => receipt.type === type).map(({ details, ...point }) => ({ ...point, ...details[0] }));
  const { waybillType, receiptState, receiptVerifyRemark = '', transportId } = waybill;
  const { isWeighing, needReceipt } = receipts.find(({ type }) => type === 1) ?? receipts[0];
  return {
    ...{ transportId, waybillType, isWeighing, needReceipt, receiptState, receiptVerifyRemark },
    startAddr: flat(1),
    endAddr: flat(2),
    tickAllResponses: receipts,
  };
}

type Review = { transportId?: string; startAddr: Row[]; endAddr: Row[]; receiptState: unknown } & Row;

function saveReview({ me, data, body }: Call) {
  const { startAddr, endAddr, transportId = startAddr[0]?.transportId } = body as Review;
  const waybill = (me && data.waybills.find((one) => one.transportId === transportId)) || refuse('没有这张运单');
  const receipts = receiptsOf(data, waybill);
  for (const point of [...startAddr, ...endAddr]) {
    const receipt = receipts.find(({ id }) => id === point.id);
    if (!receipt) continue;
    const { fileUrl, roughWeight, tarWeight, netWeight, mileage, weightUnit, annexBusinessRelationList } = point;
    const figures = { fileUrl, roughWeight, tarWeight, netWeight, mileage, weightUnit, annexBusinessRelationList };
    receipt.createTime = point.createTime as string;
    receipt.details = [{ ...receipt.details[0], ...figures }, ...receipt.details.slice(1)];
  }
  return waybill;
}

function decide(call: Call) {
  const { receiptState, receiptVerifyRemark } = call.body as Review;
  const isApproved = Number(receiptState) === 4;
  Object.assign(saveReview(call), {
    receiptVerifyRemark,
    receiptState: isApproved ? { code: 4, name: '已通过' } : { code: 3, name: '已拒绝' },
    ...(isApproved && { status: 4 }),
  });
}
const save = (call: Call) => void saveReview(call);

/** What drivers report of their waybills, and what companies make of it. */
export const receipts: Answers = {
  ...answers('supply', {
    getUploadTick: guide,
    getUploadTickLegal: guide,
    uploadTick: take,
    uploadTickLegal: take,
    uploadTickCargOwner: take,
    getAllTicks(call) {
      const waybill = waybillOf(call);
      const { receiptState, receiptVerifyRemark = '' } = waybill;
      const receiptList = receiptsOf(call.data, waybill).filter((receipt) => !isOpen(receipt));
      return { receiptState, receiptVerifyRemark, receiptList };
    },
    editWayBillPics: change,
    updateTicksLegal: change,
    boxNumIdentify: ({ me, params }) => (me && params.fileId ? '4837216' : refuse('未能识别箱号，请手动输入')),
    finishWayBillCargOwner: decide,
    updateTicksCargOwner: save,
    updateloadTick: save,
    // Freight is settled a week after the waybill.
    isRecipeModified: (call) => Number(waybillOf(call).transportId) < 7011,
  }),
  ...answers('dispatch', { getCallBackOrder: review, checkCallBackOrder: decide }),
  ...answers('expense', { queryUploadConfigItem: ({ params }) => annexes[params.configCode ?? ''] ?? [] }),
};
