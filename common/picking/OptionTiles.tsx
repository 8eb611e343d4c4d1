import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';

import { Text } from '../base/Text';
import { RetryButton } from '../loading/RetryButton';

import { Tiles, type TilesProps } from './Tiles';

type OptionTilesProps<Option> = TilesProps<Option> & {
  title: string;
  /** Shown in grey after the title. */
  note?: ReactNode;
  /** Requests the options again. Set it only if they have failed to load. */
  onRetry?: () => unknown;
};

/** A block of a form or a sheet: a title, and the options as tiles. */
export const OptionTiles = <Option extends { name?: string }>({
  title,
  note,
  onRetry,
  ...tilesProps
}: OptionTilesProps<Option>) => (
  <View style={styles.section}>
    <Text style={styles.title}>
      {title}
      <Text style={styles.note}>{note}</Text>
    </Text>
    {onRetry ? <RetryButton onRetry={onRetry} /> : null}
    <Tiles {...tilesProps} />
  </View>
);

const styles = StyleSheet.create({
  section: { gap: px2dp(20), paddingHorizontal: px2dp(32), paddingTop: px2dp(24) },
  title: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  note: { fontSize: px2dp(26), fontWeight: 'normal', color: Colors.text3 },
});
