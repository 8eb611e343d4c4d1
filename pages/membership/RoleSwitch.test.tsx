/*
 * These tests render the role page and the identity page with mocked platform replies, tap a card
 * or a button, and check which navigations and toasts were recorded. They also read the role and
 * the company from two places: the shared `store`, which holds them in memory, and `AsyncStorage`,
 * which holds what is kept on the phone. Most of the cases set a previous role or company first,
 * so that a wrong overwrite shows up.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { AsyncStorage, cache } from '@/app/storage';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { JoinSelectEntry } from './JoinSelectEntry';
import { RoleSwitch } from './RoleSwitch';

/**
 * State 1 differs from the state 2 that makes `selectRole` ask for a certification, so the tap
 * goes on to the loading of companies.
 */
const certifiedReplies = {
  [paths.user.getUserAuthInBusiness]: { data: [{ validateCode: 'REAL_NAME_AUTHENTICATION', state: 1 }] },
};
const enterprise = { enterpriseId: 'E1', entName: '顺达物流' };
/**
 * Set before the tap, so that a test can tell a company that was kept from one that was replaced.
 */
const previousEnterprise = { enterpriseId: 'E0', entName: '旧日物流' };
const otherEnterprise = { enterpriseId: 'E2', entName: '远航物流' };

// Each row holds the card to tap, the request that loads the companies for that role, its reply,
// the expected navigation, and the company expected afterwards. `null` means that the user must
// choose a company first. A driver with no companies still gets a home page, while a fleet manager
// with none has to choose.
test.each([
  ['我是司机', 'listDispatchEnterprise', [enterprise], ['reset', { routeName: 'DriverTab' }], enterprise],
  [
    '我是司机',
    'listDispatchEnterprise',
    [],
    ['reset', { routeName: 'DriverTab' }],
    { ...previousEnterprise, isAppliedFor: true },
  ],
  [
    '我是司机',
    'listDispatchEnterprise',
    [enterprise, otherEnterprise],
    ['goToNext', { routeName: 'ChargeCompany', role: 'driver' }],
    null,
  ],
  [
    '我是车队管理员',
    'getLeaderEnterprise',
    [],
    ['goToNext', { routeName: 'ChargeCompany', role: 'car_manager' }],
    null,
  ],
  ['我是业务员', 'queryBusinessEnterprise', [enterprise], ['reset', { routeName: 'SalesmanTab' }], enterprise],
])(
  'after a tap on %s, opens the home page of this role, or first lets the user choose a company',
  async (cardTitle, method, data, expectedNavigation, savedEnterprise) => {
    // The row's method name selects the path to mock, so one test body serves roles that load
    // their companies through different requests.
    mockPlatform({ ...certifiedReplies, [paths.user[method as keyof typeof paths.user]]: { data } });
    store.userStore.setEnterpriseInfo(previousEnterprise);
    const { navigations } = renderPage(RoleSwitch);
    fireEvent.click(screen.getByText(cardTitle));
    await waitFor(() => expect(navigations).toEqual([expectedNavigation]));
    // In the rows with `null`, the previous company must still be there, both in storage and in
    // the store.
    expect(await AsyncStorage.getItem(cache.ENTERPRISE_INFO)).toEqual(savedEnterprise ?? previousEnterprise);
    expect(store.userStore.enterpriseInfo).toEqual(savedEnterprise ?? previousEnterprise);
    // Without a company, the role is not saved: a user who goes back instead of choosing a company keeps the previous
    // role.
    expect(Boolean(await AsyncStorage.getItem(cache.ROLE))).toBe(Boolean(savedEnterprise));
    // This follows the reply, not the stored company: the driver without companies keeps the
    // previous one, but `hasEnterprise` has to be false.
    if (savedEnterprise) expect(store.userStore.hasEnterprise).toBe(data.length > 0);
  },
);

test('staff who switch to the driver role do not become drivers of their company', async () => {
  mockPlatform({ ...certifiedReplies, [paths.user.listDispatchEnterprise]: { data: [] } });
  store.userStore.setIdentity({ role: 'dispatch', modCode: 'servicedesk' });
  store.userStore.setEnterpriseInfo(previousEnterprise);
  const { navigations } = renderPage(RoleSwitch);
  fireEvent.click(screen.getByText('我是司机'));
  // The role is checked only after the navigation, because the switch waits for two replies first.
  await waitFor(() => expect(navigations).toHaveLength(1));
  expect([store.userStore.role, store.userStore.membership]).toEqual(['driver', 'none']);
});

