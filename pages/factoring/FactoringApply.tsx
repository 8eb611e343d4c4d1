import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { findLostReply, requireData, type ServerReply, successReply } from '@/app/request';
import { Loaded, useServerData } from '@/common';

import type { Application, ApplyParams } from './application';
import { type AppliedDetail, emptyApplication, fromDetail, type VehicleRecord, withVehicle } from './draft';
import { ApplyForm } from './parts/ApplyForm';

/** What the form starts with: an earlier application, the vehicle of a policy that runs out, or nothing. */
async function startOf({ params = {} }: ApplyParams): Promise<ServerReply<Application>> {
  const { applyTransactionNo, expireItem } = params;
  const service = api.logisticsInsuranceApi;
  if (applyTransactionNo) {
    const reply = await requireData(service.queryAppApplyDetail<AppliedDetail>(applyTransactionNo));
    if (!reply.success) return { ...reply, data: undefined };
    return { ...reply, data: { ...fromDetail(reply.data), applyNo: applyTransactionNo } };
  }
  const vehicleNo = params.vin ?? expireItem?.vin ?? expireItem?.vehicleNo;
  const found = vehicleNo ? await service.newQueryByVehicleNo<VehicleRecord[] | null>(vehicleNo) : undefined;
  // Who is refused types the vehicle in; who got no answer can ask again.
  const lost = findLostReply(found);
  if (lost) return lost;
  const [vehicle] = found?.data ?? [];
  const plateNumber = expireItem?.carNo ?? expireItem?.plateNumber ?? '';
  const known = { ...emptyApplication, plateNumber, vehicleNo: vehicleNo ?? '' };
  // What was insured as a new vehicle may have got its plate since.
  const data = vehicle ? withVehicle(known, { ...vehicle, plateNumber: vehicle.plateNumber || plateNumber }) : known;
  return successReply(data);
}

/** An application for insurance of one of the company's vehicles: new, once more, or in place of an old policy. */
export function FactoringApply({ route }: ScreenProps<'FactoringApply'>) {
  const queryParams = route.params.queryParams ?? {};
  const answer = useServerData(() => startOf(queryParams), queryParams);
  return <Loaded answer={answer}>{(start) => <ApplyForm start={start} queryParams={queryParams} />}</Loaded>;
}
