import { api } from '@/app/api';
import { useDeviceEvent } from '@/app/navigation';
import { toListReply, toRecordReply, useServerData } from '@/common';

import type { FleetVehicle } from '../fleet';
import type { Policy } from '../insurance';
import type { Licence } from '../licences';

/** A status of 1 means that the document has expired. */
type VehicleLicence = Licence & { licenseStatus?: number };
type RoadPermit = {
  transportionPhotoFrontId?: string; // sic
  transportionPhotoBackId?: string; // sic
  frontPhotoId?: string;
  backPhotoId?: string;
  transportStatus?: number;
};
type TractorAndTrailer<Documents> = { car?: Documents; tarcar?: Documents }; // sic

/** Loads a vehicle's licences, permits and insurance policies, each independently of the others. */
export function useVehicleDocuments({ id, carNo, trailerNo }: FleetVehicle) {
  const plates = { carNo, trailerNo };
  const insuranceResult = useServerData(() =>
    toListReply(api.supply.getArchivesCarInsurancePolicyByCarId<Policy[] | null>({ carId: id })),
  );
  const licencesResult = useServerData(() =>
    toRecordReply(api.supply.getArchivesCarLicense<TractorAndTrailer<VehicleLicence>>(plates)),
  );
  const permitsResult = useServerData(() =>
    toRecordReply(api.supply.getCarRoadTransPermit<TractorAndTrailer<RoadPermit>>(plates)),
  );
  // Reload the documents after an update, so that renewed ones are no longer shown as expired.
  useDeviceEvent('rCarlist', () => void Promise.all([licencesResult.reload(), permitsResult.reload()]));
  return { insuranceResult, licencesResult, permitsResult };
}
