/*
 * Lists delivered waybills and the bills for them, and records payments. Bills have no table of
 * their own: a payment writes a bill object onto each waybill it covers, and lists and details of
 * bills are rebuilt by grouping waybills by bill id. That object alone decides whether a waybill
 * counts as paid. Service fees run through the same functions as freight, with a call from
 * withServiceFeeWaybills and another function for the amount.
 */
import { lists } from '../app/api/tables/lists';

import {
  getCarriedWaybills,
  getWaybillsForOwnSources,
  isDelivered,
  isOngoing,
  serviceFeeOf,
  withServiceFeeWaybills,
} from './carriage';
import { type Data, now, type Row, type Waybill } from './data';
import { type Call, handlersFor, paginate, refuse, routeOf } from './handlers';
import { stateTimesOf } from './receipts';
import { toEnumValue } from './sourceReplies';

/** A freight payment. Waybills of one carrier that were paid together have the same bill. */
type FreightBill = { id: string; time: string; pictures: string };
const billOf = ({ freightBill }: Waybill) => freightBill as FreightBill | undefined;

/**
 * A missing or non-numeric fee counts as 0, so that it can't turn a total into NaN.
 */
const freightOf = ({ totalFeightFee }: Waybill) => Number(totalFeightFee) || 0;
/**
 * Rounds to two decimals to remove floating-point residue: 0.1 + 0.2 gives 0.30000000000000004,
 * which becomes 30 after scaling and rounding, and then 0.3.
 */
const sum = (rows: Waybill[], getAmount: (waybill: Waybill) => number) =>
  Math.round(rows.reduce((total, row) => total + getAmount(row), 0) * 100) / 100;
const companyNameOf = (data: Data, id: unknown) =>
  data.enterprises.find(({ enterpriseId }) => enterpriseId === id)?.entName;

/** Returns 0 before the waybill is finished, 1 while its freight is owed, 2 once it is paid. */
const settlementStateOf = (waybill: Waybill) => (billOf(waybill) ? 2 : waybill.status === 4 ? 1 : 0);

/**
 * Counts the company's vehicles that are on the road for other companies, and its waybills that are not settled yet.
 */
export function getWaybillCounts(companyCall: Parameters<typeof getCarriedWaybills>[0]) {
  // One member with the cargoOwner platform is enough to treat the company as a publisher. It then
  // counts what it owes for its own sources instead of what it is owed as a carrier.
  const isPublisher = companyCall.data.members.some(
    ({ enterpriseId, platform }) => enterpriseId === companyCall.enterprise.enterpriseId && platform === 'cargoOwner',
  );
  const countUnsettled = (call: typeof companyCall) =>
    (isPublisher ? getWaybillsForOwnSources(call) : getCarriedWaybills(call)).filter(
      (waybill) => settlementStateOf(waybill) === 1,
    ).length;
  // Uses the carried waybills for publishers too, and skips waybills without a source.
  const ongoingWaybills = getCarriedWaybills(companyCall).filter((waybill) => waybill.sourceId && isOngoing(waybill));
  return {
    goingWaybillNum: ongoingWaybills.length,
    waitForFreight: countUnsettled(companyCall),
    payforService: countUnsettled(withServiceFeeWaybills(companyCall)),
  };
}

/** Returns when the goods of a delivered waybill arrived. */
export const arrivalTimeOf = (data: Data, waybill: Waybill) => stateTimesOf(data, waybill)[3];

/**
 * Builds the row that waybill lists and bill details share. Freight and service fields are both
 * filled in, so one row shape serves both kinds of list.
 */
function toListRow(data: Data, waybill: Waybill) {
  // The route runs from the first road entry to the last one; with a single entry, both ends are
  // the same.
  const [from, to] = [(waybill.roads as Row[])[0], (waybill.roads as Row[]).at(-1)];
  return {
    waybillId: waybill.waybillId,
    consignEnterpriseName: companyNameOf(data, waybill.custId),
    carryEnterpriseName: companyNameOf(data, waybill.createEnterpriseId),
    freightState: settlementStateOf(waybill),
    serviceState: settlementStateOf(waybill),
    state: { code: settlementStateOf(waybill) },
    carNo: waybill.carNo,
    startCity: from.city,
    startDistrict: from.district,
    endCity: to?.city,
    endDistrict: to?.district,
    netWeight: waybill.weight,
    weightUnit: toEnumValue('weightUnit', waybill.freightUnit === 'Trip' ? 'ton' : waybill.freightUnit),
    freightConsignorPer: waybill.freightConsignorPer,
    freightUnit: toEnumValue('weightUnit', waybill.freightUnit),
    serviceMoney: serviceFeeOf(waybill),
    serviceCost: serviceFeeOf(waybill),
    servicePercentStr: waybill.servicePercentStr,
    freightMoney: freightOf(waybill),
    amount: freightOf(waybill),
    isTax: waybill.isTax,
    createTime: waybill.createTime,
    finishTime: waybill.status === 4 ? arrivalTimeOf(data, waybill) : '',
  };
}

