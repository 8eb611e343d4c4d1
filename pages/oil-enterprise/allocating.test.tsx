/*
 * Runs the allocation and transfer pages against a mocked platform that answers by request path.
 * The tests act through visible texts and labels, then check toasts, navigations and the fields
 * that were sent. Where a reply is a function, it reads local variables, so a test changes the
 * platform's next answer by assigning to them between two taps. Device events stand in for the
 * pages that would normally send a selection or ask for a refresh.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { lists } from '@/app/api/tables/lists';
import { type ScreenProps, sendDeviceEvent } from '@/app/navigation';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { BalanceTransferQvyz } from './BalanceTransferQvyz';
import { ChargeDriverOil } from './ChargeDriverOil';
import { OilAllocationEnterpriseAdd } from './OilAllocationEnterpriseAdd';
import { OilAllocationRecordEnterprise } from './OilAllocationRecordEnterprise';
import { OilDisplacementRecordQvyh } from './OilDisplacementRecordQvyh';
import { OilPlatformOilTransfer } from './OilPlatformOilTransfer';
import { OilPlatformOilTransferManage } from './OilPlatformOilTransferManage';
import { OilPlatformOilTransferManageQvyz } from './OilPlatformOilTransferManageQvyz';
import { OilPlatformOilTransferRecordEnterprise } from './OilPlatformOilTransferRecordEnterprise';
import { OilTransferQvyz } from './OilTransferQvyz';
import { QvyhShellEntAllocationAdd } from './QvyhShellEntAllocationAdd';

/**
 * The number is also the unique key, so "1" in a field label and uniqueKey "1" in a request mean
 * the same card.
 */
const createCard = (no: string) => ({ uniqueKey: no, userAccountId: `a${no}`, cardNo: no, cardType: { code: 2 } });
async function tap(text: string, times = 1) {
  // Takes the last match in document order, because a dialog's "确定" comes after the page's own
  // button. If the dialog is not open yet, the tap hits the page instead, so wait for a text of
  // the dialog first where that matters.
  const element = (await screen.findAllByText(text)).at(-1) as HTMLElement;
  // There is no await between the clicks, so a second click arrives before any reply to the first
  // can be handled. The async act then lets pending updates finish.
  await act(async () => {
    for (let count = 0; count < times; count++) fireEvent.click(element);
  });
}
/**
 * Shared replies for the allocation forms. A test that needs another answer must put its entry
 * after the spread, since the later key wins.
 */
const formReplies = {
  [paths.rebate.queryPurposeList]: { data: [{ distributionPurposeId: 51, purposeName: '运输用油' }] },
  [paths.rebate.entAccountDetail]: { data: { entBalanceMoney: 500 } },
  [paths.fleet.getFinderVO]: { data: [] },
};

