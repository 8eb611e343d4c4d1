import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { paths, platform, show } from '@/test';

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
async function tap(text: string, times = 1) {
  const found = (await screen.findAllByText(text)).at(-1) as HTMLElement;
  await act(async () => {
    for (let tapped = 0; tapped < times; tapped++) fireEvent.click(found);
  });
}
const type = (placeholder: string, value: string) =>
  fireEvent.change(screen.getByPlaceholderText(placeholder), { target: { value } });
const sentTo = (asked: [string, unknown][], name: string) =>
  asked.filter(([path]) => path.endsWith(name)).map(([, body]) => body);

test('recalls money only once and no more than the balance; offers to open the records if no reply arrives', async () => {
  const row = { ...organisation };
  let answer: object | Error = { success: false, msg: '机构账户已冻结' };
  const { asked } = platform({
    [lists.organisation.pageOrganization.url]: () => ({ data: { list: [{ ...row }] } }),
    [paths.fuel.balanceBack]: async () => answer,
  });
  const { tips, went } = show(OilPlatFormOrgManageList);
  const sent = () => sentTo(asked, 'balanceBack');

  await tap('余额收回');
  await tap('提交');
  await screen.findByText('请输入金额');
  type('请输入收回金额', '100.01');
  await tap('提交');
  await screen.findByText('收回总额不能大于账户余额');
  expect(sent()).toEqual([]);

  row.balanceMoney = '90.00'; // the organisation's administrator has allocated the rest
  type('请输入收回金额', '30');
  await tap('提交', 2);
  await waitFor(() => expect(tips).toEqual(['机构账户已冻结']));
  expect(screen.getByDisplayValue('30')).toBeTruthy();
  await screen.findByText('90.00元');
  expect(sent()).toEqual([{ money: '30', userAccountId: 'a61' }]);

  answer = new Error('timeout of 100000ms exceeded');
  await tap('全部收回');
  await tap('查看记录');
  expect(sent().at(-1)).toEqual({ money: '90.00', userAccountId: 'a61' });
  expect(went.at(-1)?.[1]).toMatchObject({ routeName: 'EntOrgAccountList' });

  answer = { data: (row.balanceMoney = '0.00') };
  await tap('余额收回');
  await tap('全部收回');
  await screen.findByText('¥0.00');
  expect(screen.queryByText('提交')).toBeNull();
});

test('disables an organisation after the user confirms', async () => {
  const row = { ...organisation };
  const { asked } = platform({
    [lists.organisation.pageOrganization.url]: () => ({ data: { list: [{ ...row }] } }),
    [paths.fuel.organizationUpdateState]: ({ state }) => ({
      data: (row.organizationState = state as typeof row.organizationState),
    }),
  });
  show(OilPlatFormOrgManageList);
  await tap('禁用');
  await screen.findByText('确定禁用');
  await tap('确定');
  await screen.findByText('启用');
  expect(sentTo(asked, 'updateState')).toEqual([{ organizationId: '61', state: { code: 2, name: '启用' } }]);
});

test('transfers money to an organisation once, and no more than the company has', async () => {
  const { asked } = platform({
    [paths.rebate.entAccountDetail]: { data: { entBalanceMoney: 500 } },
    [paths.fuel.editRechargeRecord]: async () => ({}),
  });
  const { tips, went } = show(OilPlatFormOrgManageRecharge, { orgInfo: organisation });
  await screen.findByText('500');
  await tap('确定');
  type('请输入金额', '500.01');
  await tap('确定');
  expect(tips).toEqual(['请输入充值金额', '企业账户余额不足']);

  type('请输入金额', '500');
  await tap('确定', 2);
  await waitFor(() => expect(went).toHaveLength(2));
  expect(tips.at(-1)).toBe('充值成功');
  expect(went[0]).toEqual(['refreshRoute', { routeName: 'OilPlatFormOrgManageList' }]);
  expect(sentTo(asked, 'editRechargeRecord')).toEqual([
    { userAccountId: 'a61', organizationId: '61', rechargeMoney: '500', remark: '' },
  ]);
});

test('requires a name for an organisation, and lets the user remove the selected administrator', async () => {
  const { asked } = platform({
    [paths.fuel.queryNotRealUserList]: {
      data: { result: [{ userId: '7', userName: '李建国', mobile: '1' }] },
    },
    [paths.fuel.editOrganization]: { success: false, msg: '机构名称已存在' },
  });
  const { tips } = show(OilPlatFormOrgManageAdd);
  type('请输入机构名称', '  ');
  await tap('确定');
  type('请输入机构名称', '大理车队');
  type('请输入最大子卡数量', '30');
  await tap('请选择机构管理员');
  await tap('李建国');
  await tap('确定');
  await waitFor(() => expect(screen.queryByText('选择')).toBeNull());
  await tap('确定');
  await waitFor(() => expect(tips).toEqual(['请输入机构名称', '机构名称已存在']));
  fireEvent.click(screen.getByLabelText('清除机构管理员'));
  await tap('确定');
  const created = { organizationName: '大理车队', maxCardNumber: '30' };
  expect(sentTo(asked, 'editOrganization')).toEqual([{ ...created, authorizeUserId: '7' }, created]);
});
