import { type FleetVehicle, type Mark, tractor } from './fleet';

/** Returns the error message for the first missing parameter. Empty if the vehicle can be saved. */
export function missingIn({ carTypes, trailerType, vehicleLength }: FleetVehicle) {
  if (carTypes?.code === tractor) return '';
  if (!trailerType) return '请选择车辆运输类型';
  return vehicleLength ? '' : '请选择车长';
}

/** Adds `chosen` to a vehicle: the codes of its tags, which the user can change in the form. */
export const configured = (vehicle: FleetVehicle) => ({
  ...vehicle,
  chosen: (vehicle.bizCodeToName ?? []).flatMap((mark) => mark?.bizCode || []),
});

/** Returns the fields of an update. If the list of tags did not load, the vehicle keeps its tags. */
export const updateOf = (vehicle: FleetVehicle, marks: readonly Mark[], chosen: readonly string[]) => ({
  bizCodes: (marks.length ? marks.map(({ bizCode }) => bizCode).filter((code) => chosen.includes(code)) : chosen).join(
    ',',
  ),
  joinType: vehicle.coo?.code,
  axisNumber: vehicle.axisNumber,
  id: vehicle.id,
  modelId: '',
  refId: vehicle.refId,
  type: vehicle.carTypes?.code,
  userId: vehicle.userId,
  carLength: vehicle.vehicleLength,
  trailerType: vehicle.trailerType,
});