test('allocates money to several cards in one request, only once, and only if every card has an amount', async () => {
  // An answered refusal and an Error are different cases here: the first says that no money moved,
  // the second leaves it unknown.
  let reply: object | Error = { success: false, msg: '企业账户余额不足' };
  let entBalanceMoney = 500;
  const { requests } = mockPlatform({
    ...formReplies,
    // A function, unlike the fixed reply it replaces, so that a reload sees the balance that the
    // test has set by then.
    [paths.rebate.entAccountDetail]: () => ({ data: { entBalanceMoney } }),
    [paths.rebate.distributionBatch]: async () => reply,
  });
  const { toasts, navigations } = renderPage(OilPlatformOilTransfer, {
    routeFrom: 'OilPlatformOilTransferManage',
    oilType: 'more',
  });
  const getSentFields = () => requests.filter(([path]) => path.endsWith('distributionBatch')).map(([, body]) => body);

  // Nothing is filled in yet, so this tap asks for cards. The next one, after the cards have
  // arrived, asks for the purpose.
  await tap('确定');
  act(() => sendDeviceEvent('oilCardList', [createCard('1'), createCard('2')]));
  await tap('确定');
  await screen.findByText('¥500');
  await tap('拨油用途');
  // This confirms the purpose picker, not the form: no further toast is expected for it below.
  await tap('确定');
  await screen.findByText('运输用油');
  // The field drops the letter and the second point, which leaves 1.25. Card 2 is still empty, so
  // the next tap is refused.
  fireEvent.change(screen.getByLabelText('1 拨油金额'), { target: { value: 'a1.2.5' } });
  await tap('确定');
  fireEvent.change(screen.getByLabelText('2 拨油金额'), { target: { value: '100' } });
  expect(toasts).toEqual(['请选择油卡', '请选择拨油用途', '请填写拨油金额']);
  // The total of both cards: 1.25 + 100.
  expect(screen.getByText('101.25')).toBeTruthy();
  expect(getSentFields()).toEqual([]);

  // Two quick taps must lead to one request, which the single entry in the sent fields proves
  // below.
  await tap('确定', 2);
  await screen.findByText('企业账户余额不足');
  // The platform answered, so the balances are still valid and stay visible.
  expect(screen.queryByText('¥--')).toBeNull();
  // Closes the error dialog. If it reached the form instead, a second request would show up in the
  // next check.
  await tap('确定');
  expect(getSentFields()).toEqual([
    {
      remark: '',
      proof: '',
      distributionPurposeId: '51',
      detailRequests: [
        { distributionMoney: '1.25', uniqueKey: '1' },
        { distributionMoney: '100', uniqueKey: '2' },
      ],
    },
  ]);

  // Without a reply, the money may have moved, so the form must not keep showing the old balances.
  reply = new Error('timeout of 100000ms exceeded');
  // What is left if the transfer did go through: 500 - 101.25.
  entBalanceMoney = 398.75;
  await tap('确定');
  await tap('查看记录');
  expect(navigations).toEqual([['pushPage', { routeName: 'OilPlatformOilTransferRecordEnterprise' }]]);
  await screen.findByText('¥398.75');
  // One unknown balance for each of the two cards; only the company's balance could be loaded
  // again.
  expect(screen.getAllByText('¥--')).toHaveLength(2);

  reply = {};
  await tap('确定');
  // The list page is refreshed before the form returns to it, and the order of these two calls is
  // checked.
  await waitFor(() =>
    expect(navigations.slice(-2)).toEqual([
      ['refreshRoute', { routeName: 'OilPlatformOilTransferManage' }],
      ['goToNext', { routeName: 'OilPlatformOilTransferManage' }],
    ]),
  );
});

test('if the user taps a field before its options have loaded, says that they are still loading', async () => {
  // A promise that never settles keeps the options in the loading state for the whole test.
  const neverReply = () => new Promise<object>(() => {});
  mockPlatform({
    ...formReplies,
    [paths.rebate.queryPurposeList]: neverReply,
    [paths.fleet.getFinderVO]: neverReply,
    [paths.energy.pagePumpOilWay]: neverReply,
  });
  const allocationPage = renderPage(OilPlatformOilTransfer, {
    routeFrom: 'OilPlatformOilTransferManage',
    oilType: 'more',
  });
  await tap('拨油用途');
  await tap('路线标识');
  expect(allocationPage.toasts).toEqual(['正在加载，请稍后再选', '正在加载，请稍后再选']);
  // The early tap must not open an empty picker either.
  expect(screen.queryByText('选择路线标识')).toBeNull();
  // The next page has a field with the same label, so the first page has to be gone before it is
  // tapped.
  allocationPage.unmount();

  const { toasts } = renderPage(OilTransferQvyz, { routeFrom: 'OilPlatformOilTransferManageQvyz' });
  await tap('拨油用途');
  expect(toasts).toEqual(['正在加载，请稍后再选']);
});

