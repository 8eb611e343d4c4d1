import { lists } from '../app/api/tables/lists';

import {
  carriedWaybills,
  isDelivered,
  isOngoing,
  publishedWaybills,
  serviceFeeOf,
  withOwnFeeWaybills,
} from './carriage';
import { type Data, now, type Row, type Waybill } from './data';
import { type Call, handlersFor, paginate, refuse, routeOf } from './handlers';
import { enumValue } from './sourceReplies';

/** A freight payment. Waybills of one carrier that were paid together have the same bill. */
type Bill = { id: string; time: string; pictures: string };
const billOf = ({ freightBill }: Waybill) => freightBill as Bill | undefined;

const freightOf = ({ totalFeightFee }: Waybill) => Number(totalFeightFee) || 0;
const sum = (rows: Waybill[], valueOf: (waybill: Waybill) => number) =>
  Math.round(rows.reduce((total, row) => total + valueOf(row), 0) * 100) / 100;
const nameOf = (data: Data, id: unknown) => data.enterprises.find(({ enterpriseId }) => enterpriseId === id)?.entName;

/** Returns 0 before the waybill is finished, 1 while its freight is owed, 2 once it is paid. */
const stateOf = (waybill: Waybill) => (billOf(waybill) ? 2 : waybill.status === 4 ? 1 : 0);

/**
 * Counts the company's vehicles that are on the road for other companies, and its waybills that are not settled yet.
 */
export function openWaybillCounts(company: Parameters<typeof carriedWaybills>[0]) {
  const isPublisher = company.data.members.some(
    ({ enterpriseId, platform }) => enterpriseId === company.enterprise.enterpriseId && platform === 'cargoOwner',
  );
  const unsettledOf = (payer: typeof company) =>
    (isPublisher ? publishedWaybills(payer) : carriedWaybills(payer)).filter((waybill) => stateOf(waybill) === 1)
      .length;
  const going = carriedWaybills(company).filter((waybill) => waybill.sourceId && isOngoing(waybill));
  return {
    goingWaybillNum: going.length,
    waitForFreight: unsettledOf(company),
    payforService: unsettledOf(withOwnFeeWaybills(company)),
  };
}

/** Returns when the goods of a delivered waybill arrived: the time of the driver's last report. */
export function arrivalTimeOf({ receipts }: Data, { transportId, createTime, loadingEndTime }: Waybill) {
  // Reports of sample waybills carry the waybill's creation time. Use the end of the loading period instead.
  const reported = receipts.get(transportId)?.at(-1)?.createTime ?? '';
  return reported > String(createTime) ? reported : String(loadingEndTime);
}

