import type { RouteParams } from '@/app/navigation/routes';
import { type FreightAddress, type OilStandardFields, validateOilStandard } from '@/business/freight';
import { isDropAndHook } from '@/business/waybill';

import type { PickedCar } from './cars';
import type { Order } from './orders';

export type Sent = RouteParams['ImmediateSendSubmit'];

/** What the dispatcher enters before the waybills are created. */
export type SendForm = {
  orderMode: number;
  /** The ids of the selected drivers, by vehicle. */
  drivers: Record<string, readonly string[]>;
  loadTime: string;
  weight: string;
  /** Standard transit time, in hours. */
  hours: string;
  remark: string;
  oil: OilStandardFields;
  /** The id of the loading address where the trailer `trailerCarNo` is coupled. */
  coupledAt?: string;
  trailerCarNo: string;
  /** The id of the unloading address where the trailer is dropped. */
  droppedAt?: string;
};

const whole = 3;
export const isWhole = ({ type }: PickedCar) => type === whole;
export const mostDrivers = 2;

export const firstForm = ({ orderMode = 1, checkListClick }: Sent, order: Order): SendForm => ({
  orderMode,
  drivers: Object.fromEntries(
    checkListClick.map((car) => [car.id, (car.driver ?? []).slice(0, mostDrivers).map(({ id }) => id)]),
  ),
  loadTime: '',
  weight: '',
  hours: '',
  remark: order.remark ?? '',
  oil: {},
  trailerCarNo: '',
});

const driversOf = (car: PickedCar, { drivers }: SendForm) =>
  (car.driver ?? []).filter(({ id }) => drivers[car.id].includes(id)).map((driver) => ({ ...driver, checked: true }));

/**
 * Returns the trailer of a single vehicle and where it is coupled and dropped, or an error message if something is
 * missing.
 */
function trailerOf(sent: Sent, order: Order, form: SendForm) {
  if (!isDropAndHook(form)) return { trailerCarNo: '' };
  const at = (list: FreightAddress[] | null | undefined, chosen?: string) =>
    chosen === undefined ? undefined : list?.find(({ id }) => id === chosen);
  const load = at(order.loadAddress, form.coupledAt);
  const own = sent.isTrailerCarNo;
  if (!own && !(load && form.trailerCarNo)) return '甩挂模式下，挂车车牌必选';
  if (load && !form.trailerCarNo) return '请选择挂车车牌';
  return {
    trailerCarNo: load ? form.trailerCarNo : own,
    ...(load && { loadAddressId: load.id }),
    unloadAddressId: at(order.unLoadAddress, form.droppedAt)?.id ?? '',
  };
}

/** Returns the request that creates the waybills, or an error message if something is missing. */
export function requestOf(sent: Sent, order: Order, form: SendForm): object | string {
  const cars = sent.checkListClick;
  const record = {
    amountPer: '',
    carNo: sent.carNo,
    driver: cars[0].driver ?? [],
    isDaoduan: 2,
    isFzyzh: 2,
    isWaihuo: 2,
    loadAddressId: (isDropAndHook(sent) && order.loadAddress?.[0]?.id) || '',
    loadingStartTime: form.loadTime,
    orderId: sent.orderId,
    orderMode: form.orderMode,
    remark: form.remark,
    trailerCarNo: '',
    unloadAddressId: '',
    weight: form.weight,
    weightUnit: order.weightUnit,
    standardTime: order.standardTime,
    freightCarownerPer: order.freightCarownerPer,
    standardTimeInterval: form.hours || undefined,
    standardOilConsumption: form.oil.standardOilConsumption || '',
    roadId: form.oil.roadId || '',
    standardFillWay: form.oil.standardFillWay?.value,
  };
  if (order.weightUnit !== 'Trip' && !form.weight) return '请选择装货量';
  if (sent.cur === 1) {
    return { ...record, carInfoList: cars.map((car) => ({ carNo: car.carNo, driverList: driversOf(car, form) })) };
  }

  if (isWhole(cars[0]) && isDropAndHook(form)) return '甩挂模式下整车不可调度';
  const trailer = trailerOf(sent, order, form);
  if (typeof trailer === 'string') return trailer;
  const missing = validateOilStandard(form.oil);
  if (missing) return missing;
  const driver = driversOf(cars[0], form);
  if (!driver.length || driver.length > mostDrivers) return '请选择1-2名司机';
  return { ...record, ...trailer, driver, waybillMode: form.orderMode };
}
