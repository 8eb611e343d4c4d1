import { runInBackground, useReloadOnFocus } from '@/app/navigation';
import { useStore } from '@/app/stores';

import type { UserPhoneNumbers } from '../routes';

/**
 * Returns the user whose mobile number the page shows. Reloads their record, because an earlier request to change the
 * number may have succeeded even if its reply was lost.
 */
export function usePhoneOwner(initialUser: UserPhoneNumbers): UserPhoneNumbers {
  const { userStore } = useStore();
  useReloadOnFocus(() => runInBackground(userStore.getUserInfo));
  return { ...initialUser, ...userStore.userBaseInfo };
}
