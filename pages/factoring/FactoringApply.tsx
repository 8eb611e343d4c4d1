import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { findLostReply, requireData, type ServerReply, successReply } from '@/app/request';
import { Loaded, useServerData } from '@/common';

import type { Application, ApplyParams } from './application';
import { type AppliedDetail, emptyApplication, fromDetail, type VehicleRecord, withVehicle } from './draft';
import { ApplyForm } from './parts/ApplyForm';

/** Returns the form's initial data: an earlier application, the vehicle of an expiring policy, or empty fields. */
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
  // If the platform refuses the lookup, the user can enter the vehicle by hand. If no reply arrives, the user can
  // reload.
  const lost = findLostReply(found);
  if (lost) return lost;
  const [vehicle] = found?.data ?? [];
  const plateNumber = expireItem?.carNo ?? expireItem?.plateNumber ?? '';
  const known = { ...emptyApplication, plateNumber, vehicleNo: vehicleNo ?? '' };
  // A vehicle that was insured as new may have received its plate number since then.
  const data = vehicle ? withVehicle(known, { ...vehicle, plateNumber: vehicle.plateNumber || plateNumber }) : known;
  return successReply(data);
}

/**
 * The insurance application form for a company's vehicle. It is used for new applications, resubmissions and renewals.
 */
export function FactoringApply({ route }: ScreenProps<'FactoringApply'>) {
  const queryParams = route.params.queryParams ?? {};
  const answer = useServerData(() => startOf(queryParams), queryParams);
  return <Loaded result={answer}>{(start) => <ApplyForm start={start} queryParams={queryParams} />}</Loaded>;
}
