import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { ApiStateView, useServerData } from '@/common';

import type { DictionaryEntry, VehicleData } from './application';
import { ApplicationForm } from './parts/ApplicationForm';

type InitialData = { vehicle: VehicleData; ownerTypes: readonly DictionaryEntry[] };

/**
 * Loads the vehicle's record and the owner types. If the platform doesn't know the vehicle, the applicant has to enter
 * more data.
 */
async function loadInitialData(carNo?: string): Promise<ServerReply<InitialData>> {
  const [vehicleReply, ownerTypesReply] = await Promise.all([
    // A new car has no plate number to look up.
    carNo ? api.insurance.queryByPlateNo({ plateNo: carNo }) : undefined,
    api.common.getDictByClassName('OwnerTypeEnum'),
  ]);
  // If no reply arrived, the page offers to reload instead of showing an empty form. An application for a known vehicle
  // would otherwise lack the company that the vehicle belongs to.
  if (vehicleReply?.isLost) return vehicleReply;
  if (!ownerTypesReply.success) return { ...ownerTypesReply, data: undefined };
  const data = { vehicle: (vehicleReply?.success && vehicleReply.data) || {}, ownerTypes: ownerTypesReply.data ?? [] };
  return { ...ownerTypesReply, data };
}

/** The second step of an application: the vehicle's documents and its owner. */
export function InsuranceApplyForm({ route: { params } }: ScreenProps<'InsuranceApplyForm'>) {
  const { data, loading, failureReason, reload } = useServerData(loadInitialData, params.carNo);
  if (data) return <ApplicationForm {...params} {...data} />;
  return (
    <ApiStateView
      apiState={loading ? 'loading' : 'failure'}
      errorMessage={failureReason}
      failure={{ onPress: reload }}
    />
  );
}
