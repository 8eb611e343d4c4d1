import { StyleSheet } from 'react-native';

import { px2dp } from '@/app/theme';
import { Touchable } from '@/common';
import { Picture } from '@/images';

const styles = StyleSheet.create({
  row: { height: px2dp(104), marginBottom: 0, paddingHorizontal: px2dp(32) },
  label: { width: px2dp(240) },
  clear: { marginLeft: px2dp(12) },
});

/** The look of every row on the forms of sources and orders. */
export const formRow = { style: styles.row, labelWidth: styles.label };

/** Takes a choice back, at the end of its row. */
export const ClearKey = ({ label, onClear }: { label: string; onClear: () => unknown }) => (
  <Touchable accessibilityLabel={label} hitSlop={12} onPress={() => onClear()}>
    <Picture name="iconClearGray" size={px2dp(32)} style={styles.clear} />
  </Touchable>
);
