/*
 * Works out the income, fuel use and costs of a company's vehicles from its waybills. The
 * company's own costs are computed on request from a waybill's id, distance, status and weight
 * rather than stored, so an unchanged waybill gives the same figures in lists, totals and details.
 * Costs that drivers reported and the company approved are added to them. The handlers pick
 * waybills by vehicle and period, group them into trips and sum them into rows. A request for a
 * trip's details sends back its number or group id, from which the waybills are found again.
 */
import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { placeNameOf } from './carriage';
import { costStateOf, costTypes, type ReportedCost } from './costSamples';
import { type Data, type Row, toTons, type Waybill } from './data';
import { certifiedCarsOf, fleetGroups, settingsOf } from './fleetData';
import { type Call, type Handlers, handlersFor, paginate, routeOf } from './handlers';
import { roadKmBetween } from './places';
import { odometerAt } from './receiptSamples';
import { reportedCostsOf } from './reportedCosts';

/**
 * `toFixed` returns text, so the result is turned back into a number, which also drops trailing
 * zeros: 7.50 becomes 7.5.
 */
const roundToDecimals = (value: number, digits = 2) => Number(value.toFixed(digits));
/**
 * Rounding the total removes floating-point noise, so 0.1 and 0.2 give 0.3. An empty list gives 0.
 */
const sum = (values: number[]) => roundToDecimals(values.reduce((total, value) => total + value, 0));

/** Returns the road distance between the first and the last place of a waybill, in kilometres. */
function routeKmOf({ roads }: Waybill) {
  const stops = (roads ?? []) as Row[];
  const [from, to] = [stops[0], stops.at(-1)];
  // Falls back to 160 km if either end has no coordinates, so a waybill without stops still gets
  // figures.
  return from?.lat && to?.lat ? roadKmBetween(from, to) : 160;
}

/**
 * Returns how far and how long the vehicle has driven for a waybill so far, and how much fuel it has used. All values
 * are 0 if it has not set off yet.
 */
export function waybillStatsOf(waybill: Waybill) {
  const id = Number(waybill.transportId);
  // Status 2 counts as 62% of the route, statuses 3 and 4 as all of it, and other statuses as
  // none.
  const progress = waybill.status === 2 ? 0.62 : Number(waybill.status === 3 || waybill.status === 4);
  const km = roundToDecimals(routeKmOf(waybill) * progress, 1);
  const standardConsumption = Number(waybill.standardOilConsumption) || 32.5;
  // The id varies consumption between 94% and 106% of the standard, but always in the same way for
  // the same waybill. For 160 km at 32.5 litres per 100 km and an id with remainder 3, the factor
  // is 1.00 and the result 52 litres.
  const litres = roundToDecimals((km * standardConsumption * (0.94 + (id % 7) * 0.02)) / 100, 1);
  return { km, hours: roundToDecimals(km / 63, 1), standardConsumption, litres };
}

type WaybillCost = Row & { money: number };
/** Returns a waybill's costs from the company's own books, by kind of cost. */
function getCompanyCostsByKind(waybill: Waybill): Record<string, WaybillCost[]> {
  const { transportId, transportNo } = waybill;
  const { km, litres } = waybillStatsOf(waybill);
  // Without distance there are no costs at all, not even the driver's pay.
  if (!km) return {};
  const id = Number(transportId);
  const createdAt = dayjs(String(waybill.createTime));
  // Times are offsets from the creation of the waybill, so they stay the same between requests.
  const timeAfter = (hours: number) => createdAt.add(hours, 'hour').format('YYYY-MM-DD HH:mm:ss');
  const costTime = timeAfter(5).slice(0, 10);
  const stops = (waybill.roads ?? []) as Row[];
  const [start, end] = [placeNameOf(stops[0]), placeNameOf(stops.at(-1))];
  // The prefix must have two characters, because `findCompanyCost` cuts off two to get the
  // waybill's id: yf4001 belongs to waybill 4001.
  const createFuelCost = (idPrefix: string, oilCount: number, price: number): WaybillCost => ({
    costOilId: `${idPrefix}${transportId}`,
    costTime,
    isFull: id % 2,
    oilCount,
    money: roundToDecimals(oilCount * price),
    mileage: odometerAt(waybill.carNo, timeAfter(5)),
  });
  const createExpense = (idPrefix: string, typeName: string, money: number): WaybillCost => ({
    costVerifyId: `${idPrefix}${transportId}`,
    createTime: timeAfter(9),
    whetherReimburse: { code: 1, name: '报销' },
    typeName,
    costTime,
    money,
  });
  // The weight is converted to tons first, because the rate of 12 is per ton: 30 tons pay 360.
  const driverPay = roundToDecimals(toTons(waybill.weight, waybill.freightUnit) * 12);
  // The keys are the kind codes that reported costs are merged under and that requests send as
  // `parentCode`. Urea appears for odd ids and a repair for ids divisible by 5. With 160 km and 52
  // litres, fuel costs 382.72 and tolls 224.
  return {
    oilCost: [createFuelCost('yf', litres, 7.36)],
    ureaCost: id % 2 ? [createFuelCost('ns', roundToDecimals(litres * 0.05, 1), 2.8)] : [],
    road: [
      {
        tradeTime: timeAfter(6),
        enterStation: `${start}站`,
        exitStation: `${end}站`,
        transportNo,
        money: roundToDecimals(km * 1.4),
      },
    ],
    repairCost: id % 5 ? [] : [createExpense('wx', '更换轮胎', 680)],
    otherCost: [createExpense('qt', '过磅费', 30)],
    gongzi: [
      {
        driverName: waybill.driverName,
        driverMobile: waybill.driverMobile,
        startAddress: start,
        endAddress: end,
        goodsName: waybill.goodsName,
        netWeight: waybill.weight,
        weightUnit: waybill.freightUnit,
        createTime: timeAfter(0),
        payrollMoneyPrice: 12,
        waybillPerUnit: 'ton',
        waybillPayroll: driverPay,
        money: driverPay,
      },
    ],
  };
}
/**
 * Returns all costs of a waybill by kind, including those that its driver has reported and the company has approved.
 */
