/*
 * Finds the driver's position and lists the fuel stations around it, with a search by name and a
 * choice of sort order. The position decides what fills the page: a loading text, a retry prompt
 * or the list. Position, search text and sort order are all request parameters of the list, so
 * changing one changes the request. The card total at the top loads separately and doesn't wait
 * for the position.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { api } from '@/app/api';
import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { NoPosition } from '@/business/stations';
import {
  bizComponents,
  Button,
  getPosition,
  Loading,
  OptionSheet,
  QVListView,
  QVSearchBar,
  QVTag,
  Text,
  Touchable,
  useHeaderInsetStyle,
  useOnPositionChange,
  useServerData,
} from '@/common';
import { Picture } from '@/images';

import { ShellStationCard } from './parts/ShellStationCard';
import { formatFuelPrice, type ShellStation } from './shell';

/** The service expects the 1-based position in this list. */
const sortOptions = ['距离优先', '价格优先'];

/**
 * Shows the first price in the station's list, and passes undefined to the formatter if there is
 * none. The whole station goes to the refuelling page, not just its code.
 */
const renderStation = (station: ShellStation) => (
  <View style={styles.row}>
    <ShellStationCard station={station}>
      <View style={styles.priceRow}>
        <Text style={styles.price}>
          ¥<Text style={styles.priceAmount}>{formatFuelPrice(station.oilPriceList?.[0])}</Text> /L
        </Text>
        <Button.Submit
          text="立即加油"
          onClick={() => goTo('OilDriverShell', { curStation: station })}
          boxStyle={styles.button}
        />
      </View>
    </ShellStationCard>
  </View>
);

/**
 * A component of its own, so that the arrival of the total renders only this panel again and not
 * the station list.
 */
function TotalCardBalance() {
  const { data: total } = useServerData(api.energy.queryCardTotal);
  return (
    <View style={styles.total}>
      <View style={styles.texts}>
        <Text style={styles.label}>油卡总额 (元)：</Text>
        <Text style={styles.sum}>{total}</Text>
      </View>
      <Touchable accessibilityRole="button" onPress={() => goTo('OilDriverShellCard')} style={styles.cardsButton}>
        <Text style={styles.cardsButtonText}>查看油卡</Text>
        <Picture name="iconRightBlue" size={px2dp(24)} />
      </Touchable>
    </View>
  );
}

