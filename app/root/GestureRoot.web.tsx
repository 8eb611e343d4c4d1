import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

/** A browser's gestures need no root of their own, and the library is heavy: it comes with the widgets that use it. */
export const GestureRoot = ({ children }: { children: ReactNode }) => <View style={styles.fill}>{children}</View>;

const styles = StyleSheet.create({ fill: { flex: 1 } });
