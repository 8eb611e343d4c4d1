/*
 * Renders a channel's promotions as a wrapping row of outlined tags. A missing or empty list
 * renders nothing, so its margins leave no gap, while a promotion without a description still gets
 * a tag with "-".
 */
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { Text } from '@/common';

import type { Promotion } from './channels';

/** What the payer gets for paying through a channel, such as a discount. */
export const ActivityTags = ({ activityList = [] }: { activityList?: Promotion[] }) =>
  activityList.length ? (
    <View style={styles.tags}>
      {activityList.map(({ actDescription }, index) => (
        <Text key={index} numberOfLines={1} style={styles.tag}>
          {actDescription || '-'}
        </Text>
      ))}
    </View>
  ) : null;

/**
 * `maxWidth` keeps a long description within the row, where `numberOfLines` cuts it off.
 */
const styles = StyleSheet.create({
  tags: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(12), marginTop: px2dp(16), marginLeft: px2dp(64) },
  tag: {
    maxWidth: '100%',
    paddingHorizontal: px2dp(10),
    borderWidth: 1,
    borderColor: '#FB6400',
    borderRadius: px2dp(6),
    fontSize: px2dp(22),
    lineHeight: px2dp(34),
    color: '#FB6400',
  },
});
