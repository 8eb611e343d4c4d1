import { msg } from '@/app/navigation';
import { store } from '@/app/stores';

import { openPlatformPage } from './openPlatformPage';

const page = 'https://h5.example/staff';

test.each([
  [
    'encodes the session and other values, and adds them to the URL',
    'a+b/c',
    page,
    { mobile: '138&x=1' },
    `${page}?X-Auth-Token=a%2Bb%2Fc&mobile=138%26x%3D1`,
  ],
  ['adds no session if nobody is logged in', '', page, { mobile: '138' }, `${page}?mobile=138`],
  [
    'adds the session to the query that the URL already has',
    'T',
    `${page}?from=app`,
    {},
    `${page}?from=app&X-Auth-Token=T`,
  ],
  [
    'adds the session to the route after "#"',
    'T',
    'https://h5.example/?v=2#/staff',
    {},
    'https://h5.example/?v=2#/staff?X-Auth-Token=T',
  ],
  ['opens nothing if there is no URL yet', 'T', '', {}, undefined],
])('%s', (_, token, address, extras, url) => {
  const opened: unknown[] = [];
  const note = (to: unknown) => opened.push(to);
  store.userStore.setTokenId(token);
  msg.on('router: goToNext', note);
  openPlatformPage(address, extras);
  msg.off('router: goToNext', note);
  expect(opened).toEqual(url ? [{ routeName: 'H5Page', url, isShowHeader: false, isOwn: true }] : []);
});
