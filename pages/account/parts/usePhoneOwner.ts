import { quietly, useFresh } from '@/app/navigation';
import { useStore } from '@/app/stores';

import type { PhoneOwner } from '../routes';

/** Whose number the page is about. It may have been changed without an answer, so the platform is asked again. */
export function usePhoneOwner(given: PhoneOwner): PhoneOwner {
  const { userStore } = useStore();
  useFresh(() => quietly(userStore.getUserInfo));
  return { ...given, ...userStore.userBaseInfo };
}
