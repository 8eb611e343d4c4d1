import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { QVTag, Row, Text, Touchable } from '@/common';

type CarDriverRowProps = {
  label: string;
  name?: string;
  mobile?: string;
  /** 3 = banned. */
  status?: number;
  isLast?: boolean;
  onChoose: () => void;
};

/** Shows the main driver or the second driver of a vehicle, with a button to select somebody else. */
export const CarDriverRow = ({ label, name, mobile, status, isLast, onChoose }: CarDriverRowProps) => (
  <Row
    label={label}
    style={[styles.row, isLast && styles.last]}
    right={
      <Touchable accessibilityRole="button" hitSlop={8} onPress={onChoose} style={!name && styles.set}>
        <Text style={name ? styles.change : styles.setText}>{name ? '更换司机>' : '设置司机'}</Text>
      </Touchable>
    }
  >
    <Text style={name ? styles.driver : styles.nobody}>{name ? `${name}  ${mobile ?? ''}` : '暂无司机'}</Text>
    {name && Number(status) === 3 ? <QVTag name="封禁中" /> : null}
  </Row>
);

const styles = StyleSheet.create({
  row: { minHeight: px2dp(104), paddingVertical: px2dp(12) },
  last: { borderBottomWidth: 0 },
  driver: { fontSize: px2dp(28), lineHeight: px2dp(40), color: '#343332' },
  nobody: { fontSize: px2dp(28), lineHeight: px2dp(40), color: '#CDCCC9' },
  change: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.primary4 },
  set: {
    width: px2dp(160),
    height: px2dp(56),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderColor: '#BA914A',
    borderRadius: px2dp(8),
  },
  setText: { fontSize: px2dp(28), lineHeight: px2dp(40), color: '#BA914A' },
});
