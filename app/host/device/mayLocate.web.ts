/** Whether the app may access the position. Older browsers can't report this, so the result is `true`. */
export async function mayLocate(): Promise<boolean> {
  const answer = await navigator.permissions?.query({ name: 'geolocation' });
  return answer?.state !== 'denied';
}

/** Browsers don't report this. */
export const isApproximate = async () => false;
