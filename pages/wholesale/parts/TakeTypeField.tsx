/*
 * Shows the entries of `takeTypes` as single-choice tiles, with the note of the selected one
 * underneath. The parent owns the selection: a press reports a code through `onSelect`, and the
 * tiles and note follow once `selected` changes.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { Tiles } from '@/common/picking/Tiles';

import { takeTypes } from '../purchase';

/**
 * `selected` is a `code` from `takeTypes`, not a position: 3 marks the first tile. With an unknown
 * code, no tile is marked and the note stays empty.
 */
type TakeTypeFieldProps = { selected: number; onSelect: (code: number) => unknown };

/** Lets the user select how the fuel is delivered, and explains what that means for them. */
export const TakeTypeField = ({ selected, onSelect }: TakeTypeFieldProps) => (
  <View style={styles.box}>
    <Text style={styles.label}>
      <Text style={styles.star}>*</Text>配送方式
    </Text>
    <Tiles
      isSingleChoice
      options={takeTypes}
      isSelected={({ code }) => code === selected}
      onPress={({ code }) => onSelect(code)}
    />
    <Text style={styles.note}>{takeTypes.find(({ code }) => code === selected)?.note}</Text>
  </View>
);

const styles = StyleSheet.create({
  box: { gap: px2dp(20), paddingVertical: px2dp(28) },
  label: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text5 },
  star: { color: Colors.danger4 },
  note: { fontSize: px2dp(24), lineHeight: px2dp(34), color: Colors.text3 },
});
