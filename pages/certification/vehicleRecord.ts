import { useState } from 'react';

import { api } from '@/app/api';
import { useFresh } from '@/app/navigation';
import { useLatestReplies } from '@/common';

/** A vehicle as the lists hand it on, with what its certification adds. */
export type VehicleRecord = {
  id?: string;
  carId?: string;
  carNo?: string;
  enterpriseId?: string;
  /** 1 under review, 2 passed, 3 refused. */
  certificationState?: number | string | null;
  /** Progress of the contract: 1 and 2 wait for it. Lists say by a record here whether the vehicle is at work. */
  state?: number | string | object | null;
  reason?: string;
  /** 1 the enterprise's own, 3 its owner works for it, "解约" ended. */
  cooperationType?: number | string;
};

/** The record with the newest that the platform knows of it; without an answer as it came, and with a way to ask again. */
export function useVehicleProgress(given?: VehicleRecord) {
  const [vehicle, setVehicle] = useState(given);
  const [failed, setFailed] = useState<{ reason?: string }>();
  const replies = useLatestReplies();
  async function load() {
    if (!given) return;
    setFailed(undefined);
    const { id, carId, cooperationType = '' } = given;
    // The list of an owner names the vehicle by its `id` alone.
    const asked = api.supply.getCarProgress<VehicleRecord | null>({ carId: carId ?? id });
    const reply = await replies.reply('progress', asked);
    if (!reply) return;
    if (!reply.success) return setFailed({ reason: reply.code ? reply.msg : undefined });
    // The contract follows what the opener shows, whatever the progress says, and the record is that of the vehicle.
    setVehicle({ ...given, ...reply.data, id, cooperationType });
  }
  useFresh(load);
  return [vehicle, setVehicle, failed && { ...failed, onRetry: load }] as const;
}
