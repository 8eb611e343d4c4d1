/*
 * Draws the heading and its clear button. Clearing is left to `onClear`, which runs either
 * directly on the tap or after the user has agreed in a message box.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { showMessageBox } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

type HistoryHeaderProps = {
  onClear: () => unknown;
  /** Whether to ask for confirmation before the history is cleared. */
  needsConfirmation?: boolean;
  style?: StyleProp<ViewStyle>;
};

/** The heading above the search history, with a button that clears it. */
export function HistoryHeader({ onClear, needsConfirmation, style }: HistoryHeaderProps) {
  // Only 确定 leads to `onClear`; no handler is passed for 取消, so the history stays as it is.
  const confirmClear = () =>
    showMessageBox({
      title: '温馨提醒',
      text: '是否清空历史记录',
      okText: '确定',
      cancelText: '取消',
      // `void` drops the result, so if `onClear` returns a promise, the message box receives
      // nothing to wait for.
      okFn: () => void onClear(),
    });
  // If `needsConfirmation` is left out, a tap calls `onClear` at once.
  return (
    <View style={[styles.header, style]}>
      <Text style={styles.title}>历史记录</Text>
      <Touchable
        accessibilityRole="button"
        hitSlop={10}
        onPress={needsConfirmation ? confirmClear : onClear}
        style={styles.clearButton}
      >
        <Picture name="iconDeleteGray" />
        <Text style={styles.clearButtonText}>清空</Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { height: px2dp(88), flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  title: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  clearButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(8) },
  clearButtonText: { fontSize: px2dp(26), color: Colors.text3 },
});