test('after a transfer without a reply, shows the current balance of each driver, or "--" if it is unknown', async () => {
  // The page starts with 800 from its parameters, while the list below reports 500, which is 800
  // less the 300 transferred.
  const sender = { id: '7', carownerName: '李建国', carownerCustId: 'C7', ownerBalance: '800' };
  const receiver = { custId: 'C8', userName: '马文涛', ownerBalance: '20' };
  const { changes } = mockPlatform({
    [paths.energy.balanceTransfer]: () => new Error('Network Error'),
    [paths.energy.queryAccountList]: { data: { list: [{ id: '6' }, { ...sender, ownerBalance: '500' }] } },
    [paths.energy.queryRealUserList]: { success: false, msg: '系统繁忙' },
  });
  const { navigations } = renderPage(BalanceTransferQvyz, { item: sender });
  act(() => sendDeviceEvent('selectedDriver', receiver));
  await screen.findByText('¥800');
  await screen.findByText('账户余额: ¥20');
  fireEvent.change(screen.getByLabelText('转入金额'), { target: { value: '300' } });
  await tap('确定');
  await screen.findByText('¥500');
  await screen.findByText('账户余额: ¥--');
  await tap('查看记录');
  expect(navigations).toMatchObject([['pushPage', { accountCarownerId: '7' }]]);
  const transfer = { transferMoney: '300', outCustId: 'C7', inCustId: 'C8' };
  expect(changes).toMatchObject([[paths.energy.balanceTransfer, transfer]]);
});

test('transfers the typed amount to the selected company, from either kind of account, and confirms it', async () => {
  const receiver = { enterpriseAccountId: 'A8', enterpriseId: 'E8', entName: '云岭建材', balanceMoney: 20 };
  const { changes } = mockPlatform({
    [paths.fuel.queryEntAccountOther]: { data: [receiver] },
    [paths.fuel.entTransferAdd]: {},
    [paths.energy.entTransferAdd]: { success: false, msg: '企业账户余额不足' },
  });
  // The Shell page reads the paying company's id from this store; it is the E1 in the last check.
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1' });
  async function submitAmount(transferMoney: string) {
    // The name appears once the receiver is set, so the amount is not submitted too early.
    await screen.findByText('云岭建材');
    fireEvent.change(screen.getByLabelText('拨油金额'), { target: { value: transferMoney } });
    await tap('确定');
  }
  const { unmount, toasts } = renderPage(OilAllocationEnterpriseAdd);
  await tap('请选择配油企业');
  fireEvent.change(await screen.findByPlaceholderText('请输入企业名称'), { target: { value: '云岭' } });
  await tap('云岭建材');
  expect(screen.getByRole('radio', { checked: true }).textContent).toBe('云岭建材');
  await tap('确定');
  // Waits until the picker has closed, so that the next "确定" is the form's own button.
  await waitFor(() => expect(screen.queryByPlaceholderText('请输入企业名称')).toBeNull());
  // getByText throws if there is no match, so this line is a check of the receiver's balance.
  screen.getByText('20元');
  await submitAmount('200.5');
  await waitFor(() => expect(toasts).toEqual(['拨油成功']));
  // Both forms have a field "拨油金额", and getByLabelText fails if it finds two.
  unmount();

  const shellPage = renderPage(QvyhShellEntAllocationAdd);
  act(() => sendDeviceEvent('getEnterpriseInfo', receiver));
  await submitAmount('300.5');
  await waitFor(() => expect(shellPage.toasts).toEqual(['企业账户余额不足']));
  // One service identifies the receiver by account id, the other needs the company ids of both
  // sides. The refused transfer is listed too, since it was sent.
  expect(changes).toEqual([
    [paths.fuel.entTransferAdd, { inEntAccountId: 'A8', transferMoney: '200.5', remark: '' }],
    [paths.energy.entTransferAdd, { outEnterpriseId: 'E1', inEnterpriseId: 'E8', transferMoney: '300.5', remark: '' }],
  ]);
});

