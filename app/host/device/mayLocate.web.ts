/** Whether the user lets the app know where he is; older browsers do not tell. */
export async function mayLocate(): Promise<boolean> {
  const answer = await navigator.permissions?.query({ name: 'geolocation' });
  return answer?.state !== 'denied';
}

/** A browser does not tell. */
export const isApproximate = async () => false;
