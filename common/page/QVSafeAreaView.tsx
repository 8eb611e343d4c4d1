import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { AppliedInsetsContext } from './safeArea';

/**
 * The container of a page. It keeps the content inside the safe area, unless a frame around the page already does that.
 */
export const QVSafeAreaView = ({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) => {
  const Container = useContext(AppliedInsetsContext) ? View : SafeAreaView;
  return <Container style={[styles.page, style]}>{children}</Container>;
};

const styles = StyleSheet.create({ page: { flex: 1 } });
