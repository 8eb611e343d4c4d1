import { type FleetVehicle, type Mark, tractor } from './fleet';

/** What a vehicle still needs before its parameters can be kept; nothing when all is there. */
export function missingIn({ carTypes, trailerType, vehicleLength }: FleetVehicle) {
  if (carTypes?.code === tractor) return '';
  if (!trailerType) return '请选择车辆运输类型';
  return vehicleLength ? '' : '请选择车长';
}

/** A vehicle with the codes of its marks, as they are chosen. */
export const configured = (vehicle: FleetVehicle) => ({
  ...vehicle,
  chosen: (vehicle.bizCodeToName ?? []).flatMap((mark) => mark?.bizCode || []),
});

/** Without the list of marks a vehicle keeps those that it has. */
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