test('rejects an equal amount for all cards if the total exceeds the account balance', async () => {
  mockPlatform(formReplies);
  renderPage(OilPlatformOilTransfer, { routeFrom: 'OilPlatformOilTransferManage', oilType: 'more' });
  await screen.findByText('¥500');
  act(() => sendDeviceEvent('oilCardList', [createCard('1'), createCard('2'), createCard('3')]));
  await tap('等额分配');
  const amountInput = await screen.findByPlaceholderText('请输入拨油金额');
  // Three cards at 166.67 make 500.01, one cent above the balance of 500; 166.66 below makes
  // 499.98 and passes.
  fireEvent.change(amountInput, { target: { value: '166.67' } });
  await screen.findByText('拨油总额不能大于账户余额');
  await tap('提交');
  // The refused amount was not applied to the cards, so the total is still zero.
  expect(screen.getByText('0.00')).toBeTruthy();

  fireEvent.change(amountInput, { target: { value: '166.66' } });
  await tap('提交');
  await screen.findByText('499.98');
});

// Each row gives a records page, the list it loads, the text of its button and the form that the
// button opens.
test.each([
  [OilPlatformOilTransferRecordEnterprise, lists.fuel.distributionManage, '批量拨油', 'OilPlatformOilTransfer'],
  [OilDisplacementRecordQvyh, lists.energy.pumpOilManage, '拨油', 'OilTransferQvyz'],
  [OilAllocationRecordEnterprise, lists.fuel.pageTransfer, '拨油', 'OilAllocationEnterpriseAdd'],
])(
  'on the records page %p, starting a new allocation closes an earlier form that got no reply',
  async (RecordsPage, { url }, buttonText, formRoute) => {
    // An empty list is enough, because the button does not depend on a record.
    mockPlatform({ [url]: { data: { pageInfo: { list: [] } } } });
    const { navigations } = renderPage(RecordsPage);
    await tap(buttonText);
    expect(navigations).toMatchObject([['closeOlderAndOpen', { routeName: formRoute }]]);
  },
);

test('recalls an allocation with a reason, and keeps the reason if the platform refuses', async () => {
  const record = {
    userDistributionRecordId: '7',
    cardType: { code: 1 },
    carNo: '云A1',
    state: { code: 1, name: '已拨油' },
  };
  let reply: object = { success: false, msg: '油卡余额不足' };
  const { requests } = mockPlatform({
    // Copies the record for each request, so that a later change to it reaches the page only
    // through a reply.
    [lists.fuel.distributionManage.url]: () => ({ data: { pageInfo: { list: [{ ...record }] } } }),
    [paths.rebate.distributionBack]: () => reply,
  });
  const { toasts } = renderPage(OilPlatformOilTransferRecordEnterprise);
  const getSentFields = () => requests.filter(([path]) => path.endsWith('distributionBack')).map(([, body]) => body);

  await screen.findByText('云A1');
  await tap('拨油收回');
  await tap('确定');
  // The reason is still empty, so confirming must not send anything.
  expect(getSentFields()).toEqual([]);
  fireEvent.change(screen.getByPlaceholderText('请输入收回理由，必填'), { target: { value: '已离职' } });
  await tap('确定');
  await waitFor(() => expect(toasts).toEqual(['油卡余额不足']));

  // The inner assignment also changes the record itself, so a list request from now on returns it
  // as recalled.
  reply = { data: (record.state = { code: 2, name: '已收回' }) };
  await tap('拨油收回');
  // The dialog was opened again after the refusal and still holds the reason.
  expect(screen.getByDisplayValue('已离职')).toBeTruthy();
  await tap('确定');
  await screen.findByText('已收回');
  expect(screen.queryByText('拨油收回')).toBeNull();
  expect(getSentFields().at(-1)).toEqual({ userDistributionRecordId: '7', backReason: '已离职' });
});

