/*
 * Draws a pill-shaped button at the bottom center of its parent, which therefore has to span the
 * list. `box-none` keeps the wrapper itself from taking touches, so a tap beside the pill still
 * reaches the rows beneath it. The press goes straight to `onPress`, with no guard against a quick
 * second tap.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { Colors, px2dp, viewShadow } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

/** Floats over a list and adds to it. */
export const AddKey = ({ text, onPress }: { text: string; onPress: () => unknown }) => (
  <SafeAreaView edges={['bottom']} pointerEvents="box-none" style={styles.place}>
    <Touchable accessibilityRole="button" onPress={onPress} style={styles.key}>
      <LinearGradient colors={['#FA642A', '#FC891F']} start={{ x: 0, y: 0 }} end={{ x: 1, y: 1 }} style={styles.pill}>
        <Picture name="iconAddCircleWhite" size={px2dp(36)} />
        <Text style={styles.text}>{text}</Text>
      </LinearGradient>
    </Touchable>
  </SafeAreaView>
);

/**
 * The safe-area inset is added to `paddingBottom`. The radius of 42 is half the pill's height of
 * 84, which makes its ends semicircles; `key` repeats it so that its outline matches the
 * gradient's.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', bottom: 0, alignSelf: 'center', paddingBottom: px2dp(32) },
  key: { borderRadius: px2dp(42), ...viewShadow },
  pill: {
    height: px2dp(84),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(40),
    borderRadius: px2dp(42),
  },
  text: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text1 },
});
