import { api } from '@/app/api';
import { useDeviceEvent } from '@/app/navigation';
import { listFrom, recordFrom, useServerData } from '@/common';

import type { Plates } from '../apiTypes';
import type { FleetVehicle } from '../fleet';

/** Loads a vehicle's licences, permits and insurance policies, each independently of the others. */
export function useVehicleDocuments({ id, carNo, trailerNo }: FleetVehicle) {
  const plates: Plates = { carNo, trailerNo };
  const insuranceResult = useServerData(listFrom(api.supply.getArchivesCarInsurancePolicyByCarId), { carId: id });
  const licencesResult = useServerData(recordFrom(api.supply.getArchivesCarLicense), plates);
  const permitsResult = useServerData(recordFrom(api.supply.getCarRoadTransPermit), plates);
  // Reload the documents after an update, so that renewed ones are no longer shown as expired.
  useDeviceEvent('rCarlist', () => void Promise.all([licencesResult.reload(), permitsResult.reload()]));
  return { insuranceResult, licencesResult, permitsResult };
}