test('keeps the typed reason, so that it can be reused to cancel several allocations', async () => {
  const rows = ['7', '8'].map((id) => ({ id, carownerCustName: id, status: { code: 1, name: '待审核' } }));
  const { requests } = mockPlatform({
    [lists.energy.pumpOilManage.url]: () => ({ data: { pageInfo: { list: [...rows] } } }),
    // Removes the last row, which is the one that tap selects, so the next list reply matches the
    // cancellation.
    [paths.energy.pumpOilCancel]: () => ({ data: rows.pop() }),
  });
  renderPage(OilDisplacementRecordQvyh);
  await waitFor(() => expect(screen.getAllByText('取消拨油')).toHaveLength(2));
  await tap('取消拨油');
  fireEvent.change(screen.getByPlaceholderText('请输入取消理由，必填'), { target: { value: '车辆维修' } });
  fireEvent.click(screen.getByLabelText('关闭')); // a tap outside the dialog, which does nothing
  await tap('确定');
  await waitFor(() => expect(screen.getAllByText('取消拨油')).toHaveLength(1));
  // No reason is typed this time; the one from the first dialog must be sent again, as the last
  // check shows.
  await tap('取消拨油');
  await tap('确定');
  const getSentFields = () => requests.filter(([path]) => path === paths.energy.pumpOilCancel).map(([, body]) => body);
  await waitFor(() => expect(getSentFields()).toEqual(['8', '7'].map((id) => ({ id, rejectReason: '车辆维修' }))));
});

test('the page for selecting who uses a card names the card that was tapped', async () => {
  // Neither card has a user, so the text tapped below appears twice and tap takes the second card,
  // 90300022.
  const list = ['90300021', '90300022'].map((cardNo) => ({ ...createCard(cardNo), organizationName: '总部' }));
  mockPlatform({
    [lists.fuel.pageDriverAccount.url]: { data: { pageInfo: { list } } },
    [paths.rebate.queryUserList]: { data: { result: [] } },
  });
  const { navigations, unmount } = renderPage(OilPlatformOilTransferManage);
  await tap('暂无使用人');
  unmount();

  // Feeds the parameters of the recorded navigation to the next page, so the test covers what one
  // page passes to the other.
  renderPage(ChargeDriverOil, navigations[0][1] as ScreenProps<'ChargeDriverOil'>['route']['params']);
  await screen.findByText('司机油卡 90300022');
});

test('allocates money only to an enabled card that has a user and that the platform accepts', async () => {
  // Starts with both obstacles, no user and a disabled account. They are removed one after the
  // other, and each has its own message.
  const row = { ...createCard('1'), organizationName: '总部', authorizeName: '', state: { code: 2 } };
  let isListUnavailable = false;
  let checkResult = { checkResult: false, message: '司机有未完成的核销' };
  let stateReply: object = { success: false, msg: '系统繁忙' };
  const { requests } = mockPlatform({
    [lists.fuel.pageDriverAccount.url]: () =>
      isListUnavailable ? new Error('Network Error') : { data: { pageInfo: { list: [{ ...row }] } } },
    [paths.fuel.checkDistributionEnt]: () => ({ data: checkResult }),
    [paths.rebate.updateState]: () => stateReply,
  });
  const { navigations, toasts } = renderPage(OilPlatformOilTransferManage);
  await tap('拨油');
  await screen.findByText('分配使用人后才能对油卡进行拨油');
  await tap('确定');

  row.authorizeName = '李建国';
  // Makes the page load its list again, which now returns a copy of the row with the user's name.
  act(() => sendDeviceEvent('refreshOilCardList'));
  await screen.findByText(/^李建国/);
  await tap('拨油');
  await screen.findByText('油卡账户已被禁用，请先启用后再拨油');
  await tap('确定');
  expect(requests.some(([path]) => path.endsWith('checkDistribution'))).toBe(false);

  isListUnavailable = true; // the list does not reload, but the card is known to be enabled
  await tap('启用');
  screen.getByText('启用确认');
  // The sentence may be split over nested elements, so the start finds the outer one and
  // textContent compares the whole.
  expect(screen.getByText(/^点击确定后将/).textContent).toBe('点击确定后将 启用 该司机油卡');
  await tap('确定');
  await screen.findByText('系统繁忙');
  stateReply = {};
  await tap('启用');
  await tap('确定');
  // The mocked row still has state 2 and the list fails, so this button can only come from the
  // successful update.
  await screen.findByText('禁用');
  expect(toasts.at(-1)).toBe('启用成功');
  await tap('拨油');
  await screen.findByText(checkResult.message);
  await tap('确定');
  // Replaces the whole object, which the mocked check reads at the next request.
  checkResult = { checkResult: true, message: '' };
  await tap('拨油');
  // The first recorded navigation is the allocation form, so none of the refused taps before it
  // opened a page. It may not exist yet, hence the optional access while waiting.
  await waitFor(() =>
    expect(navigations[0]?.[1]).toMatchObject({ routeName: 'OilPlatformOilTransfer', oilType: 'one' }),
  );
});

