import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Icon } from '@/ui-kit';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

type NoticeProps = {
  text: string;
  onPress?: () => unknown;
  /** Whether the line is only a hint, not an error. */
  isHint?: boolean;
};

/** A line above a form that says what is wrong with it. With `onPress`, the user can tap it to fix the problem. */
export const Notice = ({ text, onPress, isHint }: NoticeProps) => (
  <Touchable disabled={!onPress} onPress={() => void onPress?.()} style={[styles.row, isHint && styles.hint]}>
    <Icon
      name={isHint ? 'base-icon-alert-circle-fill' : 'base-icon-alert-triangle-fill'}
      size="xxs"
      color={isHint ? Colors.warning4 : Colors.danger4}
    />
    <Text style={[styles.text, isHint && styles.hintText]}>{text}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(16),
    backgroundColor: Colors.danger1,
  },
  hint: { backgroundColor: Colors.warning1 },
  text: { flex: 1, fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.danger4 },
  hintText: { color: Colors.warning4 },
});
