import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { sendDeviceEvent } from '@/app/navigation';
import { mockPlatform, paths, renderPage } from '@/test';

import { DirverMechanismCardManager } from './DirverMechanismCardManager';
import { DirverOrgAccountRecord } from './DirverOrgAccountRecord';
import { DirverOrgOilManage } from './DirverOrgOilManage';
import { DirverOrgOilManageDetail } from './DirverOrgOilManageDetail';
import { DriverOrgAddOilCrad } from './DriverOrgAddOilCrad';
import { DriverOrgAllocator } from './DriverOrgAllocator';
import { DriverOrgTransfer } from './DriverOrgTransfer';

const currentEnterprise = { organizationId: '61', enterpriseId: '2001' };
const createCard = (cardNo: string) => ({ userAccountId: `a${cardNo}`, cardNo, cardType: { code: 2 } });
async function tap(text: string, times = 1) {
  const element = (await screen.findAllByText(text)).at(-1) as HTMLElement;
  await act(async () => {
    for (let i = 0; i < times; i++) fireEvent.click(element);
  });
}
const enterText = (label: string, value: string) =>
  fireEvent.change(screen.getByLabelText(label), { target: { value } });

test('allocates money to a single card or, with one batch request, to several cards', async () => {
  const { changes } = mockPlatform({
    [paths.rebate.distributionManage]: { data: { accountBalance: '400.00' } },
    [paths.rebate.orgDistributionByAccountId]: async () => ({ success: false, msg: '机构账户余额不足' }),
    [paths.rebate.orgDistributionBatch]: async () => ({}),
  });
  const { navigations } = renderPage(DriverOrgTransfer, {
    routeFrom: 'DirverOrgOilManage',
    currentEnterprise,
    oilType: 'more',
  });
  await screen.findByText('¥400.00');
  act(() => sendDeviceEvent('oilCardList', [createCard('1')]));
  enterText('1 拨油金额', '500');
  await tap('确定', 2);
  await screen.findByText('机构账户余额不足');
  await tap('确定');
  act(() => sendDeviceEvent('oilCardList', [{ ...createCard('1'), money: '100' }, createCard('2')]));
  enterText('2 拨油金额', '50.5');
  await tap('确定');
  await waitFor(() => expect(navigations.at(-1)).toEqual(['goToNext', { routeName: 'DirverOrgOilManage' }]));
  expect(changes).toEqual([
    [paths.rebate.orgDistributionByAccountId, { organizationId: '61', userAccountId: 'a1', distributionMoney: '500' }],
    [
      paths.rebate.orgDistributionBatch,
      {
        organizationId: '61',
        detailRequests: [
          { userAccountId: 'a1', distributionMoney: '100' },
          { userAccountId: 'a2', distributionMoney: '50.5' },
        ],
      },
    ],
  ]);
});

test('creates a card only with a number from the platform, and tries again with the same number if no reply arrived', async () => {
  let numberReply: object = { success: false, msg: '系统繁忙' };
  let reply: object = new Error('timeout of 100000ms exceeded');
  const { changes } = mockPlatform({
    [paths.rebate.getNextCardNo]: () => numberReply,
    [paths.rebate.editOrganizationUserAccount]: async () => reply,
  });
  const { toasts, navigations } = renderPage(DriverOrgAddOilCrad, {
    routeFrom: 'DirverMechanismCardManager',
    currentEnterprise,
    type: 'driver',
  });
  await waitFor(() => expect(toasts).toEqual(['系统繁忙']));
  numberReply = { data: '9030 0061 0004' };
  await tap('确定');
  await screen.findByText('9030 0061 0004');
  act(() => sendDeviceEvent('setOrgPerson', { userId: '7', userName: '赵国强' }));
  await screen.findByText('赵国强');
  numberReply = { data: '9030 0061 0005' };
  await tap('确定', 2);
  await tap('查看记录');
  reply = {};
  await tap('确定', 2);
  await waitFor(() => expect(toasts.at(-1)).toBe('新增成功'));
  expect(navigations[0]).toEqual(['pushPage', { routeName: 'DirverMechanismCardManager', currentEnterprise }]);
  const card = { cardNo: '9030 0061 0004', enterpriseId: '', organizationId: '61', userAccountId: '', userId: '7' };
  expect(changes.map(([, fields]) => fields)).toEqual([card, card]);
});

