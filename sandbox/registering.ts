/*
 * Turns a request to haul a freight source into registered vehicles and waybills. Registration
 * finds the source, checks its status, the quota and each vehicle, and only then changes anything:
 * it adds to the source's registered cars and puts a new waybill at the front of the sandbox's
 * list. The quota and duplicate checks read that same list of registered cars, so each success
 * narrows what later requests may do. For drivers who owe a deposit, the billing step runs twice:
 * before the checks, to resume an unpaid waybill, and again once a new waybill exists.
 */
import dayjs from 'dayjs';

import { ago, calculateFreight, type Car, convertLoad, now, roundToThreeDecimals, type Source, toTons } from './data';
import { type Call, refuse } from './handlers';
import { openBill } from './payments';
import { countRemainingCars, driverPriceOf, toSourceReply } from './sourceReplies';

/**
 * Takes `id` first and falls back to `sourceId` only if `id` is null or undefined. A request
 * without a caller gets the same refusal as an unknown source.
 */
export const findSource = ({ data, params, caller }: Call) =>
  (caller && data.sources.find(({ id }) => id === (params.id ?? params.sourceId))) || refuse('没有这个货源');

/** Returns how many more vehicles a company can register for a source. */
export function remainingQuotaOf(source: Source, enterpriseId?: string) {
  const carrierRow = source.carNums?.find((row) => row.enterpriseId === enterpriseId);
  const usedQuota = source.registeredCars.filter((car) => car.enterpriseId === enterpriseId).length;
  // A company's own quota applies only if it has a row whose `assignType` isn't 1, and it never
  // exceeds what the whole source has left. With a quota of 5, 3 cars registered and 4 places left
  // overall, the result is min(4, 5 - 3) = 2.
  return carrierRow && carrierRow.assignType !== 1
    ? Math.min(countRemainingCars(source), Number(carrierRow.carQuota) - usedQuota)
    : countRemainingCars(source);
}

/** Whether the publisher accepts this vehicle. Publishers can limit a company to certain vehicles. */
export const isCarAccepted = ({ carNums }: Source, { carNo, enterpriseId }: Car) =>
  !carNums?.some((row) => row.enterpriseId === enterpriseId && row.assignType === 3 && !row.cars.includes(carNo));

/**
 * Returns an empty string if the car may register, so callers can test the result for truth. Cars
 * are compared by number alone: one that another company has registered for this source counts as
 * a duplicate too.
 */
export function getRefusalReason(source: Source, car: Car) {
  if (!isCarAccepted(source, car)) return '不在货源指定车辆内';
  return source.registeredCars.some(({ carNo }) => carNo === car.carNo) ? '该车辆已报名此货源' : '';
}

/**
 * Returns how much of a source's cargo one vehicle takes: at most 32 tons or, if the goods are counted instead of
 * weighed, an equal share.
 */
function vehicleLoadOf({ weight, weightUnit: vehicleLoadUnit, carQuota }: Source) {
  // `tons` is false for trips, and also falsy if the conversion yields nothing. Both cases fall
  // through to the equal share below.
  const tons = vehicleLoadUnit !== 'Trip' && toTons(weight, vehicleLoadUnit);
  if (tons) return { vehicleLoad: Math.min(32, tons), vehicleLoadUnit: 'ton' };
  // For example, 100 pieces over 3 vehicles give 33.333 each. `|| 0` catches the NaN that a weight
  // that isn't a number would cause.
  return { vehicleLoad: roundToThreeDecimals(Number(weight) / carQuota || 0), vehicleLoadUnit };
}

