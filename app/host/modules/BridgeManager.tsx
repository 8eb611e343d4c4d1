import { lazy, Suspense } from 'react';
import { BackHandler, Platform } from 'react-native';

import { settings } from '@/app/config/settings';

import { tip, turn2MapApp } from '../connect';
import { type DeviceInfo, readDeviceInfo } from '../device/info';
import type { AddressMapParams } from '../dialogs/AddressMap';
import { addDialog, showDialog } from '../dialogs/dialogs';
import { AppClosedOverlay, LoadingOverlay } from '../dialogs/LoadingOverlay';
import { type HostEvents, sendHostEvent } from '../events';
import { places } from '../places';

const AddressMap = lazy(async () => ({ default: (await import('../dialogs/AddressMap')).AddressMap }));

export type SystemInfo = DeviceInfo & {
  /** Tells the platform's services which kind of app this is. */
  appType: string;
};

type Destination = Partial<Record<'lat' | 'lgt', number | string>> & { name?: string };

async function openDirections(routeLineJson: string) {
  const { destination = {} } = JSON.parse(routeLineJson) as { destination?: Destination };
  const { name = '' } = destination;
  const [lat, lon] = [Number(destination.lat), Number(destination.lgt)];
  if (lat && lon) return turn2MapApp({ lat, lon, name });
  const [target] = await places.search({ keyword: name });
  if (!target) return tip('未找到目的地');
  turn2MapApp({ lat: target.latitude, lon: target.longitude, name });
}

const parseParams = (link: string): AddressMapParams =>
  Object.fromEntries(
    (link.split('?')[1] ?? '').split('&').map((pair) => {
      const [name, value = ''] = pair.split('=');
      return [name, decodeURIComponent(value)];
    }),
  );

async function selectAddress(link: string) {
  const params = parseParams(link);
  const place = await showDialog<HostEvents['map_position']>((onClose) => (
    <Suspense fallback={<LoadingOverlay />}>
      <AddressMap params={params} onClose={onClose} />
    </Suspense>
  ));
  if (place) sendHostEvent('map_position', place);
}

export const BridgeManager = {
  async getSystemInfo(callback: (info: SystemInfo) => void) {
    const info = await readDeviceInfo();
    callback({ ...info, appType: settings.appType || info.os });
  },
  async getAppVersion(callback: (version: string) => void) {
    callback((await readDeviceInfo()).appVersion);
  },

  exitApp() {
    if (Platform.OS === 'android') BackHandler.exitApp();
    else addDialog(<AppClosedOverlay />);
  },

  /**
   * Opens one of two maps, depending on `target`:
   * - "ROUTE_ORDER_NAVI": a map app, with directions to the `destination` in `routeLineJson`.
   * - a link such as "qvor://…/choose_address?lon=102&lat=25": the app's own map, on which the user chooses a place.
   *   The event "map_position" reports this place.
   */
  startRouteActivity(target: string, routeLineJson?: string) {
    if (target === 'ROUTE_ORDER_NAVI') return openDirections(routeLineJson ?? '{}');
    return selectAddress(target);
  },

  /** Meant to keep inputs above the keyboard on iOS. Does nothing, because the root does that for every page. */
  iOSIQKeyaboard(_isEnabled: boolean) {}, // sic
};
