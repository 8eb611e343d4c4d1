import { quietly, useFresh } from '@/app/navigation';
import { useStore } from '@/app/stores';

import type { PhoneOwner } from '../routes';

/**
 * Returns the user whose mobile number the page shows. The number may have been changed although no reply arrived, so
 * this reloads the user's record.
 */
export function usePhoneOwner(given: PhoneOwner): PhoneOwner {
  const { userStore } = useStore();
  useFresh(() => quietly(userStore.getUserInfo));
  return { ...given, ...userStore.userBaseInfo };
}
