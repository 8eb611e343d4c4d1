/** One of the company's vehicles, which the platform has checked for a specific source. */
export type Vehicle = {
  carId: string;
  carNo: string;
  trailerCarNo?: string | null;
  /** 3 = a rigid truck, which has no trailer. */
  carType?: number;
  tcarType?: string | null;
  tvehicleLength?: string | null;
  /** Why the vehicle can't be signed up. */
  resultMessage?: string | null;
  /** The waybill that the vehicle is on. */
  waybillNo?: string | null;
  checkResult?: boolean;
  /** 0 = outside the geofence around the loading place. */
  isArrFence?: number;
};

/** Returns the first reason why a vehicle has no checkbox, or "free" if it has one. */
export function statusOf({ resultMessage, waybillNo, isArrFence }: Vehicle) {
  if (resultMessage) return 'refused';
  if (waybillNo) return 'underway';
  return isArrFence === 0 ? 'outside' : 'free';
}

/**
 * Whether a vehicle can be signed up. While it is on another waybill, it can be signed up for its next load, unless the
 * platform would refuse it.
 */
export const canSignUp = (vehicle: Vehicle) =>
  !vehicle.resultMessage && vehicle.isArrFence !== 0 && (Boolean(vehicle.waybillNo) || vehicle.checkResult !== false);

export const stripeColorsOf = ({ resultMessage, waybillNo }: Vehicle) =>
  resultMessage
    ? (['#F48F25', '#EB2F2F'] as const)
    : waybillNo
      ? (['#999999', '#999999'] as const)
      : (['#7EE35E', '#2CBD26'] as const);

export function tagsOf({ resultMessage, tcarType, tvehicleLength }: Vehicle) {
  if (resultMessage) return [resultMessage];
  const tags = [tcarType, tvehicleLength].filter((text): text is string => Boolean(text));
  return tags.length ? tags : ['暂无车辆类型'];
}