function rowOf(data: Data, waybill: Waybill) {
  const [from, to] = [(waybill.roads as Row[])[0], (waybill.roads as Row[]).at(-1)];
  return {
    waybillId: waybill.waybillId,
    consignEnterpriseName: nameOf(data, waybill.custId),
    carryEnterpriseName: nameOf(data, waybill.createEnterpriseId),
    freightState: stateOf(waybill),
    serviceState: stateOf(waybill),
    state: { code: stateOf(waybill) },
    carNo: waybill.carNo,
    startCity: from.city,
    startDistrict: from.district,
    endCity: to?.city,
    endDistrict: to?.district,
    netWeight: waybill.weight,
    weightUnit: enumValue('weightUnit', waybill.freightUnit === 'Trip' ? 'ton' : waybill.freightUnit),
    freightConsignorPer: waybill.freightConsignorPer,
    freightUnit: enumValue('weightUnit', waybill.freightUnit),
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
function ownOf(call: Call) {
  const isPublisher = call.params.consignEnterpriseId === call.enterprise.enterpriseId;
  return (isPublisher ? publishedWaybills(call) : carriedWaybills(call)).filter(isDelivered);
}

function costs(call: Call) {
  const { freightState, serviceState, startTime, endTime, carryEnterpriseId, consignEnterpriseId } = call.params;
  const state = freightState ?? serviceState;
  const found = ownOf(call)
    .filter((waybill) => !carryEnterpriseId || waybill.createEnterpriseId === carryEnterpriseId)
    .filter((waybill) => !consignEnterpriseId || waybill.custId === consignEnterpriseId)
    .filter((waybill) => !state || String(stateOf(waybill)) === state)
    .filter((waybill) => !startTime || arrivalTimeOf(call.data, waybill) >= startTime)
    .filter((waybill) => !endTime || arrivalTimeOf(call.data, waybill) <= `${endTime} 24`)
    .sort((a, b) => String(b.createTime).localeCompare(String(a.createTime)));
  return {
    waybillAppVOList: paginate(
      found.map((waybill) => rowOf(call.data, waybill)),
      call.params,
    ),
    totalFreightMoney: sum(found, freightOf),
    totalService: sum(found, serviceFeeOf),
  };
}

function bills(call: Call, payee: string | undefined, valueOf: (waybill: Waybill) => number) {
  const { startTime, endTime, carryEnterpriseId, consignEnterpriseId } = call.params;
  const groups = new Map<string, Waybill[]>();
  for (const one of ownOf(call)) {
    const bill = billOf(one);
    if (!bill || (startTime && bill.time < startTime) || (endTime && bill.time > endTime)) continue;
    if (carryEnterpriseId && one.createEnterpriseId !== carryEnterpriseId) continue;
    if (consignEnterpriseId && one.custId !== consignEnterpriseId) continue;
    groups.set(bill.id, [...(groups.get(bill.id) ?? []), one]);
  }
  const rows = [...groups.values()].map((waybills) => ({
    id: billOf(waybills[0])?.id,
    enterpriseName: payee ?? nameOf(call.data, waybills[0].createEnterpriseId),
    enterpriseNamePay: nameOf(call.data, waybills[0].custId),
    amount: sum(waybills, valueOf),
    state: { code: 2 },
    settlementTime: billOf(waybills[0])?.time,
  }));
  rows.sort((a, b) => String(b.settlementTime).localeCompare(String(a.settlementTime)));
  return { list: paginate(rows, call.params), amount: sum([...groups.values()].flat(), valueOf) };
}

/**
 * Returns the waybills of a bill. They are visible to the company that paid the bill, and to the company that received
 * the money.
 */
const billed = (call: Call) =>
  [...new Set([...publishedWaybills(call), ...carriedWaybills(call)])].filter(
    (waybill) => billOf(waybill)?.id === call.params.id,
  );
function billDetail(call: Call, valueOf: (waybill: Waybill) => number) {
  const found = billed(call);
  if (!found.length) refuse('没有这张账单');
  const rows = found.map((waybill) => rowOf(call.data, waybill));
  return { list: paginate(rows, call.params), amount: sum(found, valueOf) };
}

const parties = (call: Call, waybills: Waybill[], field: 'custId' | 'createEnterpriseId') =>
  call.data.enterprises
    .filter(({ enterpriseId }) => waybills.some((waybill) => waybill[field] === enterpriseId))
    .map(({ enterpriseId, entName }) => ({ enterpriseId, enterpriseName: entName }));

/** Returns the waybills that a publisher wants to pay for. Each can only be paid once. */
function payable(call: Call) {
  const { waybillIds } = call.body as { waybillIds: string[] };
  const found = publishedWaybills(call).filter(({ waybillId }) => waybillIds.includes(String(waybillId)));
  if (found.length !== waybillIds.length) refuse('没有这张运单');
  return found.every((waybill) => stateOf(waybill) === 1) ? found : refuse('所选运单中有不能结算的运单');
}

/** What publishers owe and have paid for the waybills of their sources. */
export const settlement = handlersFor('supply', {
  [routeOf(lists.supply.queryWaybillFreight)]: costs,
  [routeOf(lists.supply.queryWaybillService)]: (call) => costs(withOwnFeeWaybills(call)),
  [routeOf(lists.supply.pageWaybillFreightBill)]: (call) => bills(call, undefined, freightOf),
  [routeOf(lists.supply.pageWaybillServiceBill)]: (call) =>
    bills(withOwnFeeWaybills(call), 'Tarnvik平台', serviceFeeOf),
  [routeOf(lists.supply.waybillsOfFreightBill)]: (call) => billDetail(call, freightOf),
  [routeOf(lists.supply.waybillsOfServiceBill)]: (call) => billDetail(withOwnFeeWaybills(call), serviceFeeOf),
  queryCarryEnterpriseId: (call) => parties(call, publishedWaybills(call), 'createEnterpriseId'),
  queryConsignEnterprise: (call) => parties(call, carriedWaybills(call), 'custId'),
  applySettlement: (call) => ({ freightTotal: sum(payable(call), freightOf) }),
  confirmSettlement(call) {
    const { payPicId: pictures } = call.params;
    if (!pictures) return refuse('请上传付款凭证');
    const [id, time] = [call.data.nextId(), now()];
    for (const waybill of payable(call)) {
      const bill: Bill = { id: id + String(waybill.createEnterpriseId), time, pictures };
      waybill.freightBill = bill;
    }
  },
  getPayPicById: (call) => ({ payPicId: (billed(call)[0] && billOf(billed(call)[0])?.pictures) ?? '' }),
});
