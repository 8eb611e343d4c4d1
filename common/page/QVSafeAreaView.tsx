import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

/** The container of a page: keeps its content clear of the status bar and the phone's rounded corners. */
export const QVSafeAreaView = ({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) => (
  <SafeAreaView style={[styles.page, style]}>{children}</SafeAreaView>
);

const styles = StyleSheet.create({ page: { flex: 1 } });