test('does not send a refused card number again', async () => {
  const cardNumbers = ['9030 0061 0004', '9030 0061 0005'];
  const { changes } = mockPlatform({
    [paths.rebate.getNextCardNo]: () => ({ data: cardNumbers.shift() }),
    [paths.rebate.editOrganizationUserAccount]: { success: false, msg: '卡号已存在' },
  });
  renderPage(DriverOrgAddOilCrad, { routeFrom: 'DirverMechanismCardManager', currentEnterprise, type: 'driver' });
  await screen.findByText('9030 0061 0004');
  await tap('确定');
  await screen.findByText('卡号已存在');
  await screen.findByText('9030 0061 0005');
  expect(changes).toHaveLength(1);
});

test("recalls a card's balance to the organisation, and offers to open the card's records if no reply arrives", async () => {
  let reply: object | Error = new Error('timeout of 100000ms exceeded');
  const row = { ...createCard('1'), state: { code: 1 }, balanceMoney: 80 };
  const { requests, changes } = mockPlatform({
    [lists.organisation.pageUserAccount.url]: () => ({ data: { list: [{ ...row }], total: 1 } }),
    [paths.rebate.orgBlanceBack]: async () => reply,
  });
  const { toasts, navigations } = renderPage(DirverMechanismCardManager, { currentEnterprise });
  await screen.findByText('油卡总数：1');
  await screen.findByText('暂未分配');
  await tap('余额收回');
  await screen.findByText('确认收回后，会将油卡余额收回到机构账户中');
  await tap('确定');
  await tap('查看记录');
  expect(navigations.at(-1)?.[1]).toMatchObject({
    routeName: 'DirverOrgAccountRecord',
    cardInfo: { userAccountId: 'a1' },
  });

  reply = { data: (row.balanceMoney = 0) };
  await tap('余额收回');
  await tap('确定');
  await screen.findByText('0');
  expect(toasts.at(-1)).toBe('回收成功');
  expect(changes.at(-1)).toEqual([paths.rebate.orgBlanceBack, { userAccountId: 'a1' }]);
  expect(requests[0][1]).toMatchObject({ organizationId: '61', cardType: 2, state: '', distributionState: '' });
});

test('requests the selected change types in the order in which the filter lists them', async () => {
  const { requests } = mockPlatform({
    [lists.organisation.queryUserAccountChange.url]: { data: { list: [] } },
  });
  renderPage(DirverOrgAccountRecord, { cardInfo: { ...createCard('1'), enterpriseId: '2001' } });
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject({ userBusinessTypeList: '' }));
  await tap('筛选');
  await tap('核销');
  await tap('拨油');
  await tap('确定');
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject({ userBusinessTypeList: '8,3' }));
});

test("replaces a card's user with the selected one", async () => {
  const { changes } = mockPlatform({
    [paths.rebate.queryUserList]: { data: { result: [{ userId: '8', userName: '赵国强' }] } },
    [paths.rebate.orgDistributionCard]: { success: false, msg: '该司机已有油卡' },
  });
  renderPage(DriverOrgAllocator, { type: 'edit', item: { ...createCard('1'), authorizeUserId: '7' } });
  await tap('赵国强');
  expect(screen.getByRole('radio', { checked: true }).textContent).toContain('赵国强');
  await tap('提交');
  expect(changes).toEqual([[paths.rebate.orgDistributionCard, { userAccountId: 'a1', userId: '8' }]]);
  await screen.findByText('该司机已有油卡');
});

test('recalls the selected allocation, not another one in the list', async () => {
  const list = ['7', '8'].map((id) => ({ userDistributionRecordId: id, cardNo: `903${id}`, state: { code: 1 } }));
  const { changes } = mockPlatform({
    [lists.organisation.distributionManage.url]: { data: { pageInfo: { list } } },
    [paths.rebate.orgDistributionBack]: {},
  });
  renderPage(DirverOrgOilManage, { currentEnterprise });
  await tap('拨油收回'); // of the last allocation
  fireEvent.change(screen.getByPlaceholderText('请输入取消理由，必填'), { target: { value: '已离职' } });
  await tap('确定');
  expect(changes).toEqual([
    [paths.rebate.orgDistributionBack, { userDistributionRecordId: '8', backReason: '已离职' }],
  ]);
});

test('an allocation that has been recalled since the list was loaded is shown as recalled', async () => {
  mockPlatform({ [paths.rebate.orgDistributionDetail]: { data: { state: { code: 2, name: '已收回' } } } });
  renderPage(DirverOrgOilManageDetail, { title: '已拨油', userDistributionRecordId: '7' });
  await screen.findByText('已收回详情');
  expect(screen.queryByText('已拨油')).toBeNull();
});
