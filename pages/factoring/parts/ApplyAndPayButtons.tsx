import { StyleSheet, View } from 'react-native';

import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

/**
 * Opens an empty form. Without `type`, `goTo` could return to an earlier form whose submission got no reply. The next
 * truck would then be submitted under the earlier application's number.
 */
const openNewApplication = () => goTo('FactoringApply', { queryParams: { type: 'add' } });
const entries = [
  { text: '保险申请', picture: 'iconInsuranceGreen', open: openNewApplication },
  { text: '待支付', picture: 'iconOrderWaiting', open: () => goTo('FactoringWaitPayList') },
] as const;

/** Buttons to apply for insurance and to pay for it. */
export const ApplyAndPayButtons = () => (
  <View style={styles.row}>
    {entries.map(({ text, picture, open }) => (
      <Touchable key={text} accessibilityRole="button" onPress={open} style={styles.entry}>
        <Picture name={picture} size={px2dp(64)} />
        <Text style={styles.text}>{text}</Text>
      </Touchable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    gap: px2dp(20),
    paddingHorizontal: px2dp(24),
    paddingVertical: px2dp(20),
    backgroundColor: Colors.fill4,
  },
  entry: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: px2dp(20),
    minHeight: px2dp(120),
    borderRadius: px2dp(16),
    backgroundColor: Colors.fill1,
  },
  text: { fontSize: px2dp(30), lineHeight: px2dp(42), fontWeight: 'bold', color: Colors.text6 },
});
