import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { Touchable } from '../base/Touchable';
import { RetryButton } from '../loading/RetryButton';

type OptionTilesProps<Option> = {
  title: string;
  /** Shown in grey after the title. */
  note?: ReactNode;
  /** Whether only one option can be selected. */
  isSingleChoice?: boolean;
  options: readonly Option[];
  isSelected: (option: Option) => boolean;
  onPress: (option: Option) => void;
  /** Shown in each tile. */
  renderMark?: (isSelected: boolean) => ReactNode;
  /** Requests the options again. Set it only if they have failed to load. */
  onRetry?: () => unknown;
};

/** Shows options as tiles, three per row. */
export const OptionTiles = <Option extends { name?: string }>(props: OptionTilesProps<Option>) => (
  <View style={styles.section}>
    <Text style={styles.title}>
      {props.title}
      <Text style={styles.note}>{props.note}</Text>
    </Text>
    <View style={styles.tiles}>
      {props.onRetry ? <RetryButton onRetry={props.onRetry} /> : null}
      {props.options.map((option) => {
        const isSelected = props.isSelected(option);
        return (
          <Touchable
            key={option.name}
            accessibilityRole={props.isSingleChoice ? 'radio' : 'checkbox'}
            aria-checked={isSelected}
            onPress={() => props.onPress(option)}
            style={[styles.tile, isSelected && styles.selectedTile]}
          >
            <Text style={[styles.name, isSelected && styles.selectedName]}>{option.name}</Text>
            {props.renderMark?.(isSelected)}
          </Touchable>
        );
      })}
    </View>
  </View>
);

const styles = StyleSheet.create({
  section: { paddingHorizontal: px2dp(32), paddingTop: px2dp(24) },
  title: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  note: { fontSize: px2dp(26), fontWeight: 'normal', color: Colors.text3 },
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: px2dp(16), marginTop: px2dp(20) },
  tile: {
    // Slightly less than a third of the row: on phones, tiles that fill the row exactly can add up to more than its
    // width.
    width: px2dp(217),
    minHeight: px2dp(72),
    alignItems: 'center',
    justifyContent: 'center',
    padding: px2dp(12),
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: Colors.fill4,
    borderRadius: px2dp(8),
    backgroundColor: Colors.fill4,
  },
  selectedTile: { borderColor: Colors.primary4, backgroundColor: Colors.primary1 },
  name: { fontSize: px2dp(28), color: Colors.text5, textAlign: 'center' },
  selectedName: { color: Colors.primary4 },
});
