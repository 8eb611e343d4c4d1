import type { VehicleConfiguration } from './apiTypes';
import { type FleetVehicle, tractorKind, type VehicleTag } from './fleet';

/** Returns the error message for the first missing parameter. Empty if the vehicle can be saved. */
export function validateConfiguration({ carTypes, trailerType, vehicleLength }: FleetVehicle) {
  if (carTypes?.code === tractorKind) return '';
  if (!trailerType) return '请选择车辆运输类型';
  return vehicleLength ? '' : '请选择车长';
}

/** Adds `tagCodes` to a vehicle: the codes of its tags, which the user can change in the form. */
export const withTagCodes = (vehicle: FleetVehicle) => ({
  ...vehicle,
  tagCodes: (vehicle.bizCodeToName ?? []).flatMap((tag) => tag?.bizCode || []),
});

/** Returns the fields of an update. If the list of tags did not load, the vehicle keeps its tags. */
export const toUpdateFields = (
  vehicle: FleetVehicle,
  availableTags: readonly VehicleTag[],
  selectedTagCodes: readonly string[],
): VehicleConfiguration => ({
  bizCodes: (availableTags.length
    ? availableTags.map(({ bizCode }) => bizCode).filter((code) => selectedTagCodes.includes(code))
    : selectedTagCodes
  ).join(','),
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
