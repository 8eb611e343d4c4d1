/*
 * Draws a gradient pill that floats over its parent, with a touchable filling it. The tap goes
 * straight to `Touchable`, which locks the page until a promise returned by `click` settles. The
 * role is set explicitly because the default in browsers is a link.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { fill1, px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

type GradientAddButtonProps = {
  btnText?: string;
  colors?: readonly [string, string];
  click?: () => unknown;
  style?: StyleProp<ViewStyle>;
};

/** A floating button at the bottom of a list, for adding a record. */
export const GradientAddButton = ({
  btnText,
  colors = ['#FA642A', '#FC891F'],
  click,
  style,
}: GradientAddButtonProps) => (
  <LinearGradient colors={colors} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={[styles.box, style]}>
    <Touchable accessibilityRole="button" onPress={click} style={styles.button}>
      <Picture name="iconAddCircleWhite" size={px2dp(40)} />
      <Text style={styles.text}>{btnText}</Text>
    </Touchable>
  </LinearGradient>
);

/**
 * The box is positioned absolutely, so it takes no room in the list's layout. Its radius of 48
 * exceeds half the height, 44, which makes the ends fully round, and `overflow` clips the content
 * to that shape.
 */
const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    alignSelf: 'center',
    bottom: px2dp(88),
    width: px2dp(296),
    height: px2dp(88),
    borderRadius: px2dp(48),
    overflow: 'hidden',
  },
  button: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: px2dp(10) },
  text: { fontSize: px2dp(32), color: fill1 },
});
