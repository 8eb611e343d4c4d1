/*
 * Lets drivers and companies search cargo sources, open them and see which vehicles can be
 * registered. Both halls go through `listSources` and differ in the company whose access is
 * checked and in the reply format. The rules for registration come from `registering.ts`, so the
 * vehicle list shows its refusal reasons instead of working out its own. Apart from registration
 * and marking messages as read, the handlers only read the shared data.
 */
import { lists } from '../app/api/tables/lists';

import { type Data, now, type Row, type Source } from './data';
import { certifiedCarsOf, settingsOf } from './fleetData';
import { type Call, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { findSource, getRefusalReason, registerCars, remainingQuotaOf } from './registering';
import { countRemainingCars, toDriverSourceReply, toSourceReply } from './sourceReplies';

/**
 * Ids come from the position, so '9.6米' is 'l4'. Moving a name in one of these lists would change
 * the ids that the sample sources refer to.
 */
const createOptions = (names: string[], idPrefix: string) =>
  names.map((name, index) => ({ id: `${idPrefix}${index + 1}`, name }));
const truckLengths = ['4.2米', '6.8米', '7.6米', '9.6米', '12.5米', '13米', '13.7米', '17.5米'];
const truckTypes = ['平板', '高栏', '厢式', '冷藏', '自卸', '罐车', '低平板', '集装箱'];
const goodsSubtypesByType: Record<string, string[] | undefined> = {
  钢材: ['螺纹钢', '线材'],
  果蔬: ['苹果', '柑橘'],
  煤炭: ['焦炭'],
};
const goodsTypes = ['水泥', '钢材', '石膏', '果蔬', '饲料', '化肥', '煤炭', '建材', '粮食', '日用百货'];

/** Whether a company can transport the cargo: the source is its own, is open to everybody, or names the company. */
const isOpenTo = (enterpriseId?: string) => (source: Source) =>
  source.enterpriseId === enterpriseId ||
  !source.carNums?.length ||
  source.carNums.some((row) => !row.enterpriseId || row.enterpriseId === enterpriseId);

/**
 * `ids` is a comma-separated list, and one common id is enough. No ids means no filter, but with
 * ids given, a source without rows does not match.
 */
const matchesIds = (ids = '', rows: unknown, field: string) =>
  !ids || ((rows ?? []) as Row[]).some((row) => ids.split(',').includes(String(row[field])));

/**
 * Every place that is not of type 1 counts as an unloading place. The parts are joined without a
 * separator, so a search text may run from the province into the city.
 */
const matchesPlace = (source: Source, isLoadingPlace: boolean, text = '') =>
  !text.trim() ||
  source.orderSourceAddressRespons.some(
    (place) =>
      (Number(place.type) === 1) === isLoadingPlace &&
      [place.province, place.city, place.district, place.addressAlias, place.addressDetails]
        .join('')
        .includes(text.trim()),
  );

function listSources({ data, params }: Call, enterpriseId: string | undefined, toReply: typeof toSourceReply) {
  const { startTime = '', endTime = '', goodsTypeIds = '' } = params;
  // Statuses 0 (待发布) and 5 (待审核) stay hidden, even from the publisher, while ended sources remain.
  // The two time filters keep sources whose order period overlaps the requested one. `filter`
  // creates a new array, so the sort below does not reorder the stored sources.
  const matches = data.sources
    .filter(({ status }) => status !== 0 && status !== 5)
    .filter(isOpenTo(enterpriseId))
    .filter(
      (source) => matchesPlace(source, true, params.startAddress) && matchesPlace(source, false, params.endAddress),
    )
    .filter((source) => matchesIds(params.truckLengthIds, source.truckLengthRequests, 'truckLengthId'))
    .filter((source) => matchesIds(params.truckTypeIds, source.truckTypeRequests, 'truckTypeId'))
    .filter((source) => matchesIds(goodsTypeIds, [source], 'goodsTypeId'))
    .filter((source) => !startTime || String(source.orderEndTime) >= startTime)
    .filter((source) => !endTime || String(source.orderStartTime) <= endTime);
  // The leading digit puts active sources with vehicles still wanted above all others; within each
  // group the newest come first. Source 5106 wants one vehicle and has one registered, so it gets
  // '0' although it is active.
  const sortKeyOf = (source: Source) =>
    (source.status === 4 && countRemainingCars(source) ? '1' : '0') + source.createTime;
  matches.sort((a, b) => sortKeyOf(b).localeCompare(sortKeyOf(a)));
  return paginate(
    matches.map((source) => toReply(data, source)),
    params,
  );
}

const toRadians = (degrees: unknown) => (Number(degrees) * Math.PI) / 180;
/**
 * The haversine formula, with 12742 km as the diameter of the Earth. One degree of latitude gives
 * about 111.2 km.
 */
function getDistanceKm(from: Row, to: Row) {
  const [a, b] = [toRadians(from.lat), toRadians(to.lat)];
  const [halfLatSpan, halfLngSpan] = [(b - a) / 2, (toRadians(to.lgt) - toRadians(from.lgt)) / 2];
  return (
    12742 * Math.asin(Math.sqrt(Math.sin(halfLatSpan) ** 2 + Math.cos(a) * Math.cos(b) * Math.sin(halfLngSpan) ** 2))
  );
}

/**
 * Only waybills with status 1 or 2 count as active.
 */
const findActiveWaybill = (data: Data, carNo: string) =>
  data.waybills.find((waybill) => waybill.carNo === carNo && (waybill.status === 1 || waybill.status === 2));

function listVehicles(call: Call) {
  const { data, enterprise, params } = call;
  const source = data.sources.find(({ id }) => id === params.logicOrderSourceId) ?? refuse('没有这个货源');
  // A car stays in the list only while its `isDelete` is 1.
  const ownCars = certifiedCarsOf(call).filter((car) => settingsOf(data, car).isDelete === 1);
  const rows = ownCars
    .filter(({ carNo }) => carNo.includes(params.carNo ?? ''))
    .map((car) => {
      // An empty reason means that the vehicle can be registered, so `checkResult` is its
      // negation.
      const resultMessage = getRefusalReason(source, car);
      return {
        carId: car.carId,
        carNo: car.carNo,
        trailerCarNo: car.trailerNo,
        carType: car.trailerNo ? 1 : 3,
        tcarType: car.trailerNo ? '平板半挂' : '高栏',
        tvehicleLength: car.trailerNo ? '13米' : '9.6米',
        resultMessage,
        waybillNo: findActiveWaybill(data, car.carNo)?.transportNo ?? '',
        checkResult: !resultMessage,
        isArrFence: 1,
      };
    });
  const { list, ...paging } = paginate(rows, params);
  // Vehicles that are still on the road can already be registered for their next load.
  const availableCount = ownCars.filter((car) => !getRefusalReason(source, car)).length;
  // Limited by both the suitable vehicles and the company's quota: with 5 vehicles and a quota of
  // 2, the result is 2. The count uses `ownCars`, so searching for a plate number does not lower
  // it.
  const canSelectNum = Math.min(availableCount, remainingQuotaOf(source, enterprise.enterpriseId));
  return { canSelectNum, transportCapacity: { ...paging, result: list } };
}

/** The halls where drivers and companies find cargo sources and register for them. */
export const sourceHandlers: Handlers = {
  ...handlersFor('supply', {
    [routeOf(lists.supply.sourceHall)]: (call) =>
      listSources(call, call.caller && call.params.enterpriseId, (data, source) =>
        toDriverSourceReply(data, source, call.caller),
      ),
    [routeOf(lists.supply.pageWaybillSource)]: (call) => listSources(call, call.enterprise.enterpriseId, toSourceReply),
    // `createMobile` is set to undefined after the spread, which drops the publisher's number from
    // the JSON reply.
    queryDriverSourceDetailById: (call) => ({
      ...toDriverSourceReply(call.data, findSource(call), call.caller),
      createMobile: undefined,
    }),
    queryOrderSourceDetailById(call) {
      const source = findSource(call);
      // The detail view gets the bare status code, so it replaces the code and name pair that
      // `toSourceReply` creates.
      return { ...toSourceReply(call.data, source), status: source.status };
    },
    updateMessageReadStatus({ data, caller, params }) {
      const relatedMessages = data.messages.filter(
        ({ userId, extra }) => userId === caller.userId && extra.id === params.id,
      );
      // `||=` keeps the time of the first reading when the source is opened again.
      for (const message of relatedMessages) message.readTime ||= now();
    },
    checkElectricFence(call) {
      const source = findSource(call);
      const place = source.orderSourceAddressRespons.find(({ type }) => Number(type) === 1) ?? {};
      // A source without a geofence always passes. For source 5103, with a radius of 5, a driver
      // 4.9 km from the first loading place passes and one at 5.1 km does not. Missing coordinates
      // make the distance NaN, which fails the comparison.
      return (
        source.isOpenElectronicFence !== 1 || getDistanceKm(call.params, place) <= Number(source.electronicFenceRadius)
      );
    },
    getCarQuotaSurplus: (call) => remainingQuotaOf(findSource(call), call.params.enterpriseId),
    competeOrder: registerCars,
    [routeOf(lists.supply.pageTransportCapacityListNew)]: listVehicles,
    allCarLength: () => createOptions(truckLengths, 'l'),
    allCarModel: () => createOptions(truckTypes, 't'),
  }),
  ...handlersFor('salesman', {
    // Each type is also its own first subtype, so types without subtypes still offer a choice. 钢材
    // is 'g2' and gets 'g21' 钢材, 'g22' 螺纹钢 and 'g23' 线材.
    allGoods: () =>
      createOptions(goodsTypes, 'g').map((goodsType) => ({
        ...goodsType,
        sons: createOptions([goodsType.name, ...(goodsSubtypesByType[goodsType.name] ?? [])], goodsType.id),
      })),
  }),
};
