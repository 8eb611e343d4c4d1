import { NavigationContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';

/** Whether the surrounding page is focused. The launch page, which has no navigator, always is. */
export function useIsPageFocused() {
  const navigation = useContext(NavigationContext);
  return useSyncExternalStore(
    (onStoreChange) => {
      const unsubscribers = [
        navigation?.addListener('focus', onStoreChange),
        navigation?.addListener('blur', onStoreChange),
      ];
      return () => unsubscribers.forEach((unsubscribe) => unsubscribe?.());
    },
    () => navigation?.isFocused() !== false,
  );
}
