import { StyleSheet } from 'react-native';

import { px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { Touchable } from '../base/Touchable';

/** A button at the end of a row that clears the row's selection. */
export const ClearButton = ({ label, onClear }: { label: string; onClear: () => unknown }) => (
  <Touchable accessibilityLabel={label} hitSlop={12} onPress={() => onClear()}>
    <Picture name="iconClearGray" size={px2dp(32)} style={styles.clear} />
  </Touchable>
);

const styles = StyleSheet.create({ clear: { marginLeft: px2dp(12) } });
