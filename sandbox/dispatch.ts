/*
 * Lets a company list, change and cancel its transport orders, and turns them into waybills by
 * dispatching vehicles. A dispatch checks that the order is open, looks the vehicle up among the
 * dispatchable ones, adds a waybill and then lowers the order's `progress`. That field holds the
 * quantity that is still to be dispatched, so `weight - progress` is what has gone out. The
 * order's status follows from it: 0 before the first dispatch, 4 while something is left, 1 when
 * nothing is, and 2 for a cancelled order.
 */
import { lists } from '../app/api/tables/lists';

import { calculateFreight, convertLoad, now, type Order, roundToThreeDecimals, type Row, withPlaceIds } from './data';
import { certifiedCarsOf, fleetDataOf, settingsOf } from './fleetData';
import { type Call, containsText, type Handlers, handlersFor, paginate, refuse, routeOf } from './handlers';
import { oilStandards, trailerPlates } from './orderSamples';
import { partnerVehicles } from './partnerVehicles';

type Driver = { id: string; name: string; mobile: string };
/**
 * The body of a dispatch request. In a batch, one body serves all the vehicles, so `weight` is the
 * load of each vehicle and not their sum.
 */
type DispatchRequest = Row & {
  orderId: string;
  weight?: string;
  trailerCarNo?: string;
  standardFillWay?: number;
  /** 2 is drop-and-hook: the vehicle couples the trailer at one place, and drops it at another. */
  orderMode?: number;
  /** The places where the trailer is coupled and where it is dropped. */
  loadAddressId?: string;
  unloadAddressId?: string;
};

/**
 * Order lookups here go through this filter, so another company's order is treated as if it did
 * not exist.
 */
const ordersOf = ({ data, enterprise: { enterpriseId } }: Call) =>
  data.orders.filter((order) => order.enterpriseId === enterpriseId);
/**
 * The id in the body takes precedence over the one in the parameters. The body may be null, and
 * `String` lets a numeric id match.
 */
const orderOf = (call: Call) =>
  ordersOf(call).find(({ orderId }) => orderId === String((call.body as Row | null)?.orderId ?? call.params.orderId)) ??
  refuse('没有这个订单');

/** Returns an order as it appears in the order lists, with only the first and the last address. */
function toListRow(order: Order) {
  // An order needs at least one loading place, because the first one is read without a check.
  const [firstStop] = order.loadAddress as Row[];
  const lastStop = (order.unLoadAddress as Row[]).at(-1);
  const placeNameOf = (stop?: Row) => `${String(stop?.city)}${String(stop?.district)}`;
  return {
    ...order,
    loadAddressAlias: firstStop.addressAlias,
    loadAddressDetails: firstStop.addressDetails,
    loadAddress: placeNameOf(firstStop),
    unLoadAddressAlias: lastStop?.addressAlias,
    unLoadAddressDetails: lastStop?.addressDetails,
    unLoadAddress: placeNameOf(lastStop),
  };
}

/**
 * Filters in two stages. The address filters come after `toListRow`, because only then is an
 * address a text to search in instead of an array of places.
 */
function listOrders(call: Call) {
  // An empty filter lets every order through. `status` can hold several codes: '0,4' keeps the
  // orders with status 0 or 4. The time bounds are inclusive and compared as text, so they must
  // have the same format as `createTime`.
  const { status = '', time1 = '', time2 = '', appname = '', userId = '', orderMode = '', goodsTypeName } = call.params;
  const orders = ordersOf(call)
    .filter((order) => !status || status.split(',').includes(String(order.status)))
    .filter(({ createTime }) => (!time1 || String(createTime) >= time1) && (!time2 || String(createTime) <= time2))
    .filter((order) => containsText([order.orderNo, order.custName, order.businessMobile].join(' '), appname))
    .filter((order) => !userId || order.createrId === userId)
    .filter((order) => !orderMode || String(order.orderMode) === orderMode)
    .filter((order) => containsText(order.goodsTypeName, goodsTypeName))
    .map(toListRow)
    .filter((order) => containsText(order.loadAddress, call.params.loadAddress))
    .filter((order) => containsText(order.unLoadAddress, call.params.unLoadAddress));
  return paginate(orders, call.params);
}

/**
 * Returns the order if it is waiting or in progress, so that more vehicles can be dispatched for it. Otherwise, refuses
 * the request.
 */