function addWaybill({ data, caller, session }: Call, source: Source, car: Car) {
  // In a `qyyh` session the caller is the driver. Otherwise the first driver assigned to the car
  // is used, and the driver fields stay empty if there is none.
  const driver = data.people.find(({ userId }) =>
    session.type === 'qyyh' ? userId === caller.userId : userId === car.driverIds[0],
  );
  const enterprise = data.enterprises.find(({ enterpriseId }) => enterpriseId === car.enterpriseId);
  const id = data.nextId();
  const load = vehicleLoadOf(source);
  // The freight is charged per `freightUnit`, which can differ from the load's unit. This
  // converted weight also replaces the source's total weight when the freight is calculated, so
  // the waybill is charged for one vehicle only.
  const weight = convertLoad(source.freightUnit, load);
  const price = Number(source.freightConsignorPer) || 0;
  // Prices and freight of such waybills are left blank instead of 0.
  const isNegotiable = source.pricingType !== 1;
  const { servicefeePayer, servicePercentStr } = toSourceReply(data, source);
  const isByRoadAndRail = source.sourceType === 2;
  const firstDay = String(source.orderStartTime).slice(0, 10);
  const loadingPlace = source.orderSourceAddressRespons.find(({ type }) => Number(type) === 1);
  data.waybills.unshift({
    transportId: id,
    waybillId: `w${id}`,
    transportNo: `YD${dayjs().format('YYYYMMDD')}${id}`,
    sourceId: source.id,
    createEnterpriseId: car.enterpriseId,
    enterpriseName: enterprise?.entName,
    createrName: caller.name,
    createrId: caller.userId,
    createTime: now(),
    // A driver who grabs a source thereby accepts the waybill. If a company registers the vehicle, the driver still has
    // to accept the waybill.
    status: session.type === 'qyyh' ? 1 : 0,
    driverStatus: session.type === 'qyyh' ? { code: 2, name: '已接单' } : { code: 1, name: '待接单' },
    loadingStatus: isByRoadAndRail ? 5 : 1,
    waybillType: isByRoadAndRail ? 4 : 3,
    sourceModel: source.sourceModel,
    waybillTypeFlag: 2,
    receiptState: { code: 1 },
    carCooperationType: car.cooperationType ?? 1,
    driverId: driver?.userId ?? '',
    driverName: driver?.name ?? '',
    driverMobile: driver?.wholeMobile ?? '',
    carNo: car.carNo,
    trailerCarNo: car.trailerNo,
    roads: source.orderSourceAddressRespons.map((place, index) => ({ ...place, sort: index + 1 })),
    // The loading may have begun before this vehicle was registered.
    loadingBeginTime: [`${firstDay} ${String(loadingPlace?.loadingStartTime ?? '00:00')}:00`, ago(-2)].sort()[1],
    loadingEndTime: source.orderEndTime,
    limitDeliveryTime: '',
    goodsName: source.goodsTypeName,
    packageName: source.packagingTypeName,
    ...load,
    weight,
    pricingType: source.pricingType,
    freightConsignorPer: isNegotiable ? '' : price,
    freightDriverPer: isNegotiable ? '' : Number(driverPriceOf(source, car)) || 0,
    freightUnit: source.freightUnit,
    totalFeightFee: isNegotiable ? '' : calculateFreight(price, { ...source, weight }), // sic
    isTax: { code: source.isTax, name: source.isTax === 1 ? '含税' : '不含税' },
    oilCardAmount: source.oilCardAmount,
    oilCardAmountType: { code: source.oilCardAmountType },
    servicefeePayer,
    servicePercentStr,
    deposit: source.deposit,
    depositStatus: source.deposit ? { code: 0, name: '待支付' } : null,
    orderMode: 1,
    remark: source.remark,
    custId: source.enterpriseId,
    custName: data.enterprises.find(({ enterpriseId }) => enterpriseId === source.enterpriseId)?.entName,
    businessName: source.createrName,
    businessMobile: source.createMobile,
  });
}

/**
 * Opens a bill if a driver has grabbed the source but still owes the deposit. Returns the data that opens the payment
 * page.
 */
function openDepositBill(call: Call, source: Source) {
  const { data, session, caller, params } = call;
  if (session.type !== 'qyyh' || !Number(source.deposit)) return;
  // The whole `carNoList` is compared with one car number, so this matches requests that name a
  // single car. Waybills with status 5 are skipped, so a voided one can't demand a deposit.
  const waybill = data.waybills.find(
    (other) =>
      other.sourceId === source.id &&
      other.driverId === caller.userId &&
      other.carNo === params.carNoList &&
      other.status !== 5,
  );
  // Also returns if no waybill was found or it has no deposit, which is why the assertions below
  // hold.
  if ((waybill?.depositStatus as { code?: number } | null)?.code !== 0) return;
  const bill = { businessOrderNo: waybill!.transportNo, tradeAmount: Number(source.deposit), businessCode: 'DEPOSIT' };
  return openBill(call, bill, () => (waybill!.depositStatus = { code: 1, name: '已支付' }));
}

/** Registers vehicles for a source. Each vehicle gets its own waybill. */
export function registerCars(call: Call) {
  const { data, params, enterprise } = call;
  const source = findSource(call);
  const createFailureReply = (resultMessage: string) => ({ whetherSuccess: false, resultMessage });
  // Must come before the checks: the car of an unpaid waybill is already registered, so they would
  // reject the driver who returns to pay.
  const depositJumpData = openDepositBill(call, source);
  if (depositJumpData) return { whetherSuccess: true, resultMessage: '请支付订金', jumpData: depositJumpData };
  // Unknown numbers stay in the list as undefined, so they count towards the quota and are
  // reported below. An empty parameter becomes one unknown car.
  const cars = (params.carNoList ?? '').split(',').map((carNo) => data.cars.find((car) => car.carNo === carNo));
  if (source.status !== 4) return createFailureReply('该货源已停止报名');
  if (remainingQuotaOf(source, enterprise.enterpriseId) < cars.length)
    return createFailureReply('手慢了，该货源的剩余车辆数不足');
  // All cars are checked before the first is registered, so one bad car leaves the source and the
  // waybills unchanged.
  for (const car of cars) {
    const reason = car ? getRefusalReason(source, car) : '车辆不存在';
    if (reason) return createFailureReply(`${car?.carNo ?? ''}${reason}`);
  }
  for (const car of cars as Car[]) {
    source.registeredCars.push({ carNo: car.carNo, enterpriseId: car.enterpriseId });
    addWaybill(call, source, car);
  }
  const resultMessage = `已成功报名${cars.length}辆车，请尽快安排装货。`;
  return { whetherSuccess: true, resultMessage, jumpData: openDepositBill(call, source) };
}
