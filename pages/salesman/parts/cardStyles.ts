import { StyleSheet } from 'react-native';

import { Colors, listCard, px2dp } from '@/app/theme';

/** The common styles of the cards for customers, addresses and route lines. */
export const cardStyles = StyleSheet.create({
  box: { ...listCard, padding: px2dp(24) },
  row: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12), marginTop: px2dp(16) },
  title: { flex: 1, fontSize: px2dp(32), lineHeight: px2dp(44), fontWeight: 'bold', color: Colors.text6 },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5 },
  note: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
  spacedRow: { flexDirection: 'row', justifyContent: 'space-between', gap: px2dp(16) },
  buttons: { marginTop: px2dp(14) },
});
