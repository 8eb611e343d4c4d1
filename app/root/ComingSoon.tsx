import { StyleSheet, View } from 'react-native';

import { Colors } from '@/app/theme';
import { QVEmpty, QVHeader } from '@/common';

/** Stands in for a screen that is not built yet. */
export const ComingSoon = () => (
  <View style={styles.page}>
    <QVHeader title="" />
    <QVEmpty emptyImg="empty03" title="敬请期待" desc="该功能正在建设中" boxStyle={styles.empty} />
  </View>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.fill1 }, empty: { marginTop: 120 } });
