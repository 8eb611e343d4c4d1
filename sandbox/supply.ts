/*
 * Serves drivers with their certification, vehicles and waybills, and companies with home page
 * figures and exception reports. A driver's waybill starts at status 0, accepting sets 1, and
 * cancelling is possible up to that point. Accepting, cancelling and auditing look up the record,
 * check its status and only then change it in place, so a refused request leaves it as it was.
 * Replies are built as new objects, which allows fields to be hidden or renamed without touching
 * the stored rows.
 */
import { lists } from '../app/api/tables/lists';

import { requireCertification } from './certification';
import { type Car, type ExceptionReport, now } from './data';
import { toDriverWaybill } from './driverWaybills';
import { type Call, handlersFor, paginate, refuse, routeOf } from './handlers';
import { reportedPointsOf } from './receipts';
import { isCarAccepted } from './registering';
import { getWaybillCounts } from './settlement';
import { countRemainingCars } from './sourceReplies';
import { voidWaybill } from './voidWaybill';

/**
 * Requires the caller to be the waybill's driver, so accepting and cancelling cannot reach another
 * driver's waybill.
 */
const waybillOf = ({ data, caller, params }: Call) =>
  data.waybills.find(({ transportId, driverId }) => transportId === params.transportId && driverId === caller.userId) ??
  refuse('没有这张运单');

const exceptionReportsOf = ({ data, enterprise: { enterpriseId } }: Call) =>
  data.exceptionReports.filter((report) => report.enterpriseId === enterpriseId);

