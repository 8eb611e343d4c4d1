/*
 * Runs the company's organisation pages against a mocked platform and checks the requests, toasts
 * and navigations that result. Each test taps and types as a user would, then compares the bodies
 * that were sent. Mocked replies that are functions read variables of the test, so a test can
 * change the platform's data or answer between two steps.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { mockPlatform, paths, renderPage } from '@/test';

import { OilPlatFormOrgManageAdd } from './OilPlatFormOrgManageAdd';
import { OilPlatFormOrgManageList } from './OilPlatFormOrgManageList';
import { OilPlatFormOrgManageRecharge } from './OilPlatFormOrgManageRecharge';

const organisation = {
  organizationId: '61',
  organizationName: '昆明车队',
  organizationState: { code: 1, name: '启用' },
  userAccountId: 'a61',
  balanceMoney: '100.00',
};
/**
 * Takes the last match, so that a button in an open dialog wins over one with the same text on the
 * page behind it. Repeated clicks share one act call and hit the same element, which imitates a
 * double tap before the screen updates.
 */
async function tap(text: string, times = 1) {
  const element = (await screen.findAllByText(text)).at(-1) as HTMLElement;
  await act(async () => {
    for (let i = 0; i < times; i++) fireEvent.click(element);
  });
}
const enterText = (placeholder: string, value: string) =>
  fireEvent.change(screen.getByPlaceholderText(placeholder), { target: { value } });
/**
 * Compares only the end of the path, so callers can leave out what precedes the name.
 */
const getSentBodies = (requests: [string, unknown][], name: string) =>
  requests.filter(([path]) => path.endsWith(name)).map(([, body]) => body);

test('recalls money only once and no more than the balance; offers to open the records if no reply arrives', async () => {
  // The mock returns a fresh copy of this row on each load, so changing it here affects the page
  // only after the list is loaded again.
  const row = { ...organisation };
  let reply: object | Error = { success: false, msg: '机构账户已冻结' };
  const { requests } = mockPlatform({
    [lists.organisation.pageOrganization.url]: () => ({ data: { list: [{ ...row }] } }),
    [paths.fuel.balanceBack]: async () => reply,
  });
  const { toasts, navigations } = renderPage(OilPlatFormOrgManageList);
  const getSentRecalls = () => getSentBodies(requests, 'balanceBack');

  await tap('余额收回');
  await tap('提交');
  await screen.findByText('请输入金额');
  enterText('请输入收回金额', '100.01');
  await tap('提交');
  await screen.findByText('收回总额不能大于账户余额');
  expect(getSentRecalls()).toEqual([]);

  // The page still shows 100.00, so 30 passes validation.
  row.balanceMoney = '90.00'; // the organisation's administrator has allocated the rest
  enterText('请输入收回金额', '30');
  await tap('提交', 2);
  await waitFor(() => expect(toasts).toEqual(['机构账户已冻结']));
  // A definite refusal keeps the dialog open with the typed amount, and the balance below is
  // updated from the reloaded list.
  expect(screen.getByDisplayValue('30')).toBeTruthy();
  await screen.findByText('90.00元');
  expect(getSentRecalls()).toEqual([{ money: '30', userAccountId: 'a61' }]);

  // With no reply, the money may or may not have moved, so the user is sent to the records instead
  // of being invited to try again.
  reply = new Error('timeout of 100000ms exceeded');
  await tap('全部收回');
  await tap('查看记录');
  // The full balance was sent although 30 was still in the field.
  expect(getSentRecalls().at(-1)).toEqual({ money: '90.00', userAccountId: 'a61' });
  expect(navigations.at(-1)?.[1]).toMatchObject({ routeName: 'EntOrgAccountList' });

  // The assignment runs at once and also supplies the reply's data, so the next load of the list
  // returns 0.00.
  reply = { data: (row.balanceMoney = '0.00') };
  await tap('余额收回');
  await tap('全部收回');
  await screen.findByText('¥0.00');
  expect(screen.queryByText('提交')).toBeNull();
});

test('disables an organisation after the user confirms', async () => {
  const row = { ...organisation };
  const { requests } = mockPlatform({
    [lists.organisation.pageOrganization.url]: () => ({ data: { list: [{ ...row }] } }),
    [paths.fuel.organizationUpdateState]: ({ state }) => ({
      data: (row.organizationState = state as typeof row.organizationState),
    }),
  });
  renderPage(OilPlatFormOrgManageList);
  await tap('禁用');
  await screen.findByText('确定禁用');
  await tap('确定');
  await screen.findByText('启用');
  // Only the code is switched, from 1 to 2. The name stays 启用 because toggledStateOf copies the
  // rest of the object.
  expect(getSentBodies(requests, 'updateState')).toEqual([{ organizationId: '61', state: { code: 2, name: '启用' } }]);
});

test('transfers money to an organisation once, and no more than the company has', async () => {
  const { requests } = mockPlatform({
    [paths.rebate.entAccountDetail]: { data: { entBalanceMoney: 500 } },
    [paths.fuel.editRechargeRecord]: async () => ({}),
  });
  const { toasts, navigations } = renderPage(OilPlatFormOrgManageRecharge, { orgInfo: organisation });
  // The balance has to arrive before the amounts are checked against it.
  await screen.findByText('500');
  await tap('确定');
  enterText('请输入金额', '500.01');
  await tap('确定');
  expect(toasts).toEqual(['请输入充值金额', '企业账户余额不足']);

  // An amount equal to the balance is allowed; 500.01 was not.
  enterText('请输入金额', '500');
  await tap('确定', 2);
  await waitFor(() => expect(navigations).toHaveLength(2));
  expect(toasts.at(-1)).toBe('充值成功');
  expect(navigations[0]).toEqual(['refreshRoute', { routeName: 'OilPlatFormOrgManageList' }]);
  expect(getSentBodies(requests, 'editRechargeRecord')).toEqual([
    { userAccountId: 'a61', organizationId: '61', rechargeMoney: '500', remark: '' },
  ]);
});

test('requires a name for an organisation, and lets the user remove the selected administrator', async () => {
  const { requests } = mockPlatform({
    [paths.fuel.queryNotRealUserList]: {
      data: { result: [{ userId: '7', userName: '李建国', mobile: '1' }] },
    },
    [paths.fuel.editOrganization]: { success: false, msg: '机构名称已存在' },
  });
  const { toasts } = renderPage(OilPlatFormOrgManageAdd);
  // A name of spaces counts as empty, so the first tap shows a toast and sends nothing.
  enterText('请输入机构名称', '  ');
  await tap('确定');
  enterText('请输入机构名称', '大理车队');
  enterText('请输入最大子卡数量', '30');
  await tap('请选择机构管理员');
  await tap('李建国');
  await tap('确定');
  // 选择 is the title of the picker, so its absence shows that the sheet has closed and the next 确定
  // belongs to the page.
  await waitFor(() => expect(screen.queryByText('选择')).toBeNull());
  await tap('确定');
  await waitFor(() => expect(toasts).toEqual(['请输入机构名称', '机构名称已存在']));
  fireEvent.click(screen.getByLabelText('清除机构管理员'));
  await tap('确定');
  // The second request must equal these fields alone, which proves that clearing the administrator
  // removes authorizeUserId.
  const expectedFields = { organizationName: '大理车队', maxCardNumber: '30' };
  expect(getSentBodies(requests, 'editOrganization')).toEqual([
    { ...expectedFields, authorizeUserId: '7' },
    expectedFields,
  ]);
});
