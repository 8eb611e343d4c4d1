/*
 * Draws a text button with an optional icon for a page header, and a ready-made edit variant that
 * fixes everything but the action.
 */
import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Picture, type PictureName } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import type { Action } from '../buttons/useGuardedPress';

export type HeaderButtonProps = { text: string; icon?: PictureName; color?: string; onClick: Action };

/** A button on the right side of a page's header. */
export function HeaderButton({ text, icon, color = Colors.primary4, onClick }: HeaderButtonProps) {
  // `color` reaches the text alone and is not passed to the picture, so a caller with an icon has
  // to choose a colour that goes with it.
  return (
    <Touchable accessibilityRole="button" dismissesKeyboard onPress={onClick} style={styles.button}>
      {icon ? <Picture name={icon} size={px2dp(30)} /> : null}
      <Text style={[styles.text, { color }]}>{text}</Text>
    </Touchable>
  );
}

/** A header button for editing the record that the page shows. */
export const EditButton = ({ onClick }: Pick<HeaderButtonProps, 'onClick'>) => (
  <HeaderButton text="编辑" icon="iconEditBlack" color={Colors.text6} onClick={onClick} />
);

/**
 * In QVHeader's right slot, which spans the bar from top to bottom, the full height makes the
 * whole bar height tappable.
 */
const styles = StyleSheet.create({
  button: { height: '100%', flexDirection: 'row', alignItems: 'center', gap: px2dp(6), paddingHorizontal: px2dp(24) },
  text: { fontSize: px2dp(28) },
});
