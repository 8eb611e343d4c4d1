/*
 * Draws a strip of fixed height with an icon and a notice that is cut off after one line.
 */
import { StyleSheet, View } from 'react-native';

import { px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Picture } from '@/images';

/** Shows what drivers have to know before they grab a source. */
export const SourceHallNotice = ({ text }: { text: string }) => (
  <View style={styles.notice}>
    <Picture name="iconLabaYellow" size={px2dp(32)} />
    <Text numberOfLines={1} style={styles.text}>
      {text}
    </Text>
  </View>
);

/**
 * `flex: 1` confines the text to the width beside the icon, so a long notice is shortened there.
 */
const styles = StyleSheet.create({
  notice: {
    height: px2dp(60),
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: px2dp(24),
    backgroundColor: '#fff8eb',
  },
  text: { flex: 1, marginLeft: px2dp(12), fontSize: px2dp(24), color: 'rgba(255, 137, 22, 1)' },
});
