/*
 * Draws a white card with an icon and a title in one row and a text below them. It holds no state
 * and doesn't read the cashier context, so what appears depends on the props alone.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture, type PictureName } from '@/images';

/**
 * The card's own style comes first in the style array, so a value in `style` wins over it, for
 * example another marginTop.
 */
type ApplyTipsCardProps = { icon: PictureName; title?: string; label?: string; style?: StyleProp<ViewStyle> };

/** One of the steps that a company has to complete before it applies for online payment. */
export const ApplyTipsCard = ({ icon, title = '', label = '', style }: ApplyTipsCardProps) => (
  <View style={[styles.card, style]}>
    <View style={styles.head}>
      <Picture name={icon} size={px2dp(56)} />
      <Text style={styles.title}>{title}</Text>
    </View>
    <Text style={styles.label}>{label}</Text>
  </View>
);

const styles = StyleSheet.create({
  card: { marginTop: px2dp(24), padding: px2dp(32), borderRadius: px2dp(20), backgroundColor: '#FFF' },
  head: { flexDirection: 'row', alignItems: 'center', gap: px2dp(16) },
  title: { fontSize: px2dp(32), fontWeight: 'bold', color: '#111' },
  label: { marginTop: px2dp(16), fontSize: px2dp(28), lineHeight: px2dp(44), color: '#888' },
});
