/*
 * Renders a short text as a bordered, rounded tag whose three colours come from the chosen
 * variant.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';

/**
 * The keys double as the allowed values of `variant`, so adding or renaming one changes the prop's
 * type.
 */
const variantStyles = {
  orange: { color: '#EF9730', backgroundColor: '#FFF8EB', borderColor: Colors.warning4 },
  green: { color: Colors.success4, backgroundColor: '#ebfaea', borderColor: Colors.success4 },
  grey: { color: Colors.text3, backgroundColor: '#F8F8F8', borderColor: Colors.border2 },
};

/** A tag that shows the status of an order or a cargo source. */
export const StateTag = ({ name, variant }: { name: string; variant: keyof typeof variantStyles }) => (
  <Text style={[styles.tag, variantStyles[variant]]}>{name}</Text>
);

/**
 * Holds the border's width only; its colour comes from the variant.
 */
const styles = StyleSheet.create({
  tag: {
    paddingHorizontal: px2dp(14),
    borderWidth: 1,
    borderRadius: px2dp(8),
    overflow: 'hidden',
    fontSize: px2dp(24),
    lineHeight: px2dp(38),
  },
});
