/*
 * These tests cover choosing, leaving, searching and applying to companies, each on its own page
 * with a mocked platform. Replies that have to change during a test are functions over a local
 * variable, so an assignment changes what the next request gets. The results are read from the
 * recorded toasts, navigations and requests, and from the current company in the store and in
 * storage.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { sendDeviceEvent } from '@/app/navigation';
import { AsyncStorage, cache } from '@/app/storage';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { ChargeCompany } from './ChargeCompany';
import { EnterpriseSwitchList } from './EnterpriseSwitchList';
import { JoinSubmit } from './JoinSubmit';
import { TeamManagement } from './TeamManagement';

const enterprise = { enterpriseId: 'E1', entName: '顺达物流' };
const otherEnterprise = { enterpriseId: 'E2', entName: '远航物流' };
/**
 * Reads the storage itself, because the store alone would not show whether the company was saved.
 */
const loadStoredEnterprise = () => AsyncStorage.getItem(cache.ENTERPRISE_INFO);

// Each row expects either a home page or a toast, never both. The driver's row has no permissions
// at all and still succeeds, while a salesman needs a suitable one.
test.each([
  ['driver', undefined, ['DriverTab'], []],
  ['salesman', ['logistics_manager'], ['SalesmanTab'], []],
  ['salesman', ['other'], [], ['您无该公司权限']],
] as const)(
  'only salesmen need permission to act for the chosen company (role: %s, permissions: %j)',
  async (role, permissions, homeRoutes, expectedToasts) => {
    mockPlatform({ [paths.salesman.getEnterpriseAppAuth]: { data: permissions } });
    const { toasts, navigations } = renderPage(ChargeCompany, { role });
    fireEvent.click(screen.getByText('确定'));
    // `splice(0)` empties the array as it returns the toasts, so the checks below see only later
    // ones. Until a toast arrives it removes nothing, so `waitFor` can safely repeat it.
    await waitFor(() => expect(toasts.splice(0)).toEqual(['请选择公司']));

    // The chosen company reaches the page as a device event, not as a parameter or a reply.
    act(() => sendDeviceEvent('custEnt', enterprise));
    fireEvent.click(await screen.findByText('确定'));
    // Waits for whichever result comes first, a navigation or a toast. The next lines then check
    // that it was the right one.
    await waitFor(() => expect([...navigations, ...toasts]).toHaveLength(1));
    expect(navigations).toEqual(homeRoutes.map((routeName) => ['reset', { routeName }]));
    expect(toasts).toEqual(expectedToasts);
    // A refused company must not be stored, or the user would act for it later.
    expect(await loadStoredEnterprise()).toEqual(homeRoutes.length ? enterprise : null);
  },
);

test('a user acts for the current company until they leave it', async () => {
  // Stands for the platform's own list: the mocked request to leave removes a company from it, and
  // the next load returns what remains.
  let joinedEnterprises = [enterprise, otherEnterprise];
  mockPlatform({
    [paths.user.quitEnterprise]: ({ enterpriseId }) => {
      joinedEnterprises = joinedEnterprises.filter((other) => other.enterpriseId !== enterpriseId);
      return { data: null };
    },
    [paths.user.userLogined]: () => ({ data: joinedEnterprises }),
  });
  store.userStore.setTokenId('token');
  store.userStore.setEnterpriseList(joinedEnterprises);
  store.userStore.setEnterpriseInfo(enterprise);
  renderPage(TeamManagement);

  // `index` is the position of the row's button. The second company is at 1 and the first at 0,
  // which still holds after the second has gone.
  async function leaveEnterprise(name: string, index: number) {
    fireEvent.click(screen.getAllByText('退出')[index]);
    fireEvent.click(await screen.findByText('确定'));
    // The row disappears only after the list has been loaded again, so this waits for the whole
    // round trip.
    await waitFor(() => expect(screen.queryByText(name)).toBeNull());
    expect(joinedEnterprises.map(({ entName }) => entName)).not.toContain(name);
  }
  // Leaving another company changes nothing.
  await leaveEnterprise('远航物流', 1);
  await screen.findByText('顺达物流');
  expect(await loadStoredEnterprise()).toEqual(enterprise);
  await leaveEnterprise('顺达物流', 0);
  // The store is cleared after the reply, so this may happen later than the disappearance of the
  // row.
  await waitFor(() => expect(store.userStore.enterpriseInfo).toEqual({}));
  expect(await loadStoredEnterprise()).toBeNull();
});

test('offers a reload if the companies failed to load, and searches once the user has stopped typing', async () => {
  const refusal = { success: false, msg: '系统繁忙' };
  // Read anew at each request: first a refusal, then two companies, a refusal again, and finally
  // no data.
  let enterprisesReply: object = refusal;
  const { requests } = mockPlatform({ [paths.user.userLogined]: () => enterprisesReply });
  renderPage(EnterpriseSwitchList);
  const reloadButton = await screen.findByText('重新加载');
  enterprisesReply = { data: [enterprise, otherEnterprise] };
  fireEvent.click(reloadButton);
  await screen.findByText('顺达物流');

  enterprisesReply = refusal;
  // The two changes follow each other without a pause, as in fast typing. Only the second value
  // may be searched.
  for (const value of ['远', '远方']) {
    fireEvent.change(screen.getByPlaceholderText('输入企业名称搜索'), { target: { value } });
  }
  // After a failed search, the old list must not look like its result.
  const searchAgainButton = await screen.findByText('重新加载');
  expect(screen.queryByText('顺达物流')).toBeNull();
  // A successful reply without data has to show the message for an empty list, not the one for a
  // failure.
  enterprisesReply = { data: null };
  fireEvent.click(searchAgainButton);
  await screen.findByText('您暂时还没有企业可以选择~');
  // The four requests are the first load, its reload, the search and its retry. The half-typed "远"
  // is missing, which proves that the search waited.
  expect(requests.map(([, { entName }]) => entName)).toEqual(['', '', '远方', '远方']);
});

test("sends the application with the user's real name, and lets the user resubmit it after a refusal", async () => {
  let applicationReply: object = { success: false, msg: '您已申请' };
  const { requests } = mockPlatform({ [paths.user.registerEnterpriseStaff]: () => applicationReply });
  // Set before the page is rendered, because the name field takes its initial value from it.
  store.userStore.setUserBaseInfo({ name: '王敏' });
  const { toasts, navigations } = renderPage(JoinSubmit, { item: enterprise });
  const nameField = screen.getByPlaceholderText<HTMLInputElement>('请输入真实姓名');
  expect(nameField.value).toBe('王敏');

  // An empty name is stopped on the page: the final check finds only the two requests that were
  // sent with a name.
  fireEvent.change(nameField, { target: { value: '' } });
  fireEvent.click(screen.getByText('提交申请'));
  await waitFor(() => expect(toasts).toEqual(['请输入姓名']));
  fireEvent.change(nameField, { target: { value: '王小敏' } });
  fireEvent.click(screen.getByText('提交申请'));
  await waitFor(() => expect(toasts).toEqual(['请输入姓名', '您已申请']));

  // The same button is tapped again without any edit, so it must have become usable again after
  // the refusal.
  applicationReply = { data: null };
  fireEvent.click(screen.getByText('提交申请'));
  await waitFor(() => expect(navigations).toEqual([['goToNext', { routeName: 'JoinFeedBack', status: 0 }]]));
  // Both requests carry the edited name, not the one from the user's profile.
  expect(requests).toEqual(Array(2).fill([paths.user.registerEnterpriseStaff, { enterpriseId: 'E1', name: '王小敏' }]));
});
