/*
 * Wraps `OptionTiles` in a card with a red hint and a mark in the corner of each tile. Selection
 * stays with the caller; the card passes its props through and adds `note` and `renderMark` after
 * them, so its own values win.
 */
import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text } from '@/common';
import { OptionTiles } from '@/common/picking/OptionTiles';
import { Picture } from '@/images';

/**
 * Keeps the option type generic, so callbacks get the caller's own option type instead of a bare
 * `{ name: string }`.
 */
type OptionTilesProps<Option extends { name: string }> = ComponentProps<typeof OptionTiles<Option>>;
type OptionTilesCardProps<Option extends { name: string }> = Omit<OptionTilesProps<Option>, 'note'> & {
  /** Shown after the title, in red. */
  hint: string;
};

/** A card of options; selected ones have a tick in the corner. */
export const OptionTilesCard = <Option extends { name: string }>({
  hint,
  ...tilesProps
}: OptionTilesCardProps<Option>) => (
  <View style={styles.card}>
    <OptionTiles
      {...tilesProps}
      note={<Text style={styles.hint}>{hint}</Text>}
      renderMark={(_, isSelected) => (
        <View style={[styles.corner, isSelected && styles.selectedCorner]}>
          {isSelected ? <Picture name="iconTickBlue" color={Colors.text1} size={px2dp(20)} /> : null}
        </View>
      )}
    />
  </View>
);

/**
 * An unselected tile keeps a grey corner; selection changes its colour and adds the tick.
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
  selectedCorner: { backgroundColor: Colors.primary4 },
});
