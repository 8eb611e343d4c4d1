import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';

export type TilesProps<Option> = {
  options: readonly Option[];
  /** Without it, the tiles are buttons. */
  isSelected?: (option: Option) => boolean;
  /** Whether only one option can be selected. */
  isSingleChoice?: boolean;
  onPress: (option: Option) => unknown;
  disabled?: boolean;
  /** Shown in each tile, after the name. */
  renderMark?: (option: Option, isSelected: boolean) => ReactNode;
};

/** Options in a grid, three per row. */
export const Tiles = <Option extends { name?: string }>({ options, isSingleChoice, ...props }: TilesProps<Option>) => (
  <View accessibilityRole={isSingleChoice ? 'radiogroup' : undefined} style={styles.tiles}>
    {options.map((option, index) => {
      const isSelected = props.isSelected?.(option) ?? false;
      return (
        <Touchable
          // Different options can have the same name.
          key={`${option.name} ${index}`}
          accessibilityRole={!props.isSelected ? 'button' : isSingleChoice ? 'radio' : 'checkbox'}
          aria-checked={props.isSelected && isSelected}
          disabled={props.disabled}
          onPress={() => props.onPress(option)}
          style={[styles.tile, isSelected && styles.selectedTile, props.disabled && styles.disabledTile]}
        >
          <Text style={[styles.name, isSelected && styles.selectedName]}>{option.name}</Text>
          {props.renderMark?.(option, isSelected)}
        </Touchable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  // Three tiles and two gaps are slightly narrower than the row: on phones, tiles that fill the row exactly can add up to
  // more than its width.
  tiles: { flexDirection: 'row', flexWrap: 'wrap', columnGap: '4.8%', rowGap: px2dp(20) },
  tile: {
    width: '30%',
    minHeight: px2dp(70),
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    padding: px2dp(8),
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: Colors.fill4,
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  selectedTile: { borderColor: Colors.primary4, backgroundColor: Colors.primary1 },
  disabledTile: { opacity: 0.5 },
  name: { flexShrink: 1, fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text5, textAlign: 'center' },
  selectedName: { color: Colors.primary4 },
});