/** The partner stations near a driver who has one of their cards. */
export function QvyhSriverShellMain() {
  const headerInset = useHeaderInsetStyle();
  // Three states: undefined while locating, null if no position was found, and an object once it's
  // known. The views below compare strictly with undefined and null, so the two must not be
  // swapped.
  const [position, setPosition] = useState<{ latitude?: number; longitude?: number } | null>();
  const [stationName, setStationName] = useState('');
  const [sortIndex, setSortIndex] = useState(0);
  const [isSortSheetOpen, setIsSortSheetOpen] = useState(false);
  // Kept in state so that every render uses the same debounced function. A new one per render
  // would have its own timer, and earlier keystrokes would no longer be cancelled. The name
  // changes 400 ms after the last keystroke, without surrounding spaces: ' abc ' becomes 'abc'.
  const [search] = useState(() => _.debounce((text: string) => setStationName(text.trim()), 400));

  async function locate() {
    // Brings back the loading text and removes the list or the retry prompt while a new attempt
    // runs.
    setPosition(undefined);
    const newPosition = await getPosition('latitude', 'point');
    // Only the two coordinates are kept, because the object is spread into the list's request and
    // any other field would be sent along.
    setPosition(newPosition ? { latitude: newPosition.latitude, longitude: newPosition.longitude } : null);
  }
  // Locates once, on mount. Later attempts come from the retry button.
  useEffect(() => void locate(), []);
  useOnPositionChange(position, setPosition);

  // The list is mounted only with a position, so no request goes out without coordinates. The sort
  // index is raised by one for the service: 0, by distance, is sent as 1, and 1, by price, as 2.
  return (
    <View style={styles.page}>
      <LinearGradient colors={['#FFD873', '#FFF4D6']} style={headerInset}>
        <bizComponents.RechargeHeader
          leftTitle="壳牌电子油卡"
          rightText="加油订单"
          RightClick={() => goTo('QvyhSriverShellOrder')}
        />
        <QVTag
          name="限四川省内使用"
          type="transparent"
          color={Colors.warning5}
          fontSize={px2dp(24)}
          renderIcon={() => <Picture name="iconWaringYellow" size={px2dp(28)} />}
          style={styles.regionTag}
        />
        <TotalCardBalance />
      </LinearGradient>
      <View style={styles.toolbar}>
        <QVSearchBar placeholder="搜索油站名称" onChange={search} style={styles.search} />
        <Touchable accessibilityRole="button" onPress={() => setIsSortSheetOpen(true)} style={styles.sortButton}>
          <Text style={styles.sortText}>{sortOptions[sortIndex]}</Text>
          <Picture name="iconBottom" size={px2dp(24)} />
        </Touchable>
      </View>
      {position ? (
        <QVListView
          {...lists.shell.pageOilStation}
          keyProps="stationCode"
          params={{ ...position, stationName, orderByType: sortIndex + 1 }}
          renderRow={renderStation}
          emptyText="暂未搜索到相关信息"
          emptyImg="empty02"
        />
      ) : null}
      {position === undefined ? <Loading text="定位中..." /> : null}
      {position === null ? <NoPosition onRetry={locate} /> : null}
      <OptionSheet
        visible={isSortSheetOpen}
        title="油站筛选"
        options={sortOptions}
        textOf={(name) => name}
        keyOf={(name) => name}
        selectedKey={sortOptions[sortIndex]}
        onSelect={(option) => {
          // The sheet offers the entries of this same array, so indexOf finds the option and
          // doesn't return -1. The names must stay distinct, since they're also the keys.
          setSortIndex(sortOptions.indexOf(option));
          setIsSortSheetOpen(false);
        }}
        onClose={() => setIsSortSheetOpen(false)}
      />
    </View>
  );
}

/**
 * The total has a minimum height equal to its line height, so the panel doesn't jump when the
 * number arrives. Rows have no bottom margin, which leaves a gap of 24 between cards, not 48. The
 * rounded buttons use half their height as the radius, such as 34 for 68, so both values must
 * change together.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill4 },
  regionTag: {
    alignSelf: 'flex-start',
    gap: px2dp(8),
    marginLeft: px2dp(24),
    paddingHorizontal: px2dp(16),
    borderRadius: px2dp(30),
  },
  total: {
    flexDirection: 'row',
    alignItems: 'center',
    margin: px2dp(24),
    padding: px2dp(28),
    borderRadius: px2dp(20),
    backgroundColor: '#FFF',
  },
  texts: { flex: 1 },
  label: { fontSize: px2dp(26), color: Colors.text4 },
  sum: { minHeight: px2dp(72), fontSize: px2dp(52), lineHeight: px2dp(72), fontWeight: 'bold', color: Colors.text6 },
  cardsButton: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(4),
    paddingHorizontal: px2dp(24),
    height: px2dp(60),
    borderRadius: px2dp(30),
    backgroundColor: Colors.primary1,
  },
  cardsButtonText: { fontSize: px2dp(26), color: Colors.primary4 },
  toolbar: { flexDirection: 'row', alignItems: 'center', backgroundColor: '#FFF' },
  search: { flex: 1 },
  sortButton: { flexDirection: 'row', alignItems: 'center', gap: px2dp(4), paddingRight: px2dp(24) },
  sortText: { fontSize: px2dp(26), color: Colors.text5 },
  row: { margin: px2dp(24), marginBottom: 0 },
  priceRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: px2dp(28),
    paddingBottom: px2dp(24),
  },
  price: { fontSize: px2dp(26), fontWeight: 'bold', color: Colors.text5 },
  priceAmount: { fontSize: px2dp(44), color: Colors.danger4 },
  button: { width: px2dp(176), height: px2dp(68), borderRadius: px2dp(34) },
});
