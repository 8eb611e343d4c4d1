import { withTimeout } from '../withTimeout';

let question: Promise<boolean> | undefined;
let wasAsked = false;

/**
 * Whether the app may access the phone's position. After a refusal, the user is not asked again until the app restarts.
 */
export async function mayLocate(): Promise<boolean> {
  const location = await import('expo-location');
  const { granted, status } = await location.getForegroundPermissionsAsync();
  if (granted) return true;
  // An iPhone withdraws a one-time permission, and does not ask the user while location services are off. In both cases
  // the permission is undetermined afterwards, and the user is asked again.
  if (question || !wasAsked || status === location.PermissionStatus.UNDETERMINED) {
    wasAsked = true;
    // If an iPhone is locked during the permission dialog, the dialog closes and no reply ever arrives.
    question ??= withTimeout(60_000, () => location.requestForegroundPermissionsAsync())
      .then((answer) => answer.granted)
      .finally(() => (question = undefined));
    if (await question) return true;
  }
  // While location services are off, an iPhone also reports the permission as refused.
  return !(await location.hasServicesEnabledAsync());
}

/** Whether the app can read only an approximate position. */
export async function isApproximate(): Promise<boolean> {
  const { android, ios } = await (await import('expo-location')).getForegroundPermissionsAsync();
  return android?.accuracy === 'coarse' || ios?.accuracy === 'reduced';
}
