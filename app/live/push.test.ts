/*
 * Drives the push and reload code through fake host events, app states and router messages, and
 * then checks which pages opened and which requests were sent. Both router messages that open a
 * page add to the same navigations list, which is emptied before each test. Within the first test
 * the counts build up from step to step, so each step depends on the ones before it.
 */
import { waitFor } from '@testing-library/react';
import { AppState, type AppStateStatus } from 'react-native';

import { config } from '@/app/config';
import { mockHost, type PushNotification, sendHostEvent } from '@/app/host';
import { msg, withPageLock } from '@/app/navigation';
import { store } from '@/app/stores';
import { mockPlatform, paths } from '@/test';

import { startDataReloads } from './appResume';
import { startPushAfterConsent } from './push';

const navigations: unknown[] = [];
msg.on('router: goToNext', (navigation) => navigations.push(navigation));
msg.on('router: pushPage', (navigation) => navigations.push(navigation));

const groupsPath = `${paths.message.getMessageGroup}U1`;
beforeEach(() => {
  navigations.length = 0;
  store.userStore.setUserBaseInfo({ userId: 'U1' });
});

test('handles each notification once, and only after the user has agreed to notifications', async () => {
  const listeners: ((notification: PushNotification) => void)[] = [];
  const consents: boolean[] = [];
  mockHost({
    push: {
      setAuth: (isAllowed) => void consents.push(isAllowed),
      on: (kind, listener) => {
        if (kind === 'notification') listeners.push(listener);
        return { remove() {} };
      },
    },
  });
  const { requests } = mockPlatform({ [groupsPath]: { data: [] } });
  const notify = (notificationEventType: string, extras?: object) =>
    listeners.forEach((listener) => listener({ notificationEventType, extras }));

  const unsubscribe = startPushAfterConsent();
  // Before the user agrees, consent is reported as false and no listener is registered.
  expect([consents, listeners.length]).toEqual([[false], 0]);
  msg.emit('initJpush');
  // The second message must not report consent again or add another listener, or each tap would
  // open its page twice.
  msg.emit('initJpush');
  expect(consents).toEqual([false, true]);

  // Neither of these opens a page: the first has no extras, and the second has only arrived and
  // was not tapped.
  notify('notificationOpened');
  notify('notificationArrived', { BusinessType: 'waybill' });
  expect([navigations, requests]).toEqual([[], []]);

  // A notification that started the app waits for the home page, which replaces all other pages.
  notify('notificationOpened', { BusinessType: 'waybill' });
  msg.emit('router: reset', { routeName: 'LoginView' });
  // waitFor would pass at once here, because the list is still empty. The fixed wait gives a wrong
  // navigation time to appear.
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(navigations).toEqual([]);
  msg.emit('router: reset', { routeName: 'CommonPersonTab' });
  await waitFor(() => expect(navigations).toEqual([{ routeName: 'DriverWayOrder' }]));
  // The home page has been shown by now, so this notification needs no further reset.
  notify('notificationOpened', { BusinessType: 'waybill' });
  await waitFor(() => expect(navigations).toHaveLength(2));

  // If the user taps a notification while a form is being sent, the notification waits. Its page then opens on top of
  // the page that follows the form.
  let finishTask = () => {};
  void withPageLock(() => new Promise<void>((resolve) => (finishTask = resolve)));
  notify('notificationOpened', { BusinessType: 'waybill' });
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(navigations).toHaveLength(2);
  finishTask();
  await waitFor(() => expect(navigations).toHaveLength(3));

  // Android recreates the app's window while the photo library is open. The app is back at its launch page, and the
  // task that waits for the photo library never ends.
  void withPageLock(() => new Promise(() => {}));
  // After the new start, notifications wait for the home page again. The reset below then opens
  // the page even though the lock is never released.
  unsubscribe();
  startPushAfterConsent();
  notify('notificationOpened', { BusinessType: 'waybill' });
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(navigations).toHaveLength(3);
  msg.emit('router: reset', { routeName: 'CommonPersonTab' });
  await waitFor(() => expect(navigations).toHaveLength(4));

  // A notification for the previous user does not open for the next user, even if somebody used the app in between
  // without logging in.
  store.userStore.setUserBaseInfo();
  msg.emit('router: reset', { routeName: 'CommonPersonTab' });
  msg.emit('router: reset', { routeName: 'LoginView' });
  // Tapped at the login page while no user is set. Neither the login of U2 nor the home page may
  // release it, so the count stays at 4.
  notify('notificationOpened', { BusinessType: 'waybill' });
  store.userStore.setUserBaseInfo({ userId: 'U2' });
  msg.emit('router: reset', { routeName: 'CommonPersonTab' });
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(navigations).toHaveLength(4);
});

