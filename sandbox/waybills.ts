/*
 * Lets a company list, inspect, change and void its waybills and add them up by goods.
 * `waybillsOf` narrows the data to the caller's company, and the other lookups build on it, except
 * for the page that drivers share. The numeric status is the thread through the code: it indexes
 * the names and count fields, and decides which changes are still possible. Handlers change the
 * stored waybill itself, and a change of terms recalculates the freight afterwards.
 */
import { lists } from '../app/api/tables/lists';

import { coversWaybill } from './contracts';
import { calculateFreight, convertLoad, type Data, type Row, toTons, type Waybill } from './data';
import { toDriverWaybill } from './driverWaybills';
import { type Call, containsText, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { reportedPointsOf, updateWeightAndFreight } from './receipts';
import { voidWaybill } from './voidWaybill';

/**
 * The position is the status, so 2 is in transit and 5 is the one that `voidWaybill` sets.
 * `statusCountFields` must keep the same order.
 */
const stateNames = ['待接单', '待装货', '运输中', '已送达', '已完成', '已作废'];
const statusCountFields = ['noWaybill', 'waitLoading', 'transport', 'delivered', 'finish', 'invalid'];

/** Returns the waybills of the company that the caller acts for. */
const waybillsOf = ({ data, enterprise: { enterpriseId } }: Call) =>
  data.waybills.filter(({ createEnterpriseId }) => createEnterpriseId === enterpriseId);

/**
 * A waybill of another company is refused just like an unknown one.
 */
const waybillOf = (call: Call) =>
  waybillsOf(call).find(({ transportId }) => transportId === call.params.transportId) ?? refuse('没有这张运单');

function toListRow(waybill: Waybill) {
  const roads = (waybill.roads ?? []) as Row[];
  const regionOf = (stop?: Row) => `${String(stop?.city)}${String(stop?.district)}`;
  // `roads` is set to undefined so that it disappears when the row is turned into JSON. The route
  // shows the first and the last stop, so places in between don't appear.
  return {
    ...waybill,
    roads: undefined,
    status: { code: waybill.status, name: stateNames[waybill.status] },
    startAddressAlias: roads[0]?.addressAlias,
    startAddress: regionOf(roads[0]),
    endAddressAlias: roads.at(-1)?.addressAlias,
    endAddress: regionOf(roads.at(-1)),
  };
}

/**
 * A stop's own `id` and `type` win because they are spread last. Without a type, the first stop
 * counts as loading and the others as unloading. `oilCardMoney` is filled from `oilCardAmount`,
 * which is why `updateWaybillCostInfo` stores the submitted value under that name too.
 */
const detailOf = (data: Data, waybill: Waybill) => ({
  ...waybill,
  roads: ((waybill.roads ?? []) as Row[]).map((stop, index) => ({ id: `s${index}`, type: index ? 2 : 1, ...stop })),
  statusNew: waybill.status,
  oilCardMoney: waybill.oilCardAmount,
  isTax: (waybill.isTax as { code?: number } | null)?.code,
  ticks: reportedPointsOf(data, waybill),
});

/**
 * The waybill states that each filter of the customer statistics includes. Filter 1 is for delivered and finished
 * waybills, filter 2 for those in transit.
 */
const statusesByFilter: Record<string, number[]> = { '': [2, 3, 4], 1: [3, 4], 2: [2] };

/**
 * Returns the company's waybills for the requested period, contract and customer. If the request names a
 * customer, `statusFilter` also limits the states of the waybills.
 */
function findWaybills(call: Call, statusFilter = call.params.statisticsStatus ?? '') {
  const { contractId, ownerId, time1 = '', time2 = '' } = call.params;
  const contract = contractId && call.data.contracts.find(({ id }) => id === contractId);
  // The times are compared as text, and both limits are included. A requested contract that
  // doesn't exist matches no waybill, and neither does an unknown status filter for a customer.
  return waybillsOf(call)
    .filter(({ createTime }) => (!time1 || String(createTime) >= time1) && (!time2 || String(createTime) <= time2))
    .filter((waybill) => !contractId || (contract && coversWaybill(contract, waybill)))
    .filter(
      (waybill) => !ownerId || (waybill.custId === ownerId && statusesByFilter[statusFilter]?.includes(waybill.status)),
    );
}

/** Returns the vehicle count and tonnage of a customer's waybills, by kind of goods. */
function getOwnerStatistics(call: Call) {
  const { status, order, orderBy } = call.params;
  const goods = new Map<string, { goodsName: string; trip: number; weight: number }>();
  // The empty text matters: passing undefined would bring in the default of `findWaybills`, which
  // reads another parameter.
  for (const { goodsName, ...waybill } of findWaybills(call, status ?? '')) {
    const name = String(goodsName);
    const row = goods.get(name) ?? { goodsName: name, trip: 0, weight: 0 };
    // Loads in different units are added up in tons. Rounding after each step keeps binary
    // fractions out, so 0.1 and 0.2 give 0.3.
    const weight = Number((row.weight + toTons(waybill.weight, waybill.freightUnit)).toFixed(2));
    goods.set(name, { ...row, trip: row.trip + 1, weight });
  }
  const field = orderBy === '2' ? 'weight' : 'trip';
  // An `order` of 2 puts the largest first. Rows with equal values keep the order in which their
  // goods first appeared.
  const rows = [...goods.values()].sort((a, b) => (a[field] - b[field]) * (order === '2' ? -1 : 1));
  const sumColumn = (column: 'trip' | 'weight') =>
    Number(rows.reduce((total, row) => total + row[column], 0).toFixed(2));
  return { totalTrip: sumColumn('trip'), totalWeight: sumColumn('weight'), orderInfoVoS: rows };
}

function listWaybills(call: Call) {
  const { status = '', receiptState = '', userId = '', ...filters } = call.params;
  // The status filter is left out here because the counts below need the waybills of every status.
  // Sorting works on a filtered copy, newest first, and leaves the stored order alone.
  const matches = findWaybills(call)
    .filter(
      (waybill) => containsText(waybill.carNo, filters.carNo) && containsText(waybill.goodsName, filters.goodsName),
    )
    .filter((waybill) => !filters.orderNo || waybill.orderNo === filters.orderNo)
    .filter(
      (waybill) => containsText(waybill.createrName, filters.createrName) && (!userId || waybill.createrId === userId),
    )
    .filter(
      (waybill) => !receiptState || String((waybill.receiptState as { code?: number } | null)?.code) === receiptState,
    )
    .sort((a, b) => String(b.createTime).localeCompare(String(a.createTime)));
  // Choosing a status doesn't change these counts or the total, just the rows of the page.
  const statusCounts = statusCountFields.map((field, code) => [
    field,
    matches.filter((waybill) => waybill.status === code).length,
  ]);
  // Status 0 arrives as the text `0`, which isn't empty and therefore does filter.
  const rows = matches.filter((waybill) => !status || String(waybill.status) === status).map(toListRow);
  return { total: matches.length, ...Object.fromEntries(statusCounts), pageInfo: paginate(rows, call.params) };
}

/**
 * Waybills can be changed up to status 2, so from delivery on they are refused.
 */
const findChangeableWaybill = (call: Call) => {
  const waybill = waybillOf(call);
  return waybill.status < 3 ? waybill : refuse(`${stateNames[waybill.status]}的运单不能修改`);
};

/** The companies' side of waybills. The drivers' side is in `supply.ts` and `driverWaybills.ts`. */
export const waybillHandlers: Handlers = {
  ...handlersFor('dispatch', {
    [routeOf(lists.supply.pageWayBillAndStatisticsAll)]: listWaybills,
    getWaybillDetail: (call) => detailOf(call.data, waybillOf(call)),
    getWaybillDetailAll: (call) => detailOf(call.data, waybillOf(call)),
    // Not limited to the caller's own company, because drivers open the same page.
    getTransportDetaill({ caller, data, params }) {
      const storedWaybill = data.waybills.find(({ transportId }) => transportId === params.transportId);
      if (!storedWaybill) return refuse('没有这张运单');
      // Leave out fields that only lists have.
      const {
        freightDriverPer: _,
        oilCardAmountType: __,
        createEnterpriseId: ___,
        ...waybill
      } = storedWaybill.driverId === caller.userId ? toDriverWaybill(storedWaybill) : storedWaybill;
      return detailOf(data, waybill);
    },
    deleteTransportOrder(call) {
      const waybill = waybillOf(call);
      // Goes one status further than `findChangeableWaybill`: a delivered waybill can still be
      // voided. A finished or already voided one can't.
      if (waybill.status > 3) refuse(`${stateNames[waybill.status]}的运单不能作废`);
      voidWaybill(call.data, waybill);
    },
    updateTransportOrder(call) {
      const waybill = findChangeableWaybill(call);
      const { loadAddress, unLoadAddress, transportId: _, ...fields } = call.body as Row;
      // Either address may be one stop or an array of them. Loading comes first, because
      // `toListRow` takes the start from the first entry and the destination from the last.
      Object.assign(waybill, fields, { roads: [loadAddress, unLoadAddress].flat() });
      const entryMethodNames = ['输入油耗', '选择路线并输入油耗', '选择路线标准油耗'];
      // Arrives as a number counted from 1, so 2 selects the second name. The assignment above has
      // stored the bare number, which the object replaces. Zero or a missing value gives null.
      const entryMethod = Number(fields.standardFillWay);
      waybill.standardFillWay = entryMethod ? { value: entryMethod, name: entryMethodNames[entryMethod - 1] } : null;
    },
  }),
  ...handlersFor('supply', {
    getOwnerStatistics,
    checkUpdateRoad: ({ caller }) =>
      caller && { flag: true, alterMessage: '修改油耗标准后，该运单的油耗考核将重新计算。' },
    updateWaybillCostInfo(call) {
      const waybill = waybillOf(call);
      const { transportId: _, ...terms } = call.body as Row;
      const { freightDriverPer: previousPrice } = waybill;
      // Has to be calculated before the new terms are merged, as it is the amount to preserve.
      const driverFreight = calculateFreight(previousPrice, waybill);
      Object.assign(waybill, terms, { oilCardAmount: terms.oilCardMoney });
      // Runs after the merge, so it uses the new unit and load.
      waybill.weight = waybill.plannedWeight = convertLoad(waybill.freightUnit, waybill);
      updateWeightAndFreight(call.data, waybill);
      // The new terms must not change what the driver earns. Use the price with the fewest decimals that results in the
      // agreed amount.
      const price = driverFreight / Number(waybill.freightUnit === 'Trip' || waybill.weight);
      // The old price is tried first and stays if it still fits. Otherwise the decimals grow step
      // by step: for 3776 over 30 tons, two decimals give 125.87, which comes to 3776.1, so a
      // longer price is needed. For a price per trip the divisor is 1, because `Number(true)` is
      // 1.
      const prices = [previousPrice, ...[2, 4, 6, 8, 10].map((digits) => Number(price.toFixed(digits)))];
      waybill.freightDriverPer = prices.find((candidate) => calculateFreight(candidate, waybill) === driverFreight);
      // A freight of zero is stored as an empty text.
      waybill.totalFeightFee = calculateFreight(waybill.freightConsignorPer, waybill) || ''; // sic
    },
  }),
};
