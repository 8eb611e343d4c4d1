import type { Amount, EnumValue } from '@/app/utils';

/** A vehicle as the monitoring services return it. */
export type MapVehicle = {
  carNo?: string;
  trailerNo?: string;
  /** 1 = a tractor, 2 = a trailer, 3 = a rigid truck. */
  carTypes?: EnumValue | null;
  speed?: Amount;
  lastReportTime?: string;
  address?: string;
};

const typeLabels: Record<number, string | undefined> = { 1: '牵', 2: '挂', 3: '整' };
export const vehicleTypeLabelOf = ({ carTypes }: MapVehicle) => typeLabels[carTypes?.code ?? 1] ?? '牵';

export const isTrailer = ({ carTypes }: MapVehicle) => carTypes?.code === 2;
/** Returns the vehicle's own plate number. A trailer's record also contains the plate number of its tractor. */
export const plateOf = (vehicle: MapVehicle) => (isTrailer(vehicle) ? vehicle.trailerNo : vehicle.carNo);
