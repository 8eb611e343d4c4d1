/*
 * Lays out a picture, the text from `_.checkCurrentEnv()` and a gradient button in one row. It
 * keeps no state and passes a tap on the button to `onSwitchRole`.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

/** The top bar of the owner's home page, with its title and a button to switch to another role. */
export const CarOwnerBar = ({ onSwitchRole }: { onSwitchRole: () => void }) => (
  <View style={styles.bar}>
    <Picture name="carServer" height={px2dp(44)} />
    <Text style={styles.environment}>{_.checkCurrentEnv()}</Text>
    <Touchable accessibilityRole="button" hitSlop={10} onPress={onSwitchRole}>
      <LinearGradient
        colors={['#FDCA85', '#EAA448']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 0 }}
        style={styles.switchButton}
      >
        <Text style={styles.switchText}>切换身份</Text>
        <Picture name="iconChangeWhite" size={px2dp(28)} />
      </LinearGradient>
    </Touchable>
  </View>
);

/**
 * `environment` takes all the free width, which pushes the button to the right even if the text is
 * empty. The bar has no padding on the right and the button rounds only its left corners, 28 of a
 * height of 56, so it sits flush with the edge.
 */
const styles = StyleSheet.create({
  bar: { height: px2dp(88), flexDirection: 'row', alignItems: 'center', paddingLeft: px2dp(24) },
  environment: { flex: 1, textAlign: 'center', color: Colors.danger4 },
  switchButton: {
    height: px2dp(56),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(8),
    paddingLeft: px2dp(24),
    paddingRight: px2dp(20),
    borderTopLeftRadius: px2dp(28),
    borderBottomLeftRadius: px2dp(28),
  },
  switchText: { fontSize: px2dp(26), lineHeight: px2dp(36), fontWeight: 'bold', color: Colors.text1 },
});
