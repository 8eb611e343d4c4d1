import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { findLostReply, type ServerReply, successReply } from '@/app/request';
import { store, useStore } from '@/app/stores';
import { isRedirected } from '@/app/utils/isPlatformReply';
import type { DriverWaybill } from '@/business/waybill';
import { useServerData } from '@/common';

import { auditOfCars } from './workState';

type Car = { carId?: string; carNo?: string };
type Progress = { certificationState?: number };
type Queue = { status?: number; position?: number | null };

/**
 * Returns the code of a failed request. If the driver has a company, a refusal may be temporary, so this returns 0, and
 * the home page soon repeats the request.
 */
const codeFor = (code: number) => (store.userStore.hasEnterprise && !isRedirected({ code }) ? 0 : code);

/**
 * Reads a reply. If the platform refused the request, drops the reason: refusals are normal for drivers without a
 * company, and the home page itself shows what is missing.
 */
async function learn<Raw, Data>(asked: Promise<ServerReply<Raw>>, read: (raw?: Raw) => Data | Promise<Data>) {
  const { success, code, data } = await asked;
  return success
    ? successReply(await read(data ?? undefined))
    : ({ success, code: codeFor(code), msg: '' } as ServerReply<Data>);
}

const askWaybills = () => learn(api.supply.queryWaybillList<DriverWaybill[]>({}), (waybills = []) => waybills);

async function askCars(): Promise<ServerReply<{ audit?: number }>> {
  const { success, code, data } = await api.supply.myCarList<Car[]>({});
  if (!success) return { success, code: codeFor(code), msg: '' };
  const cars = (data ?? []).map(({ carId }) => api.supply.getCarProgress<Progress>({ carId }));
  const progress = await Promise.all(cars);
  // If no reply arrived for a vehicle, return that failure, because the vehicle may still be under review.
  return findLostReply(...progress) ?? successReply({ audit: auditOfCars(progress.map((reply) => reply.data ?? {})) });
}

async function askQueue(): Promise<ServerReply<Queue>> {
  const asked = api.user.getSupplyCarDistribution<Queue>();
  const reply = await learn(asked, async (queue = {}) =>
    queue.status === 1 ? { status: 1, position: (await api.supply.getPosition<number>()).data } : queue,
  );
  // If the platform refuses, the driver is not in the queue. If no reply arrives, the driver may be in it.
  return reply.success || !(await asked).code ? reply : successReply({});
}

/** Loads the driver's waybills, the review state of their vehicles, and their place in the queue for dispatch. */
export function useDriverWork() {
  const { tokenId, enterpriseInfo } = useStore().userStore;
  const driver = [tokenId, enterpriseInfo.enterpriseId];
  const waybills = useServerData(async () => (tokenId ? askWaybills() : successReply([])), driver);
  const cars = useServerData(async () => (tokenId ? askCars() : successReply({ audit: undefined })), driver);
  const queue = useServerData<Queue>(async () => (tokenId ? askQueue() : successReply({})), driver);
  const all = [waybills, cars, queue];

  /** 1 adds the driver to the queue for dispatch, 2 removes them from it. */
  async function setDispatch(status: 1 | 2) {
    const reply = await api.user.saveSupplyCarDistribution({ status });
    if (!reply.success) tip(reply.msg);
  }

  return {
    waybills: waybills.data ?? [],
    hasCars: Boolean(cars.data),
    carAuditStatus: cars.data?.audit,
    /** The driver's application for dispatch: 1 = queued, 2 = cancelled. */
    dispatch: queue.data?.status,
    /** How many vehicles are ahead of the driver. */
    queuePosition: queue.data?.position ?? 0,
    isLoading: all.some(({ loading, data }) => loading && !data),
    isUnknown: waybills.failed || queue.failed,
    loadAll: () => Promise.all(all.map(({ reload }) => reload())),
    setDispatch,
  };
}

export type DriverWork = ReturnType<typeof useDriverWork>;
