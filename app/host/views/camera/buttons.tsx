/*
 * Draws the controls that lie over the camera preview: labelled round buttons and the shutter.
 * `CameraButton` passes its icon name to `ButtonIcon`, which looks up the path to draw, while the
 * shutter is built from plain views. What a press does is left to the caller's `onPress`.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';

import { Colors } from '@/app/theme';

import { Label } from '../../dialogs/Label';

/**
 * Coordinates lie in a 24 × 24 box, and only the outline is drawn. The `h.01` at the end of
 * `album` is a dot: a line of almost no length, made visible by its round caps.
 */
const iconPaths = {
  close: 'M6 6 L18 18 M18 6 L6 18',
  album:
    'M4 6.5 a1.5 1.5 0 0 1 1.5 -1.5 h13 a1.5 1.5 0 0 1 1.5 1.5 v11 a1.5 1.5 0 0 1 -1.5 1.5 h-13 a1.5 1.5 0 0 1 -1.5 -1.5 Z M4 16 l4.500 -4.500 4 4 2.500 -2.500 5 5 M15.500 9 h.01',
  done: 'M5 12.5 L10 17.5 L19.500 7',
  down: 'M6 9.500 L12 15.500 L18 9.500',
};
type IconName = keyof typeof iconPaths;

/**
 * The stroke grows with `size`: at 48, its width of 2 becomes 4.
 */
export const ButtonIcon = ({ name, size = 24 }: { name: IconName; size?: number }) => (
  <Svg width={size} height={size} viewBox="0 0 24 24">
    <Path d={iconPaths[name]} stroke="#fff" strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" fill="none" />
  </Svg>
);

type CameraButtonProps = { icon: IconName; text: string; onPress: () => void };

/** A round button on top of the camera preview, with its label below. */
export const CameraButton = ({ icon, text, onPress }: CameraButtonProps) => (
  <Pressable style={styles.button} onPress={onPress} hitSlop={8} accessibilityRole="button">
    <View style={styles.circle}>
      <ButtonIcon name={icon} />
    </View>
    <Label style={styles.text}>{text}</Label>
  </Pressable>
);

/** Takes the photo. Dimmed while that is not possible. */
export const ShutterButton = ({ onPress, disabled = false }: { onPress: () => void; disabled?: boolean }) => (
  <Pressable
    style={({ pressed }) => [styles.shutter, (pressed || disabled) && styles.disabled]}
    onPress={onPress}
    disabled={disabled}
    accessibilityRole="button"
    accessibilityLabel="拍照"
  >
    <View style={styles.shutterCircle} />
  </Pressable>
);

/**
 * Border and padding take 4 + 5 on each side of the shutter, so 76 - 18 = 58 remain for the inner
 * circle. Its radius of 30 is more than half of that, which keeps it round.
 */
const styles = StyleSheet.create({
  button: { width: 72, alignItems: 'center', gap: 6 },
  circle: {
    width: 44,
    height: 44,
    borderRadius: 22,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(70, 70, 70, 0.75)',
  },
  text: { fontSize: 13, color: Colors.fill1 },
  shutter: { width: 76, height: 76, borderRadius: 38, borderWidth: 4, borderColor: Colors.fill1, padding: 5 },
  disabled: { opacity: 0.5 },
  shutterCircle: { flex: 1, borderRadius: 30, backgroundColor: Colors.fill1 },
});