export const supplyHandlers = handlersFor('supply', {
  unitList: () =>
    Object.entries({ ton: '吨', kg: '千克', piece: '件', square: '方', Trip: '车' }).map(([code, name]) => ({
      code,
      name,
    })),
  listDepositSourceEnterpriseId: () => ['2002'],
  // Mixes two scopes: drivers and open sources are counted over all companies, `sourceTotal` only
  // for the caller's. Three people with certification state 2 give a `platDriverNum` of 12863.
  getStatisticsLogisticsHome: ({ data, enterpriseId }) => ({
    platDriverNum: 12860 + data.people.filter(({ certificationState }) => certificationState === 2).length,
    waitGetSourceNum: data.sources.filter((source) => source.status === 4 && countRemainingCars(source)).length,
    ...getWaybillCounts({ data, enterprise: { enterpriseId } }),
    sourceTotal: data.sources.filter((source) => source.enterpriseId === enterpriseId).length,
  }),

  // The driver's certification, vehicles and position in the dispatch queue
  getDriverCer({ data, caller }) {
    const documents = data.driverDocuments.find(({ userId }) => userId === caller.userId);
    const enterprise = data.enterprises.find(({ enterpriseId }) => enterpriseId === documents?.enterpriseId);
    // Any certification state other than 2 is reported as 0. Company name and reason stay
    // undefined for a driver without documents.
    return { state: caller.certificationState === 2 ? 2 : 0, entName: enterprise?.entName, reason: documents?.reason };
  },
  myCarList({ data, caller, params }) {
    const source = data.sources.find(({ id }) => id === params.sourceId);
    // Without a matching source, all the driver's cars are listed; with one, only those it
    // accepts. The list of driver ids is taken out of the reply, and a trailer number such as '88'
    // yields the id 't-88'.
    return data.cars
      .filter((car) => car.driverIds.includes(caller.userId) && (!source || isCarAccepted(source, car)))
      .map(({ driverIds: _, ...car }) => ({
        ...car,
        trailerId: car.trailerNo && `t-${car.trailerNo}`,
        enterpriseName: data.enterprises.find(({ enterpriseId }) => enterpriseId === car.enterpriseId)?.entName,
      }));
  },
  getCarProgress({ data, caller, params }) {
    // Someone who owns a car without driving it may follow its progress too.
    const canSeeCar = ({ driverIds, ownerId }: Car) => driverIds.includes(caller.userId) || ownerId === caller.userId;
    const car = data.cars.find((other) => other.carId === params.carId && canSeeCar(other)) ?? refuse('没有这辆车');
    // The state of an owner's vehicle: 1 = waiting for its contract, 3 = has a contract.
    const contractState = car.contractNo ? 3 : 1;
    const reason = data.carDocuments.find(({ carId }) => carId === car.carId)?.reason;
    // The car is spread last, so its own fields replace the ones before it that have the same
    // name. Only the owner gets the contract state; a driver gets 0.
    return { certificationState: 2, state: car.ownerId === caller.userId ? contractState : 0, reason, ...car };
  },
  // `indexOf` gives -1 for a driver who is not queued, which becomes 0, the same as for the first
  // in the queue.
  getPosition: ({ data, caller }) => Math.max(0, data.queuedDriverIds.indexOf(caller.userId)),

  // The driver's waybills
  queryWaybillList: ({ data, caller }) =>
    data.waybills
      .filter(({ driverId, status }) => driverId === caller.userId && status < 4)
      // For a delivered waybill, there is nothing left to report.
      .map((waybill) => toDriverWaybill(waybill.status === 3 ? { ...waybill, loadingStatus: 0 } : waybill)),
  acceptWaybill(call) {
    const waybill = waybillOf(call);
    if (waybill.status !== 0) refuse('该运单已接单');
    // Must come before the waybill is changed, so that a refusal here leaves it unaccepted.
    requireCertification(call);
    const driverCar = call.data.cars.find(({ driverIds }) => driverIds.includes(call.caller.userId));
    // A plate already on the waybill wins. `||` also replaces an empty one, with the first car
    // that the driver may drive.
    const carNo = waybill.carNo || driverCar?.carNo;
    Object.assign(waybill, { carNo, status: 1, driverStatus: { code: 2, name: '已接单' } });
  },
  cancelWaybill(call) {
    const waybill = waybillOf(call);
    // Statuses 0 and 1 can be cancelled, that is, before and after accepting.
    if (waybill.status > 1) refuse('该运单已装货，不能取消');
    voidWaybill(call.data, waybill);
  },
  // sic
  getTransportDetaill({ caller, data, params }) {
    // Looks up by transport id alone, because companies open this page as well as the driver. Who
    // is asking decides below which price is shown.
    const waybill = caller && data.waybills.find(({ transportId }) => transportId === params.transportId);
    if (!waybill) return refuse('没有这张运单');
    const { transportNo, goodsName, weight, freightUnit } = waybill;
    const renamedFields = {
      waybillNo: transportNo,
      goodsTypeName: goodsName,
      netWeight: weight,
      weightUnit: freightUnit,
    };
    // Companies settle with each other at the publisher's price, so `freightDriverPer` contains this price for them.
    const visibleWaybill =
      waybill.driverId === caller.userId
        ? toDriverWaybill(waybill)
        : { ...waybill, freightDriverPer: waybill.freightConsignorPer };
    // The renamed fields come last so that they win over fields of the same name; the originals
    // stay in the reply under their old names.
    return { ...visibleWaybill, ...renamedFields, ticks: reportedPointsOf(data, waybill) };
  },

  // Exceptions: problems with a waybill, such as a breakdown or a late delivery
  [routeOf(lists.supply.pageReport)](call) {
    const { carNo = '', auditStatus = '', transportNo = '' } = call.params;
    // Request parameters are text, so the numeric audit status is converted before comparing. When
    // one waybill is requested, time and reason are blanked in a copy, and the stored report keeps
    // them.
    const rows = exceptionReportsOf(call)
      .filter((report) => report.carNo.includes(carNo))
      // Drivers request all reports of one waybill, in any state.
      .filter((report) => !auditStatus || String(report.auditStatus) === auditStatus)
      .filter((report) => !transportNo || report.transportNo === transportNo)
      .map((report) => (transportNo ? { ...report, abnormalTime: undefined, reason: undefined } : report));
    return paginate(rows, call.params);
  },
  // An unknown id gives undefined here, whereas `auditReport` refuses it.
  queryReport: (call) => exceptionReportsOf(call).find(({ id }) => id === call.params.id),
  auditReport(call) {
    const { remark, operation, driver, operationCarNo } = call.body as ExceptionReport;
    const report = exceptionReportsOf(call).find(({ id }) => id === call.params.id) ?? refuse('没有这条异常');
    // Only status 1 can be handled, and handling sets 2, so a report is decided once.
    if (report.auditStatus !== 1) refuse('该异常已处理');
    const reviewerFields = { auditStatus: 2, userName: call.caller.name, operationTime: now() };
    // Copies just these four fields from the body, so other fields in it, such as a different
    // company or status, have no effect on the report.
    Object.assign(report, { remark, operation, driver, operationCarNo, ...reviewerFields });
  },
  listCarDriver({ data, caller, params }) {
    const car = caller && data.cars.find(({ carId }) => carId === params.carId);
    // Without a caller or a known car, the optional chaining rejects everyone, and the reply is an
    // empty list rather than a refusal.
    return data.people
      .filter(({ userId }) => car?.driverIds.includes(userId))
      .map(({ userId, name, wholeMobile }) => ({ id: userId, name, mobile: wholeMobile }));
  },
});
