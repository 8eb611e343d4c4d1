import { api } from '@/app/api';
import { tip } from '@/app/navigation';

import type { Mark } from './fleet';

/** Loads the tags that can be assigned to vehicles. */
export async function loadMarks(): Promise<Mark[] | undefined> {
  const reply = await api.fleet.getFinderVO<Mark[] | null>({ parentCode: 'car_mark' });
  if (reply.success) return reply.data ?? [];
  tip(reply.msg);
}
