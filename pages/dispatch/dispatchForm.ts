/*
 * Holds the rules of the dispatch form apart from its page: the initial values, the limits on
 * drivers and vehicle types, and the conversion into a request. Functions ending in `OrError`
 * return either the result or a message for the user, so callers must test for a string first. A
 * batch needs fewer checks than a single vehicle, whose trailer, fuel standard and drivers are
 * also examined.
 */
import type { RouteParams } from '@/app/navigation/routes';
import { type FreightAddress, type OilStandardFields, validateOilStandard } from '@/business/freight';
import { isDropAndHook } from '@/business/waybill';

import { type DispatchDriver, type DispatchRequest, type RecommendedCar } from './apiTypes';
import type { Order } from './orders';

export type DispatchParams = RouteParams['ImmediateSendSubmit'];

/** What the dispatcher enters before the waybills are created. */
export type DispatchFormValues = {
  /**
   * 1 = ordinary, 2 = drop-and-hook.
   */
  orderMode: number;
  /** The ids of the selected drivers, by vehicle. */
  driverIdsByCarId: Record<string, readonly string[]>;
  loadTime: string;
  /**
   * Kept as typed text. It may stay empty only if the order's unit is `Trip`.
   */
  weight: string;
  /** Standard transit time, in hours. */
  transitHours: string;
  remark: string;
  oil: OilStandardFields;
  /** The id of the loading address where the trailer `trailerCarNo` is coupled. */
  couplingAddressId?: string;
  /**
   * Empty until one is chosen.
   */
  trailerCarNo: string;
  /** The id of the unloading address where the trailer is dropped. */
  trailerDropAddressId?: string;
};

const rigidTruckType = 3;
export const isRigidTruck = ({ type }: RecommendedCar) => type === rigidTruckType;
export const maxDrivers = 2;

/**
 * Preselects the first two drivers of each vehicle: d1, d2 and d3 give d1 and d2. A vehicle
 * without drivers gets an empty list rather than no entry, which later lookups by vehicle id
 * depend on.
 */
export const createDispatchForm = (
  { orderMode = 1, checkListClick }: DispatchParams,
  order: Order,
): DispatchFormValues => ({
  orderMode,
  driverIdsByCarId: Object.fromEntries(
    checkListClick.map((car) => [car.id, (car.driver ?? []).slice(0, maxDrivers).map(({ id }) => id)]),
  ),
  loadTime: '',
  weight: '',
  transitHours: '',
  remark: order.remark ?? '',
  oil: {},
  trailerCarNo: '',
});

/**
 * Keeps the order of the vehicle's own driver list, not the order of tapping: selecting d3 and
 * then d1 gives d1, d3.
 */
const selectedDriversOf = (car: RecommendedCar, { driverIdsByCarId }: DispatchFormValues) =>
  (car.driver ?? [])
    .filter(({ id }) => driverIdsByCarId[car.id].includes(id))
    .map((driver): DispatchDriver => ({ ...driver, checked: true }));

/**
 * Returns the trailer of a single vehicle and where it is coupled and dropped, or an error message if something is
 * missing.
 */
function toTrailerFieldsOrError(
  params: DispatchParams,
  order: Order,
  form: DispatchFormValues,
): Partial<DispatchRequest> | string {
  if (!isDropAndHook(form)) return { trailerCarNo: '' };
  // Without the test for undefined, an address that has no id would count as selected when nothing
  // is.
  const findAddress = (addresses: FreightAddress[] | null | undefined, selectedId?: string) =>
    selectedId === undefined ? undefined : addresses?.find(({ id }) => id === selectedId);
  const couplingAddress = findAddress(order.loadAddress, form.couplingAddressId);
  const ownTrailerPlate = params.isTrailerCarNo;
  // A vehicle without a trailer of its own needs both a coupling address and a trailer plate.
  if (!ownTrailerPlate && !(couplingAddress && form.trailerCarNo)) return '甩挂模式下，挂车车牌必选';
  // Reached only if the vehicle has its own trailer: choosing a coupling address means taking
  // another one, so its plate is needed.
  if (couplingAddress && !form.trailerCarNo) return '请选择挂车车牌';
  // A chosen coupling address makes the form's trailer replace the vehicle's own. Without one,
  // `loadAddressId` is left out, so the value already in the request survives the merge.
  return {
    trailerCarNo: couplingAddress ? form.trailerCarNo : ownTrailerPlate,
    ...(couplingAddress && { loadAddressId: couplingAddress.id }),
    unloadAddressId: findAddress(order.unLoadAddress, form.trailerDropAddressId)?.id ?? '',
  };
}

/** Returns the request that creates the waybills, or an error message if something is missing. */
export function toDispatchRequestOrError(
  params: DispatchParams,
  order: Order,
  form: DispatchFormValues,
): DispatchRequest | string {
  const cars = params.checkListClick;
  // `driver` starts as all drivers of the first vehicle. For a single vehicle the last line
  // replaces it with the selected ones; for a batch the selection goes into `carInfoList`.
  const fields: DispatchRequest = {
    amountPer: '',
    carNo: params.carNo,
    driver: cars[0].driver ?? [],
    isDaoduan: 2,
    isFzyzh: 2,
    isWaihuo: 2,
    loadAddressId: (isDropAndHook(params) && order.loadAddress?.[0]?.id) || '',
    loadingStartTime: form.loadTime,
    orderId: params.orderId,
    orderMode: form.orderMode,
    remark: form.remark,
    trailerCarNo: '',
    unloadAddressId: '',
    weight: form.weight,
    weightUnit: order.weightUnit,
    standardTime: order.standardTime,
    freightCarownerPer: order.freightCarownerPer,
    standardTimeInterval: form.transitHours || undefined,
    standardOilConsumption: form.oil.standardOilConsumption || '',
    roadId: form.oil.roadId || '',
    standardFillWay: form.oil.standardFillWay?.value,
  };
  if (order.weightUnit !== 'Trip' && !form.weight) return '请选择装货量';
  // A batch ends here, so the checks below concern a single vehicle only.
  if (params.cur === 1) {
    return {
      ...fields,
      carInfoList: cars.map((car) => ({ carNo: car.carNo, driverList: selectedDriversOf(car, form) })),
    };
  }

  // The page refuses a switch to this mode for rigid trucks, but the form can also open in it
  // through the route's `orderMode`.
  if (isRigidTruck(cars[0]) && isDropAndHook(form)) return '甩挂模式下整车不可调度';
  const trailerFields = toTrailerFieldsOrError(params, order, form);
  if (typeof trailerFields === 'string') return trailerFields;
  const errorMessage = validateOilStandard(form.oil);
  if (errorMessage) return errorMessage;
  const selectedDrivers = selectedDriversOf(cars[0], form);
  // The page already prevents a third driver. Having none is still possible, by deselecting them
  // or because the vehicle has none.
  if (!selectedDrivers.length || selectedDrivers.length > maxDrivers) return '请选择1-2名司机';
  // The order of the spreads matters: the trailer fields must replace the empty defaults in
  // `fields`.
  return { ...fields, ...trailerFields, driver: selectedDrivers, waybillMode: form.orderMode };
}
