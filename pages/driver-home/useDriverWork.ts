import { useState } from 'react';

import { api } from '@/app/api';
import { tip } from '@/app/navigation';
import { Questions } from '@/app/stores/Questions';

import type { DriverWaybill } from './driverActions';
import { auditOfCars } from './workState';

type Car = { carId?: string; carNo?: string };
type Work = {
  /** Missing until the platform has told them. */
  waybills?: DriverWaybill[];
  cars?: Car[];
  carAuditStatus?: number;
  /** 1 queued for dispatch, 2 cancelled. */
  dispatch?: number | null;
  /** How many vehicles stand before the driver in the queue. */
  queuePosition: number;
};

/** The driver's waybills and what decides whether he gets another. A failed request leaves what was known before. */
export function useDriverWork() {
  const [questions] = useState(() => new Questions());
  const [work, setWork] = useState<Work>({ queuePosition: 0 });
  const learn = (news: Partial<Work>) => setWork((known) => ({ ...known, ...news }));

  async function loadWaybills() {
    const reply = await questions.reply('waybills', api.supply.queryWaybillList<DriverWaybill[] | null>({}));
    if (reply?.success) learn({ waybills: reply.data ?? [] });
  }

  async function loadCars() {
    const counts = questions.ask('cars');
    const reply = await api.supply.myCarList<Car[] | null>({});
    if (!reply.success) return;
    const cars = reply.data ?? [];
    const asked = cars.map(({ carId }) => api.supply.getCarProgress<{ certificationState?: number } | null>({ carId }));
    const progress = await Promise.all(asked);
    if (counts()) learn({ cars, carAuditStatus: auditOfCars(progress.map(({ data }) => data ?? {})) });
  }

  async function loadPosition() {
    const reply = await questions.reply('position', api.supply.getPosition<number | null>());
    if (reply?.success) learn({ queuePosition: reply.data ?? 0 });
  }

  async function loadDispatch() {
    const asked = api.user.getSupplyCarDistribution<{ status?: number | null } | null>();
    const reply = await questions.reply('dispatch', asked);
    if (!reply?.success) return;
    const dispatch = reply.data?.status;
    if (dispatch === 1) await loadPosition();
    learn({ dispatch });
  }

  /** 1 puts the driver into the queue for dispatch, 2 takes him out. */
  async function setDispatch(status: 1 | 2) {
    const reply = await questions.reply('dispatch', api.user.saveSupplyCarDistribution({ status }));
    if (!reply) return;
    if (!reply.success) return tip(reply.msg);
    if (status === 1) await loadPosition();
    learn({ dispatch: status });
  }

  const loadAll = () => Promise.all([loadWaybills(), loadCars(), loadDispatch()]);
  return { ...work, loadAll, setDispatch };
}

export type DriverWork = ReturnType<typeof useDriverWork>;
