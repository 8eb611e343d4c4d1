import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { createLostReply, createRefusal, createSuccessReply, findLostReply, type ServerReply } from '@/app/request';
import { store, useStore } from '@/app/stores';
import { requiresLoginOrCertification } from '@/app/utils/isPlatformReply';
import { useServerData } from '@/common';

import type { QueueState } from './apiTypes';
import { combineAuditStatuses } from './workState';

/**
 * Drops the reason for a failure: refusals are normal for drivers without a company, and the home page itself shows what
 * is missing. If the driver has a company, a refusal may be temporary. It then counts as a lost reply, so the home page
 * soon repeats the request.
 */
function toSilentFailure(reply: ServerReply) {
  const isLost = reply.isLost || (store.userStore.hasEnterprise && !requiresLoginOrCertification(reply));
  // Without this `msg`, the reply would contain a default text.
  return isLost ? { ...createLostReply(), msg: '' } : createRefusal('', reply.code);
}

async function readReply<RawData, Data>(
  request: Promise<ServerReply<RawData>>,
  convert: (rawData?: RawData) => Data | Promise<Data>,
) {
  const reply = await request;
  return reply.success ? createSuccessReply(await convert(reply.data ?? undefined)) : toSilentFailure(reply);
}

const loadWaybills = () => readReply(api.supply.queryWaybillList({}), (waybills = []) => waybills);

/** `reasons` says why vehicles were rejected. */
type VehicleReview = { auditStatus?: number; reasons?: string[] };

async function loadVehicleReview(): Promise<ServerReply<VehicleReview>> {
  const carsReply = await api.supply.myCarList({});
  if (!carsReply.success) return toSilentFailure(carsReply);
  const cars = carsReply.data ?? [];
  const progressReplies = await Promise.all(cars.map(({ carId }) => api.supply.getCarProgress({ carId })));
  const reviews = progressReplies.map((reply) => reply.data ?? {});
  // If no reply arrived for a vehicle, return that failure, because the vehicle may still be under review.
  return (
    findLostReply(...progressReplies) ??
    createSuccessReply({
      auditStatus: combineAuditStatuses(reviews),
      reasons: reviews.flatMap(({ reason }, index) =>
        reason ? [[cars[index].carNo, reason].filter(Boolean).join('：')] : [],
      ),
    })
  );
}

async function loadQueueState(): Promise<ServerReply<QueueState>> {
  const request = api.user.getSupplyCarDistribution();
  const reply = await readReply(request, async (queueState = {}) =>
    queueState.status === 1 ? { status: 1, position: (await api.supply.getPosition()).data } : queueState,
  );
  // If the platform refuses, the driver is not in the queue. If no reply arrives, the driver may be in it.
  return reply.success || (await request).isLost ? reply : createSuccessReply({});
}

/**
 * Returns a function that calls `load`, or returns `fallback` if the user is not logged in. The platform knows the user
 * and the selected company from the session. They are inputs so that the data is loaded again when they change.
 */
const withLogin =
  <Data>(load: () => Promise<ServerReply<Data>>, fallback: NoInfer<Data>) =>
  async (tokenId?: string, _enterpriseId?: string) =>
    tokenId ? load() : createSuccessReply(fallback);

/** Loads the driver's waybills, the review state of their vehicles, and their place in the queue for dispatch. */
export function useDriverHomeData() {
  const { tokenId, enterpriseInfo } = useStore().userStore;
  const { enterpriseId } = enterpriseInfo;
  const waybillsResult = useServerData(withLogin(loadWaybills, []), tokenId, enterpriseId);
  const vehicleReviewResult = useServerData(withLogin(loadVehicleReview, {}), tokenId, enterpriseId);
  const queueResult = useServerData(withLogin(loadQueueState, {}), tokenId, enterpriseId);
  const results = [waybillsResult, vehicleReviewResult, queueResult];

  /** 1 adds the driver to the queue for dispatch, 2 removes them from it. */
  async function sendDispatchStatus(status: 1 | 2) {
    const reply = await api.user.saveSupplyCarDistribution({ status });
    if (!reply.success) tip(reply.msg);
  }

  return {
    waybills: waybillsResult.data ?? [],
    hasVehicleData: Boolean(vehicleReviewResult.data),
    carAuditStatus: vehicleReviewResult.data?.auditStatus,
    carRejectionReasons: vehicleReviewResult.data?.reasons ?? [],
    /** The driver's application for dispatch: 1 = queued, 2 = cancelled. */
    dispatchStatus: queueResult.data?.status,
    /** How many vehicles are ahead of the driver. */
    queuePosition: queueResult.data?.position ?? 0,
    isLoading: results.some(({ loading, data }) => loading && !data),
    hasLoadFailed: waybillsResult.failed || queueResult.failed,
    reloadAll: () => Promise.all(results.map(({ reload }) => reload())),
    sendDispatchStatus,
  };
}

export type DriverHomeData = ReturnType<typeof useDriverHomeData>;
