import dayjs from 'dayjs';

import { type Receipt, type Row, type Waybill } from './data';
import { roadKmBetween } from './places';
import { drawSlip, type SlipText } from './server/pictures';

/**
 * The `loadingStatus` while a report is due, by the report's type. The types are loading (1), unloading (2), container
 * pick-up (3, 提箱), container take-over (4, 接箱) and container return (5, 回箱).
 */
const loadingStatusByType: Record<number, number> = { 1: 1, 2: 2, 3: 5, 4: 6, 5: 7 };

const createAnnex = (name: string, type: 1 | 2, property: 1 | 2, exampleFile = ''): Row => ({
  itemName: name,
  curName: name,
  itemType: { code: type, name: type === 1 ? '图片' : '视频' },
  itemProperty: { code: property, name: property === 1 ? '选填' : '必填' },
  exampleFile,
});
/** The photos and videos that companies ask for in the reports of their waybills. */
export const annexesByConfigCode: Record<string, Row[] | undefined> = {
  waybillDepartReport: [
    createAnnex('装车照片', 1, 2, 'photo_truck-trailer_blue'),
    createAnnex('装货磅单', 1, 2, 'photo_receipt_blue'),
    createAnnex('装车视频', 2, 1),
  ],
  waybillArriveReport: [
    createAnnex('签收回单', 1, 2, 'photo_delivery_green'),
    createAnnex('卸货磅单', 1, 1, 'photo_receipt_blue'),
    createAnnex('卸货视频', 2, 1),
  ],
  shortBargeDepartReport: [createAnnex('装货磅单', 1, 2, 'photo_receipt_blue')],
  shortBargeArriveReport: [createAnnex('卸货磅单', 1, 2, 'photo_receipt_blue')],
};

const isFromSource = ({ waybillType }: Row) => waybillType === 3 || waybillType === 4;

/** The ids of the photos of the weighbridge slip and the delivery receipt that belong to a sample report. */
export const weightSlipIdOf = (receiptId: string) => `weight-slip_${receiptId}`;
const deliverySlipIdOf = (receiptId: string) => `delivery-slip_${receiptId}`;

/**
 * Returns the items as they appear in a stored report: with plain codes for type and property, and with all photos.
 */
function createStoredAnnexes(receiptId: string, waybillType: unknown, isLoading: boolean) {
  const configCode = `${waybillType === 2 ? 'shortBarge' : 'waybill'}${isLoading ? 'Depart' : 'Arrive'}Report`;
  return (annexesByConfigCode[configCode] ?? []).map((annex) => {
    const [{ code: itemType }, { code: itemProperty }] = [annex.itemType, annex.itemProperty] as { code: number }[];
    const name = String(annex.itemName);
    const slipId = name.endsWith('磅单')
      ? weightSlipIdOf(receiptId)
      : name === '签收回单' && deliverySlipIdOf(receiptId);
    const fileUrl = slipId || annex.exampleFile;
    return { ...annex, itemType, itemProperty, fileUrl };
  });
}

/** Returns the reading of a truck's odometer before it sets off. On average, trucks drive 600 km a day. */
export const odometerAt = (carNo: unknown, time: string) =>
  dayjs(time).diff('2026-01-01', 'hour') * 25 + Number(String(carNo).replace(/\D/g, '').slice(-4)) * 10;

function createReportDetails(waybill: Waybill, type: number, receiptId: string, mileage: number): Row {
  if (type > 2) return { fileUrl: 'photo_shipping-container_orange' };
  // Some of the goods are lost on the road. `waybillSamples.ts` deducts the loss from the driver's freight.
  const [tare, net] = [15.9, (Number(waybill.weight) || 32) + (type === 1 ? 0.3 : 0)];
  const weights = {
    roughWeight: (tare + net).toFixed(3),
    tarWeight: tare.toFixed(3),
    netWeight: net.toFixed(3),
    weightUnit: waybill.freightUnit === 'Trip' ? 'ton' : waybill.freightUnit,
  };
  return isFromSource(waybill)
    ? { ...weights, fileUrl: weightSlipIdOf(receiptId) }
    : {
        ...weights,
        mileage: String(mileage),
        annexBusinessRelationList: createStoredAnnexes(receiptId, waybill.waybillType, type === 1),
      };
}

