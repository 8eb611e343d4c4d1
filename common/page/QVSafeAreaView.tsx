import { type ReactNode, useContext } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { KeptEdges } from './edges';

/** The container of a page. If no frame keeps its content inside the safe area, it does so itself. */
export const QVSafeAreaView = ({ style, children }: { style?: StyleProp<ViewStyle>; children?: ReactNode }) => {
  const Container = useContext(KeptEdges) ? View : SafeAreaView;
  return <Container style={[styles.page, style]}>{children}</Container>;
};

const styles = StyleSheet.create({ page: { flex: 1 } });
