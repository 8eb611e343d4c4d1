import { NavigationContext } from '@react-navigation/native';
import { createContext, type ReactNode, useContext, useEffect } from 'react';
import { StatusBar, StyleSheet, View, type ViewProps } from 'react-native';
import { type EdgeInsets, useSafeAreaInsets } from 'react-native-safe-area-context';

import { isIOS } from '@/app/theme';

import { useIsInFront } from './useIsInFront';

/** How much of the phone's edges the page, or the sheet, around keeps free; nothing where a window begins. */
export const KeptEdges = createContext<EdgeInsets | null>(null);

/** Keeps a page clear of the phone's edges; a tab ends at the tab bar. */
export function PageRoom({ isTab, children }: { isTab?: boolean; children: ReactNode }) {
  const phone = useSafeAreaInsets();
  const kept = isTab ? { ...phone, bottom: 0 } : phone;
  const room = { marginTop: kept.top, marginRight: kept.right, marginBottom: kept.bottom, marginLeft: kept.left };
  return (
    <KeptEdges.Provider value={kept}>
      <View style={[styles.room, room]}>{children}</View>
    </KeptEdges.Provider>
  );
}

/**
 * Fills what is around it, and goes on behind the clock and the phone's keys: for maps, cameras and films. What can be
 * pressed stands beside it, or keeps clear of these edges by `useSafeAreaInsets`.
 */
export function EdgeToEdge({ style, ...props }: ViewProps) {
  const { top = 0, right = 0, bottom = 0, left = 0 } = useContext(KeptEdges) ?? {};
  const place = { top: -top, right: -right, bottom: -bottom, left: -left };
  return (
    <KeptEdges.Provider value={null}>
      <View {...props} style={[styles.layer, place, style]} />
    </KeptEdges.Provider>
  );
}

/** The style of a page's head whose colour goes on behind the clock. */
export function useBehindStatusBar() {
  const { top } = useSafeAreaInsets();
  const kept = useContext(KeptEdges);
  return { marginTop: -(kept?.top ?? 0), paddingTop: top };
}

/** Shows the time and the battery in white while the page around is in front: for what is dark behind them. */
export function LightStatusBar() {
  const page = useContext(NavigationContext);
  useEffect(() => {
    // An iPhone asks the page itself, and for a tab the one around it. On Android that would whiten the clock of all others.
    const asked = isIOS ? (page?.getParent() ?? page) : undefined;
    asked?.setOptions({ statusBarStyle: 'light' });
    return () => asked?.setOptions({ statusBarStyle: undefined });
  }, [page]);
  return useIsInFront() && <StatusBar barStyle="light-content" />;
}

const styles = StyleSheet.create({ room: { flex: 1 }, layer: { position: 'absolute' } });