function findOpenOrder(call: Call) {
  const order = orderOf(call);
  // Status 1 has nothing left to dispatch and 2 is cancelled, so both are refused here.
  if (order.status !== 0 && order.status !== 4) refuse('该订单已不能派车');
  return order;
}

/**
 * Returns the order's places, each with a code for what happens to the trailer there: 1 = nothing, 2 = it is coupled, 3
 * = it is dropped.
 */
function placesOf(order: Order, { orderMode, loadAddressId, unloadAddressId }: DispatchRequest) {
  const isDropAndHook = orderMode === 2;
  // The index is 0 for loading places and 1 for unloading places, so `index + 2` gives 2 at the
  // coupling place and 3 at the drop place. With `orderMode` 2 and `loadAddressId` 'a', loading
  // place 'a' gets 2 and the other loading places get 1.
  return [order.loadAddress, order.unLoadAddress].flatMap((places, index) => {
    const trailerPlaceId = index ? unloadAddressId : loadAddressId;
    return (places as Row[]).map((place) => ({
      ...place,
      operation: isDropAndHook && place.id === trailerPlaceId ? index + 2 : 1,
    }));
  });
}

/** Returns the vehicles that can be dispatched, with their drivers. The first driver is the main driver. */
function getDispatchableCars(call: Call) {
  const { data } = call;
  const { trailers } = fleetDataOf(data);
  const ownCars = certifiedCarsOf(call).map((car) => {
    const settings = settingsOf(data, car);
    // The type and length of the coupled trailer win. The vehicle's own settings are used if no
    // trailer has that number.
    const { trailerType, vehicleLength } = trailers.find(({ carNo }) => carNo === car.trailerNo) ?? settings;
    // `flatMap` with an empty array leaves out ids without a person. The order of `driverIds` is
    // kept, because it decides who is the main driver.
    const people = car.driverIds.flatMap((id) => data.people.find(({ userId }) => userId === id) ?? []);
    // If the first driver does not pass this filter, the second one moves up and becomes the main
    // driver.
    const drivers = people
      .filter(({ isRealName, certificationState }) => isRealName && certificationState === 2)
      .map(({ userId: id, name, wholeMobile: mobile }): Driver => ({ id, name, mobile }));
    // A vehicle whose `isDelete` is not 1 gets an empty driver list here, which makes the filter
    // at the end drop it.
    return {
      id: car.carId,
      carNo: car.carNo,
      trailerCarNo: car.trailerNo,
      type: settings.kind,
      cooperationType: car.cooperationType ?? 1,
      trailerType,
      trailerLength: vehicleLength,
      drivers: settings.isDelete === 1 ? drivers : [],
    };
  });
  const partnerCars = partnerVehicles.map(({ driver, ...vehicle }) => ({
    ...vehicle,
    id: `p${driver.id}`,
    type: 1,
    cooperationType: 2,
    drivers: [driver],
  }));
  // Vehicles without drivers have to go before the mapping, which reads `drivers[0]` without a
  // check. A single driver leaves the co-driver fields undefined.
  return [...ownCars, ...partnerCars]
    .filter(({ drivers }) => drivers.length)
    .map(({ cooperationType, trailerType, trailerLength, drivers, ...vehicle }) => ({
      ...vehicle,
      carCooperationTypeId: String(cooperationType),
      carCooperationType: cooperationType,
      tcarType: trailerType,
      tcarLength: trailerLength,
      tvehicleLength: trailerLength,
      driverName: drivers[0].name,
      driverPhone: drivers[0].mobile,
      driverMobile: drivers[0].mobile,
      copilotName: drivers[1]?.name,
      copilotMobile: drivers[1]?.mobile,
      driver: drivers,
    }));
}

/**
 * Both lookups come before the first write, so a closed order or an unknown vehicle leaves the
 * data unchanged. The order is checked again on each call, which lets a batch call this once per
 * vehicle. `drivers` needs at least one entry, and the first is the main driver.
 */
