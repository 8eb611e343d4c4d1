import { useEffect, useRef, useState } from 'react';
import { FlatList, Pressable, StyleSheet, TextInput, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Colors } from '@/app/theme';

import { type HostEvents, useNativeEventEmitter } from '../events';
import { type Place, places } from '../places';
import { MapView, type MapViewHandle } from '../views';

import { Label } from './Label';
import { PickerHeader } from './PickerHeader';

/**
 * The position that the map shows first, and the city to search in. They come from the link that a page passes to
 * `startRouteActivity`.
 */
export type AddressMapParams = { city?: string; lon?: string; lat?: string };
type AddressMapProps = { params: AddressMapParams; onClose(place?: HostEvents['map_position']): void };

const toMapPosition = ({ province, city, area, street, longitude, latitude, name }: Place) => ({
  province,
  city,
  area,
  street,
  lon: longitude,
  lat: latitude,
  name,
});

/** Lets the user find an address by searching for its name or tapping the map. */
export function AddressMap({ params, onClose }: AddressMapProps) {
  const { top, bottom } = useSafeAreaInsets();
  const mapRef = useRef<MapViewHandle>(null);
  const [foundPlaces, setFoundPlaces] = useState<Place[]>();
  /** Index of the selected place in `foundPlaces`; -1 while the places around a new point on the map are loading. */
  const [selectedIndex, setSelectedIndex] = useState(0);
  const [latestRequest] = useState({ id: 0 });
  // Whether the caller passed a position. If not, the map first looks for the phone's position.
  const hasInitialPosition = Boolean(Number(params.lat) && Number(params.lon));

  function showPlaces(list: Place[]) {
    setFoundPlaces(list);
    setSelectedIndex(0);
  }
  useNativeEventEmitter('MAP_TAP_POSITION', showPlaces);
  /** Shows the places that were found, unless the user has searched for something else in the meantime. */
  async function loadPlaces(request: Promise<Place[]>) {
    const requestId = ++latestRequest.id;
    const list = await request;
    if (requestId !== latestRequest.id) return [];
    showPlaces(list);
    return list;
  }

  useEffect(() => {
    const [latitude, longitude] = [Number(params.lat), Number(params.lon)];
    mapRef.current?.nativeMethod('onCreate', [{ zoomLevel: 16 }]);
    if (!latitude || !longitude) return mapRef.current?.nativeMethod('startLocation');
    mapRef.current?.nativeMethod('setCenter', [{ lat: latitude, lon: longitude }]);
    void loadPlaces(places.findNearby({ latitude, longitude }));
    // Run this only for a new `params`, even though `loadPlaces` changes with every render.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [params]);

  function selectPlace(index: number, list = foundPlaces) {
    const place = list?.[index];
    if (!place) return;
    setSelectedIndex(index);
    mapRef.current?.nativeMethod('setCenter', [{ lat: place.latitude, lon: place.longitude }]);
  }
  async function search(keyword: string) {
    if (!keyword.trim()) return;
    selectPlace(0, await loadPlaces(places.search({ keyword, city: params.city })));
  }
  function confirm() {
    const place = foundPlaces?.[selectedIndex];
    if (place) onClose(toMapPosition(place));
  }

  return (
    <View style={[styles.page, { paddingTop: top, paddingBottom: bottom }]}>
      <PickerHeader
        title="选择地址"
        confirmColor={foundPlaces?.[selectedIndex] ? Colors.primary4 : Colors.text2}
        onCancel={() => onClose()}
        onConfirm={confirm}
      />
      <TextInput
        allowFontScaling={false}
        placeholder="搜索地点"
        placeholderTextColor={Colors.text3}
        returnKeyType="search"
        onSubmitEditing={({ nativeEvent }) => search(nativeEvent.text)}
        style={styles.search}
      />
      <View style={styles.map}>
        <MapView
          ref={mapRef}
          isTapPosition
          zoomControlsEnabled={false}
          onPlacesLoadStart={() => {
            // After a tap on the map, cancel a running search. But if the caller passed no position and no places are
            // listed yet, the map may have just found the phone's position, which must not cancel the search.
            if (hasInitialPosition || foundPlaces) latestRequest.id++;
            setSelectedIndex(-1);
          }}
          style={styles.fill}
        />
      </View>
      <FlatList
        data={foundPlaces}
        keyboardShouldPersistTaps="handled"
        extraData={selectedIndex}
        keyExtractor={(_, index) => String(index)}
        ListEmptyComponent={<Label style={styles.empty}>{foundPlaces ? '没有找到地址' : '点击地图选择地址'}</Label>}
        renderItem={({ item, index }) => (
          <Pressable accessibilityRole="button" onPress={() => selectPlace(index)} style={styles.row}>
            <View style={styles.fill}>
              <Label numberOfLines={1}>{item.name}</Label>
              <Label numberOfLines={1} style={styles.street}>
                {`${item.city}${item.area}${item.street}`}
              </Label>
            </View>
            <View style={[styles.radioButton, index === selectedIndex && styles.selectedRadioButton]} />
          </Pressable>
        )}
        style={styles.fill}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  fill: { flex: 1 },
  search: {
    height: 44,
    marginHorizontal: 16,
    marginBottom: 12,
    paddingHorizontal: 16,
    borderRadius: 22,
    fontSize: 15,
    color: Colors.text6,
    backgroundColor: Colors.fill4,
  },
  map: { height: '45%' },
  row: {
    minHeight: 64,
    marginHorizontal: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: Colors.border1,
  },
  street: { marginTop: 4, fontSize: 13, color: Colors.text3 },
  radioButton: { width: 20, height: 20, borderRadius: 10, borderWidth: 1, borderColor: Colors.border2 },
  selectedRadioButton: { borderWidth: 6, borderColor: Colors.primary4 },
  empty: { marginTop: 48, textAlign: 'center', fontSize: 14, color: Colors.text3 },
});
