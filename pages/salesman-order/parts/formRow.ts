import { StyleSheet } from 'react-native';

import { px2dp } from '@/app/theme';

const styles = StyleSheet.create({
  row: { height: px2dp(104), marginBottom: 0, paddingHorizontal: px2dp(32) },
  label: { width: px2dp(270) },
});

/** The style of all rows in the forms for sources and orders. */
export const formRow = { style: styles.row, labelWidth: styles.label };
