import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { settings } from '@/app/config/settings';

import type { Point } from '../../datum';
import { sendHostEvent } from '../../events';
import { MapModule } from '../../modules/MapModule';
import { places } from '../../places';
import type { MapViewProps } from '../types';
import { type CommandProps, useCommands } from '../useCommands';

import MapPage from './MapPage';
import { numberOf } from './records';

/** The map for the screens: it knows the phone's position and the names of places, which the map's page does not. */
export function MapView(props: MapViewProps & CommandProps) {
  const {
    style,
    commands,
    onDone,
    locationIcon,
    isTapPosition = false,
    zoomControlsEnabled = false,
    zoomLevel,
  } = props;
  const [position, setPosition] = useState<Point>();
  const [newest] = useState({ tap: 0 });

  /** Tells what lies around a point, unless another one was chosen in the meantime. */
  async function tellPlaces(point?: Point) {
    const tap = ++newest.tap;
    const found = point ? await places.around(point).catch(() => []) : [];
    if (tap === newest.tap) sendHostEvent('MAP_TAP_POSITION', found);
  }

  async function locate() {
    const { latitude, longitude } = await MapModule.getCurrentPosition();
    const point = latitude === undefined || longitude === undefined ? undefined : { latitude, longitude };
    if (point) {
      setPosition(point);
      sendHostEvent('LOCATION_RESULT', point);
    }
    if (isTapPosition) await tellPlaces(point);
  }

  useCommands({ commands, onDone: () => {} }, ({ name }) => {
    if (name === 'startLocation') void locate();
  });

  return (
    <View style={[styles.map, style]}>
      <MapPage
        dom={{ style: styles.page, scrollEnabled: false, bounces: false, overScrollMode: 'never' }}
        commands={commands}
        onDone={async (id) => onDone(id)}
        tiles={settings.mapTiles}
        startZoom={numberOf(zoomLevel) ?? 15}
        zoomControl={zoomControlsEnabled}
        position={position}
        showsPosition={locationIcon !== ''}
        reportsTaps={isTapPosition}
        onTap={async (point) => tellPlaces(point)}
        tell={async (name, payload) => sendHostEvent(name, ...([payload] as never))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  map: { overflow: 'hidden', backgroundColor: '#EEF1F5' },
  page: { flex: 1, backgroundColor: '#EEF1F5' },
});
