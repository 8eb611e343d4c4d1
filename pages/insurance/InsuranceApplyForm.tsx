import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { findLostReply, type ServerReply } from '@/app/request';
import { ApiStateView, useServerData } from '@/common';

import type { KnownVehicle, Option } from './application';
import { ApplicationForm } from './parts/ApplicationForm';

type Start = { vehicle: KnownVehicle; ownerTypes: readonly Option[] };

/** What the platform knows of the vehicle, and the kinds of owners; for an unknown one the applicant fills in more. */
async function prepare(carNo?: string): Promise<ServerReply<Start>> {
  const [vehicle, ownerTypes] = await Promise.all([
    // A new car is known under no plate.
    carNo ? api.insurance.queryByPlateNo<KnownVehicle | null>({ plateNo: carNo }) : undefined,
    api.common.getDictByClassName<Option[]>('OwnerTypeEnum'),
  ]);
  // Who gets no answer asks again: his application would lack the company to which a known vehicle belongs.
  const lost = findLostReply(vehicle);
  if (lost) return lost;
  if (!ownerTypes.success) return { ...ownerTypes, data: undefined };
  const data = { vehicle: (vehicle?.success && vehicle.data) || {}, ownerTypes: ownerTypes.data ?? [] };
  return { ...ownerTypes, data };
}

/** The second step of an application: the vehicle's papers and its owner. */
export function InsuranceApplyForm({ route: { params } }: ScreenProps<'InsuranceApplyForm'>) {
  const { data, loading, fault, run } = useServerData(() => prepare(params.carNo), params.carNo);
  if (data) return <ApplicationForm {...params} {...data} />;
  return <ApiStateView apiState={loading ? 'loading' : 'failure'} errorMessage={fault} failure={{ onPress: run }} />;
}
