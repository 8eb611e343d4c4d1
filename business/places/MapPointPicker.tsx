/*
 * Combines a map, a list of nearby places and a keyword search into one page that yields an
 * address. The map drives the list: the nearby result is emptied when loading starts, and
 * `MAP_TAP_POSITION` then fills it and preselects the first place. The search has its own state
 * and covers the map and the list while there is a keyword, so clearing the text uncovers them
 * with their selection intact. Both routes end in `onSelect`: a search result on its tap, a nearby
 * place through the submit bar.
 */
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
  const mapRef = useRef<MapViewHandle>(null);
  // Undefined until the map first reports something, `{}` while places load, and with `places`
  // once that has ended. The list takes missing `places` as loading, so a failure has to set
  // `places: []`, or the loading indicator would hide the reason. Without a `selectedPlace`, there
  // is no submit bar.
  const [nearbyResult, setNearbyResult] = useState<{
    places?: Place[];
    selectedPlace?: Place;
    failureReason?: string;
  }>();
  const { keyword, results, search } = usePlaceSearch();

  // The map gets `onCreate` before `startLocation`, once per mount. The handle is kept in a
  // variable because React may have cleared `mapRef.current` by the time the cleanup runs, and
  // `onDestroy` would then reach nothing.
  useEffect(() => {
    const mapView = mapRef.current;
    mapView?.nativeMethod('onCreate', [{}]);
    mapView?.nativeMethod('startLocation');
    return () => mapView?.nativeMethod('onDestroy');
  }, []);
  // For an empty list, `places[0]` is undefined: nothing is selected and the list shows its empty
  // message.
  useNativeEventEmitter('MAP_TAP_POSITION', (places) => setNearbyResult({ places, selectedPlace: places[0] }));

  return (
    <View style={styles.page}>
      <View style={[styles.header, title === null && styles.row]}>
        {title === null ? <BackImageOn /> : <QVHeader title={title} style={styles.title} />}
        <QVSearchBar placeholder="输入地址名称" style={title === null && styles.search} onChange={search} />
      </View>
      <View style={styles.content}>
        <MapView
          ref={mapRef}
          locationIcon=""
          isTapPosition
          onPlacesLoadStart={() => setNearbyResult({})}
          // The first time, the list is still empty and shows why the position is missing. After that, a toast shows
          // the reason.
          onLocationFailure={(reason) =>
            nearbyResult
              ? tip(reason)
              : setNearbyResult((previous) => previous ?? { places: [], failureReason: reason })
          }
          style={styles.map}
        />
        <PoiSearchList
          poiList={nearbyResult?.places ?? []}
          poiSelect={nearbyResult?.selectedPlace}
          isLoadingPoi={!nearbyResult?.places}
          failureReason={nearbyResult?.failureReason}
          onPosition={() => mapRef.current?.nativeMethod('startLocation')}
          onChange={(_, selectedPlace) => setNearbyResult((previous) => previous && { ...previous, selectedPlace })}
          changePenson={onSelect}
        />
        {keyword ? (
          <ScrollView keyboardShouldPersistTaps="handled" showsVerticalScrollIndicator={false} style={styles.results}>
            {results?.map((place, index) => (
              <AddressSuggestList
                key={`${place.name} ${index}`}
                addressInfo={place}
                addressSeachKey={keyword}
                changePenson={onSelect}
              />
            ))}
            {results?.length === 0 ? (
              <QVEmpty emptyImg="empty07" desc="没搜到，请重试！" boxStyle={styles.noResults} />
            ) : null}
          </ScrollView>
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  header: { backgroundColor: Colors.fill1 },
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { borderBottomWidth: 0 },
  search: { flex: 1, paddingLeft: 0 },
  content: { flex: 1 },
  map: { flex: 1 },
  results: { ...StyleSheet.absoluteFill, backgroundColor: Colors.fill1 },
  noResults: { marginTop: px2dp(180) },
});