function getCostsByKind(data: Data, waybill: Waybill): Record<string, WaybillCost[]> {
  const costsByKind = getCompanyCostsByKind(waybill);
  for (const cost of reportedCostsOf(data)) {
    // Reported costs in any other state stay out of the totals.
    const isApproved = (cost.applyState as Row).code === 2;
    if (!isApproved || cost.transportNo !== waybill.transportNo) continue;
    const code = String(cost.code);
    // Reported costs hold `isFull` as an object with a code, while the company's costs hold 1 or
    // 0. This brings them to the second form.
    const isFull = Number((cost.isFull as Row | undefined)?.code === 1);
    const approvedCost = { ...cost, createTime: cost.applyTime, isFull, money: Number(cost.money) };
    // The kind may have no list yet, for example when the waybill has no company costs, so a new
    // one is started.
    costsByKind[code] = [...(costsByKind[code] ?? []), approvedCost];
  }
  return costsByKind;
}
const totalCostOf = (data: Data, waybill: Waybill) =>
  sum(Object.values(getCostsByKind(data, waybill)).flatMap((costs) => costs.map(({ money }) => money)));

/** Returns a cost from the statistics in the same format as a cost that a driver has reported. */
export function findCompanyCost(data: Data, id: string): ReportedCost | undefined {
  // The part after the two-character prefix is the waybill's id. The full id is still compared
  // below, so a wrong prefix finds nothing.
  const waybill = data.waybills.find(({ transportId }) => transportId === id.slice(2));
  const costEntries =
    waybill &&
    Object.entries(getCompanyCostsByKind(waybill)).flatMap(([code, costs]) => costs.map((cost) => ({ code, cost })));
  // Tolls and driver pay have neither of these ids, so they can't be looked up here.
  const match = costEntries?.find(({ cost }) => cost.costOilId === id || cost.costVerifyId === id);
  if (!waybill || !match) return undefined;
  const { code, cost } = match;
  // Only entries made by `createFuelCost` have a `costOilId`, so it tells fuel and urea from other
  // expenses.
  const isFuelOrUrea = Boolean(cost.costOilId);
  const { items: _, ...type } = costTypes.find(({ costTypeParentCode }) => costTypeParentCode === code) ?? costTypes[0];
  const { carNo, driverName, driverMobile, transportNo } = waybill;
  // The order of the spreads matters: the cost overrides fields of its type, and the fields listed
  // after both override them again. That is how `isFull` changes from 1 or 0 to the object form
  // that reported costs use.
  return {
    ...type,
    ...cost,
    id,
    isFuelOrUrea,
    code,
    carNo,
    driverName,
    driverMobile,
    transportNo,
    oldMoney: cost.money,
    enterpriseId: String(waybill.createEnterpriseId),
    driverUserId: waybill.driverId,
    costTime: String(cost.costTime),
    ...(isFuelOrUrea && { isFull: cost.isFull ? { code: 1, name: '满' } : { code: 2, name: '不满' } }),
    whetherReimburse: { code: 1, name: '报销' },
    applyState: costStateOf(2),
    annexBusinessRelationList: [],
  };
}

/**
 * A missing or unreadable fee counts as 0, so it can't turn a sum into NaN.
 */
const incomeOf = (waybill: Waybill) => Number(waybill.totalFeightFee) || 0;

/**
 * Returns a vehicle's waybills in the requested period, newest first. Leaves out waybills that were not accepted or are
 * void.
 */
