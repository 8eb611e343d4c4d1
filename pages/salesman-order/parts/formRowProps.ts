import { StyleSheet } from 'react-native';

import { px2dp } from '@/app/theme';

const styles = StyleSheet.create({
  row: { height: px2dp(104), marginBottom: 0, paddingHorizontal: px2dp(32) },
  label: { width: px2dp(270) },
});

/** The row styles that the source and order forms share. */
export const formRowProps = { style: styles.row, labelWidth: styles.label };
