import { NavigationContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';

/** Whether the surrounding page is focused. The launch page, which has no navigator, always is. */
export function useIsPageFocused() {
  const navigation = useContext(NavigationContext);
  return useSyncExternalStore(
    (tell) => {
      const stops = [navigation?.addListener('focus', tell), navigation?.addListener('blur', tell)];
      return () => stops.forEach((stop) => stop?.());
    },
    () => navigation?.isFocused() !== false,
  );
}