/** Returns the delivered waybills that the caller's company has published or carried. */
function deliveredWaybillsOf(call: Call) {
  // The request decides the role: a company that names itself as the consignor gets the waybills
  // of its own sources. In all other cases, also without this parameter, it gets those it carried.
  const isPublisher = call.params.consignEnterpriseId === call.enterprise.enterpriseId;
  return (isPublisher ? getWaybillsForOwnSources(call) : getCarriedWaybills(call)).filter(isDelivered);
}

/**
 * Each filter is skipped when its parameter is missing. The end day is included by comparing text:
 * an arrival at "18:20" on that day sorts before the day followed by " 24". Both totals cover all
 * matching waybills, not just the returned page.
 */
function listDeliveredWaybills(call: Call) {
  const { freightState, serviceState, startTime, endTime, carryEnterpriseId, consignEnterpriseId } = call.params;
  // The value is text, so "0" is a real filter for unfinished waybills and isn't mistaken for a
  // missing one.
  const state = freightState ?? serviceState;
  const waybills = deliveredWaybillsOf(call)
    .filter((waybill) => !carryEnterpriseId || waybill.createEnterpriseId === carryEnterpriseId)
    .filter((waybill) => !consignEnterpriseId || waybill.custId === consignEnterpriseId)
    .filter((waybill) => !state || String(settlementStateOf(waybill)) === state)
    .filter((waybill) => !startTime || arrivalTimeOf(call.data, waybill) >= startTime)
    .filter((waybill) => !endTime || arrivalTimeOf(call.data, waybill) <= `${endTime} 24`)
    .sort((a, b) => String(b.createTime).localeCompare(String(a.createTime)));
  return {
    waybillAppVOList: paginate(
      waybills.map((waybill) => toListRow(call.data, waybill)),
      call.params,
    ),
    totalFreightMoney: sum(waybills, freightOf),
    totalService: sum(waybills, serviceFeeOf),
  };
}

/**
 * Groups the paid waybills by bill and returns one row for each bill. The filters apply to single
 * waybills before grouping, so a bill's amount is the sum of its waybills that passed them.
 * Without a payee name, the carrier is shown as the payee.
 */
function listBills(call: Call, payeeName: string | undefined, getAmount: (waybill: Waybill) => number) {
  const { startTime, endTime, carryEnterpriseId, consignEnterpriseId } = call.params;
  const waybillsByBill = new Map<string, Waybill[]>();
  for (const waybill of deliveredWaybillsOf(call)) {
    const bill = billOf(waybill);
    if (!bill || (startTime && bill.time < startTime) || (endTime && bill.time > endTime)) continue;
    if (carryEnterpriseId && waybill.createEnterpriseId !== carryEnterpriseId) continue;
    if (consignEnterpriseId && waybill.custId !== consignEnterpriseId) continue;
    waybillsByBill.set(bill.id, [...(waybillsByBill.get(bill.id) ?? []), waybill]);
  }
  // The first waybill can speak for the whole group, because confirmSettlement gives all waybills
  // with the same bill id the same carrier, time and pictures. State 2 is the paid state of
  // settlementStateOf; waybills without a bill were skipped above.
  const rows = [...waybillsByBill.values()].map((waybills) => ({
    id: billOf(waybills[0])?.id,
    enterpriseName: payeeName ?? companyNameOf(call.data, waybills[0].createEnterpriseId),
    enterpriseNamePay: companyNameOf(call.data, waybills[0].custId),
    amount: sum(waybills, getAmount),
    state: { code: 2 },
    settlementTime: billOf(waybills[0])?.time,
  }));
  rows.sort((a, b) => String(b.settlementTime).localeCompare(String(a.settlementTime)));
  return { list: paginate(rows, call.params), amount: sum([...waybillsByBill.values()].flat(), getAmount) };
}

/**
 * Returns the waybills of a bill. They are visible to the company that paid the bill, and to the company that received
 * the money.
 */
