/*
 * Turns the result of `isActive` into an icon and a word, computed once so that the two can't
 * disagree.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { isActive } from '@/business/customers';
import { Text } from '@/common';
import { Picture } from '@/images';

/** Shows whether a customer or an address is still in use. */
export function ValidMark({ record }: { record: { state?: number | string } }) {
  const valid = isActive(record);
  return (
    <View style={styles.mark}>
      <Picture name={valid ? 'iconLoopGreen' : 'iconLoopGray'} size={px2dp(28)} />
      <Text style={[styles.text, valid && styles.valid]}>{valid ? '有效' : '无效'}</Text>
    </View>
  );
}

/**
 * `valid` sets only the colour. It comes after `text` in the style array, so it overrides the grey
 * and keeps the font size.
 */
const styles = StyleSheet.create({
  mark: { flexDirection: 'row', alignItems: 'center', gap: px2dp(6) },
  text: { fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  valid: { color: Colors.success4 },
});