function getCarWaybillsInPeriod(call: Call, carNo?: string) {
  // Both limits are inclusive, and an empty one is ignored. They are compared as text, so they
  // must be written in the same format as `createTime`.
  const { time1 = '', time2 = '' } = call.params;
  // `filter` makes a new array, so the sort below doesn't reorder the shared waybills.
  return call.data.waybills
    .filter((waybill) => waybill.createEnterpriseId === call.enterprise.enterpriseId && waybill.carNo === carNo)
    .filter((waybill) => waybill.status > 0 && waybill.status < 5)
    .filter(({ createTime: time }) => (!time1 || String(time) >= time1) && (!time2 || String(time) <= time2))
    .sort((a, b) => String(b.createTime).localeCompare(String(a.createTime)));
}

/**
 * Waybills 4003, 4002 and 4001 give YDZ400340024001. `findRequestedTrip` splits this text again,
 * so a change to the prefix or to the length of ids must be made there too.
 */
const waybillGroupIdOf = (waybills: Waybill[]) => `YDZ${waybills.map(({ transportId }) => transportId).join('')}`;
/**
 * Groups waybills into trips. If a vehicle has at least three finished waybills, the oldest three are one trip. Every
 * other waybill is its own trip.
 */
function tripsOf(waybills: Waybill[]): Waybill[][] {
  // The waybills must come in newest first, because the last three finished ones are taken as the
  // oldest.
  const oldestFinishedWaybills = waybills.filter(({ status }) => status === 4).slice(-3);
  if (oldestFinishedWaybills.length < 3) return waybills.map((waybill) => [waybill]);
  // The grouped trip goes last, even if an unfinished waybill is older.
  return [
    ...waybills.filter((waybill) => !oldestFinishedWaybills.includes(waybill)).map((waybill) => [waybill]),
    oldestFinishedWaybills,
  ];
}

function toWaybillRow(call: Call, waybill: Waybill) {
  const stops = (waybill.roads ?? []) as Row[];
  // The fleet name stays empty if the vehicle is not among the company's certified ones.
  const car = certifiedCarsOf(call).find(({ carNo }) => carNo === waybill.carNo);
  return {
    transportId: waybill.transportId,
    transportNo: waybill.transportNo,
    carNo: waybill.carNo,
    createTime: waybill.createTime,
    startAddress: placeNameOf(stops[0]),
    endAddress: placeNameOf(stops.at(-1)),
    goodsName: waybill.goodsName,
    netWeight: waybill.weight,
    weightUnit: waybill.freightUnit,
    fleetName: car ? settingsOf(call.data, car).group : '',
    driverList: [{ driverName: waybill.driverName, driverMobile: waybill.driverMobile }],
  };
}

function toTripRow(call: Call, trip: Waybill[]) {
  const waybillStats = trip.map(waybillStatsOf);
  const km = sum(waybillStats.map((stats) => stats.km));
  const litres = sum(waybillStats.map((stats) => stats.litres));
  // Consumption comes from the totals, so long waybills weigh more. 30 litres over 100 km and 96
  // litres over 300 km give 31.5, not the average of 30 and 32.
  const oilConsumption = km ? roundToDecimals((litres * 100) / km) : 0;
  // The first waybill's standard stands for the whole trip. `tripsOf` makes no empty trips, so
  // there is always a first one.
  const standardOilConsumption = waybillStats[0].standardConsumption;
  const rows = trip.map((waybill) => toWaybillRow(call, waybill));
  // A trip with several waybills nests them in `waybillList`, while a single waybill's fields lie
  // directly on the row.
  return {
    ...(trip.length > 1
      ? { recordType: 1, costWaybillGroupId: waybillGroupIdOf(trip), waybillList: rows }
      : { recordType: 2, ...rows[0] }),
    oilConsumption,
    standardOilConsumption,
    oilConsumptionDiffer: km ? (oilConsumption - standardOilConsumption).toFixed(2) : '',
    income: sum(trip.map(incomeOf)),
    expenditure: sum(trip.map((waybill) => totalCostOf(call.data, waybill))),
  };
}