const waybillsOfBill = (call: Call) =>
  [...new Set([...getWaybillsForOwnSources(call), ...getCarriedWaybills(call)])].filter(
    (waybill) => billOf(waybill)?.id === call.params.id,
  );
function getBillDetail(call: Call, getAmount: (waybill: Waybill) => number) {
  const waybills = waybillsOfBill(call);
  // An unknown bill and a bill between other companies get the same answer, since waybillsOfBill
  // looks only at the caller's waybills.
  if (!waybills.length) refuse('没有这张账单');
  const rows = waybills.map((waybill) => toListRow(call.data, waybill));
  return { list: paginate(rows, call.params), amount: sum(waybills, getAmount) };
}

/**
 * Starts from the companies rather than the waybills, so a company with many waybills still
 * appears once.
 */
const companiesOf = (call: Call, waybills: Waybill[], field: 'custId' | 'createEnterpriseId') =>
  call.data.enterprises
    .filter(({ enterpriseId }) => waybills.some((waybill) => waybill[field] === enterpriseId))
    .map(({ enterpriseId, entName }) => ({ enterpriseId, enterpriseName: entName }));

/** Returns the waybills that a publisher wants to pay for. Each can only be paid once. */
function findSelectedWaybills(call: Call) {
  const { waybillIds } = call.body as { waybillIds: string[] };
  const waybills = getWaybillsForOwnSources(call).filter(({ waybillId }) => waybillIds.includes(String(waybillId)));
  // Unknown ids and waybills of other publishers leave fewer matches than ids. So does a repeated
  // id: three ids with one of them twice match two waybills, and the request is refused.
  if (waybills.length !== waybillIds.length) refuse('没有这张运单');
  // A single unfinished or already paid waybill refuses the whole selection, so a payment is never
  // recorded for part of it.
  return waybills.every((waybill) => settlementStateOf(waybill) === 1)
    ? waybills
    : refuse('所选运单中有不能结算的运单');
}

/** What publishers owe and have paid for the waybills of their sources. */
export const settlementHandlers = handlersFor('supply', {
  [routeOf(lists.supply.queryWaybillFreight)]: listDeliveredWaybills,
  [routeOf(lists.supply.queryWaybillService)]: (call) => listDeliveredWaybills(withServiceFeeWaybills(call)),
  [routeOf(lists.supply.pageWaybillFreightBill)]: (call) => listBills(call, undefined, freightOf),
  [routeOf(lists.supply.pageWaybillServiceBill)]: (call) =>
    listBills(withServiceFeeWaybills(call), 'Tarnvik平台', serviceFeeOf),
  [routeOf(lists.supply.waybillsOfFreightBill)]: (call) => getBillDetail(call, freightOf),
  [routeOf(lists.supply.waybillsOfServiceBill)]: (call) => getBillDetail(withServiceFeeWaybills(call), serviceFeeOf),
  queryCarryEnterpriseId: (call) => companiesOf(call, getWaybillsForOwnSources(call), 'createEnterpriseId'),
  queryConsignEnterprise: (call) => companiesOf(call, getCarriedWaybills(call), 'custId'),
  // Only previews the total. It makes the same checks as confirmSettlement but changes nothing.
  applySettlement: (call) => ({ freightTotal: sum(findSelectedWaybills(call), freightOf) }),
  confirmSettlement(call) {
    const { payPicId: pictures } = call.params;
    if (!pictures) return refuse('请上传付款凭证');
    // Drawn once, so that all bills of this payment share the same time and the same start of
    // their id.
    const [id, time] = [call.data.nextId(), now()];
    // The selection is checked in full before the first pass of the loop, so the bills written
    // here can't affect that check.
    for (const waybill of findSelectedWaybills(call)) {
      // Adding the carrier's id makes one bill per carrier. With id 31, two waybills of carrier 7
      // get bill "317", and one of carrier 9 gets "319".
      const bill: FreightBill = { id: id + String(waybill.createEnterpriseId), time, pictures };
      // Moves the waybill from state 1 to 2, which is why paying for it again is refused.
      waybill.freightBill = bill;
    }
  },
  // All waybills of a bill hold the same pictures, so the first is enough. An unknown bill gives
  // an empty value instead of a refusal.
  getPayPicById: (call) => ({ payPicId: (waybillsOfBill(call)[0] && billOf(waybillsOfBill(call)[0])?.pictures) ?? '' }),
});
