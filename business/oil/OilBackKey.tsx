import { StyleSheet, View } from 'react-native';

import { goBack } from '@/app/navigation';
import { px2dp } from '@/app/theme';
import { Touchable } from '@/common';
import { Picture } from '@/images';

/** The way back, beside the name of the enterprise's fuel service. */
export const OilBackKey = ({ onClick = goBack }: { onClick?: () => unknown }) => (
  <Touchable accessibilityRole="button" accessibilityLabel="返回" onPress={onClick} style={styles.key}>
    <View style={styles.pill}>
      <Picture name="iconLeftBlack" size={px2dp(36)} />
    </View>
    <Picture name="qvyhText" />
  </Touchable>
);

const styles = StyleSheet.create({
  key: { height: px2dp(100), flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: px2dp(20) },
  pill: {
    width: px2dp(76),
    height: px2dp(52),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopRightRadius: px2dp(26),
    borderBottomRightRadius: px2dp(26),
    backgroundColor: 'rgba(0,0,0,0.08)',
  },
});
