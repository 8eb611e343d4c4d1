import { NavigationContext } from '@react-navigation/native';
import { createContext, type ReactNode, useContext, useEffect } from 'react';
import { StatusBar, StyleSheet, View, type ViewProps } from 'react-native';
import { type EdgeInsets, useSafeAreaInsets } from 'react-native-safe-area-context';

import { isIOS } from '@/app/theme';

import { useIsPageFocused } from './useIsPageFocused';

/** The safe-area insets that the surrounding page or sheet already applies, or null at the root of a window. */
export const AppliedInsetsContext = createContext<EdgeInsets | null>(null);

/** Keeps a page inside the safe area. A tab needs no bottom inset, because the tab bar is below it. */
export function PageSafeArea({ isTab, children }: { isTab?: boolean; children: ReactNode }) {
  const phone = useSafeAreaInsets();
  const kept = isTab ? { ...phone, bottom: 0 } : phone;
  const room = { marginTop: kept.top, marginRight: kept.right, marginBottom: kept.bottom, marginLeft: kept.left };
  return (
    <AppliedInsetsContext.Provider value={kept}>
      <View style={[styles.room, room]}>{children}</View>
    </AppliedInsetsContext.Provider>
  );
}

/**
 * Fills its parent and continues behind the status bar and the navigation bar: for maps, cameras and videos. Put
 * buttons next to it, or use `useSafeAreaInsets` to keep them clear of these bars.
 */
export function EdgeToEdge({ style, ...props }: ViewProps) {
  const { top = 0, right = 0, bottom = 0, left = 0 } = useContext(AppliedInsetsContext) ?? {};
  const place = { top: -top, right: -right, bottom: -bottom, left: -left };
  return (
    <AppliedInsetsContext.Provider value={null}>
      <View {...props} style={[styles.layer, place, style]} />
    </AppliedInsetsContext.Provider>
  );
}

/** Returns the style of a page header whose colour continues behind the status bar. */
export function useHeaderInsetStyle() {
  const { top } = useSafeAreaInsets();
  const kept = useContext(AppliedInsetsContext);
  return { marginTop: -(kept?.top ?? 0), paddingTop: top };
}

/**
 * Makes the text of the status bar white while the surrounding page is focused. For pages that are dark behind the
 * status bar.
 */
export function LightStatusBar() {
  const page = useContext(NavigationContext);
  useEffect(() => {
    // iPhones read the style from the options of the whole page, not from those of a tab. On Android, these options
    // would turn the text white on all other pages, too.
    const asked = isIOS ? (page?.getParent() ?? page) : undefined;
    asked?.setOptions({ statusBarStyle: 'light' });
    return () => asked?.setOptions({ statusBarStyle: undefined });
  }, [page]);
  return useIsPageFocused() && <StatusBar barStyle="light-content" />;
}

const styles = StyleSheet.create({ room: { flex: 1 }, layer: { position: 'absolute' } });
