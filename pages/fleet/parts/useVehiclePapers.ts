import { api } from '@/app/api';
import { useEvent } from '@/app/navigation';
import { useServerData } from '@/common';
import { listed } from '@/common/data/listed';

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
  const insured = useServerData(() =>
    listed(api.supply.getArchivesCarInsurancePolicyByCarId<Policy[] | null>({ carId: id })),
  );
  const licences = useServerData(() => api.supply.getArchivesCarLicense<Both<VehicleLicence>>(plates));
  const permits = useServerData(() => api.supply.getCarRoadTransPermit<Both<RoadPermit>>(plates));
  const papers = [licences, permits];
  const reloadPapers = () => Promise.all(papers.map(({ run }) => run()));
  // Who has just renewed papers wants to see that they no longer count as expired.
  useEvent('rCarlist', () => void reloadPapers());
  return {
    /** Unknown until they have come: a vehicle whose policies did not load is not an uninsured one. */
    policies: insured.data?.map((policy): Policy => ({ ...policy, vehicleNo: policy.vin })),
    insured,
    papersFailed: papers.every(({ failed, data }) => failed && !data),
    reloadPapers,
    licence: papersOf(kind, licences.data),
    permit: papersOf(kind, permits.data),
  };
}
