import { api } from '@/app/api';
import { useEvent } from '@/app/navigation';
import { useServerData } from '@/common';

import { type FleetVehicle, papersOf } from '../fleet';
import type { Policy } from '../insurance';
import type { Licence } from '../licences';

/** 1 marks papers that have expired. */
export type VehicleLicence = Licence & { licenseStatus?: number };
export type RoadPermit = {
  transportionPhotoFrontId?: string; // sic
  transportionPhotoBackId?: string; // sic
  frontPhotoId?: string;
  backPhotoId?: string;
  transportStatus?: number;
};
type Both<Papers> = { car?: Papers; tarcar?: Papers } | null; // sic

/** Licence, permit and policies of a vehicle; each comes by itself. */
export function useVehiclePapers({ id, carNo, trailerNo }: FleetVehicle, kind?: number) {
  const plates = { carNo, trailerNo };
  const insured = useServerData(() => api.supply.getArchivesCarInsurancePolicyByCarId<Policy[] | null>({ carId: id }));
  const licences = useServerData(() => api.supply.getArchivesCarLicense<Both<VehicleLicence>>(plates));
  const permits = useServerData(() => api.supply.getCarRoadTransPermit<Both<RoadPermit>>(plates));
  // Who has just renewed papers wants to see that they no longer count as expired.
  useEvent('rCarlist', () => void Promise.all([licences.run(), permits.run()]));
  const { data, loading } = insured;
  return {
    policies: loading ? undefined : (data ?? []).map((policy): Policy => ({ ...policy, vehicleNo: policy.vin })),
    licence: papersOf(kind, licences.data),
    permit: papersOf(kind, permits.data),
  };
}