/** Draws the slips that a sample report refers to, so that they show the same weights as the report. */
export function drawSlipsOf({ carNo, goodsName, transportNo }: Waybill, { id, type, details }: Receipt) {
  const [{ roughWeight, tarWeight, netWeight } = {} as Row] = details;
  if (!netWeight) return [];
  const load = [`车号 ${String(carNo)}`, `货物 ${String(goodsName)}`];
  const weights = [`毛重 ${String(roughWeight)} 吨`, `皮重 ${String(tarWeight)} 吨`, `净重 ${String(netWeight)} 吨`];
  const slips: [id: string, text: SlipText][] = [[weightSlipIdOf(id), ['过 磅 单', '已过磅', ...load, ...weights]]];
  if (type === 2) {
    const receiptText = [...load, `实收 ${String(netWeight)} 吨`, '包装 完好', `运单 ${String(transportNo)}`];
    slips.push([deliverySlipIdOf(id), ['签 收 单', '已签收', ...receiptText]]);
  }
  return slips.map(([slipId, text]) => ({ id: slipId, picture: drawSlip(text) }));
}

/**
 * Returns the points where a waybill needs a report: where it is loaded and unloaded, and where its container is picked
 * up and returned.
 */
function pointsOf({ roads, waybillType }: Waybill) {
  const stops = (roads ?? []) as Row[];
  if (waybillType === 4) return [3, 4, 1, 2, 5].map((type) => ({ type, stop: type === 2 ? stops.at(-1) : stops[0] }));
  return stops.map((stop, index) => ({ type: Number(stop.type ?? (index ? 2 : 1)), stop }));
}

/**
 * Returns when a driver reported each point of a sample waybill, and the odometer reading. Trucks drive 60 km per hour,
 * and wait for half an hour wherever they are loaded or unloaded.
 */
function createTimeline({ carNo, loadingBeginTime, createTime }: Waybill, stops: (Row | undefined)[]) {
  const startTime = String(loadingBeginTime || createTime);
  let km = 0;
  return stops.map((stop = {}, index) => {
    km += roadKmBetween(stops[index - 1] ?? stop, stop);
    const time = dayjs(startTime).add((index + 1) * 30 + km, 'minute');
    return { time: time.format('YYYY-MM-DD HH:mm:ss'), mileage: odometerAt(carNo, startTime) + Math.round(km) };
  });
}

/** Returns the reports of a waybill, filled in or still due, depending on its state and its source. */
export function createReceipts(waybill: Waybill, source: Row = {}): Receipt[] {
  const { status, loadingStatus, waybillType, freightUnit: weightUnit } = waybill;
  const points = pointsOf(waybill);
  const timeline = createTimeline(
    waybill,
    points.map(({ stop }) => stop),
  );
  const nextIndex = points.findIndex(({ type }) => loadingStatusByType[type] === loadingStatus);
  return points.map(({ type, stop }, index) => {
    const isReported = status === 3 || status === 4 || (status !== 5 && index < nextIndex);
    const id = `${waybill.transportId}-${index + 1}`;
    return {
      id,
      transportId: waybill.transportId,
      waybillId: waybill.waybillId,
      addressId: stop?.addressId,
      addr: [stop?.city, stop?.district, stop?.addressDetails ?? stop?.addressAlias].join(''),
      type,
      loadingStatus: loadingStatusByType[type],
      waybillType,
      ...(isReported && [3, 4].includes(type) && { boxNo: '4837216' }),
      needReceipt: isFromSource(waybill) ? source.needReceipt || 1 : 0,
      isWeighing: type < 3 && weightUnit !== 'Trip' ? source.isWeighing || 1 : 0,
      isDaoduan: 0,
      isMileage: isFromSource(waybill) ? 0 : 1,
      weightUnit,
      createTime: isReported ? timeline[index].time : '',
      details: isReported ? [createReportDetails(waybill, type, id, timeline[index].mileage)] : [],
    };
  });
}
