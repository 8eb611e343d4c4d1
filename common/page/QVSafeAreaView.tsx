import { createContext, type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

/** Whether the page ends at the tab bar, which leaves the phone's lower edge free itself. */
export const AboveTabBar = createContext(false);

/** The container of a page: keeps its content clear of the status bar and the phone's rounded corners. */
export const QVSafeAreaView = ({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) => (
  <SafeAreaView edges={useContext(AboveTabBar) ? ['top'] : undefined} style={[styles.page, style]}>
    {children}
  </SafeAreaView>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
