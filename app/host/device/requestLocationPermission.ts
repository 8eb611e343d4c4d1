import { withTimeout } from '../withTimeout';

import { requestPermissionWithPurpose } from './requestPermissionWithPurpose';

let pendingRequest: Promise<boolean> | undefined;
let hasRequested = false;

/**
 * Returns whether the app may access the phone's location, and asks the user for permission if necessary. If the user
 * denies it, they are not asked again until the app restarts.
 */
export async function requestLocationPermission(): Promise<boolean> {
  const location = await import('expo-location');
  const { granted, status } = await location.getForegroundPermissionsAsync();
  if (granted) return true;
  // On iOS, ask again if the last answer has expired ("Allow Once"), or if there was no dialog because location
  // services were off.
  if (pendingRequest || !hasRequested || status === location.PermissionStatus.UNDETERMINED) {
    hasRequested = true;
    // If an iPhone is locked during the permission dialog, the dialog closes and the promise never settles.
    const request = () => withTimeout(60_000, () => location.requestForegroundPermissionsAsync());
    pendingRequest ??= requestPermissionWithPurpose('定位', location.getForegroundPermissionsAsync, request)
      .then((reply) => reply.granted)
      .finally(() => (pendingRequest = undefined));
    if (await pendingRequest) return true;
  }
  // iOS also reports the permission as denied if location services are off. Return `true` in that case, so that the
  // error message mentions location services, not the permission.
  return !(await location.hasServicesEnabledAsync());
}

/** Whether the app only has access to the approximate location. */
export async function isLocationApproximate(): Promise<boolean> {
  const { android, ios } = await (await import('expo-location')).getForegroundPermissionsAsync();
  return android?.accuracy === 'coarse' || ios?.accuracy === 'reduced';
}
