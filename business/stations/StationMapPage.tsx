/*
 * Shows a map with the stations around one centre and a card for one selected station. The centre
 * is the driver's position until a place search returns a result; from then on new positions
 * refresh the distances but leave the map where it is. Stations flow from `findStations` into map
 * markers, and a tapped marker comes back as an event that puts its station on the card. The map
 * is driven by string commands through `mapRef`, and `onCreate` is sent before the first position
 * is requested. Overlapping searches share one request tracker, so a late reply cannot replace
 * newer markers.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type CurrentPosition, type Place, useEffectOnce, useLatest, useNativeEventEmitter } from '@/app/host';
import { MapView, type MapViewHandle } from '@/app/host/views';
import { tip, useDeviceResult } from '@/app/navigation';
import { Colors, px2dp, viewShadow } from '@/app/theme';
import {
  BackImageOn,
  EdgeToEdge,
  getPosition,
  Text,
  Touchable,
  useOnPositionChange,
  useRequestTracker,
} from '@/common';
import { Picture } from '@/images';

import { NearbyStationCard } from './NearbyStationCard';
import { markerOf, type StationDisplayFields, type StationPlace } from './places';

export type Coordinates = { longitude: number; latitude: number };

type StationMapPageProps<Station> = {
  /** Shown until the user taps another station. */
  initialStation?: Station;
  /** Returns the stations around a place. `driverPosition` is the driver's position, if known. */
  findStations: (center: Coordinates, driverPosition?: Coordinates) => Promise<readonly Station[] | undefined>;
  /** The name of the marker icon. */
  markerIcon: string;
  displayFieldsOf: (station: Station) => StationDisplayFields;
  moreText: string;
  onMorePress: () => unknown;
  directionsText: string;
  /** Opens the place search, which returns the selected place in an event. */
  onSearch: () => unknown;
};

const circle = { radius: '5000', fillColor: '#1A2A64F4', strokeColor: Colors.primary4, strokeWidth: '5' };
/**
 * `Number` turns a missing coordinate into NaN instead of undefined, so callers must check that a
 * position exists before they convert it.
 */
const toCoordinates = (place: { longitude?: number; latitude?: number }): Coordinates => ({
  longitude: Number(place.longitude),
  latitude: Number(place.latitude),
});

