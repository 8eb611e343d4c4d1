let answer: Promise<boolean> | undefined;

/** Whether the app may know where the phone is. Who has refused is not asked again in this run. */
export async function mayLocate(): Promise<boolean> {
  const { getForegroundPermissionsAsync, hasServicesEnabledAsync, requestForegroundPermissionsAsync } =
    await import('expo-location');
  if ((await getForegroundPermissionsAsync()).granted) return true;
  answer ??= requestForegroundPermissionsAsync().then(({ granted }) => granted);
  // An iPhone whose position is switched off as a whole calls that refused, too.
  return (await answer) || !(await hasServicesEnabledAsync());
}