test('keeps the previous role if a request fails, and opens the real-name certification if it is missing', async () => {
  AsyncStorage.setItem(cache.ROLE, 'driver');
  // The mocked reply is a function that reads this variable at each request, so changing it later
  // changes the next reply. With 1, the tap gets as far as the failing company request; with 2, it
  // stops at the certification dialog.
  let state = 1;
  mockPlatform({
    [paths.user.getUserAuthInBusiness]: () => ({ data: [{ validateCode: 'REAL_NAME_AUTHENTICATION', state }] }),
    [paths.user.getLeaderEnterprise]: { success: false, msg: '系统繁忙' },
  });
  const { navigations, toasts } = renderPage(RoleSwitch);
  fireEvent.click(screen.getByText('我是车队管理员'));
  await waitFor(() => expect(toasts).toEqual(['系统繁忙']));
  expect(await AsyncStorage.getItem(cache.ROLE)).toBe('driver');

  state = 2;
  fireEvent.click(screen.getByText('我是车主'));
  fireEvent.click(await screen.findByText('去认证'));
  // Comparing the whole list also proves that the first, failed tap opened no page.
  await waitFor(() => expect(navigations).toEqual([['goToNext', { routeName: 'IdCardCertif' }]]));
});

test('for a logged-in user, the identity page and the role page link to each other', async () => {
  store.userStore.setIdentity({ role: 'dispatch', modCode: 'servicedesk' });
  const { navigations, unmount } = renderPage(JoinSelectEntry);
  // Having a role is not enough for the link to appear; it needs the token that is set next.
  expect(screen.queryByText('其他身份')).toBeNull();
  act(() => store.userStore.setTokenId('T1'));
  fireEvent.click(screen.getByText('其他身份'));
  await waitFor(() => expect(navigations).toEqual([['goToNext', { routeName: 'RoleSwitch' }]]));
  // Both pages show a button with this label, and `getByText` throws if it finds two, so the first
  // page has to go before the second is rendered.
  unmount();
  const rolePage = renderPage(RoleSwitch);
  fireEvent.click(screen.getByText('其他身份'));
  await waitFor(() => expect(rolePage.navigations).toEqual([['goToNext', { routeName: 'JoinSelectEntry' }]]));
});

test('two quick taps choose an identity once; after the clock is set back, the next tap still works', async () => {
  const { navigations } = renderPage(JoinSelectEntry);
  // The async `act` lets the promises started by a tap settle before the next step.
  const selectDriver = () => act(async () => void fireEvent.click(screen.getByText('可承接运单、享受便捷加油')));
  await selectDriver();
  await selectDriver();
  expect(navigations).toHaveLength(1);
  // The spy still calls the real clock while its argument is computed, so the mocked time is
  // 600,000 ms, or ten minutes, before now. A guard that only checked whether enough time had
  // passed since the last tap would then ignore taps for over ten minutes.
  const dateNowSpy = jest.spyOn(Date, 'now').mockReturnValue(Date.now() - 600_000);
  await selectDriver();
  dateNowSpy.mockRestore();
  expect(navigations).toHaveLength(2);
});

test("a user who goes back without choosing a role keeps the previous one, even if the phone's storage has lost it", async () => {
  store.userStore.setRole('car_owner');
  store.userStore.setEnterpriseInfo(previousEnterprise);
  // From here on, only the store in memory knows the role and the company.
  await AsyncStorage.multiRemoveItem([cache.ROLE, cache.ENTERPRISE_INFO]);
  // `RoleSwitch` shows its back button only if `canGoBack` from the context returns true.
  const navigation = { canGoBack: () => true, isFocused: () => true, setOptions() {}, addListener: () => () => {} };
  const { navigations } = renderPage(() => (
    <NavigationContext value={navigation as never}>
      <RoleSwitch />
    </NavigationContext>
  ));
  fireEvent.click(screen.getByLabelText('返回'));
  await waitFor(() => expect(navigations).toEqual([['back', undefined]]));
  // The back button writes the values from the store to storage before it leaves the page.
  expect(await AsyncStorage.getItem(cache.ROLE)).toBe('car_owner');
  expect(await AsyncStorage.getItem(cache.ENTERPRISE_INFO)).toEqual(previousEnterprise);
});
