/*
 * Lets the user pick a place and hands it to the rest of the app as a device event, not as a
 * return value. Typing runs a debounced search; with no keyword, the places stored by earlier
 * selections are listed instead. Selecting a place stores it, sends `getSearchName` and then
 * closes the page.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { type Place, useBackKey } from '@/app/host';
import { goBack, sendDeviceEvent } from '@/app/navigation';
import { stationSearchesKey } from '@/app/storage';
import { Colors, px2dp } from '@/app/theme';
import { _ } from '@/app/utils';
import { usePlaceSearch } from '@/business/places';
import { BackImageOn, getRecentItemsStorage, QVEmpty, QVSearchBar, Text, Touchable } from '@/common';
import { Picture } from '@/images';

/**
 * Converts before comparing, so "25.60" and 25.6 are equal. Names are ignored. Two places without
 * coordinates don't match, since NaN is not equal to itself.
 */
const isSamePlace = (a: Place, b: Place) =>
  Number(a.latitude) === Number(b.latitude) && Number(a.longitude) === Number(b.longitude);
const searchHistory = getRecentItemsStorage<Place>(stationSearchesKey, { areEqual: isSamePlace });

function closeSearch() {
  sendDeviceEvent('setzIndex');
  goBack();
}

const PlaceSearchRow = ({ place, onClick }: { place: Place; onClick: () => unknown }) => (
  <Touchable accessibilityRole="button" onPress={onClick} style={styles.row}>
    <Picture name="position" style={styles.icon} />
    <View style={styles.texts}>
      <Text style={styles.name}>{place.name}</Text>
      <Text style={styles.address}>{[place.province, place.city, place.area, place.street].join('')}</Text>
    </View>
  </Touchable>
);

/** Searches for a place by name for a station map. Before the user types, it shows the places selected earlier. */
export function StationMapSearchAdress() {
  const [recentPlaces, setRecentPlaces] = useState<Place[]>([]);
  const { keyword, results, search } = usePlaceSearch();
  // The ref keeps one debounced function for the life of the page. A new one on every render would
  // have its own timer, and earlier keystrokes would no longer be cancelled.
  const debouncedSearch = useRef(_.debounce(search, 300)).current;
  useBackKey(closeSearch);
  useEffect(() => void searchHistory.list().then(setRecentPlaces), []);

  async function selectPlace(place: Place) {
    // The map gets the place even if the phone can't store it.
    await searchHistory.add(place).catch(() => {});
    sendDeviceEvent('getSearchName', place);
    closeSearch();
  }

  // An undefined list shows neither rows nor the empty message; an empty array shows the message.
  const visiblePlaces = keyword ? results : recentPlaces;
  return (
    <View style={styles.page}>
      <View style={styles.head}>
        <BackImageOn onClick={closeSearch} />
        <QVSearchBar placeholder="请输入您要定位的地址" onChange={debouncedSearch} style={styles.search} />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled">
        {visiblePlaces?.map((place, index) => (
          <PlaceSearchRow key={`${place.name} ${index}`} place={place} onClick={() => selectPlace(place)} />
        ))}
        {!visiblePlaces || visiblePlaces.length ? null : (
          <QVEmpty emptyImg="empty03" desc={keyword ? '暂无相关信息' : '暂无搜索记录'} boxStyle={styles.empty} />
        )}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  head: { flexDirection: 'row', alignItems: 'center' },
  search: { flex: 1 },
  row: {
    flexDirection: 'row',
    marginHorizontal: px2dp(32),
    paddingVertical: px2dp(24),
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  icon: { marginTop: px2dp(6) },
  texts: { flex: 1, marginLeft: px2dp(16) },
  name: { fontSize: px2dp(30), lineHeight: px2dp(42), color: Colors.text6 },
  address: { marginTop: px2dp(4), fontSize: px2dp(26), lineHeight: px2dp(36), color: Colors.text3 },
  empty: { marginTop: px2dp(180) },
});