test('finds a card by its number, even if it is typed in the full-width digits of a Chinese keyboard', async () => {
  const { requests } = mockPlatform({
    [lists.fuel.pageDriverAccount.url]: { data: { pageInfo: { list: [createCard('1')] } } },
  });
  renderPage(OilPlatformOilTransferManage);
  // Only the 6 is a full-width character; the request must contain four plain digits.
  fireEvent.change(await screen.findByPlaceholderText(/^搜索卡号/), { target: { value: '６217' } });
  await waitFor(() => expect(requests.at(-1)?.[1]).toMatchObject({ appUserKeyWord: '6217' }));
});

test("enables or disables a driver's account in the list, and leaves it unchanged if the platform refuses", async () => {
  const account = { id: '7', status: 'N', legalCustId: 'E1', carownerName: '李建国', ownerBalance: 1234.56 };
  let reply: object = { success: false, msg: '账户有未完成的核销' };
  const { changes } = mockPlatform({
    [paths.energy.queryEnterpriseList]: { data: [] },
    [paths.energy.queryAccountList]: { data: { list: [account] } },
    [paths.energy.carwonerUpdate]: () => reply,
  });
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1', entName: '顺达物流' });
  const { toasts } = renderPage(OilPlatformOilTransferManageQvyz);
  // On this page the button names the present state: status N shows "启用", and tapping it asks
  // whether to disable the account.
  await tap('启用');
  screen.getByText('停用确认');
  await tap('确定');
  await waitFor(() => expect(toasts).toEqual(['账户有未完成的核销']));

  reply = { data: (account.status = 'Y') };
  // The button still reads "启用", which shows that the refusal left the account unchanged.
  await tap('启用');
  await tap('确定');
  await screen.findByText('禁用');
  // The refused attempt was recorded as well, so only the latest change is compared.
  expect(changes.at(-1)).toEqual([paths.energy.carwonerUpdate, { id: '7', status: 'Y' }]);
});

test("sends all filters when it requests the drivers' accounts, including those that are not set", async () => {
  const { requests } = mockPlatform({
    [paths.energy.queryEnterpriseList]: { data: [{ entName: '顺达物流', enterpriseId: 'E1' }] },
    [paths.energy.queryAccountList]: { data: { list: [] } },
  });
  renderPage(OilPlatformOilTransferManageQvyz);
  // The matchers need these keys with exactly null or an empty string; a field that is left out
  // would fail.
  const emptyFilter = { cardType: null, status: null, enterpriseId: '', minBalance: '', maxBalance: '' };
  const getSentFields = () =>
    requests.filter(([path]) => path === paths.energy.queryAccountList).map(([, body]) => body);
  await waitFor(() =>
    expect(getSentFields()).toEqual([expect.objectContaining({ ...emptyFilter, nameOrMobile: null })]),
  );
  fireEvent.change(await screen.findByPlaceholderText('搜索姓名/手机号'), { target: { value: '李' } });
  // The second request does not exist at first, so the check fails and is repeated until the
  // search has been sent.
  await waitFor(() =>
    expect(getSentFields()[1]).toMatchObject({ ...emptyFilter, nameOrMobile: '李', accountOrderByType: 1 }),
  );
});
