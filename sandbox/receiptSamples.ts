import { type Receipt, type Row, type Waybill } from './data';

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
    createAnnex('签收回单', 1, 2, 'photo_receipt_green'),
    createAnnex('卸货磅单', 1, 1, 'photo_receipt_blue'),
    createAnnex('卸货视频', 2, 1),
  ],
  shortBargeDepartReport: [createAnnex('装货磅单', 1, 2, 'photo_receipt_blue')],
  shortBargeArriveReport: [createAnnex('卸货磅单', 1, 2, 'photo_receipt_blue')],
};

const isFromSource = ({ waybillType }: Row) => waybillType === 3 || waybillType === 4;

/**
 * Returns the items as they appear in a stored report: with plain codes for type and property, and with a photo for
 * each required item.
 */
const createStoredAnnexes = (isLoading: boolean) =>
  (annexesByConfigCode[isLoading ? 'waybillDepartReport' : 'waybillArriveReport'] ?? []).map((annex) => {
    const [{ code: itemType }, { code: itemProperty }] = [annex.itemType, annex.itemProperty] as { code: number }[];
    return { ...annex, itemType, itemProperty, fileUrl: itemProperty === 2 ? (annex.exampleFile as string) : '' };
  });

function createReportDetails(waybill: Waybill, type: number): Row {
  if (type > 2) return { fileUrl: 'photo_shipping-container_orange' };
  const [tare, net] = [15.9, Number(waybill.weight) || 32];
  const weights = {
    roughWeight: (tare + net).toFixed(3),
    tarWeight: tare.toFixed(3),
    netWeight: net.toFixed(3),
    weightUnit: waybill.freightUnit,
  };
  return isFromSource(waybill)
    ? { ...weights, fileUrl: 'photo_receipt_blue' }
    : {
        ...weights,
        mileage: type === 1 ? '182340' : '182676',
        annexBusinessRelationList: createStoredAnnexes(type === 1),
      };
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

/** Returns the reports of a waybill, filled in or still due, depending on its state and its source. */
export function createReceipts(waybill: Waybill, source: Row = {}): Receipt[] {
  const { status, loadingStatus, waybillType, freightUnit: weightUnit } = waybill;
  const points = pointsOf(waybill);
  const nextIndex = points.findIndex(({ type }) => loadingStatusByType[type] === loadingStatus);
  return points.map(({ type, stop }, index) => {
    const isReported = status === 3 || status === 4 || (status !== 5 && index < nextIndex);
    return {
      id: `${waybill.transportId}-${index + 1}`,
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
      createTime: isReported ? (waybill.createTime as string) : '',
      details: isReported ? [createReportDetails(waybill, type)] : [],
    };
  });
}
