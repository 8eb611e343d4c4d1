import { useState } from 'react';

import { api } from '@/app/api';
import { useReloadOnFocus } from '@/app/navigation';
import type { CodeField } from '@/app/utils';
import { useRequestTracker } from '@/common';

/** A vehicle from a list, with the fields that its certification adds. */
export type VehicleRecord = {
  id?: string;
  carId?: string;
  carNo?: string;
  enterpriseId?: string;
  /** 1 = under review, 2 = approved, 3 = rejected. */
  certificationState?: number;
  /**
   * Progress of the contract: 1 or 2 = not signed yet. In lists, the platform sends an object here instead, which says
   * whether the vehicle is in service.
   */
  state?: CodeField;
  /** Why the vehicle was rejected. */
  reason?: string;
  /**
   * 1 = owned by the company, 3 = franchised (owned by a partner who carries cargo for the company), "解约" = the
   * contract has ended.
   */
  cooperationType?: number | string;
};

/**
 * Returns the given vehicle, updated with the platform's latest data. If the data fails to load, also returns the
 * reason and a function to retry.
 */
export function useVehicleRecord(initialVehicle?: VehicleRecord) {
  const [vehicle, setVehicle] = useState(initialVehicle);
  const [failure, setFailure] = useState<{ reason?: string }>();
  const requestTracker = useRequestTracker();
  async function load() {
    if (!initialVehicle) return;
    setFailure(undefined);
    const { id, carId, cooperationType = '' } = initialVehicle;
    // The owner's list identifies a vehicle only by its `id`.
    const request = api.supply.getCarProgress({ carId: carId ?? id });
    const reply = await requestTracker.getLatest('progress', request);
    if (!reply) return;
    if (!reply.success) return setFailure({ reason: reply.isLost ? undefined : reply.msg });
    // Keep two fields of the given vehicle: the contract type has to match what the previous page shows, and the `id`
    // in the reply is not the vehicle's.
    setVehicle({ ...initialVehicle, ...reply.data, id, cooperationType });
  }
  useReloadOnFocus(load);
  return [vehicle, setVehicle, failure && { ...failure, onRetry: load }] as const;
}
