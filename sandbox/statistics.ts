/*
 * Calculates chart series, rankings and cargo totals from waybills on each request. A handler
 * first picks the waybills, those for the company's own sources or those it carries, and hands
 * them to a shared calculation. `toSeries` spreads values over days or months, `createRanking`
 * groups by place and goods, and `findSourceWithWaybills` narrows the view to one source. Each of
 * these leaves out void waybills, which have status 5, so handlers need not do it themselves.
 */
import dayjs from 'dayjs';

import {
  getCarriedWaybills,
  getWaybillsForOwnSources,
  isDelivered,
  placeNameOf,
  serviceFeeOf,
  withServiceFeeWaybills,
} from './carriage';
import { type Row, toTons, type Waybill } from './data';
import { type Call, handlersFor, refuse } from './handlers';
import { arrivalTimeOf } from './settlement';

/**
 * A value of NaN counts as 0, so one waybill without a usable number does not spoil the sum.
 * Rounding to four decimals removes floating-point residue: 0.1 + 0.2 gives 0.3.
 */
const sum = (rows: Waybill[], getValue: (waybill: Waybill) => number) =>
  Number(rows.reduce((total, row) => total + (getValue(row) || 0), 0).toFixed(4));
const isNotVoid = ({ status }: Waybill) => status !== 5;
const tonsOf = ({ weight, freightUnit }: Waybill) => toTons(weight, freightUnit);

/** Returns one value for each day or month of the period, and their total. */
function toSeries(
  { params }: Call,
  waybills: Waybill[],
  getValue: (waybill: Waybill) => number,
  getTime = ({ createTime }: Waybill) => String(createTime),
) {
  const unit = params.type === 'monthrange' ? 'month' : 'day';
  const endDate = dayjs(params.endTime);
  const x: string[] = [];
  // Starts at the beginning of the unit so that the labels equal those computed for waybills. A
  // month range from 15 January to 10 March gives 1 January, 1 February and 1 March; the unit
  // containing the end is included.
  for (let date = dayjs(params.startTime).startOf(unit); !date.isAfter(endDate); date = date.add(1, unit)) {
    x.push(date.format('YYYY-MM-DD'));
  }
  // Compares whole units, so in a month range that starts on 15 January, a waybill of 3 January
  // still counts for January.
  const waybillsIn = (day: string) =>
    waybills.filter(
      (waybill) => isNotVoid(waybill) && dayjs(getTime(waybill)).startOf(unit).format('YYYY-MM-DD') === day,
    );
  // The total adds the waybills' own values again instead of the rounded values per day, so
  // rounding errors do not pile up.
  return {
    x,
    value: Object.fromEntries(x.map((day) => [day, sum(waybillsIn(day), getValue)])),
    total: sum(x.flatMap(waybillsIn), getValue),
  };
}

/** The fields by which each kind of ranking groups waybills. */
const rankingFieldsByGroupType: Record<string, string[]> = {
  2: ['startAddress'],
  3: ['endAddress'],
  4: ['goodsTypeName'],
};

function createRanking({ params }: Call, waybills: Waybill[]) {
  const { time1 = '', time2 = '', startAddress = '', endAddress = '', goodsTypeName = '', groupType = '1' } = params;
  // An unlisted group type, such as the default '1', groups by the complete combination of start,
  // end and goods.
  const fields = rankingFieldsByGroupType[groupType] ?? ['startAddress', 'endAddress', 'goodsTypeName'];
  const rankingRows = new Map<string, Row & { cyWaybillNum: number; weight: number }>();
  for (const waybill of waybills.filter(isNotVoid)) {
    const createTime = String(waybill.createTime);
    // Times are compared as text, which is right only while both sides use the same format with
    // the largest unit first. An empty limit is skipped.
    if ((time1 && createTime < time1) || (time2 && createTime > time2)) continue;
    const roads = (waybill.roads ?? []) as Row[];
    // The route runs from the first to the last road entry; with a single entry, both places come
    // from it.
    const fieldValues: Row = {
      startAddress: placeNameOf(roads[0]),
      endAddress: placeNameOf(roads.at(-1)),
      goodsTypeName: waybill.goodsName,
    };
    const filters = { startAddress, endAddress, goodsTypeName };
    // All three filters apply, even to fields that the ranking does not group by. An empty filter
    // matches every waybill.
    if (Object.entries(filters).some(([field, text]) => !String(fieldValues[field]).includes(text.trim()))) continue;
    // With group type '2' the key is the start address alone, so waybills from A to B and from A
    // to C share one row with a count of 2. With the default type they form two rows.
    const key = fields.map((field) => fieldValues[field]).join();
    const group = rankingRows.get(key) ?? {
      ...Object.fromEntries(fields.map((field) => [field, fieldValues[field]])),
      cyWaybillNum: 0,
      weight: 0,
    };
    group.cyWaybillNum += 1;
    group.weight = Number((group.weight + tonsOf(waybill)).toFixed(2));
    rankingRows.set(key, group);
  }
  // More waybills rank higher, and tonnage decides between equal counts: 3 waybills with 10 tons
  // come before 2 with 90.
  return [...rankingRows.values()].sort((a, b) => b.cyWaybillNum - a.cyWaybillNum || b.weight - a.weight);
}