function dispatchCar(call: Call, carNo: string, drivers: Driver[]) {
  const { data, caller } = call;
  const order = findOpenOrder(call);
  const request = call.body as DispatchRequest;
  const car = getDispatchableCars(call).find((other) => other.carNo === carNo) ?? refuse('没有这辆车');
  const [driver, coDriver] = drivers;
  // One id yields three keys. For 57 they are `transportId` 57, `waybillId` 'w57', and a
  // `transportNo` of 'YD', the date without hyphens, and 57.
  const id = data.nextId();
  // A weight that is missing, zero or not a number counts as 1. The load is in the order's
  // `weightUnit`, and the next step converts it to the unit of the price.
  const load = { vehicleLoad: Number(request.weight) || 1, vehicleLoadUnit: order.weightUnit };
  const weight = convertLoad(order.freightUnit, load);
  // The request counts these methods from 1, so 1 selects the first name and 3 the last. Without a
  // method, `standardFillWay` becomes null.
  const entryMethodNames = ['输入油耗', '选择路线并输入油耗', '选择路线标准油耗'];
  const entryMethod = request.standardFillWay;
  // Later entries win: the request's fields replace the order's, and the fields set below replace
  // both. That is how the converted `weight` displaces the text from the request.
  data.waybills.unshift({
    ...order,
    ...request,
    ...load,
    // A waybill has one unit for both its load and its price, `freightUnit`. So leave out the order's `weightUnit`.
    weight,
    weightUnit: undefined,
    carNo,
    transportId: id,
    waybillId: `w${id}`,
    transportNo: `YD${now().slice(0, 10).replaceAll('-', '')}${id}`,
    createEnterpriseId: order.enterpriseId,
    enterpriseName: call.enterprise.entName,
    createrId: caller.userId,
    createrName: caller.name,
    createTime: now(),
    // Only waybills for cargo sources have to be accepted by the driver. This one is for an order, so it is accepted
    // from the start.
    status: 1,
    driverStatus: { code: 2, name: '已接单' },
    loadingStatus: 1,
    waybillType: 1,
    waybillTypeFlag: 1,
    receiptState: { code: 1 },
    carCooperationType: car.carCooperationType,
    driverId: driver.id,
    driverName: driver.name,
    driverMobile: driver.mobile,
    copilotName: coDriver?.name,
    copilotMobile: coDriver?.mobile,
    trailerCarNo: request.trailerCarNo || car.trailerCarNo,
    roads: placesOf(order, request),
    loadingBeginTime: request.loadingStartTime,
    standardFillWay: entryMethod ? { value: entryMethod, name: entryMethodNames[entryMethod - 1] } : null,
    packageName: order.packagingTypeName,
    goodsName: order.goodsTypeName,
    pricingType: 1,
    totalFeightFee: calculateFreight(order.freightConsignorPer, { ...order, weight }), // sic
    isTax: { code: order.isTax, name: order.isTax === 1 ? '含税' : '不含税' },
    oilCardAmount: order.oilCardMoney,
  });
  // Subtracts the load in the order's own unit, not the converted `weight`. From 30, a load of
  // 12.5 leaves 17.5 and status 4, and a further load of 20 is cut off at 0 and gives status 1.
  // Without the rounding, loads of 0.7 and 0.1 out of 0.8 would leave a tiny remainder, and the
  // order would stay open.
  order.progress = Math.max(0, roundToThreeDecimals(order.progress - load.vehicleLoad));
  order.status = order.progress ? 4 : 1;
}

