/*
 * These tests follow the ways to join a company: a driver searches by name and joins directly,
 * while staff pick a company and fill in an application. Either can also start from a colleague's
 * mobile number. Each test renders one page with the parameters that the previous page would pass,
 * then checks the requests sent and the next navigation. Searches that fail, find nothing or are
 * too short have to look different from each other.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';

import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { JoinEnterpriseList } from './JoinEnterpriseList';
import { JoinMobileSearch } from './JoinMobileSearch';
import { JoinSubmit } from './JoinSubmit';
import { joinMethods } from './parts/joinMethods';

const searchPath = paths.user.listEnterpriseByNameOnUser;
/**
 * The search reply calls the name `enterpriseName`, while the store is expected to hold it as
 * `entName`. State 1 offers the button to join, and state 2 marks a company as already joined or
 * applied for.
 */
const enterprise = { enterpriseId: 'E1', enterpriseName: '顺达物流', state: 1 };

const search = (text: string) =>
  fireEvent.change(screen.getByPlaceholderText('企业搜索,至少输入3个字'), { target: { value: text } });

test("a driver finds a company by name and joins it at once; names that are too short don't start a search", async () => {
  // Joining raises this to 2, so the search that follows shows the company as joined, as on a real
  // platform.
  let state = 1;
  const { requests } = mockPlatform({
    [searchPath]: () => ({ data: [{ ...enterprise, state }] }),
    [paths.user.registerEnterpriseUser]: () => {
      state = 2;
      return { data: null };
    },
  });
  renderPage(JoinEnterpriseList, { type: joinMethods.name, joinType: 'driver' });

  // Two characters are below the minimum of three, so this only shows the hint. The next text has
  // four and is sent.
  search('顺达');
  await screen.findByText('您输入的信息过短');
  search('顺达物流');
  fireEvent.click(await screen.findByText('加 入'));

  await screen.findByText('成功加入该企业，点击返回首页');
  await screen.findByText('已加入');
  // The app must store the company at once, because the driver submits their certification documents to this company.
  expect(store.userStore.enterpriseInfo).toMatchObject({ enterpriseId: 'E1', entName: '顺达物流' });
  // The search appears twice because the page repeats it after joining to refresh the state. The
  // short text left no request.
  expect(requests).toEqual([
    [searchPath, { entName: '顺达物流' }],
    [paths.user.registerEnterpriseUser, { enterpriseId: 'E1' }],
    [searchPath, { entName: '顺达物流' }],
  ]);
});

test('lets the user retry a failed search instead of saying that nothing was found', async () => {
  let searchReply: object = { success: false, msg: '系统繁忙' };
  mockPlatform({ [searchPath]: () => searchReply });
  renderPage(JoinEnterpriseList, { type: joinMethods.name, joinType: 'driver' });
  search('顺达物流');
  const reloadButton = await screen.findByText('重新加载');
  // The reason is in the toast and on the page, where it stays after the toast has disappeared.
  expect(screen.getAllByText('系统繁忙')).toHaveLength(2);
  // A successful reply with no results leads to the message that nothing was found, which must not
  // appear after a failure.
  searchReply = { data: [] };
  fireEvent.click(reloadButton);
  await screen.findByText('搜索信息为空，请尝试重新输入');
});

test('pressing enter and then tapping the button sends the application only once', async () => {
  const { requests } = mockPlatform({ [paths.user.registerEnterpriseStaff]: { data: null } });
  const { navigations } = renderPage(JoinSubmit, { item: enterprise });
  const field = screen.getByPlaceholderText('请输入真实姓名');
  fireEvent.change(field, { target: { value: '王敏' } });
  // The tap follows at once, while the request started by the enter key is still unanswered.
  // Without a guard, both would send the application.
  fireEvent.keyDown(field, { key: 'Enter' });
  fireEvent.click(screen.getByText('提交申请'));
  await waitFor(() => expect(navigations).toEqual([['goToNext', { routeName: 'JoinFeedBack', status: 0 }]]));
  expect(requests).toHaveLength(1);
});

test('staff continue to the application form, unless they have already applied', async () => {
  // No replies are needed, because the companies come with the page's parameters instead of a
  // search.
  mockPlatform();
  const entList = [
    { enterpriseId: 'E1', entName: '顺达物流', state: 1 },
    { enterpriseId: 'E2', entName: '远航物流', state: 2 },
  ];
  const { navigations } = renderPage(JoinEnterpriseList, {
    type: joinMethods.phone,
    joinType: 'enterprise',
    entList,
    user: { name: '王敏' },
  });

  // Tapping the company in state 2 must do nothing. The single navigation expected below belongs
  // to the first company, so a reaction to this tap would fail the test.
  fireEvent.click(screen.getByText('已申请'));
  fireEvent.click(screen.getByText('加 入'));
  await waitFor(() => expect(navigations).toEqual([['goToNext', { routeName: 'JoinSubmit', item: entList[0] }]]));
});

// The two kinds of user get their reply from different requests with different field names: `list`
// and `name`, or `enterpriseInfos` and `partnerName`. Both have to lead to the same parameters for
// the next page.
test.each([
  ['enterprise', paths.user.listEnterpriseByMobile, { list: [enterprise], name: '王敏', mobile: '138' }],
  [
    'driver',
    paths.user.listEnterpriseByMobileOnUser,
    { enterpriseInfos: [enterprise], partnerName: '王敏', mobile: '138' },
  ],
])("finds a colleague's companies by mobile number (joinType: %s)", async (joinType, path, data) => {
  // Only the number ending in 5 finds a colleague. Any other gets a successful reply without data,
  // which is not an error but still has to keep the user on the page.
  mockPlatform({ [path]: ({ mobile }) => ({ data: mobile === '13800000005' ? data : null }) });
  const { toasts, navigations } = renderPage(JoinMobileSearch, { type: joinMethods.phone, joinType });
  const enterNumber = (value: string) =>
    fireEvent.change(screen.getByPlaceholderText('请输入11位手机号'), { target: { value } });

  enterNumber('13800000009');
  fireEvent.click(screen.getByText('下一步'));
  await waitFor(() => expect(toasts).toEqual(['没查询到企业']));

  enterNumber('13800000005');
  fireEvent.click(screen.getByText('下一步'));
  // The mobile number passed on is "138" from the reply, not the longer number that was typed.
  const params = { type: joinMethods.phone, joinType, entList: [enterprise], user: { name: '王敏', mobile: '138' } };
  await waitFor(() => expect(navigations).toEqual([['goToNext', { routeName: 'JoinEnterpriseList', ...params }]]));
});
