import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { settings } from '@/app/config/settings';

import type { Point } from '../../datum';
import { sendHostEvent } from '../../events';
import { MapModule } from '../../modules/MapModule';
import { places } from '../../places';
import type { MapViewProps } from '../types';
import { type Command, type CommandProps, useCommands } from '../useCommands';

import MapPage from './MapPage';
import { numberOf } from './records';

/** What stays drawn after one more command; most commands replace what they drew before. */
function keep(drawn: Command[], command: Command) {
  if (command.name === 'MAP_CLEAR_DRAW') return [command];
  if (/^(startLocation|TRACK_|SET_CAR_)/.test(command.name)) return drawn;
  return [...drawn.filter(({ name }) => name === 'ADD_MARKERS' || name !== command.name), command];
}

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

  const drawn = useRef<Command[]>([]);
  useCommands({ commands, onDone: () => {} }, (command) => {
    if (command.name === 'startLocation') void locate();
    drawn.current = keep(drawn.current, command);
  });

  // A phone short of memory ends the map's page in the background; the new page is given everything again.
  const wasOpen = useRef(false);
  const [again, setAgain] = useState<Command[]>([]);
  function opened() {
    if (wasOpen.current) setAgain(drawn.current);
    wasOpen.current = true;
  }

  return (
    <View style={[styles.map, style]}>
      <MapPage
        dom={{ style: styles.page, scrollEnabled: false, bounces: false, overScrollMode: 'never' }}
        commands={again.length ? again : commands}
        onOpen={async () => opened()}
        onDone={async (id) => {
          setAgain((waiting) => waiting.filter((command) => command.id > id));
          onDone(id);
        }}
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
