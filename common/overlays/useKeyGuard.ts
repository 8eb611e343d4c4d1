import { useEffect, useRef } from 'react';
import { BackHandler } from 'react-native';

/** While `active`, the phone's back key only does what the layer on top says. */
export function useKeyGuard(active: boolean, onBack: () => void = () => {}) {
  const newest = useRef(onBack);
  useEffect(() => {
    newest.current = onBack;
  });
  useEffect(() => {
    if (!active) return;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => {
      newest.current();
      return true;
    });
    return () => subscription.remove();
  }, [active]);
}
