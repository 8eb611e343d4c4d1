import { fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { ToDoCenterList } from './ToDoCenterList';

/**
 * Renders the list with one application to join the company. If `refusal` is set, the platform refuses every decision
 * on the application with this message.
 */
function open(refusal?: string) {
  store.userStore.setUserBaseInfo({ userId: 'U1' });
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1' });
  const applicant = { entName: '顺达物流', userNickName: '杨晓东', mobile: '13800000008' };
  let auditState = 0;
  const row = () => ({
    dealId: 'D1',
    todoState: auditState ? 1 : 0,
    content: JSON.stringify({ ...applicant, auditState, auditName: '王敏' }),
  });
  const decide = (state: number) => () => (refusal ? { success: false, msg: refusal } : { data: (auditState = state) });
  const groups = () => [
    // Unhandled problems with waybills, which the title of the list does not count.
    { groupCode: 'YCCL', notReadCount: 2 },
    { groupCode: '4', notReadCount: auditState ? 0 : 1 },
  ];
  const { requests } = mockPlatform({
    [lists.message.pageTodo.url]: ({ param }) => ({
      data: { list: applicant.userNickName.includes(`${param}`) ? [row()] : [] },
    }),
    [paths.user.listTodoGroup]: () => ({ data: groups() }),
    [paths.user.passApply]: decide(1),
    [paths.user.refuseApply]: decide(3),
  });
  store.messageCenterStore.setGroupListToDo(groups());
  const decisions = () => requests.filter(([path]) => path.endsWith('Apply'));
  return { decisions, ...renderPage(ToDoCenterList, { groupCode: '4' }) };
}

test('accepts an application only once, and then updates the list and its title', async () => {
  const { decisions } = open();
  await screen.findByText('新成员申请(1)');
  const agree = await screen.findByText('同意');
  fireEvent.click(agree);
  fireEvent.click(agree);
  await screen.findByText('审核人：王敏');
  expect(screen.getByTestId('iconTagAgreeBlue')).toBeTruthy();
  await screen.findByText('新成员申请');
  expect(decisions()).toEqual([[paths.user.passApply, { id: 'D1' }]]);
});

test('asks for confirmation before rejecting an application', async () => {
  const { decisions } = open();
  fireEvent.click(await screen.findByText('拒绝'));
  fireEvent.click(await screen.findByText('取消'));
  await waitFor(() => expect(screen.queryByText('是否拒绝该申请')).toBeNull());
  expect(decisions()).toEqual([]);

  fireEvent.click(screen.getByText('拒绝'));
  fireEvent.click(await screen.findByText('确定'));
  await screen.findByTestId('iconTagRejectGray');
  expect(decisions()).toEqual([[paths.user.refuseApply, { id: 'D1' }]]);
});

test('shows the reason if the platform refuses the decision, and lets the user send it again', async () => {
  const { toasts, decisions } = open('无权限');
  fireEvent.click(await screen.findByText('同意'));
  await waitFor(() => expect(toasts).toEqual(['无权限']));
  fireEvent.click(screen.getByText('同意'));
  await waitFor(() => expect(decisions()).toHaveLength(2));
});

test('searches for the applicant; an empty search shows all applications again', async () => {
  open();
  await screen.findByText('同意');
  const field = screen.getByPlaceholderText('输入申请人姓名或手机号搜索');
  fireEvent.change(field, { target: { value: '赵' } });
  await screen.findByText('暂无相关信息');
  fireEvent.change(field, { target: { value: '' } });
  await screen.findByText('同意');
});