function getVehicleRows(call: Call) {
  // An empty parameter switches its filter off. `coos` is a comma-separated list, and fleet f0
  // stands for all groups, while f1 is the first entry of `fleetGroups`.
  const { carNo = '', coos = '', isDelete = '', fleetId = '' } = call.params;
  return certifiedCarsOf(call)
    .map((car) => ({ car, settings: settingsOf(call.data, car) }))
    .filter(({ car }) => car.carNo.includes(carNo.trim().toUpperCase()))
    .filter(({ car }) => !coos || coos.split(',').includes(String(car.cooperationType ?? 1)))
    .filter(({ settings }) => !isDelete || String(settings.isDelete) === isDelete)
    .filter(({ settings }) => !fleetId || fleetId === 'f0' || fleetId === `f${fleetGroups.indexOf(settings.group) + 1}`)
    .map(({ car, settings }) => {
      // The period limits the waybills, not the vehicles, so a vehicle without waybills still gets
      // a row with zeros.
      const waybills = getCarWaybillsInPeriod(call, car.carNo);
      const waybillStats = waybills.map(waybillStatsOf);
      const km = sum(waybillStats.map((stats) => stats.km));
      const [income, expenditure] = [
        sum(waybills.map(incomeOf)),
        sum(waybills.map((waybill) => totalCostOf(call.data, waybill))),
      ];
      return {
        carNo: car.carNo,
        name: settings.group,
        model: settings.kind === 3 ? '整车' : '牵引车',
        carNum: '',
        drivers: car.driverIds.flatMap((id) => {
          const driver = call.data.people.find(({ userId }) => userId === id);
          return driver ? [{ name: driver.name, mobile: driver.wholeMobile }] : [];
        }),
        waybillCount: tripsOf(waybills).length,
        averageConsumption: km ? roundToDecimals((sum(waybillStats.map((stats) => stats.litres)) * 100) / km) : 0,
        income,
        expenditure,
        grossProfit: roundToDecimals(income - expenditure),
      };
    })
    .sort((a, b) => b.income - a.income);
}

/**
 * Returns the waybills of the requested trip. The app sends `transportNo` for a trip with one waybill, and
 * `costWaybillGroupId` for a trip with several.
 */
function findRequestedTrip(call: Call) {
  const { transportNo, costWaybillGroupId } = call.params;
  // Restricting the search to the caller's company keeps a number or group id from reaching
  // another company's waybills.
  const ownWaybills = call.data.waybills.filter(
    (waybill) => waybill.createEnterpriseId === call.enterprise.enterpriseId,
  );
  // The number takes precedence if both parameters are sent. With neither, no waybill is found.
  if (transportNo) return ownWaybills.filter((waybill) => waybill.transportNo === transportNo);
  // The id of a group contains the ids of its waybills. Those of sample waybills have four digits, and those of new
  // waybills have six.
  return ownWaybills.filter((waybill) =>
    costWaybillGroupId
      ?.slice(3)
      .match(/9\d{5}|\d{4}/g)
      ?.includes(waybill.transportId),
  );
}
/**
 * Gives one list per waybill, which is empty if the waybill has no costs of the requested kind.
 */
const getRequestedCostLists = (call: Call) =>
  findRequestedTrip(call).map((waybill) => getCostsByKind(call.data, waybill)[call.params.parentCode ?? ''] ?? []);

/** The income, fuel consumption and costs of the company's vehicles. */
export const fleetCostHandlers: Handlers = handlersFor('fleet', {
  [routeOf(lists.fleet.pageFleetCarStatics)]: (call) => paginate(getVehicleRows(call), call.params),
  // Sums the rows before paging, so the totals cover all vehicles that match the filters.
  queryFleetCarStaticsTotal(call) {
    const rows = getVehicleRows(call);
    return {
      carNumTotal: rows.length,
      incomeTotal: sum(rows.map(({ income }) => income)),
      expenditureTotal: sum(rows.map(({ expenditure }) => expenditure)),
      grossProfitTotal: sum(rows.map(({ grossProfit }) => grossProfit)),
    };
  },
  // These ids must match those that `getVehicleRows` compares with `fleetId`.
  getFleetSelect: ({ enterprise }) => [
    {
      fleetId: 'f0',
      name: enterprise.entName.slice(0, 4),
      fleetTreeRespons: fleetGroups.map((name, index) => ({ fleetId: `f${index + 1}`, name })),
    },
  ],
  queryGroupAndWaybillOilConsume: (call) =>
    paginate(
      tripsOf(getCarWaybillsInPeriod(call, call.params.carNo)).map((trip) => toTripRow(call, trip)),
      call.params,
    ),
  // Income and expenditure cover the whole period, while `pageInfo` holds just the requested page
  // of trips.
  queryGroupAndWaybillProfit(call) {
    const waybills = getCarWaybillsInPeriod(call, call.params.carNo);
    return {
      income: sum(waybills.map(incomeOf)),
      expenditure: sum(waybills.map((waybill) => totalCostOf(call.data, waybill))),
      pageInfo: paginate(
        tripsOf(waybills).map((trip) => toTripRow(call, trip)),
        call.params,
      ),
    };
  },
  // Joins the costs of all the trip's waybills into one list, whereas the next handler keeps one
  // list per waybill.
  listWayBillCostOilRecord: (call) => ({ detailList: getRequestedCostLists(call).flat() }),
  listGroupOilDetails: (call) => getRequestedCostLists(call).map((list) => ({ list })),
});
