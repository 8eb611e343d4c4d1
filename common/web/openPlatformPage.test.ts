/*
 * Checks which URL `openPlatformPage` builds, by listening for the navigation message instead of
 * showing a page. A row holds its title, the session token, the page URL, the extra values and the
 * expected URL, where undefined means that no page may open.
 */
import { msg } from '@/app/navigation';
import { store } from '@/app/stores';

import { openPlatformPage } from './openPlatformPage';

const staffPageUrl = 'https://h5.example/staff';

test.each([
  [
    'encodes the session and other values, and adds them to the URL',
    'a+b/c',
    staffPageUrl,
    { mobile: '138&x=1' },
    `${staffPageUrl}?X-Auth-Token=a%2Bb%2Fc&mobile=138%26x%3D1`,
  ],
  ['adds no session if nobody is logged in', '', staffPageUrl, { mobile: '138' }, `${staffPageUrl}?mobile=138`],
  [
    'adds the session to the query that the URL already has',
    'T',
    `${staffPageUrl}?from=app`,
    {},
    `${staffPageUrl}?from=app&X-Auth-Token=T`,
  ],
  [
    'adds the session to the route after "#"',
    'T',
    'https://h5.example/?v=2#/staff',
    {},
    'https://h5.example/?v=2#/staff?X-Auth-Token=T',
  ],
  ['opens nothing if there is no URL yet', 'T', '', {}, undefined],
])('%s', (_, token, pageUrl, extraParams, expectedUrl) => {
  const openedPages: unknown[] = [];
  const recordPage = (route: unknown) => openedPages.push(route);
  // The store is shared by all rows, so each sets its own token, even an empty one.
  store.userStore.setTokenId(token);
  msg.on('router: goToNext', recordPage);
  openPlatformPage(pageUrl, extraParams);
  // Needs the same function as `on`; otherwise listeners of earlier rows would pile up.
  msg.off('router: goToNext', recordPage);
  expect(openedPages).toEqual(
    expectedUrl ? [{ routeName: 'H5Page', url: expectedUrl, isShowHeader: false, isTrusted: true }] : [],
  );
});
