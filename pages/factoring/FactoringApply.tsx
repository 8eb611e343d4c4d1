import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { findLostReply, requireData, type ServerReply, successReply } from '@/app/request';
import { Loaded, useServerData } from '@/common';

import type { Application, ApplyParams } from './application';
import { type AppliedDetail, emptyApplication, fromDetail, type VehicleRecord, withVehicle } from './draft';
import { ApplyForm } from './parts/ApplyForm';

/** Returns what the form starts with: an earlier application, the vehicle of an expiring policy, or an empty form. */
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
  // If the platform refuses the lookup, the user types in the vehicle. If no reply arrived, the user can reload.
  const lost = findLostReply(found);
  if (lost) return lost;
  const [vehicle] = found?.data ?? [];
  const plateNumber = expireItem?.carNo ?? expireItem?.plateNumber ?? '';
  const known = { ...emptyApplication, plateNumber, vehicleNo: vehicleNo ?? '' };
  // A vehicle that was insured as new may have got its plate number since then.
  const data = vehicle ? withVehicle(known, { ...vehicle, plateNumber: vehicle.plateNumber || plateNumber }) : known;
  return successReply(data);
}

/** An insurance application for one of the company's vehicles: a new one, a resubmitted one or a renewal. */
export function FactoringApply({ route }: ScreenProps<'FactoringApply'>) {
  const queryParams = route.params.queryParams ?? {};
  const answer = useServerData(() => startOf(queryParams), queryParams);
  return <Loaded answer={answer}>{(start) => <ApplyForm start={start} queryParams={queryParams} />}</Loaded>;
}
