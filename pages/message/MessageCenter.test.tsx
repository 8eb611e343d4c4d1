/*
 * Renders the message page against a simulated platform and checks its groups, tabs and unread
 * counts. The helper fills the shared store with user, company, role and platform code before
 * rendering, because the page derives its tabs from them. The last test sets up its own platform,
 * since its reply has to change between two requests.
 */
import { fireEvent, screen } from '@testing-library/react';

import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { MessageCenter } from './MessageCenter';

function renderCenter(role: string, modCode: string, params = {}) {
  store.userStore.setUserBaseInfo({ userId: 'U1' });
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1' });
  store.userStore.setRole(role);
  store.userStore.setModCode(modCode);
  mockPlatform({
    [`${paths.message.getMessageGroup}U1`]: {
      data: [{ groupCode: 'new kind', groupName: '新消息', notReadCount: 120 }],
    },
    [paths.user.listTodoGroup]: { data: [{ groupCode: 'YCCL', groupName: '异常预警', notReadCount: 2 }] },
  });
  return renderPage(MessageCenter, params);
}

test('a logistics company has tabs for messages and to-dos, each with its unread count', async () => {
  const { navigations } = renderCenter('qyyg', 'servicedesk', { cur: 1 });
  fireEvent.click(await screen.findByText('异常预警'));
  // The count stands both on the tab and in the row of the group, hence two matches.
  expect(screen.getAllByText('2')).toHaveLength(2);
  fireEvent.click(screen.getByText('消息'));
  fireEvent.click(await screen.findByText('新消息'));
  // The simulated 120 unread messages exceed two digits and are shown as 99+, again on the tab and
  // in the row.
  expect(screen.getAllByText('99+')).toHaveLength(2);
  expect(navigations).toEqual([
    ['goToNext', { routeName: 'ToDoCenterProblemList' }],
    ['goToNext', { routeName: 'MessageCenterList', groupCode: 'new kind' }],
  ]);
});

test.each([
  ['qyyh', 'servicedesk'],
  ['qyyg', 'cargoOwner'],
  ['qyyg', 'businessPlat'],
])('shows messages but no to-dos for the role %s on the business platform %s', async (role, modCode) => {
  // Asks for the to-do tab through `cur`, which the page has to ignore for these users.
  renderCenter(role, modCode, { cur: 1 });
  await screen.findByText('新消息');
  expect(screen.queryByText('待办')).toBeNull();
  // The platform would return a to-do group here, so an empty list shows that none was requested.
  expect(store.messageCenterStore.groupListToDo).toEqual([]);
});

test('offers to reload the groups if they fail to load, instead of showing that there are no messages', async () => {
  store.userStore.setUserBaseInfo({ userId: 'U1' });
  let reply: object = { success: false, msg: '系统繁忙' };
  // A function, so that each request reads the current value of `reply`.
  mockPlatform({ [`${paths.message.getMessageGroup}U1`]: () => reply });
  renderPage(MessageCenter);
  const reloadButton = await screen.findByText('重新加载');
  // The reason is in the toast and on the page, where it stays after the toast has disappeared.
  expect(screen.getAllByText('系统繁忙')).toHaveLength(2);
  expect(screen.queryByText('您暂时还没有消息噢~')).toBeNull();
  reply = { data: [] };
  fireEvent.click(reloadButton);
  expect(await screen.findByText('您暂时还没有消息噢~')).toBeTruthy();
});
