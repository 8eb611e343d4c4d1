/*
 * Checks that `locate` returns bare coordinates when called with 'point'.
 */
import { mockHost } from '@/app/host';

import { locate } from './locate';

test('a screen that needs only the point does not wait for its name, which a poor network holds back', async () => {
  const coords = { latitude: 48.85, longitude: 2.35 };
  const geolocation = { getCurrentPosition: (found: (position: object) => void) => found({ coords }) };
  Object.defineProperty(navigator, 'geolocation', { value: geolocation, configurable: true });
  // This promise never settles, so waiting for the name of the place would make the test time out.
  mockHost({ places: { around: () => new Promise(() => {}) } });
  expect(await locate('latitude', 'point')).toEqual(coords);
});
