import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

/** Row styles that the contract forms share. */
export const formStyles = StyleSheet.create({
  row: { height: px2dp(104), marginBottom: 0, paddingHorizontal: px2dp(32) },
  labelWidth: { width: px2dp(250) },
  block: { paddingHorizontal: px2dp(32), paddingVertical: px2dp(24), backgroundColor: Colors.fill1 },
  secondaryText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text3 },
});
