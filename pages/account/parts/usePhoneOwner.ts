import { quietly, useFresh } from '@/app/navigation';
import { useStore } from '@/app/stores';

import type { PhoneOwner } from '../routes';

/**
 * Returns the user whose mobile number the page shows. Reloads the user's record, because the number may have been
 * changed even if no reply arrived.
 */
export function usePhoneOwner(given: PhoneOwner): PhoneOwner {
  const { userStore } = useStore();
  useFresh(() => quietly(userStore.getUserInfo));
  return { ...given, ...userStore.userBaseInfo };
}
