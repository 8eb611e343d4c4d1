import { runInBackground, useReloadOnFocus } from '@/app/navigation';
import { useStore } from '@/app/stores';

import type { UserPhoneNumbers } from '../routes';

/**
 * Returns the user's mobile number, masked and in full. Reloads the user's record, because an earlier request to change
 * the number may have succeeded even if its reply was lost.
 */
export function useUserPhoneNumbers(initialUser: UserPhoneNumbers): UserPhoneNumbers {
  const { userStore } = useStore();
  useReloadOnFocus(() => runInBackground(userStore.getUserInfo));
  return { ...initialUser, ...userStore.userBaseInfo };
}
