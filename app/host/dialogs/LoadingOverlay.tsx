import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';

import { Label } from './Label';

/** Covers the page while something is loading, so that the user can't tap it. */
export const LoadingOverlay = () => (
  <View accessibilityRole="progressbar" accessibilityLabel="加载中" style={styles.centered}>
    <View style={styles.box}>
      <ActivityIndicator size="large" color={Colors.fill1} />
    </View>
  </View>
);

/** Shown instead of closing the app, on systems where an app cannot close itself. */
export const AppClosedOverlay = () => (
  <View style={[styles.centered, styles.appClosedOverlay]}>
    <Label style={styles.text}>应用已退出，请关闭</Label>
  </View>
);

const styles = StyleSheet.create({
  centered: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: {
    width: 88,
    height: 88,
    borderRadius: 12,
    backgroundColor: 'rgba(20,24,33,0.82)',
    alignItems: 'center',
    justifyContent: 'center',
  },
  appClosedOverlay: { backgroundColor: Colors.fill1 },
  text: { color: Colors.text4 },
});
