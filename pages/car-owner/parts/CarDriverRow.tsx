/*
 * Draws one row for a driver's position in a vehicle, either filled or vacant. `name` alone
 * decides which: it selects the text, the button's label and the styles together. The row keeps no
 * state and leaves the choice of a driver to `onSelect`.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { QVTag, Row, Text, Touchable } from '@/common';

/**
 * Without `name`, both `mobile` and `status` are ignored, so a vacant row never shows the banned
 * tag.
 */
type CarDriverRowProps = {
  label: string;
  name?: string;
  mobile?: string;
  /** 3 = banned. */
  status?: number;
  /**
   * Removes the bottom border.
   */
  isLast?: boolean;
  onSelect: () => void;
};

/** Shows the main driver or the second driver of a vehicle, with a button to select somebody else. */
export const CarDriverRow = ({ label, name, mobile, status, isLast, onSelect }: CarDriverRowProps) => (
  <Row
    label={label}
    style={[styles.row, isLast && styles.lastRow]}
    right={
      <Touchable accessibilityRole="button" hitSlop={8} onPress={onSelect} style={!name && styles.assignButton}>
        <Text style={name ? styles.changeButtonText : styles.assignButtonText}>{name ? '更换司机>' : '设置司机'}</Text>
      </Touchable>
    }
  >
    <Text style={name ? styles.driver : styles.noDriver}>{name ? `${name}  ${mobile ?? ''}` : '暂无司机'}</Text>
    {name && Number(status) === 3 ? <QVTag name="封禁中" /> : null}
  </Row>
);

/**
 * `driver` and `noDriver` differ only in colour, so assigning a driver does not change the size of
 * the text.
 */
const styles = StyleSheet.create({
  row: { minHeight: px2dp(104), paddingVertical: px2dp(12) },
  lastRow: { borderBottomWidth: 0 },
  driver: { fontSize: px2dp(28), lineHeight: px2dp(40), color: '#343332' },
  noDriver: { fontSize: px2dp(28), lineHeight: px2dp(40), color: '#CDCCC9' },
  changeButtonText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.primary4 },
  assignButton: {
    width: px2dp(160),
    height: px2dp(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#BA914A',
    borderRadius: px2dp(8),
  },
  assignButtonText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: '#BA914A' },
});
