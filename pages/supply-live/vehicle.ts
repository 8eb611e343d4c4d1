import type { Amount, EnumValue } from '@/app/utils';
import type { MapVehicle } from '@/business/tracking';
import type { VehicleCameras } from '@/business/vehicles/cameras';
import { waybillStateCodes, waybillStates } from '@/business/waybill';
import type { PictureName } from '@/images';

/** A vehicle that transports the cargo of a source, as the monitoring service returns it. */
export type SourceVehicle = MapVehicle & {
  carNo: string;
  trailerId?: string;
  lat?: Amount;
  lgt?: Amount;
  mobile?: string;
  custName?: string;
  mobileSub?: string;
  custNameSub?: string;
  newestWaybillOnTransitVO?: {
    waybillTransportId: string;
    carId?: string;
    status?: number;
    startCity?: string;
    endCity?: string;
    createTime?: string;
    goodsName?: string;
  } | null;
  carLastWaybillVO?: { transportId?: string; status?: number } | null;
};

export type VideoDevice = VehicleCameras & { trailerNo?: string };

export type WaybillStatusHistory = {
  /** The current state: one of `waybillStateCodes`. */
  transportStatus?: EnumValue;
  statusList?: { statusAlias?: { name?: string }; time?: string }[] | null;
};

/** Next to a plate, "已作废" would look like the state of the vehicle. */
const statusName = (status = -1) =>
  status === waybillStateCodes.voided ? '已取消' : (waybillStates[status]?.name ?? '');

/**
 * Returns the status of the vehicle's current waybill. If there is none, or if the page shows no waybill, returns
 * whether the vehicle is carrying cargo.
 */
export function stateNameOf({ newestWaybillOnTransitVO, carLastWaybillVO }: SourceVehicle, transportId?: string) {
  if (transportId && newestWaybillOnTransitVO) return statusName(newestWaybillOnTransitVO.status);
  return carLastWaybillVO?.status === waybillStateCodes.inTransit ? '运输中' : '未装货';
}

const stateIcons: PictureName[] = ['iconOrderTaken', 'iconOrderWaiting', 'iconOrderOnTheWay'];
export const stateIconOf = (code?: number) => stateIcons[code ?? -1] ?? 'iconOrderArrived';
