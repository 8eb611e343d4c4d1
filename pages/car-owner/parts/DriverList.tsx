/*
 * Turns the state of a useDrivers call into a searchable list of drivers. The request result goes
 * to Loaded together with a function that renders the content. Typing runs back through
 * changeText, which updates the text at once and reloads the drivers after a debounce. The parent
 * decides what a tapped driver leads to and what an empty list shows.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Colors, px2dp } from '@/app/theme';
import { Loaded, QVEmpty, QVTag, SearchField, Text, Touchable } from '@/common';
import { AlphabetSectionList } from '@/common/lists/AlphabetSectionList';
import { Picture, type PictureName } from '@/images';

import type { EmployedDriver } from '../apiTypes';
import type { useDrivers } from '../useDrivers';

type DriverListProps = {
  search: ReturnType<typeof useDrivers>;
  onSelect: (driver: EmployedDriver) => unknown;
  emptyImg: PictureName;
  emptyText: string;
  renderEmptyFooter?: () => ReactNode;
};

/**
 * A state without an entry gets no tag: 2 gives 请假中, while 1 or a missing state, which is looked
 * up as 0, gives undefined.
 */
const stateTags: Record<number, string | undefined> = { 2: '请假中', 3: '封禁中' };

/** Lists the owner's drivers by initial, below a search field. */
export function DriverList({ search, onSelect, emptyImg, emptyText, renderEmptyFooter }: DriverListProps) {
  const { result, drivers, text, changeText, ownerHasNoKnownDrivers } = search;
  // State 3 only removes the arrow. The row still calls onSelect, so a parent that must turn such
  // drivers away has to check the state itself.
  const renderDriver = ({ item }: { item: EmployedDriver }) => {
    const tag = stateTags[item.state ?? 0];
    return (
      <Touchable accessibilityRole="button" onPress={() => onSelect(item)} style={styles.row}>
        <Text style={styles.name}>{item.driverName}</Text>
        <Text style={styles.mobile}>{item.driverMobile}</Text>
        {tag ? <QVTag name={tag} /> : null}
        {item.state === 3 ? null : <Picture name="iconRightGray" size={px2dp(24)} />}
      </Touchable>
    );
  };
  // A search without matches keeps the search field, so the user can still change the text. Only
  // an empty unfiltered result, or no data yet, hides it.
  const renderContent = () => (
    <View style={styles.page}>
      {ownerHasNoKnownDrivers ? null : (
        <View style={styles.search}>
          <SearchField
            value={text}
            placeholder="搜索姓名、手机号"
            onChangeText={changeText}
            onClear={() => changeText('')}
          />
        </View>
      )}
      {drivers.length ? (
        <AlphabetSectionList
          source={drivers}
          firstWord="driverName"
          isShowIndexes={false}
          renderItem={renderDriver}
          renderEmpty={() => <View />}
        />
      ) : (
        <QVEmpty emptyImg={emptyImg} desc={emptyText} renderFooter={renderEmptyFooter} boxStyle={styles.empty} />
      )}
    </View>
  );
  return <Loaded result={result}>{renderContent}</Loaded>;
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
