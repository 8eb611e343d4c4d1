/** Whether the app may access the location. `true` in older browsers, which can't report this. */
export async function requestLocationPermission(): Promise<boolean> {
  const permission = await navigator.permissions?.query({ name: 'geolocation' });
  return permission?.state !== 'denied';
}

/** Browsers don't report this. */
export const isLocationApproximate = async () => false;
