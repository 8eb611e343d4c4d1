import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { settings } from '@/app/config/settings';

import type { Point } from '../../datum';
import { sendHostEvent } from '../../events';
import { MapModule } from '../../modules/MapModule';
import { places } from '../../places';
import type { MapViewProps } from '../types';
import { type Command, type CommandProps, useCommands } from '../useCommands';
import { useDomPage } from '../useDomPage';

import MapPage from './MapPage';
import { toNumber } from './records';

/**
 * Returns the commands that draw the same map again after the web view has reloaded its page. Most commands replace an
 * earlier one with the same name.
 */
function updateCommandsToRepeat(commandsToRepeat: Command[], command: Command) {
  if (command.name === 'MAP_CLEAR_DRAW')
    return commandsToRepeat.filter(({ name }) => /^(onCreate|showPosition)$/.test(name));
  if (/^(TRACK_|SET_CAR_)/.test(command.name)) return commandsToRepeat;
  return [...commandsToRepeat.filter(({ name }) => name === 'ADD_MARKERS' || name !== command.name), command];
}

/**
 * The map component that the app's pages use. It knows the phone's position and the names of places. `MapPage`, which
 * draws the map, does not.
 */
export function MapView(props: MapViewProps & CommandProps) {
  const { style, locationIcon, isTapPosition = false, zoomControlsEnabled = false, zoomLevel } = props;
  const page = useDomPage();
  const [latestIds] = useState({ selection: 0, command: 0 });
  // `MapPage` gets all its props again whenever the app's page re-renders, so anything that must happen once has to be
  // a command.
  const [pendingCommands, setPendingCommands] = useState<Command[]>([]);
  const commandsToRepeatRef = useRef<Command[]>([]);

  function recordCommand(name: string, argument?: unknown) {
    const command = { id: ++latestIds.command, name, argument };
    commandsToRepeatRef.current = updateCommandsToRepeat(commandsToRepeatRef.current, command);
    // On a map for choosing an address, `setCenter` shows the place that was chosen. Ignore the phone's position, and
    // the places around an earlier point, if they arrive after that.
    if (name === 'setCenter') latestIds.selection++;
    return command;
  }
  function sendCommand(name: string, argument?: unknown) {
    const command = recordCommand(name, argument);
    setPendingCommands((previous) => [...previous, command]);
  }

  /** Reports the places around a point to the app's page, unless another point is chosen while they are loading. */
  async function reportPlaces(point?: Point) {
    const selectionId = ++latestIds.selection;
    props.onPlacesLoadStart?.();
    const nearbyPlaces = point ? await places.findNearby(point).catch(() => []) : [];
    if (selectionId === latestIds.selection) sendHostEvent('MAP_TAP_POSITION', nearbyPlaces);
  }

  async function locate() {
    const { selection: selectionId } = latestIds;
    const { latitude, longitude } = await MapModule.getCurrentPosition('point');
    const point = latitude === undefined || longitude === undefined ? undefined : { latitude, longitude };
    // If the user has chosen a place in the meantime, the phone's own position does not replace it.
    if (isTapPosition && selectionId !== latestIds.selection) return;
    if (point) {
      sendCommand('showPosition', { ...point, isMarked: locationIcon !== '' });
      sendHostEvent('LOCATION_RESULT', point);
    }
    if (!point && props.onLocationFailure) props.onLocationFailure(await MapModule.getLocationFailureReason());
    else if (isTapPosition) await reportPlaces(point);
  }

  useCommands(props, ({ name, argument }) => {
    if (name === 'startLocation') void locate();
    else sendCommand(name, argument);
  });

  // When memory is low, the system kills the map's page. The new page has to draw everything again.
  async function handleOpen() {
    if (page.openCount) setPendingCommands(commandsToRepeatRef.current);
    page.onOpen();
  }

  return (
    <View style={[styles.map, style]}>
      <MapPage
        key={page.key}
        dom={page.dom}
        commands={page.isOpen ? pendingCommands : []}
        onOpen={handleOpen}
        onDone={async (id) => setPendingCommands((previous) => previous.filter((command) => command.id > id))}
        tiles={settings.mapTiles}
        startZoom={toNumber(zoomLevel) ?? 15}
        zoomControl={zoomControlsEnabled}
        reportsTaps={isTapPosition}
        onTap={async (point) => {
          recordCommand('setCenter', point);
          await reportPlaces(point);
        }}
        reportEvent={async (name, payload) => sendHostEvent(name, ...([payload] as never))}
      />
    </View>
  );
}

const styles = StyleSheet.create({ map: { overflow: 'hidden', backgroundColor: '#EEF1F5' } });