// The rows follow the conditions in openSourceOrWaybill, which compares all three values. The last
// two rows each differ from a matching row in one value, the status in the first and the message
// type in the second, so nothing opens.
test.each([
  [['orderSoure', '1', '1'], { routeName: 'SupplySharingMyPublish' }],
  [['orderSoure', '1', '2'], { routeName: 'SupplySharingReleaseSource', id: '7', status: '2', type: 'edit' }],
  [['orderSoure', '2', '1'], { routeName: 'SupplySharingSourceDetail', id: '7' }],
  [['sourceNotice', '2', '1'], { routeName: 'DriverSourceDetail', id: '7' }],
  [['orderSoure', '2', '2'], undefined],
  [['sourceNotice', '1', '1'], undefined],
])(
  'a notification opens its page, if it has one, on top of all others (type, message type and status: %j)',
  async ([BusinessType, messageType, status], expected) => {
    await store.messageCenterStore.goTo({ BusinessType, messageType, status, id: '7' });
    expect(navigations).toEqual(expected ? [expected] : []);
  },
);

test('reloads the messages when the network is back, but not before the address of the platform is known', async () => {
  const { requests } = mockPlatform({ [groupsPath]: { data: [] } });
  const unsubscribe = startDataReloads();
  // Without a host the event is dropped, not kept for later, so setting the host afterwards sends
  // nothing.
  config.host = '';
  sendHostEvent('APP_NET_CONNECT_STATE_CHANGE', { isConnect: '1' });
  config.host = 'https://platform/';
  sendHostEvent('APP_NET_CONNECT_STATE_CHANGE', { isConnect: '0' });
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(requests).toEqual([]);

  sendHostEvent('APP_NET_CONNECT_STATE_CHANGE', { isConnect: '1' });
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(requests.map(([path]) => path)).toEqual([groupsPath]);
  unsubscribe();
});

// 5 s is below the limit of a minute, and 600 s is above it. So in the last row the reload can
// only come from mayAwaitEnterprise, and the empty company list is what differs from the first
// row.
test.each([
  ['do not reload when the user returns from taking a photo', 5000, [{}], false],
  ['reload when the user returns after a long absence', 600_000, [{}], true],
  ['reload even after a short absence if a company may have accepted the user', 5000, [], true],
])("the user's company and menus %s", async (_, awayMs, list, shouldReload) => {
  let changeAppState = (_state: AppStateStatus) => {};
  // Has to come before startDataReloads, which registers the listener that the test then calls by
  // hand.
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    changeAppState = listener;
    return { remove() {} };
  });
  const identityPath = paths.passport.listModSysByUserId;
  const { requests } = mockPlatform({
    [groupsPath]: { data: [] },
    [identityPath]: { success: false, msg: '' },
    [paths.message.costVerifyNotice]: { data: [] },
    [paths.home.checkVersion]: new Error('Network Error'),
    [paths.user.getOperation]: new Error('Network Error'),
    [paths.supply.listDepositSourceEnterpriseId]: { data: [] },
  });
  const [onToast, onReturn] = [jest.fn(), jest.fn()];
  msg.on('app:returned', onReturn);
  msg.on('app:tip', onToast);
  Object.assign(store.userStore, { tokenId: 'T1', role: 'qyyg', enterpriseInfo: { list } });
  config.host = 'https://platform/';
  const unsubscribe = startDataReloads();
  // Comes before the app goes to the background, because leftAt is taken from Date.now(), which
  // must move along when the timers are advanced.
  jest.useFakeTimers();
  changeAppState('background');
  jest.advanceTimersByTime(awayMs);
  changeAppState('active');
  await jest.advanceTimersByTimeAsync(100);
  expect(requests.some(([path]) => path === identityPath)).toBe(shouldReload);
  expect(requests.some(([path]) => path === paths.user.getOperation)).toBe(awayMs > 60_000);
  expect(onReturn).toHaveBeenCalledTimes(awayMs > 60_000 ? 1 : 0);
  await jest.advanceTimersByTimeAsync(180_000);
  sendHostEvent('APP_NET_CONNECT_STATE_CHANGE', { isConnect: '1' });
  // hadLongAbsence stays set, so even three minutes later the network event sends app:returned a
  // second time. After a short absence it was never set, and the count stays at 0.
  expect(onReturn).toHaveBeenCalledTimes(awayMs > 60_000 ? 2 : 0);
  expect(requests).toContainEqual([paths.home.checkVersion, expect.anything()]);
  // The user did not start these requests, so their failures are not shown.
  expect(onToast).not.toHaveBeenCalled();
  unsubscribe();
});
