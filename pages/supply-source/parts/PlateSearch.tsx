/*
 * Puts the title, the count and the plate search in one row above the vehicles. It keeps no state
 * of its own: the count arrives ready to show, and search text goes straight to `onSearch`, so any
 * delay or trimming is up to the caller.
 */
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { QVSearchBar, Text } from '@/common';

/**
 * The count is a string when it isn't known yet, as with `--`.
 */
type PlateSearchProps = { remainingSelectableCount: number | string; onSearch: (carNo: string) => void };

/** The header of the vehicle list: how many vehicles can still be selected, and the search by plate. */
export function PlateSearch({ remainingSelectableCount, onSearch }: PlateSearchProps) {
  return (
    <View style={styles.head}>
      <Text style={styles.title}>
        全部车辆
        <Text style={styles.count}>{`(可选:${remainingSelectableCount}辆)`}</Text>
      </Text>
      <QVSearchBar placeholder="车牌号搜索" onChange={onSearch} style={styles.search} />
    </View>
  );
}

const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: px2dp(24),
    borderTopWidth: px2dp(16),
    borderTopColor: Colors.fill4,
  },
  title: { fontSize: px2dp(30), fontWeight: 'bold', color: Colors.text6 },
  count: { fontSize: px2dp(26), fontWeight: '400', color: Colors.text3 },
  search: { flex: 1 },
});
