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
  const windowInsets = useSafeAreaInsets();
  const pageInsets = isTab ? { ...windowInsets, bottom: 0 } : windowInsets;
  const margins = {
    marginTop: pageInsets.top,
    marginRight: pageInsets.right,
    marginBottom: pageInsets.bottom,
    marginLeft: pageInsets.left,
  };
  return (
    <AppliedInsetsContext.Provider value={pageInsets}>
      <View style={[styles.page, margins]}>{children}</View>
    </AppliedInsetsContext.Provider>
  );
}

/**
 * Fills its parent and continues behind the status bar and the navigation bar: for maps, cameras and videos. Put
 * buttons next to it, or use `useSafeAreaInsets` to keep them clear of these bars.
 */
export function EdgeToEdge({ style, ...props }: ViewProps) {
  const { top = 0, right = 0, bottom = 0, left = 0 } = useContext(AppliedInsetsContext) ?? {};
  const offsets = { top: -top, right: -right, bottom: -bottom, left: -left };
  return (
    <AppliedInsetsContext.Provider value={null}>
      <View {...props} style={[styles.layer, offsets, style]} />
    </AppliedInsetsContext.Provider>
  );
}

/** Returns the style of a page header whose colour continues behind the status bar. */
export function useHeaderInsetStyle() {
  const { top } = useSafeAreaInsets();
  const appliedInsets = useContext(AppliedInsetsContext);
  return { marginTop: -(appliedInsets?.top ?? 0), paddingTop: top };
}

/**
 * Makes the text of the status bar white while the surrounding page is focused. For pages that are dark behind the
 * status bar.
 */
export function LightContentStatusBar() {
  const navigation = useContext(NavigationContext);
  useEffect(() => {
    // iPhones read the style from the options of the whole page, not from those of a tab. On Android, these options
    // would turn the text white on all other pages, too.
    const screenNavigation = isIOS ? (navigation?.getParent() ?? navigation) : undefined;
    screenNavigation?.setOptions({ statusBarStyle: 'light' });
    return () => screenNavigation?.setOptions({ statusBarStyle: undefined });
  }, [navigation]);
  return useIsPageFocused() && <StatusBar barStyle="light-content" />;
}

const styles = StyleSheet.create({ page: { flex: 1 }, layer: { position: 'absolute' } });
