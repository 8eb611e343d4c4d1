import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

/** Styles of the fields in the form for publishing a source. */
export const fieldStyles = StyleSheet.create({
  row: { height: px2dp(104), marginBottom: 0, paddingHorizontal: px2dp(32) },
  labelWidth: { width: px2dp(230) },
  optionField: {
    paddingHorizontal: px2dp(32),
    paddingVertical: px2dp(24),
    gap: px2dp(20),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
    backgroundColor: Colors.fill1,
  },
  optionTitle: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  star: { color: Colors.danger4 },
});
