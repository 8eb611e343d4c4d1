/*
 * Answers requests about cargo transport: the waybills and cargo sources that concern the caller's
 * company, its vehicles, and the refund of deposits. The list handlers select records by the
 * caller's enterpriseId, narrow them by the request's params, and pass the result to paginate. A
 * waybill connects two companies: custId is compared with the caller to find the publisher's side,
 * createEnterpriseId to find the carrier's side. Replies are computed anew from call.data for each
 * request. The deposit refund is the exception that writes to a waybill, and the refund details
 * can be queried only after it has set refundTime.
 */
import dayjs from 'dayjs';

import { lists } from '../app/api/tables/lists';

import { now, type Row, type Source, type Waybill } from './data';
import { type Call, containsText, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { toEnumValue, toSourceReply, truckFieldsOf } from './sourceReplies';

/**
 * The index is the waybill's status code, 0 to 5. statusCountFields uses the same order, so a
 * change in one array needs the same change in the other.
 */
const stateNames = ['待接单', '待装货', '运输中', '已送达', '已完成', '已作废'];
const statusCountFields = ['noWaybill', 'waitLoading', 'transport', 'delivered', 'finish', 'invalid'];
const receiptStateNames = ['', '待上传', '待审核', '已拒绝', '已通过'];

/**
 * Accepts null and undefined, for which it returns undefined, so callers supply their own default
 * with `?? 0`.
 */
const codeOf = (value: unknown) => (value as { code?: number } | null)?.code;
/**
 * Returns the city and the district of a place. Leaves out prefectures, because their names are long and the district
 * is clear without them.
 */
export const placeNameOf = ({ city = '', district = '' }: Row = {}) =>
  `${String(city).length > 4 ? '' : String(city)}${String(district)}`;

/**
 * Whether a waybill belongs to a publisher's cargo source. Other waybills belong to orders of the vehicle's own
 * company.
 */
const isFromSource = ({ waybillType }: Waybill) => Number(waybillType) > 2;
/**
 * Requires no more than the data and the company, so that code without a complete Call can use the
 * selections below.
 */
type CompanyCall = Pick<Call, 'data'> & { enterprise: { enterpriseId?: string } };
/**
 * Returns the stored waybill objects themselves, not copies. The deposit refund relies on this
 * when it changes the waybill that it found.
 */
export const getWaybillsForOwnSources = ({ data, enterprise: { enterpriseId } }: CompanyCall) =>
  data.waybills.filter((waybill) => isFromSource(waybill) && waybill.custId === enterpriseId);
export const getCarriedWaybills = ({ data, enterprise: { enterpriseId } }: CompanyCall) =>
  data.waybills.filter((waybill) => isFromSource(waybill) && waybill.createEnterpriseId === enterpriseId);

/** The id of the company that pays the platform's service fee for a waybill, or undefined if there is no fee. */
const feePayerIdOf = ({ servicefeePayer, custId, createEnterpriseId }: Waybill) =>
  [undefined, custId, createEnterpriseId][codeOf(servicefeePayer) ?? 0];
/**
 * The fee is 3 % of the freight, rounded to cents. For a freight of 3717.25, 3717.25 * 3 =
 * 11151.75 is rounded to 11152, which gives 111.52. Payer code 1 selects custId and 2 selects
 * createEnterpriseId; a missing code or 0 selects nobody, so the fee is 0.
 */
export const serviceFeeOf = (waybill: Waybill) =>
  feePayerIdOf(waybill) ? Math.round(Number(waybill.totalFeightFee) * 3) / 100 : 0;
/** Returns the same call, but only with the waybills for which the caller's company pays the service fee. */
export const withServiceFeeWaybills = <T extends CompanyCall>(call: T): T => {
  const waybills = call.data.waybills.filter((waybill) => feePayerIdOf(waybill) === call.enterprise.enterpriseId);
  // The call and its data are shallow copies, so the caller's own list keeps its full length. The
  // waybill objects are still shared with it.
  return { ...call, data: { ...call.data, waybills } };
};

/**
 * Replaces the numeric status by an object with code and name, so code that compares status
 * numbers has to run before this. The first and the last road give the two addresses, and a
 * waybill with a single road gets the same address twice. Status 4 becomes 6 in appWaybillStatus,
 * while the others keep their number.
 */
function toListRow(waybill: Waybill) {
  const roads = (waybill.roads ?? []) as Row[];
  const { freightUnit, transportId, totalFeightFee } = waybill;
  return {
    ...waybill,
    roads: undefined,
    id: transportId,
    applyId: `tk${transportId}`,
    enterpriseId: waybill.createEnterpriseId,
    createrName: waybill.businessName,
    status: { code: waybill.status, name: stateNames[waybill.status] },
    appWaybillStatus: { code: waybill.status === 4 ? 6 : waybill.status },
    receiptState: { code: codeOf(waybill.receiptState), name: receiptStateNames[codeOf(waybill.receiptState) ?? 0] },
    startAddress: placeNameOf(roads[0]),
    endAddress: placeNameOf(roads.at(-1)),
    freightUnit: toEnumValue('weightUnit', freightUnit),
    amount: totalFeightFee,
    freightDriverPer: waybill.freightConsignorPer,
    serviceCost: serviceFeeOf(waybill),
    bizCodes: waybill.trailerCarNo ? ['半挂'] : [],
  };
}

/**
 * Times are compared as text, which is chronological only while they share one format that runs
 * from the year down to smaller units. An empty bound doesn't limit the range. The carNo parameter
 * also matches driver names. The newest waybills come first, and because filter has already made a
 * new array, sorting leaves the order of the stored data alone.
 */
function filterWaybills(waybills: Waybill[], { params }: Call) {
  const { startTime = '', endTime = '', carNo = '', receiptState = '' } = params;
  const companyName = params.carrierEnterpriseName ?? params.enterpriseName;
  return waybills
    .filter(({ createTime }) => String(createTime) >= startTime && (!endTime || String(createTime) <= endTime))
    .filter((waybill) => containsText(waybill.carNo, carNo) || containsText(waybill.driverName, carNo))
    .filter(
      (waybill) =>
        containsText(waybill.businessName, params.createrName) && containsText(waybill.enterpriseName, companyName),
    )
    .filter((waybill) => !receiptState || String(codeOf(waybill.receiptState)) === receiptState)
    .sort((a, b) => String(b.createTime).localeCompare(String(a.createTime)));
}

/**
 * `states` is a comma-separated list of codes: '1,2' keeps the waybills with status 1 or 2, and an
 * empty string keeps all.
 */
const getRowsInStates = (rows: Waybill[], states = '') =>
  rows.filter(({ status }) => !states || states.split(',').includes(String(status))).map(toListRow);

/**
 * The counts and the total include every waybill that passes the search filters, whatever status
 * is requested. Otherwise, choosing one status would set the counts of the others to 0.
 */
function listWaybillsForOwnSources(call: Call) {
  const waybills = filterWaybills(getWaybillsForOwnSources(call), call);
  const counts = statusCountFields.map((field, code) => [
    field,
    waybills.filter(({ status }) => status === code).length,
  ]);
  // The requested status is applied here for the first time, so it limits the page but not the
  // counts above.
  const pageInfo = paginate(getRowsInStates(waybills, call.params.status), call.params);
  return { total: waybills.length, ...Object.fromEntries(counts), pageInfo };
}

/** Returns the waybills of one source. Its publisher sees all of them, and each carrier only its own. */
function waybillsOfSource(call: Call) {
  // A company that carries its own source gets the same waybill from both selections. They return
  // the same object, so the Set removes the duplicate.
  const { sourceId } = call.params;
  const visibleWaybills = [...new Set([...getWaybillsForOwnSources(call), ...getCarriedWaybills(call)])];
  return visibleWaybills.filter((waybill) => waybill.sourceId === sourceId);
}

/**
 * Status 3 counts as delivered and as ongoing at the same time; 4 is delivered but no longer
 * ongoing, and 5 is neither.
 */
export const isDelivered = ({ status }: Waybill) => status === 3 || status === 4;
export const isOngoing = ({ status }: Waybill) => status < 4;
/**
 * Whether the caller's company transports the cargo of a source. This stays true after the company has voided its only
 * waybill for the source.
 */
const isCarrierOf = (call: Call, { id, forwardingPrices, registeredCars }: Source) =>
  Boolean(forwardingPrices?.[call.enterprise.enterpriseId]) ||
  registeredCars.some(({ enterpriseId }) => enterpriseId === call.enterprise.enterpriseId) ||
  getCarriedWaybills(call).some(({ sourceId }) => sourceId === id);

/**
 * Describes a source from the caller's view: its status is 2 while the company still has work and
 * 1 afterwards, whatever the source's own status is. With waybills in states 3 and 4, one is
 * ongoing, so the result is 2. Once both are in state 4, it is 1, unless the source has status 4
 * and the company has forwarding prices for it. A company without waybills keeps the createTime of
 * the source.
 */
function toCarriedSource(call: Call, source: Source) {
  const ownWaybills = getCarriedWaybills(call).filter(({ sourceId }) => sourceId === source.id);
  const ongoingCount = ownWaybills.filter(isOngoing).length;
  const { forwardingPrices, orderSourceAddressRespons: places } = source;
  const prices = forwardingPrices?.[call.enterprise.enterpriseId];
  // After its last delivery, a company has no more work with an open source, unless it has forwarded the source.
  const isWaitingForVehicles = source.status === 4 && (Boolean(prices) || !ownWaybills.some(isDelivered));
  const sourceReply = toSourceReply(call.data, source);
  return {
    ...sourceReply,
    // The time when the company took on its first load.
    createTime: ownWaybills.map(({ createTime }) => String(createTime)).sort()[0] ?? sourceReply.createTime,
    ...prices,
    ...truckFieldsOf(source),
    startAddress: placeNameOf(places[0]),
    endAddress: placeNameOf(places.at(-1)),
    status: ongoingCount || isWaitingForVehicles ? 2 : 1,
    waitWaybillNum: ongoingCount,
    forwardSourceId: prices ? `zf${source.id}` : '',
  };
}

/**
 * The rows are converted before they are filtered, because status, createTime, the addresses and
 * forwardSourceId get their caller-specific values in toCarriedSource. For isForward, '1' keeps
 * forwarded sources, any other non-empty value keeps the rest, and an empty one keeps both.
 */
function listCarriedSources(call: Call) {
  const { data, params } = call;
  const { status = '', isForward = '', cyTime1 = '', cyTime2 = '' } = params;
  const rows = data.sources
    .filter((source) => isCarrierOf(call, source))
    .map((source) => toCarriedSource(call, source))
    .filter((source) => !status || String(source.status) === status)
    .filter((source) => !isForward || Boolean(source.forwardSourceId) === (isForward === '1'))
    .filter(({ createTime }) => createTime >= cyTime1 && (!cyTime2 || createTime <= cyTime2))
    .filter(
      (source) =>
        containsText(source.startAddress, params.startAddress) && containsText(source.endAddress, params.endAddress),
    )
    .filter((source) => containsText(source.enterpriseName, params.enterpriseTy))
    .filter((source) => containsText((source as Row).goodsTypeName, params.goodsName));
  return paginate(rows, params);
}

/**
 * Searches only the sources of the caller's company, so a carrier can't find the deposit here. A
 * missing deposit or one of 0 counts as none.
 */
const findWaybillWithDeposit = (call: Call, isMatch: (waybill: Waybill) => boolean) =>
  getWaybillsForOwnSources(call).find((waybill) => isMatch(waybill) && Number(waybill.deposit)) ??
  refuse('没有这笔订金');

const cooperationNames: Record<string, string> = { 1: '自营', 2: '建档', 3: '加盟', 5: '临时' };
function listVehicles(call: Call) {
  const { data, enterprise, params } = call;
  const cooperationTypes = (params.coos ?? '').split(',').filter(Boolean);
  const vehicles = data.cars
    .filter(({ enterpriseId }) => enterpriseId === enterprise.enterpriseId)
    .map((car) => {
      // A car without a cooperation type is treated as type 1, and is therefore included in the
      // `self` count.
      const code = car.cooperationType ?? 1;
      // An ID without a matching person gives undefined here, which the flatMap below drops from
      // the drivers.
      const people = car.driverIds.map((id) => data.people.find(({ userId }) => userId === id));
      return {
        id: car.carId,
        carNo: car.carNo,
        coo: { code, name: cooperationNames[code] },
        carType: car.trailerNo ? 1 : 3,
        trailerNo: car.trailerNo,
        trailerType: car.trailerNo ? '平板' : '',
        carTypes: { code: car.trailerNo ? 1 : 3 },
        bizCodeToName: (car.trailerNo ? ['牵引车', '平板', '13米'] : ['整车', '9.6米']).map((name) => ({ name })),
        drivers: people.flatMap((person) => (person ? [{ name: person.name, mobile: person.wholeMobile }] : [])),
      };
    });
  // Joins the plate with the names and phone numbers of the drivers, so that one search text can
  // match any of them.
  const rows = vehicles
    .filter(({ carNo, drivers }) => containsText([carNo, ...drivers.flatMap(Object.values)].join(), params.carNo))
    .filter(({ coo }) => !cooperationTypes.length || cooperationTypes.includes(String(coo.code)))
    .filter(({ trailerType }) => !params.trailerType || params.trailerType.split(',').includes(trailerType));
  // Counts the company's vehicles before the search filters. Types other than 1 and 3 are part of
  // the total but of neither count, so self + out can be less than total.
  const count = (code: number) => vehicles.filter(({ coo }) => coo.code === code).length;
  return { total: vehicles.length, self: count(1), out: count(3), pageInfo: paginate(rows, params) };
}

/** For carriers, the sources whose cargo they transport. For publishers, the waybills for their sources. */
export const carriageHandlers: Handlers = {
  ...handlersFor('supply', {
    [routeOf(lists.supply.pageCyOrderSource)]: listCarriedSources,
    [routeOf(lists.supply.pageSourceOrderWaybillByPublishEnterprise)]: listWaybillsForOwnSources,
    [routeOf(lists.supply.pageSourceOrderWaybill)]: (call) =>
      paginate(getRowsInStates(filterWaybills(waybillsOfSource(call), call), call.params.status), call.params),
    // The ID is the name itself, the same kind of value that listVehicles compares with its
    // trailerType parameter.
    queryTrailerType: () => ['平板', '高栏', '厢式', '自卸', '罐车'].map((name) => ({ id: name, name })),
    queryCyOrderSourceDetailById(call) {
      const source = call.data.sources.find(({ id }) => id === call.params.id) ?? refuse('没有这个货源');
      if (!isCarrierOf(call, source)) refuse('贵公司没有承运该货源');
      // Takes the status from toCarriedSource, so that the detail page and the list agree on it.
      return { ...toSourceReply(call.data, source), status: toCarriedSource(call, source).status };
    },
    // Gives one line of text per vehicle, with plate, driver and phone number separated by spaces.
    // Voided waybills, which have status 5, are left out.
    waybillDataCopy(call) {
      const rows = getCarriedWaybills(call).filter(
        (waybill) => waybill.sourceId === call.params.id && waybill.status < 5,
      );
      if (!rows.length) refuse('该货源暂无承运车辆');
      return rows
        .map(({ carNo, driverName, driverMobile }) => [carNo, driverName, driverMobile].map(String).join(' '))
        .join('\n');
    },
    // The applyId is the transportId with the prefix that toListRow adds, such as tk7404 for
    // waybill 7404. The refund needs deposit status 1 and sets 2, so a second request for the same
    // deposit is refused.
    depositRefund(call) {
      const waybill = findWaybillWithDeposit(call, ({ transportId }) => `tk${transportId}` === call.params.applyId);
      if (codeOf(waybill.depositStatus) !== 1) refuse('该订金不能退还');
      Object.assign(waybill, { depositStatus: { code: 2, name: '已退还' }, refundTime: now() });
    },
    queryDepositBackDetail(call) {
      const { deposit, refundTime, transportId } = findWaybillWithDeposit(
        call,
        (waybill) => waybill.transportId === call.params.transportId && Boolean(waybill.refundTime),
      );
      // The order numbers are derived from the refund day and the transportId, so repeated queries
      // for a waybill return the same ones.
      const day = dayjs(String(refundTime)).format('YYYYMMDD');
      return {
        deposit,
        refundAmount: deposit,
        createTime: refundTime,
        finalSuccessTime: refundTime,
        businessOrderNo: `DJ${day}${transportId}`,
        channelOrderNo: `5030${day}${transportId}01`,
        channelTransactionNo: `4200${day}${transportId}88`,
      };
    },
  }),
  ...handlersFor('fleet', {
    [routeOf(lists.fleet.pageEntCarTrans)]: listVehicles,
  }),
};