/** The stations that accept a card, on a map around the driver or around a place that the driver has searched for. */
export function StationMapPage<Station extends StationPlace>(props: StationMapPageProps<Station>) {
  const { initialStation, findStations, markerIcon, displayFieldsOf, moreText, onMorePress, directionsText, onSearch } =
    props;
  const mapRef = useRef<MapViewHandle>(null);
  // `initialStation` is read on the first render only. Later changes come from marker taps and
  // from searches.
  const [station, setStation] = useState(initialStation);
  /** The place that the driver has searched for. Once it is set, the map no longer follows the driver. */
  const [searchedPlace, setSearchedPlace] = useState<Place>();
  // Undefined until the first position arrives, which is also how the `LOCATION_RESULT` handler
  // knows that the initial load is still due.
  const [driverPosition, setDriverPosition] = useState<Coordinates>();
  // The position request starts on mount and keeps the closures of that render, in which
  // `searchedPlace` is undefined. The ref lets them see a place that was chosen while the request
  // was running.
  const searchedPlaceRef = useLatest(searchedPlace);
  const requestTracker = useRequestTracker();

  // Resolves to undefined if the search gave nothing or a newer one has started, and callers then
  // leave the card as it is.
  async function loadAndShowStations(center: Coordinates, position?: Coordinates) {
    // Must run before the await, so that searches are ordered by when they start and not by when
    // they finish.
    const isLatest = requestTracker.track('stations');
    const stations = await findStations(center, position);
    if (!stations || !isLatest()) return;
    mapRef.current?.nativeMethod('ADD_MARKERS', [
      { markers: stations.map((nearbyStation) => markerOf(nearbyStation, markerIcon)) },
    ]);
    return stations;
  }
  // The default is the position of the current render. A caller that has just set a new position
  // must pass it, because the state changes only with the next render.
  function showStationsAround(center: Coordinates, position = driverPosition) {
    mapRef.current?.nativeMethod('setCenter', [{ lat: center.latitude, lon: center.longitude }]);
    // `drawCircle` receives `latitude` and `longitude` from the spread, whereas `setCenter` above
    // takes `lat` and `lon`.
    mapRef.current?.nativeMethod('drawCircle', [{ ...circle, ...center }]);
    return loadAndShowStations(center, position);
  }
  function updateDriverAndStations(position: CurrentPosition) {
    const coordinates = toCoordinates(position);
    setDriverPosition(coordinates);
    // With a searched place, the search is repeated around that place with the new driver
    // position, without moving the map or the circle. Without one, the driver is both the centre
    // and the origin.
    return searchedPlaceRef.current
      ? loadAndShowStations(toCoordinates(searchedPlaceRef.current), coordinates)
      : showStationsAround(coordinates, coordinates);
  }

  async function showInitialStations(position?: CurrentPosition) {
    const stations = position && (await updateDriverAndStations(position));
    // Navigation needs the station's coordinates. If the shown station has none, they are taken from the stations that
    // were found around the phone.
    const findByName = (previousStation?: Station) =>
      stations?.find(({ stationName }) => stationName === previousStation?.stationName);
    // The updater form works on the station that is shown when the search ends, so a station
    // tapped in the meantime stays if it has a longitude. If no station has the same name, the
    // previous one stays too.
    setStation((previous) => (previous?.gdLongitude ? previous : (findByName(previous) ?? previous)));
  }
  useEffectOnce(() => {
    // The handle is kept for the cleanup, because React may already have cleared the ref when the
    // page unmounts.
    const mapView = mapRef.current;
    mapView?.nativeMethod('onCreate', [{ zoomLevel: '20' }]);
    void getPosition('latitude', 'point').then(showInitialStations);
    return () => mapView?.nativeMethod('onDestroy');
  });
  useOnPositionChange(driverPosition, async (newPosition) => {
    if (searchedPlace) return;
    const stations = await updateDriverAndStations(newPosition);
    // The driver has moved, so the card has to show the new distance.
    if (stations) setStation((previous) => stations.find(({ stationName }) => stationName === previous?.stationName));
  });
  // Handles a position that arrives after the first request failed, for example once the
  // permission is granted. With a known driver position the event is ignored, so the stations are
  // not loaded twice.
  useNativeEventEmitter('LOCATION_RESULT', (position) => {
    if (!driverPosition) void showInitialStations(position);
  });
  // The cast relies on the event handing back the station that `markerOf` serialised into the
  // marker's `data`.
  useNativeEventEmitter('MARKER_CLICK_RESULT', (tappedStation) => setStation(tappedStation as Station));
  useDeviceResult('getSearchName', (place) => {
    setSearchedPlace(place);
    void showStationsAround(toCoordinates(place));
  });

  return (
    <View style={styles.page}>
      <EdgeToEdge>
        <MapView ref={mapRef} onLocationFailure={tip} style={styles.map} />
      </EdgeToEdge>
      <View style={styles.header}>
        <BackImageOn style={styles.back} />
        <Touchable accessibilityRole="button" onPress={onSearch} style={styles.search}>
          <Picture name="position" />
          <Text numberOfLines={1} style={styles.placeName}>
            {searchedPlace?.name || '地址搜索'}
          </Text>
          <Text style={styles.divider}>|</Text>
          <Text style={styles.searchText}>搜索</Text>
        </Touchable>
      </View>
      <NearbyStationCard
        station={station}
        displayFields={station && displayFieldsOf(station)}
        moreText={moreText}
        onMorePress={onMorePress}
        directionsText={directionsText}
        onMyLocationPress={() => mapRef.current?.nativeMethod('startLocation')}
      />
    </View>
  );
}

/**
 * The header is positioned absolutely and so floats over the map, which fills the page.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  map: { flex: 1 },
  header: {
    position: 'absolute',
    top: px2dp(16),
    left: px2dp(24),
    right: px2dp(24),
    flexDirection: 'row',
    gap: px2dp(16),
  },
  back: { borderRadius: px2dp(44), backgroundColor: '#FFF', ...viewShadow },
  search: {
    flex: 1,
    height: px2dp(88),
    flexDirection: 'row',
    alignItems: 'center',
    gap: px2dp(12),
    paddingHorizontal: px2dp(28),
    borderRadius: px2dp(44),
    backgroundColor: '#FFF',
    ...viewShadow,
  },
  placeName: { flex: 1, fontSize: px2dp(28), color: Colors.text4 },
  divider: { fontSize: px2dp(28), color: Colors.border2 },
  searchText: { fontSize: px2dp(28), color: Colors.primary4 },
});
