import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { findLostReply, type ServerReply } from '@/app/request';
import { ApiStateView, useServerData } from '@/common';

import type { KnownVehicle, Option } from './application';
import { ApplicationForm } from './parts/ApplicationForm';

type Start = { vehicle: KnownVehicle; ownerTypes: readonly Option[] };

/**
 * Loads the vehicle's record and the owner types. If the platform doesn't know the vehicle, the applicant has to enter
 * more data.
 */
async function prepare(carNo?: string): Promise<ServerReply<Start>> {
  const [vehicle, ownerTypes] = await Promise.all([
    // A new car has no plate number to look up.
    carNo ? api.insurance.queryByPlateNo<KnownVehicle | null>({ plateNo: carNo }) : undefined,
    api.common.getDictByClassName<Option[]>('OwnerTypeEnum'),
  ]);
  // If no reply arrived, the page offers to reload instead of showing an empty form. An application for a known vehicle
  // would otherwise lack the company that the vehicle belongs to.
  const lost = findLostReply(vehicle);
  if (lost) return lost;
  if (!ownerTypes.success) return { ...ownerTypes, data: undefined };
  const data = { vehicle: (vehicle?.success && vehicle.data) || {}, ownerTypes: ownerTypes.data ?? [] };
  return { ...ownerTypes, data };
}

/** The second step of an application: the vehicle's documents and its owner. */
export function InsuranceApplyForm({ route: { params } }: ScreenProps<'InsuranceApplyForm'>) {
  const { data, loading, failureReason, reload } = useServerData(() => prepare(params.carNo), params.carNo);
  if (data) return <ApplicationForm {...params} {...data} />;
  return (
    <ApiStateView
      apiState={loading ? 'loading' : 'failure'}
      errorMessage={failureReason}
      failure={{ onPress: reload }}
    />
  );
}
