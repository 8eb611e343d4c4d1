import { StyleSheet } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Text, Touchable } from '@/common';
import { Picture } from '@/images';

type SortableColumnTitleProps = {
  title: string;
  /** Set if the rows are sorted by this column: 1 = arrow up, 2 = arrow down. */
  direction?: 1 | 2;
  onClick: () => unknown;
};

/** A column header. Tapping it sorts the rows by this column. */
export const SortableColumnTitle = ({ title, direction, onClick }: SortableColumnTitleProps) => (
  <Touchable accessibilityRole="button" hitSlop={8} onPress={onClick} style={styles.title}>
    <Text style={styles.text}>{title}</Text>
    <Picture
      name={direction ? (direction === 1 ? 'iconSortUp' : 'iconSortDown') : 'iconSortNo'}
      width={px2dp(24)}
      height={px2dp(32)}
    />
  </Touchable>
);

const styles = StyleSheet.create({
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: px2dp(6) },
  text: { fontSize: px2dp(28), lineHeight: px2dp(40), color: Colors.text3 },
});
