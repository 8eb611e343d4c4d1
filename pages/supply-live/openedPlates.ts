import { cache } from '@/app/storage';
import { recentChoices } from '@/common';

/** The vehicles that a user has followed in one of his enterprises, the newest first. */
export function openedPlates(userId: string, enterpriseId: string) {
  const key = cache.MONITOR_SEARCH_SERVER_HISTORY_LIST_MAP2;
  const owner = [userId, enterpriseId];
  return recentChoices<string>(key, { owner, limit: 5 });
}
