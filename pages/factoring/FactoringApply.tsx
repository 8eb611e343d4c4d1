import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { createSuccessReply, requireData, type ServerReply } from '@/app/request';
import { Loaded, useServerData } from '@/common';

import type { Application, ApplyParams } from './application';
import { emptyApplication, toApplication, withVehicle } from './draft';
import { ApplyForm } from './parts/ApplyForm';

/** Returns the form's initial data: an earlier application, the vehicle of an expiring policy, or empty fields. */
async function loadInitialApplication({ params = {} }: ApplyParams): Promise<ServerReply<Application>> {
  const { applyTransactionNo, expireItem } = params;
  const service = api.logisticsInsuranceApi;
  if (applyTransactionNo) {
    const reply = await requireData(service.queryAppApplyDetail(applyTransactionNo));
    if (!reply.success) return { ...reply, data: undefined };
    return { ...reply, data: { ...toApplication(reply.data), applyNo: applyTransactionNo } };
  }
  const vehicleNo = params.vin ?? expireItem?.vin ?? expireItem?.vehicleNo;
  const vehicleReply = vehicleNo ? await service.newQueryByVehicleNo(vehicleNo) : undefined;
  // If the platform refuses the lookup, the user can enter the vehicle by hand. If no reply arrives, the user can
  // reload.
  if (vehicleReply?.isLost) return vehicleReply;
  const [vehicle] = vehicleReply?.data ?? [];
  const plateNumber = expireItem?.carNo ?? expireItem?.plateNumber ?? '';
  const application = { ...emptyApplication, plateNumber, vehicleNo: vehicleNo ?? '' };
  // A vehicle that was insured as new may have received its plate number since then.
  const data = vehicle
    ? withVehicle(application, { ...vehicle, plateNumber: vehicle.plateNumber || plateNumber })
    : application;
  return createSuccessReply(data);
}

/**
 * The insurance application form for a company's vehicle. It is used for new applications, resubmissions and renewals.
 */
export function FactoringApply({ route }: ScreenProps<'FactoringApply'>) {
  const queryParams = route.params.queryParams ?? {};
  const result = useServerData(loadInitialApplication, queryParams);
  return (
    <Loaded result={result}>
      {(initialApplication) => <ApplyForm initialApplication={initialApplication} queryParams={queryParams} />}
    </Loaded>
  );
}