/** The company's transport orders, and the dispatch of vehicles for them. */
export const dispatchHandlers: Handlers = {
  ...handlersFor('dispatch', {
    getContactOrderDetail: orderOf,
    updateContactOrder(call) {
      const order = orderOf(call);
      const { loadAddress, unLoadAddress, ...fields } = call.body as Row;
      // With a weight of 100 and a progress of 40, 60 has been dispatched. A new weight of 80 then
      // gives a progress of 20, while 50 is refused.
      const dispatchedWeight = roundToThreeDecimals(order.weight - order.progress);
      // The dispatched quantity is counted in the old unit, so another unit would make the
      // comparison below meaningless.
      if (dispatchedWeight && fields.weightUnit !== order.weightUnit) refuse('该订单已派车，单位不能更改');
      const weight = Number(fields.weight ?? order.weight);
      if (weight < dispatchedWeight) refuse(`该订单已运输${dispatchedWeight}，数量不能更少`);
      // `weight` comes after `fields`, so that the number replaces the text from the body. The
      // addresses were taken out of `fields` because they have to pass through `withPlaceIds`
      // first.
      Object.assign(order, fields, {
        loadAddress: withPlaceIds(call.data, loadAddress),
        unLoadAddress: withPlaceIds(call.data, unLoadAddress),
        weight,
        progress: roundToThreeDecimals(weight - dispatchedWeight),
      });
    },
    immediateSendCar(call) {
      const { carNo } = call.params;
      // Called only for its refusal, so that no vehicles are offered for an order that is closed.
      findOpenOrder(call);
      const page = paginate(
        getDispatchableCars(call).filter((car) => containsText(car.carNo, carNo?.toUpperCase())),
        call.params,
      );
      return { lisr: page.list, total: page.total }; // sic
    },
    getMountCarList: ({ caller, params }) =>
      caller &&
      trailerPlates.filter((carNo) => containsText(carNo, params.carNo?.toUpperCase())).map((carNo) => ({ carNo })),
    checkTransportOrder: (call) => void findOpenOrder(call),
    createTransportOrder(call) {
      // The plate number arrives in an array, and its first entry is dispatched.
      const { carNo, driver } = call.body as { carNo: string[]; driver: Driver[] };
      dispatchCar(call, carNo[0], driver);
    },
    queryAllAxisNumber: () => [2, 4, 6].map((count) => ({ code: count, allAxisNumber: `${count}轴` })),
    getAxisNumberByRoadId: () => [4, 6].map((count) => ({ code: count, allAxisNumber: `${count}轴` })),
    // For 100 empty and 200 loaded kilometres' worth of mileage, this gives 310 + 920 = 1230.
    getExpectedCost: ({ params }) =>
      Math.round(Number(params.expectedEmptyMileage) * 3.1 + Number(params.expectedLoadMileage) * 4.6),
    [routeOf(lists.supply.pageTransportCapacityAndStatistics)](call) {
      const { params } = call;
      const text = params.carNoOrDriverMobileOrName;
      // Searches the plate number and the main driver's name and number, but not the co-driver's.
      const cars = getDispatchableCars(call).filter((car) =>
        [car.carNo, car.driverName, car.driverMobile].some((value) => containsText(value, text)),
      );
      // Counts all vehicles that match the search, not just those on the requested page, so the
      // figures stay the same from page to page.
      const count = (cooperationType: number) =>
        cars.filter(({ carCooperationType }) => carCooperationType === cooperationType).length;
      return {
        total: cars.length,
        zy: count(1),
        jd: count(2),
        jm: count(3),
        data: { result: paginate(cars, params).list },
      };
    },
  }),
  ...handlersFor('salesman', {
    pageOrder: listOrders,
    cancellationOfOrder(call) {
      const order = orderOf(call);
      // Once a vehicle has been dispatched, a waybill exists for the order, so only status 0 can
      // be cancelled.
      if (order.status !== 0) refuse('该订单已派车，不能取消');
      order.status = 2;
    },
    allPackageType: () =>
      ['袋装', '散装', '捆装', '纸箱', '托盘'].map((name, index) => ({ id: String(index + 1), name })),
    getTruckType: () =>
      ['平板', '高栏', '厢式', '集装箱', '自卸'].map((name, index) => ({ id: String(index + 1), name })),
  }),
  ...handlersFor('supply', {
    getNavigationByRoadId(call) {
      // An unknown waybill number gives no road rather than a refusal, because of the optional
      // `roadId` below.
      const order = ordersOf(call).find(({ waybillNo }) => waybillNo === call.params.waybillNo);
      return call.data.roads.find(({ id }) => id === order?.roadId);
    },
    batchCheck: (call) => void findOpenOrder(call),
    createBatch(call) {
      const { carInfoList, weight } = call.body as {
        carInfoList: { carNo: string; driverList: Driver[] }[];
        weight?: string;
      };
      // Checks the drivers of all vehicles before the first dispatch, because `dispatchCar` writes
      // immediately and nothing here undoes it.
      for (const { carNo, driverList } of carInfoList) {
        if (!driverList.length) refuse(`${carNo}没有选择司机`);
      }
      // Refuse the request if nothing would be left for the last vehicle.
      if (findOpenOrder(call).progress <= (carInfoList.length - 1) * Number(weight || 1))
        refuse('剩余货量不够所选车辆');
      // With a progress of 25 and three vehicles at 10 each, the check above passes, as 25 is more
      // than 20. The progress then goes to 15, 5 and 0. It has to stay above 0 until the last
      // vehicle, or `findOpenOrder` would refuse that one.
      for (const { carNo, driverList } of carInfoList) dispatchCar(call, carNo, driverList);
    },
    listOilConsumption: ({ caller, params }) =>
      caller && oilStandards.map((oilStandard) => ({ ...oilStandard, roadId: params.roadId })),
    listOilConsumptionTitle: () => [
      { title: '货物', itemNames: ['重载', '空驶'] },
      { title: '轴数', itemNames: ['4轴', '6轴'] },
      { title: '车辆品牌型号', itemNames: ['东风天龙', '解放J6P'] },
    ],
  }),
};
