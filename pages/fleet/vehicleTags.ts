import { api } from '@/app/api';
import { tip } from '@/app/navigation';

import type { VehicleTag } from './fleet';

/** Loads the tags that can be assigned to vehicles. */
export async function loadVehicleTags(): Promise<VehicleTag[] | undefined> {
  const reply = await api.fleet.getFinderVO({ parentCode: 'car_mark' });
  if (reply.success) return reply.data ?? [];
  tip(reply.msg);
}
