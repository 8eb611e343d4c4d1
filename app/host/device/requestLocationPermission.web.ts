/** Whether the app may access the location. `true` in older browsers, which can't report this. */
export async function requestLocationPermission(): Promise<boolean> {
  const answer = await navigator.permissions?.query({ name: 'geolocation' });
  return answer?.state !== 'denied';
}

/** Browsers don't report this. */
export const isLocationApproximate = async () => false;
