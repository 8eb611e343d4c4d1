/*
 * Draws a labelled switch that keeps no state: `isGua` comes from the parent, and the switch moves
 * only once `onChange` has made the parent pass the new value back.
 */
import { StyleSheet } from 'react-native';

import { px2dp } from '@/app/theme';
import { Row, Toggle } from '@/common';

type CertiTrailerToggleProps = { isGua: boolean; onChange: (isGua: boolean) => void };

/** Lets the user choose whether the application includes a trailer's documents. */
export const CertiTrailerToggle = ({ isGua, onChange }: CertiTrailerToggleProps) => (
  <Row
    label="是否包含挂车"
    labelWidth={styles.label}
    right={<Toggle label="是否包含挂车" value={isGua} onValueChange={onChange} />}
    style={styles.row}
  />
);

/**
 * `label` goes to `labelWidth`, not to a text style.
 */
const styles = StyleSheet.create({
  row: { minHeight: px2dp(100), marginBottom: px2dp(20), paddingHorizontal: px2dp(30), borderBottomWidth: 0 },
  label: { width: 'auto', fontWeight: 'bold' },
});
