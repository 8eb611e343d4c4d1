/*
 * Sends router events to the real navigator and checks which tab or page ends up on screen. Stub
 * pages carry a mount number: an unchanged number proves that a page stayed mounted, and a higher
 * one proves a remount. The counter belongs to the module and isn't set back here, so only the
 * first test relies on exact numbers.
 */
import { act, fireEvent, screen } from '@testing-library/react';
import { useState } from 'react';

import { msg } from '@/app/navigation';
import { Navigator } from '@/app/root/Navigator';
import { screens } from '@/app/root/screens';
import { useRouterEvents } from '@/app/root/useRouterEvents';
import { store } from '@/app/stores';
import { Text } from '@/common';
import { mockPlatform, renderPage } from '@/test';

let mountCount = 0;
/** Shows the route's name, and a number that increases whenever one of these pages mounts. */
function TestPage({ route }: { route: { name: string } }) {
  // The initializer runs once per mount, so a plain rerender keeps the number.
  const [mountNumber] = useState(() => ++mountCount);
  return <Text>{`${route.name} ${mountNumber}`}</Text>;
}
for (const name of ['Welcome', 'LoginView', 'CarManagerMain', 'CarMonitorTab', 'CommonUser', 'Setting']) {
  screens[name] = TestPage;
}

function App() {
  useRouterEvents();
  return <Navigator />;
}

type EmitArgs = Parameters<typeof msg.emit>;
/**
 * The async `act` lets React apply the updates first, so that the next line can query the new
 * screen.
 */
const emit = (...args: EmitArgs) => act(async () => msg.emit(...args));
const openPage = (routeName: string) => emit('router: goToNext', { routeName });
/**
 * `getByRole` throws unless exactly one tab is selected, so this checks that too.
 */
const getSelectedTabTitle = () => screen.getByRole('tab', { selected: true }).textContent;

test('selects and remounts tabs by their route names, even from a page on top of them', async () => {
  mockPlatform();
  renderPage(App);
  await emit('router: reset', { routeName: 'CarManagerTab' });
  await screen.findByText('CarManagerMain 2');

  await openPage('CommonUser');
  expect(getSelectedTabTitle()).toBe('我的');
  await openPage('Setting');
  expect(screen.queryByRole('tablist')).toBeNull();
  await openPage('CarManagerMain');
  expect(getSelectedTabTitle()).toBe('车辆');
  // Still 2: the page stayed mounted under the other tab and `Setting`.
  expect(screen.getByText('CarManagerMain 2')).toBeTruthy();

  // `CommonUser` and `Setting` took 3 and 4, so the remounted page gets 5.
  await emit('router: refreshRoute', { routeName: 'CarManagerMain' });
  expect(screen.getByText('CarManagerMain 5')).toBeTruthy();

  await openPage('CommonUser');
  await openPage('Setting');
  await emit('router: backToTop');
  expect(getSelectedTabTitle()).toBe('车辆');
});

test('a tab that needs a session opens the login page if there is none', async () => {
  renderPage(App);
  await emit('router: reset', { routeName: 'CarManagerTab' });
  fireEvent.click(await screen.findByText('查车管车'));
  // Matches only the start, because the mount number depends on the earlier tests.
  expect(await screen.findByText(/^LoginView/)).toBeTruthy();

  await emit('router: back');
  store.userStore.setTokenId('T1');
  fireEvent.click(screen.getByText('查车管车'));
  expect(getSelectedTabTitle()).toBe('查车管车');
});

test('an error message replaces only the page that fails to render, and lets the user go back or retry', async () => {
  // React logs render errors to the console, and this test causes one on purpose.
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  // While this is null, reading `name` throws during rendering. Setting a record later lets the
  // retry succeed.
  let record = null as unknown as { name: string };
  screens.UserInfo = () => <Text>{record.name}</Text>;
  mockPlatform();
  renderPage(App);
  await emit('router: reset', { routeName: 'CarManagerTab' });
  await openPage('UserInfo');
  expect(screen.getByText('页面加载出错啦')).toBeTruthy();

  await act(async () => void fireEvent.click(screen.getByLabelText('返回')));
  expect(getSelectedTabTitle()).toBe('车辆');
  await openPage('UserInfo');
  record = { name: '李师傅' };
  fireEvent.click(screen.getByText('重新加载'));
  expect(await screen.findByText('李师傅')).toBeTruthy();
  consoleError.mockRestore();
});
