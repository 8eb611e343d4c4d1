import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { type Place, useNativeEventEmitter } from '@/app/host';
import { MapView, type MapViewHandle } from '@/app/host/views';
import { tip } from '@/app/navigation';
import { Colors, px2dp } from '@/app/theme';
import { BackImageOn, QVEmpty, QVHeader, QVSearchBar } from '@/common';

import { AddressSuggestList } from './AddressSuggestList';
import type { PointAddress } from './points';
import { PoiSearchList } from './PoiSearchList';
import { usePlaceSearch } from './usePlaceSearch';

type MapPointPickerProps = {
  /** `null` puts the back button next to the search field and leaves more room for the map. */
  title?: string | null;
  onSelect: (address: PointAddress) => unknown;
};

/** A page to select a place. A tap on the map lists the places there; the search finds places by name. */
export function MapPointPicker({ title = '地图选点', onSelect }: MapPointPickerProps) {
  const map = useRef<MapViewHandle>(null);
  const [around, setAround] = useState<{ places?: Place[]; chosen?: Place; why?: string }>();
  const { keyword, results, search } = usePlaceSearch();

  useEffect(() => {
    const view = map.current;
    view?.nativeMethod('onCreate', [{}]);
    view?.nativeMethod('startLocation');
    return () => view?.nativeMethod('onDestroy');
  }, []);
  useNativeEventEmitter('MAP_TAP_POSITION', (places) => setAround({ places, chosen: places[0] }));

  return (
    <View style={styles.page}>
      <View style={[styles.head, title === null && styles.line]}>
        {title === null ? <BackImageOn /> : <QVHeader title={title} style={styles.title} />}
        <QVSearchBar placeholder="输入地址名称" style={title === null && styles.search} onChange={search} />
      </View>
      <View style={styles.room}>
        <MapView
          ref={map}
          locationIcon=""
          isTapPosition
          onPointSelect={() => setAround({})}
          // The first time, the list is still empty and shows why the position is missing. After that, a toast shows
          // the reason.
          onLocationFailure={(why) => (around ? tip(why) : setAround((previous) => previous ?? { places: [], why }))}
          style={styles.map}
        />
        <PoiSearchList
          poiList={around?.places ?? []}
          poiSelect={around?.chosen}
          isLoadingPoi={!around?.places}
          failureReason={around?.why}
          onPosition={() => map.current?.nativeMethod('startLocation')}
          onChange={(_, chosen) => setAround((previous) => previous && { ...previous, chosen })}
          changePenson={onSelect}
        />
        {keyword ? (
          <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false} style={styles.found}>
            {results?.map((place, index) => (
              <AddressSuggestList
                key={`${place.name} ${index}`}
                addressInfo={place}
                addressSeachKey={keyword}
                changePenson={onSelect}
              />
            ))}
            {results?.length === 0 ? (
              <QVEmpty emptyImg="empty07" desc="没搜到，请重试！" boxStyle={styles.none} />
            ) : null}
          </ScrollView>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  head: { backgroundColor: Colors.fill1 },
  line: { flexDirection: 'row', alignItems: 'center' },
  title: { borderBottomWidth: 0 },
  search: { flex: 1, paddingLeft: 0 },
  room: { flex: 1 },
  map: { flex: 1 },
  found: { ...StyleSheet.absoluteFill, backgroundColor: Colors.fill1 },
  none: { marginTop: px2dp(180) },
});
