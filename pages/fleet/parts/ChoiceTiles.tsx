/*
 * Puts the shared option tiles on a card, with a red hint after the title and a mark in the corner
 * of each option. The caller's other props pass through to `OptionTiles`, so this wrapper holds no
 * selection state of its own.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { OptionTiles } from '@/common/picking/OptionTiles';
import { Picture } from '@/images';

/**
 * Derived from the component itself for the given option type, so the wrapper's props follow any
 * change to it.
 */
type TilesProps<Option extends { name: string }> = ComponentProps<typeof OptionTiles<Option>>;
/**
 * `note` is left out because the hint is rendered in its place.
 */
type ChoiceTilesProps<Option extends { name: string }> = Omit<TilesProps<Option>, 'note'> & {
  /** Shown after the title, in red. */
  hint: string;
};

/** A card of options; selected ones have a tick in the corner. */
export const ChoiceTiles = <Option extends { name: string }>({ hint, ...tiles }: ChoiceTilesProps<Option>) => (
  <View style={styles.card}>
    <OptionTiles
      {...tiles}
      note={<Text style={styles.hint}>{hint}</Text>}
      renderMark={(isChosen) => (
        <View style={[styles.corner, isChosen && styles.chosenCorner]}>
          {isChosen ? <Picture name="iconTickBlue" color={Colors.text1} size={px2dp(20)} /> : null}
        </View>
      )}
    />
  </View>
);

/**
 * Unselected options have the corner too, in grey. It is positioned absolutely, so selecting an
 * option changes its colour and adds the tick without moving the content.
 */
const styles = StyleSheet.create({
  card: { marginBottom: px2dp(20), paddingTop: px2dp(8), paddingBottom: px2dp(32), backgroundColor: Colors.fill1 },
  hint: { color: Colors.danger4 },
  corner: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    width: px2dp(32),
    height: px2dp(26),
    alignItems: 'center',
    justifyContent: 'center',
    borderTopLeftRadius: px2dp(12),
    backgroundColor: '#E6E6E6',
  },
  chosenCorner: { backgroundColor: Colors.primary4 },
});
