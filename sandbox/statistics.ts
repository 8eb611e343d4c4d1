import dayjs from 'dayjs';

import {
  carriedWaybills,
  isDelivered,
  placeNameOf,
  publishedWaybills,
  serviceFeeOf,
  withOwnFeeWaybills,
} from './carriage';
import { type Row, toTons, type Waybill } from './data';
import { type Call, handlersFor, refuse } from './handlers';
import { arrivalTimeOf } from './settlement';

const sum = (rows: Waybill[], valueOf: (waybill: Waybill) => number) =>
  Number(rows.reduce((total, row) => total + (valueOf(row) || 0), 0).toFixed(4));
const counts = ({ status }: Waybill) => status !== 5;
const weightOf = ({ weight, freightUnit }: Waybill) => toTons(weight, freightUnit);

/** Returns one value for each day or month of the period, and their total. */
function series(
  { params }: Call,
  waybills: Waybill[],
  valueOf: (waybill: Waybill) => number,
  timeOf = ({ createTime }: Waybill) => String(createTime),
) {
  const unit = params.type === 'monthrange' ? 'month' : 'day';
  const last = dayjs(params.endTime);
  const x: string[] = [];
  for (let at = dayjs(params.startTime).startOf(unit); !at.isAfter(last); at = at.add(1, unit)) {
    x.push(at.format('YYYY-MM-DD'));
  }
  const within = (day: string) =>
    waybills.filter((waybill) => counts(waybill) && dayjs(timeOf(waybill)).startOf(unit).format('YYYY-MM-DD') === day);
  return {
    x,
    value: Object.fromEntries(x.map((day) => [day, sum(within(day), valueOf)])),
    total: sum(x.flatMap(within), valueOf),
  };
}

/** The fields by which each kind of ranking groups waybills. */
const groups: Record<string, string[]> = { 2: ['startAddress'], 3: ['endAddress'], 4: ['goodsTypeName'] };

function ranking({ params }: Call, waybills: Waybill[]) {
  const { time1 = '', time2 = '', startAddress = '', endAddress = '', goodsTypeName = '', groupType = '1' } = params;
  const fields = groups[groupType] ?? ['startAddress', 'endAddress', 'goodsTypeName'];
  const found = new Map<string, Row & { cyWaybillNum: number; weight: number }>();
  for (const waybill of waybills.filter(counts)) {
    const createTime = String(waybill.createTime);
    if ((time1 && createTime < time1) || (time2 && createTime > time2)) continue;
    const roads = (waybill.roads ?? []) as Row[];
    const all: Row = {
      startAddress: placeNameOf(roads[0]),
      endAddress: placeNameOf(roads.at(-1)),
      goodsTypeName: waybill.goodsName,
    };
    const wanted = { startAddress, endAddress, goodsTypeName };
    if (Object.entries(wanted).some(([field, text]) => !String(all[field]).includes(text.trim()))) continue;
    const key = fields.map((field) => all[field]).join();
    const group = found.get(key) ?? {
      ...Object.fromEntries(fields.map((field) => [field, all[field]])),
      cyWaybillNum: 0,
      weight: 0,
    };
    group.cyWaybillNum += 1;
    group.weight = Number((group.weight + weightOf(waybill)).toFixed(2));
    found.set(key, group);
  }
  return [...found.values()].sort((a, b) => b.cyWaybillNum - a.cyWaybillNum || b.weight - a.weight);
}

function wholeRanking(call: Call, waybills: Waybill[]) {
  const list = ranking(call, waybills);
  const total = (field: 'cyWaybillNum' | 'weight') => Number(list.reduce((all, row) => all + row[field], 0).toFixed(2));
  return { cyWaybillNumCount: total('cyWaybillNum'), weightCount: total('weight'), pageInfo: { list } };
}

const tenThousands = ({ totalFeightFee }: Waybill) => Number(totalFeightFee) / 10_000;
/** Returns the amounts owed for delivered waybills, grouped by the day or month in which the goods arrived. */
const owed = (call: Call, waybills: Waybill[], valueOf: (waybill: Waybill) => number) =>
  series(call, waybills.filter(isDelivered), valueOf, (one) => arrivalTimeOf(call.data, one));

/** Returns a source with the waybills of its vehicles, for the companies that publish it or transport its cargo. */
function ofSource(call: Call) {
  const { data, params } = call;
  const source = data.sources.find(({ id }) => id === params.orderSourceId) ?? refuse('没有这个货源');
  const own = [...new Set([...publishedWaybills(call), ...carriedWaybills(call)])];
  return { source, waybills: own.filter((waybill) => waybill.sourceId === source.id && counts(waybill)) };
}

/** Statistics for publishers and carriers, calculated from their waybills. */
export const statistics = handlersFor('supply', {
  listTyOrderSourceStatistics: (call) => ranking(call, publishedWaybills(call)),
  listCyOrderSourceStatistics: (call) => ranking(call, carriedWaybills(call)),
  pageTyOrderSourceStatistics: (call) => wholeRanking(call, publishedWaybills(call)),
  pageCyOrderSourceStatistics: (call) => wholeRanking(call, carriedWaybills(call)),
  statisticsForEnterpriseWaybillFreight: (call) => owed(call, publishedWaybills(call), tenThousands),
  statisticsForFreightPayee: (call) => owed(call, carriedWaybills(call), tenThousands),
  statisticsForService: (call) => owed(call, withOwnFeeWaybills(call).data.waybills, serviceFeeOf),
  statisticsForCarNumCyTotal(call) {
    const { waybills } = ofSource(call);
    const within = (...states: number[]) => waybills.filter(({ status }) => states.includes(status)).length;
    return { total: waybills.length, waitingNum: within(0, 1), transportNum: within(2), confirmNum: within(3, 4) };
  },
  statisticsForCargoTotal(call) {
    const { source, waybills } = ofSource(call);
    // Goods without a weight are added up in their own unit, such as pieces or trips.
    const loaded = (from: number) =>
      sum(
        waybills.filter(({ status }) => status >= from),
        (one) => (source.weightUnit === 'Trip' ? 1 : weightOf(one) || Number(one.weight)),
      );
    const totalCargo = toTons(source.weight, source.weightUnit) || Number(source.weight);
    const [shippedCargo, arrivedCargo] = [loaded(2), loaded(3)];
    return { totalCargo, shippedCargo, arrivedCargo, waitingCargo: Number((totalCargo - arrivedCargo).toFixed(2)) };
  },
  statisticsForCarNumCy: (call) => series(call, ofSource(call).waybills, () => 1),
});
