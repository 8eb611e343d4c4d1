/*
 * Checks accepting, rejecting and searching for applications to join a company. The simulated
 * platform holds one application whose state changes with the decision, and derives the rows and
 * the group counts from it. So a test can tap a button and then wait for the list and the title to
 * follow.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { ToDoCenterList } from './ToDoCenterList';

/**
 * Renders the list with one application to join the company. If `refusalMessage` is set, the platform refuses every
 * decision on the application with this message.
 */
function renderList(refusalMessage?: string) {
  store.userStore.setUserBaseInfo({ userId: 'U1' });
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1' });
  const applicant = { entName: '顺达物流', userNickName: '杨晓东', mobile: '13800000008' };
  // 0 means undecided; accepting sets 1 and rejecting sets 3.
  let auditState = 0;
  // Built for each request, so a reload shows the latest decision. The details travel as a JSON
  // string inside the row.
  const createRow = () => ({
    dealId: 'D1',
    todoState: auditState ? 1 : 0,
    content: JSON.stringify({ ...applicant, auditState, auditName: '王敏' }),
  });
  // The outer call fixes the state and the inner one runs per request. A refused decision leaves
  // `auditState` unchanged, so the application stays open.
  const createDecisionReply = (state: number) => () =>
    refusalMessage ? { success: false, msg: refusalMessage } : { data: (auditState = state) };
  const createGroups = () => [
    // Unhandled problems with waybills, which the title of the list does not count.
    { groupCode: 'YCCL', notReadCount: 2 },
    { groupCode: '4', notReadCount: auditState ? 0 : 1 },
  ];
  const { requests } = mockPlatform({
    // Matches the applicant's name. An empty search matches too, because every string includes the
    // empty string.
    [lists.message.pageTodo.url]: ({ param }) => ({
      data: { list: applicant.userNickName.includes(`${param}`) ? [createRow()] : [] },
    }),
    [paths.user.listTodoGroup]: () => ({ data: createGroups() }),
    [paths.user.passApply]: createDecisionReply(1),
    [paths.user.refuseApply]: createDecisionReply(3),
  });
  // Filled in advance, because the page does not request the groups on opening but takes the count
  // in its title from them.
  store.messageCenterStore.setGroupListToDo(createGroups());
  // Both decision paths end in `Apply`, which separates them from the requests for the list and
  // the groups.
  const getDecisions = () => requests.filter(([path]) => path.endsWith('Apply'));
  return { getDecisions, ...renderPage(ToDoCenterList, { groupCode: '4' }) };
}

test('accepts an application only once, and then updates the list and its title', async () => {
  const { getDecisions } = renderList();
  await screen.findByText('新成员申请(1)');
  const agreeButton = await screen.findByText('同意');
  fireEvent.click(agreeButton);
  // Comes before the first reply has been handled, so the page has not yet recorded the
  // application as decided. Still, one request is expected.
  fireEvent.click(agreeButton);
  await screen.findByText('审核人：王敏');
  expect(screen.getByTestId('iconTagAgreeBlue')).toBeTruthy();
  // The count has fallen from 1 to 0, and the title drops the brackets altogether.
  await screen.findByText('新成员申请');
  expect(getDecisions()).toEqual([[paths.user.passApply, { id: 'D1' }]]);
});

test('asks for confirmation before rejecting an application', async () => {
  const { getDecisions } = renderList();
  fireEvent.click(await screen.findByText('拒绝'));
  fireEvent.click(await screen.findByText('取消'));
  await waitFor(() => expect(screen.queryByText('是否拒绝该申请')).toBeNull());
  expect(getDecisions()).toEqual([]);

  fireEvent.click(screen.getByText('拒绝'));
  fireEvent.click(await screen.findByText('确定'));
  await screen.findByTestId('iconTagRejectGray');
  expect(getDecisions()).toEqual([[paths.user.refuseApply, { id: 'D1' }]]);
});

test('shows the reason if the platform refuses the decision, and lets the user send it again', async () => {
  const { toasts, getDecisions } = renderList('无权限');
  fireEvent.click(await screen.findByText('同意'));
  await waitFor(() => expect(toasts).toEqual(['无权限']));
  // A refused application is not recorded as decided, so its button works again and a second
  // request goes out.
  fireEvent.click(screen.getByText('同意'));
  await waitFor(() => expect(getDecisions()).toHaveLength(2));
});

test('searches for the applicant; an empty search shows all applications again', async () => {
  renderList();
  await screen.findByText('同意');
  const searchField = screen.getByPlaceholderText('输入申请人姓名或手机号搜索');
  // This character is not in the applicant's name, so the platform returns no rows.
  fireEvent.change(searchField, { target: { value: '赵' } });
  await screen.findByText('暂无相关信息');
  fireEvent.change(searchField, { target: { value: '' } });
  await screen.findByText('同意');
});
