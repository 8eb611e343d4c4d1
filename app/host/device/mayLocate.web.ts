/** Whether the user lets the app know their position. Older browsers can't report this, so there it is assumed. */
export async function mayLocate(): Promise<boolean> {
  const answer = await navigator.permissions?.query({ name: 'geolocation' });
  return answer?.state !== 'denied';
}

/** Browsers don't report this. */
export const isApproximate = async () => false;
