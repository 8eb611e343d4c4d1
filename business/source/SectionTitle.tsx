/*
 * Renders a fixed-height heading bar with a hairline below it; a missing or empty title shows 标题
 * instead.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

/** The title of a section on a detail page. */
export const SectionTitle = ({ title }: { title?: string }) => (
  <View style={styles.row}>
    <Text style={styles.title}>{title || '标题'}</Text>
  </View>
);

/**
 * The line height equals the row height, which centres the text vertically.
 */
const styles = StyleSheet.create({
  row: {
    width: '100%',
    height: px2dp(94),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  title: { fontSize: px2dp(32), lineHeight: px2dp(94), color: Colors.text6 },
});
