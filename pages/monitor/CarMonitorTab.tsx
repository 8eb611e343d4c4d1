/*
 * Shows the fleet on a map below a header, inside `EnterpriseGate`. `useFleetOnMap` holds the
 * vehicles and draws through the shared `mapRef`; the filter bar displays its lists and reports
 * changes and retries back to it. Opened as a tab, the page has another title and an empty left
 * side in the header.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { useNativeEventEmitter } from '@/app/host';
import type { MapViewHandle } from '@/app/host/views';
import { goTo, type ScreenProps, useReloadOnFocus } from '@/app/navigation';
import { Colors } from '@/app/theme';
import { MapFrame } from '@/business/tracking';
import { EnterpriseGate, QVHeader } from '@/common';

import { CarMonitorEntryPanel } from './parts/CarMonitorEntryPanel';
import { CarMonitorFilterBar } from './parts/CarMonitorFilterBar';
import { useFleetOnMap } from './useFleetOnMap';

/**
 * As a component of its own, it runs its hooks, and so its loading, only when the gate renders it.
 */
function FleetMap() {
  const mapRef = useRef<MapViewHandle>(null);
  const fleet = useFleetOnMap(mapRef);
  useReloadOnFocus(() => void fleet.load());
  // The title of a marker is the plate, which is what the detail page needs.
  useNativeEventEmitter('MAP_MONITOR_MARKER_CLCIK', ({ title }) =>
    goTo('CarManagerListMonitorDetailServer', { carNo: title }),
  );
  return (
    <MapFrame
      mapRef={mapRef}
      initialOptions={{ zoomLevel: '6', mapType: '1' }}
      mapProps={{ locationIcon: '' }}
      hasBackButton={false}
    >
      <View pointerEvents="box-none" style={styles.overlay}>
        <CarMonitorFilterBar
          isLoaded={fleet.isLoaded}
          carList={fleet.carList}
          carListNoAddress={fleet.carListNoAddress}
          onRetry={fleet.retry}
          onChange={fleet.changeFilter}
        />
      </View>
      <CarMonitorEntryPanel />
    </MapFrame>
  );
}

/** The tab "查车管车", which shows where the company's vehicles are. */
export const CarMonitorTab = ({ route: { params } }: ScreenProps<'CarMonitorTab'>) => (
  <View style={styles.page}>
    <QVHeader title={params.isTab ? '查车管车' : '车辆定位'} renderLeft={params.isTab ? () => null : undefined} />
    <EnterpriseGate>
      <FleetMap />
    </EnterpriseGate>
  </View>
);

/**
 * The overlay covers the whole map. Its `box-none` lets touches outside the filter bar through to
 * the map.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: Colors.fill1 },
  overlay: StyleSheet.absoluteFill,
});
