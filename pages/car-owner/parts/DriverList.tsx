import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Loaded, QVEmpty, QVTag, SearchField, Text, Touchable } from '@/common';
import { AlphabetSectionList } from '@/common/lists/AlphabetSectionList';
import { Picture, type PictureName } from '@/images';

import type { EmployedDriver, useDrivers } from '../useDrivers';

type DriverListProps = {
  search: ReturnType<typeof useDrivers>;
  onPick: (driver: EmployedDriver) => unknown;
  emptyImg: PictureName;
  emptyText: string;
  renderEmptyFooter?: () => ReactNode;
};

const marks: Record<number, string | undefined> = { 2: '请假中', 3: '封禁中' };

/** Lists the owner's drivers by initial, below a search field. */
export function DriverList({ search, onPick, emptyImg, emptyText, renderEmptyFooter }: DriverListProps) {
  const { answer, drivers, text, type, hasNone } = search;
  const row = ({ item }: { item: EmployedDriver }) => {
    const mark = marks[item.state ?? 0];
    return (
      <Touchable accessibilityRole="button" onPress={() => onPick(item)} style={styles.row}>
        <Text style={styles.name}>{item.driverName}</Text>
        <Text style={styles.mobile}>{item.driverMobile}</Text>
        {mark ? <QVTag name={mark} /> : null}
        {item.state === 3 ? null : <Picture name="iconRightGray" size={px2dp(24)} />}
      </Touchable>
    );
  };
  const page = () => (
    <View style={styles.page}>
      {hasNone ? null : (
        <View style={styles.search}>
          <SearchField value={text} placeholder="搜索姓名、手机号" onChangeText={type} onClear={() => type('')} />
        </View>
      )}
      {drivers.length ? (
        <AlphabetSectionList
          source={drivers}
          firstWord="driverName"
          isShowIndexes={false}
          renderItem={row}
          renderEmpty={() => <View />}
        />
      ) : (
        <QVEmpty emptyImg={emptyImg} desc={emptyText} renderFooter={renderEmptyFooter} boxStyle={styles.empty} />
      )}
    </View>
  );
  return <Loaded result={answer}>{page}</Loaded>;
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  search: { flexDirection: 'row', height: px2dp(120), alignItems: 'center', paddingHorizontal: px2dp(24) },
  row: {
    height: px2dp(128),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(20),
    marginHorizontal: px2dp(32),
  },
  name: { fontSize: px2dp(32), lineHeight: px2dp(46), color: '#343332' },
  mobile: { flex: 1, fontSize: px2dp(32), lineHeight: px2dp(46), color: '#999896' },
  empty: { marginTop: px2dp(180) },
});