function createRankingReply(call: Call, waybills: Waybill[]) {
  const list = createRanking(call, waybills);
  const sumField = (field: 'cyWaybillNum' | 'weight') =>
    Number(list.reduce((subtotal, row) => subtotal + row[field], 0).toFixed(2));
  return { cyWaybillNumCount: sumField('cyWaybillNum'), weightCount: sumField('weight'), pageInfo: { list } };
}

/**
 * A freight of 12,345 becomes 1.2345, which the four decimals kept by `sum` still hold exactly.
 */
const toFreightInTenThousands = ({ totalFeightFee }: Waybill) => Number(totalFeightFee) / 10_000;
/** Returns the amounts for delivered waybills, paid or not, grouped by the day or month in which the goods arrived. */
const createSeriesByArrival = (call: Call, waybills: Waybill[], getValue: (waybill: Waybill) => number) =>
  toSeries(call, waybills.filter(isDelivered), getValue, (waybill) => arrivalTimeOf(call.data, waybill));

/** Returns a source with the waybills of its vehicles, for the companies that publish it or transport its cargo. */
function findSourceWithWaybills(call: Call) {
  const { data, params } = call;
  const source = data.sources.find(({ id }) => id === params.orderSourceId) ?? refuse('没有这个货源');
  // The set removes waybills that occur in both lists, as can happen when a company carries cargo
  // from its own source. It compares by reference, so both lists must contain the same objects.
  const ownWaybills = [...new Set([...getWaybillsForOwnSources(call), ...getCarriedWaybills(call)])];
  return { source, waybills: ownWaybills.filter((waybill) => waybill.sourceId === source.id && isNotVoid(waybill)) };
}

/** Statistics for publishers and carriers, calculated from their waybills. */
export const statisticsHandlers = handlersFor('supply', {
  listTyOrderSourceStatistics: (call) => createRanking(call, getWaybillsForOwnSources(call)),
  listCyOrderSourceStatistics: (call) => createRanking(call, getCarriedWaybills(call)),
  pageTyOrderSourceStatistics: (call) => createRankingReply(call, getWaybillsForOwnSources(call)),
  pageCyOrderSourceStatistics: (call) => createRankingReply(call, getCarriedWaybills(call)),
  statisticsForEnterpriseWaybillFreight: (call) =>
    createSeriesByArrival(call, getWaybillsForOwnSources(call), toFreightInTenThousands),
  statisticsForFreightPayee: (call) => createSeriesByArrival(call, getCarriedWaybills(call), toFreightInTenThousands),
  statisticsForService: (call) => createSeriesByArrival(call, withServiceFeeWaybills(call).data.waybills, serviceFeeOf),
  statisticsForCarNumCyTotal(call) {
    const { waybills } = findSourceWithWaybills(call);
    // Statuses 0 to 4 are each in exactly one of the groups below.
    const countByStatus = (...states: number[]) => waybills.filter(({ status }) => states.includes(status)).length;
    return {
      total: waybills.length,
      waitingNum: countByStatus(0, 1),
      transportNum: countByStatus(2),
      confirmNum: countByStatus(3, 4),
    };
  },
  statisticsForCargoTotal(call) {
    const { source, waybills } = findSourceWithWaybills(call);
    // Goods without a weight are added up in their own unit, such as pieces or trips.
    const sumCargo = (minStatus: number) =>
      sum(
        waybills.filter(({ status }) => status >= minStatus),
        (waybill) => (source.weightUnit === 'Trip' ? 1 : tonsOf(waybill) || Number(waybill.weight)),
      );
    // When the conversion to tons yields 0 or NaN, the plain number is used, in the same way as
    // for the waybills above.
    const totalCargo = toTons(source.weight, source.weightUnit) || Number(source.weight);
    // The thresholds overlap on purpose of the totals: arrived cargo also counts as shipped. With
    // 10 tons at status 2 and 20 at status 3, shipped is 30 and arrived 20.
    const [shippedCargo, arrivedCargo] = [sumCargo(2), sumCargo(3)];
    // Cargo on the road still counts as waiting: for a source of 50 tons with 30 shipped and 20
    // arrived, the result is 30.
    return { totalCargo, shippedCargo, arrivedCargo, waitingCargo: Number((totalCargo - arrivedCargo).toFixed(2)) };
  },
  // The value 1 turns the sums into counts of waybills, by creation day or month.
  statisticsForCarNumCy: (call) => toSeries(call, findSourceWithWaybills(call).waybills, () => 1),
});
