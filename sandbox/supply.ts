import { lists } from '../app/api/tables/lists';

import { type Call, handlersFor, page, refuse, routeOf } from './answers';
import { demandCertification } from './certification';
import { type Car, now, type Report } from './data';
import { asDriven } from './driverWaybills';
import { reportedTicks } from './receipts';
import { isWanted } from './registering';
import { openWorkOf } from './settlement';
import { surplusOf } from './sourceReplies';
import { voidWaybill } from './voiding';

const waybillOf = ({ data, me, params }: Call) =>
  data.waybills.find(({ transportId, driverId }) => transportId === params.transportId && driverId === me.userId) ??
  refuse('没有这张运单');

const reportsOf = ({ data, enterprise: { enterpriseId } }: Call) =>
  data.reports.filter((report) => report.enterpriseId === enterpriseId);

export const supply = handlersFor('supply', {
  unitList: () =>
    Object.entries({ ton: '吨', kg: '千克', piece: '件', square: '方', Trip: '车' }).map(([code, name]) => ({
      code,
      name,
    })),
  listDepositSourceEnterpriseId: () => ['2002'],
  getStatisticsLogisticsHome: ({ data, enterpriseId }) => ({
    platDriverNum: 12860 + data.people.filter(({ driverState }) => driverState === 2).length,
    waitGetSourceNum: data.sources.filter((one) => one.status === 4 && surplusOf(one)).length,
    ...openWorkOf({ data, enterprise: { enterpriseId } }),
    sourceTotal: data.sources.filter((one) => one.enterpriseId === enterpriseId).length,
  }),

  // The driver's certification, vehicles and position in the dispatch queue
  getDriverCer({ data, me }) {
    const papers = data.driverPapers.find(({ userId }) => userId === me.userId);
    const enterprise = data.enterprises.find(({ enterpriseId }) => enterpriseId === papers?.enterpriseId);
    return { state: me.driverState === 2 ? 2 : 0, entName: enterprise?.entName, reason: papers?.reason };
  },
  myCarList({ data, me, params }) {
    const source = data.sources.find(({ id }) => id === params.sourceId);
    return data.cars
      .filter((car) => car.driverIds.includes(me.userId) && (!source || isWanted(source, car)))
      .map(({ driverIds: _, ...car }) => ({
        ...car,
        trailerId: car.trailerNo && `t-${car.trailerNo}`,
        enterpriseName: data.enterprises.find(({ enterpriseId }) => enterpriseId === car.enterpriseId)?.entName,
      }));
  },
  getCarProgress({ data, me, params }) {
    const isOwn = ({ driverIds, ownerId }: Car) => driverIds.includes(me.userId) || ownerId === me.userId;
    const car = data.cars.find((one) => one.carId === params.carId && isOwn(one)) ?? refuse('没有这辆车');
    // The state of an owner's vehicle: 1 = waiting for its contract, 3 = has a contract.
    const contractState = car.contractNo ? 3 : 1;
    return { certificationState: 2, state: car.ownerId === me.userId ? contractState : 0, ...car };
  },
  getPosition: ({ data, me }) => Math.max(0, data.dispatchQueue.indexOf(me.userId)),

  // The driver's waybills
  queryWaybillList: ({ data, me }) =>
    data.waybills
      .filter(({ driverId, status }) => driverId === me.userId && status < 4)
      // For a delivered waybill, there is nothing left to report.
      .map((waybill) => asDriven(waybill.status === 3 ? { ...waybill, loadingStatus: 0 } : waybill)),
  acceptWaybill(call) {
    const waybill = waybillOf(call);
    if (waybill.status !== 0) refuse('该运单已接单');
    demandCertification(call);
    const own = call.data.cars.find(({ driverIds }) => driverIds.includes(call.me.userId));
    const carNo = waybill.carNo || own?.carNo;
    Object.assign(waybill, { carNo, status: 1, driverStatus: { code: 2, name: '已接单' } });
  },
  cancelWaybill(call) {
    const waybill = waybillOf(call);
    if (waybill.status > 1) refuse('该运单已装货，不能取消');
    voidWaybill(call.data, waybill);
  },
  // sic
  getTransportDetaill({ me, data, params }) {
    const found = me && data.waybills.find(({ transportId }) => transportId === params.transportId);
    if (!found) return refuse('没有这张运单');
    const { transportNo, goodsName, weight, freightUnit } = found;
    const names = { waybillNo: transportNo, goodsTypeName: goodsName, netWeight: weight, weightUnit: freightUnit };
    // Companies settle with each other at the publisher's price, so `freightDriverPer` contains this price for them.
    const seen =
      found.driverId === me.userId ? asDriven(found) : { ...found, freightDriverPer: found.freightConsignorPer };
    return { ...seen, ...names, ticks: reportedTicks(data, found) };
  },

  // Exceptions: problems with a waybill, such as a breakdown or a late delivery
  [routeOf(lists.supply.pageReport)](call) {
    const { carNo = '', auditStatus = '', transportNo = '' } = call.params;
    const rows = reportsOf(call)
      .filter((report) => report.carNo.includes(carNo))
      // Drivers request all reports of one waybill, in any state.
      .filter((report) => !auditStatus || String(report.auditStatus) === auditStatus)
      .filter((report) => !transportNo || report.transportNo === transportNo)
      .map((report) => (transportNo ? { ...report, abnormalTime: undefined, reason: undefined } : report));
    return page(rows, call.params);
  },
  queryReport: (call) => reportsOf(call).find(({ id }) => id === call.params.id),
  auditReport(call) {
    const { remark, operation, driver, operationCarNo } = call.body as Report;
    const report = reportsOf(call).find(({ id }) => id === call.params.id) ?? refuse('没有这条异常');
    if (report.auditStatus !== 1) refuse('该异常已处理');
    const done = { auditStatus: 2, userName: call.me.name, operationTime: now() };
    Object.assign(report, { remark, operation, driver, operationCarNo, ...done });
  },
  listCarDriver({ data, me, params }) {
    const car = me && data.cars.find(({ carId }) => carId === params.carId);
    return data.people
      .filter(({ userId }) => car?.driverIds.includes(userId))
      .map(({ userId, name, wholeMobile }) => ({ id: userId, name, mobile: wholeMobile }));
  },
});
