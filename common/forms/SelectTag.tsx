/*
 * Draws a radio mark with its label and keeps no state: a tap only calls `onClick`, and the mark
 * changes when the owner renders again with another `select`. The owner must therefore also clear
 * `select` on the other options, since no tag knows of its neighbours.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Picture } from '@/images';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

type SelectTagProps = { select?: boolean; text: string; onClick: () => unknown; style?: StyleProp<ViewStyle> };

/** One of several options that are shown side by side in a form. */
export const SelectTag = ({ select = false, text, onClick, style }: SelectTagProps) => (
  <Touchable
    accessibilityRole="radio"
    aria-checked={select}
    hitSlop={8}
    onPress={() => onClick()}
    style={[styles.tag, style]}
  >
    <Picture name={select ? 'radioSelectedBlue' : 'radioEmpty'} size={px2dp(36)} />
    <Text style={styles.text}>{text}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  tag: { flexDirection: 'row', alignItems: 'center', gap: px2dp(12) },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text4 },
});
