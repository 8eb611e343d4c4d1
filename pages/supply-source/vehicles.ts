/** A vehicle of the company, checked by the platform for one source. */
export type Vehicle = {
  carId: string;
  carNo: string;
  trailerCarNo?: string | null;
  /** 3 = a rigid truck, which has no trailer. */
  carType?: number;
  tcarType?: string | null;
  tvehicleLength?: string | null;
  /** Why it cannot be registered. */
  resultMessage?: string | null;
  /** The waybill that it is on. */
  waybillNo?: string | null;
  checkResult?: boolean;
  /** 0 = outside the fence around the loading place. */
  isArrFence?: number;
};

/** What keeps a vehicle from being simply ticked; the first that applies. */
export function markOf({ resultMessage, waybillNo, isArrFence }: Vehicle) {
  if (resultMessage) return 'refused';
  if (waybillNo) return 'underway';
  return isArrFence === 0 ? 'outside' : 'free';
}

/** A vehicle on another waybill can be registered for its next load; one that would be refused cannot. */
export const mayRegister = (vehicle: Vehicle) =>
  !vehicle.resultMessage && vehicle.isArrFence !== 0 && (Boolean(vehicle.waybillNo) || vehicle.checkResult !== false);

export const colorsOf = ({ resultMessage, waybillNo }: Vehicle) =>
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
