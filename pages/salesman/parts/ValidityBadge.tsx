/*
 * Draws an icon and a word for a record's state, leaving the decision about what counts as active
 * to `isActive`.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { isActive } from '@/business/customers';
import { Text } from '@/common';
import { Picture } from '@/images';

/** Shows whether a customer or an address is still in use. */
export function ValidityBadge({ record }: { record: { state?: number } }) {
  const isValid = isActive(record);
  return (
    <View style={styles.badge}>
      <Picture name={isValid ? 'iconLoopGreen' : 'iconLoopGray'} size={px2dp(28)} />
      <Text style={[styles.text, isValid && styles.validText]}>{isValid ? '有效' : '无效'}</Text>
    </View>
  );
}

/**
 * `validText` must stay after `text` in the style array, because the later colour wins; for an
 * inactive record the array holds `false`, which React Native ignores.
 */
const styles = StyleSheet.create({
  badge: { flexDirection: 'row', alignItems: 'center', gap: px2dp(6) },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  validText: { color: Colors.success4 },
});
