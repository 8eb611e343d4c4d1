/*
 * Renders a static waiting screen with a borderless header, a spinner and two progress texts. It
 * takes no props and starts no work, so the component that renders it decides when it appears and
 * goes away.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { QVHeader, Spinner, Text } from '@/common';

/** Shown while the contract service creates a contract. */
export const ContractGeneratingView = () => (
  <View style={styles.page}>
    <QVHeader style={styles.header} />
    <View style={styles.picture}>
      <Spinner size={px2dp(148)} />
    </View>
    <Text style={styles.text}>正在配置合同条款…</Text>
    <Text style={[styles.text, styles.bottomText]}>正在生成合同文件…</Text>
  </View>
);

/**
 * The auto top margin of bottomText takes up the free height of the column, which pushes the
 * second text down to 166 units above the bottom edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', backgroundColor: Colors.fill1 },
  header: { borderBottomWidth: 0 },
  picture: { marginTop: px2dp(172), marginBottom: px2dp(56) },
  text: { fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  bottomText: { marginTop: 'auto', marginBottom: px2dp(166) },
});
