/*
 * Checks that `getPosition` returns bare coordinates when called with 'point'.
 */
import { mockHost } from '@/app/host';

import { getPosition } from './getPosition';

test('a page that needs only the coordinates does not wait for the place name', async () => {
  const coords = { latitude: 48.85, longitude: 2.35 };
  const geolocation = { getCurrentPosition: (onSuccess: (position: object) => void) => onSuccess({ coords }) };
  Object.defineProperty(navigator, 'geolocation', { value: geolocation, configurable: true });
  // This promise never settles, so waiting for the place name would make the test time out.
  mockHost({ places: { findNearby: () => new Promise(() => {}) } });
  expect(await getPosition('latitude', 'point')).toEqual(coords);
});
