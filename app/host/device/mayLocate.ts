import { withTimeout } from '../withTimeout';

let question: Promise<boolean> | undefined;
let wasAsked = false;

/** Whether the app may know where the phone is. Who has refused is not asked again in this run. */
export async function mayLocate(): Promise<boolean> {
  const location = await import('expo-location');
  const { granted, status } = await location.getForegroundPermissionsAsync();
  if (granted) return true;
  // An iPhone takes back what was allowed once, and asks nothing while its position is switched off as a whole.
  if (question || !wasAsked || status === location.PermissionStatus.UNDETERMINED) {
    wasAsked = true;
    // An iPhone that is locked meanwhile drops the question and never answers.
    question ??= withTimeout(60_000, () => location.requestForegroundPermissionsAsync())
      .then((answer) => answer.granted)
      .finally(() => (question = undefined));
    if (await question) return true;
  }
  // An iPhone whose position is switched off as a whole calls that refused, too.
  return !(await location.hasServicesEnabledAsync());
}

/** Whether the phone tells the app only roughly where it is, as its user has chosen. */
export async function isApproximate(): Promise<boolean> {
  const { android, ios } = await (await import('expo-location')).getForegroundPermissionsAsync();
  return android?.accuracy === 'coarse' || ios?.accuracy === 'reduced';
}
