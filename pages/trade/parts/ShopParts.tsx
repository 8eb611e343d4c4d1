/*
 * Two small stateless pieces for showing a shop: a placeholder picture and a wrapping row of tags.
 * Null or undefined services give an empty row, and service names serve as React keys, so they
 * must be unique within a shop.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture } from '@/images';

/** Shown if a shop has no picture. */
export const ShopDefaultPicture = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.container, style]}>
    <Picture name="defaultCarMin" width="100%" height="100%" />
  </View>
);

/** The services of a shop, as tags that wrap. */
export const ServiceTags = ({ services }: { services?: { name: string }[] | null }) => (
  <View style={styles.tags}>
    {services?.map(({ name }) => (
      <Text key={name} style={styles.tag}>
        {name}
      </Text>
    ))}
  </View>
);

/**
 * The placeholder fills its parent by default, so the parent needs a size of its own. A `style`
 * passed by the caller is applied last and can override this.
 */
const styles = StyleSheet.create({
  container: {
    width: '100%',
    height: '100%',
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: Colors.fill4,
  },
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(12) },
  tag: {
    paddingHorizontal: px2dp(14),
    borderRadius: px2dp(6),
    fontSize: px2dp(24),
    lineHeight: px2dp(40),
    color: Colors.primary4,
    backgroundColor: Colors.primary1,
  },
});
