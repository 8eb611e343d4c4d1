/*
 * Runs the contract pages against a mocked platform and checks what the user sees, what is sent
 * and where the app goes. mockPlatform maps each path to a reply or to a function that makes one,
 * and renderPage returns the page's toasts and navigations. Where a reply is a function, a test
 * changes variables between taps to move the platform to its next state. Several tests render two
 * pages at once, which then share one screen and talk through device events. The user, company and
 * contract page address come from the shared store and settings, so they are set before a page is
 * rendered.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { settings } from '@/app/config';
import { sendDeviceEvent } from '@/app/navigation';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { WholesaleContractAdd } from './WholesaleContractAdd';
import { WholesaleContractList } from './WholesaleContractList';
import { WholesaleContractSign } from './WholesaleContractSign';
import { WholesaleCorporateAccountg } from './WholesaleCorporateAccountg';
import { WholesaleInvoicing } from './WholesaleInvoicing';

/**
 * Waits for the text and clicks its last match, because two rendered pages or several entries can
 * show the same text. A string has to match the whole text, so "提交" does not find "提交信息". The
 * async act lets the promises started by the click settle before the test goes on.
 */
async function tap(text: string) {
  const element = (await screen.findAllByText(text)).at(-1) as HTMLElement;
  await act(async () => void fireEvent.click(element));
}

/** Sends the message that the platform's page uses to report a signature. */
function completeSignature() {
  // The event names the iframe's own window as its source and the origin of the contractPage
  // address that the tests set, as a message from the embedded page would.
  const { contentWindow: source } = screen.getByTitle<HTMLIFrameElement>('网页');
  const data = JSON.stringify({ type: 'completeSign' });
  act(() => void window.dispatchEvent(new MessageEvent('message', { source, origin: 'https://sign.example', data })));
}

test('lets only the administrator sign, once the platform has signed and has authorised the company', async () => {
  store.userStore.setUserBaseInfo({ userId: 'u1' });
  store.userStore.setEnterpriseInfo({ enterpriseId: 'e1' });
  const contract = { id: '3', contractId: 'YP3', contractName: '购销合同', state: { code: 1, name: '待平台签署' } };
  // The mocked replies below are functions that read these three variables at the time of each
  // request, so an assignment changes the next reply without a new mock.
  let contracts: object[] = [];
  let adminId = 'u2';
  let authorizationReply: object = { success: false, msg: '企业尚未授权' };
  mockPlatform({
    [paths.wholesale.contractList]: () => ({ data: contracts }),
    [paths.user.queryEnterpriseAdmin]: () => ({ data: { userId: adminId, mobile: '13800000002' } }),
    [`${paths.wholesale.checkAuthorize}e1/2`]: () => authorizationReply,
  });
  const { toasts, navigations } = renderPage(WholesaleContractList);
  await screen.findByText('签订合同申请');

  // The event makes the open list load again. In state 1 the platform has not signed yet, so a tap
  // gives only a toast, and the offer to apply disappears because a contract now exists.
  contracts = [{ ...contract }];
  act(() => sendDeviceEvent('refrasWholesaleContractList'));
  await tap('购销合同');
  await waitFor(() => expect(toasts).toEqual(['等待平台签署']));
  expect(screen.queryByText('签订合同申请')).toBeNull();

  // State 2 opens the way to signing, but the administrator is still u2 while the user is u1, so
  // the first tap ends in the dialog about the administrator.
  contracts = [{ ...contract, state: { code: 2, name: '待签署' } }];
  act(() => sendDeviceEvent('refrasWholesaleContractList'));
  await screen.findByText('待签署');
  await tap('购销合同');
  await screen.findByText(/您不是当前企业管理员/);
  await tap('取消');
  // With u1 as administrator, the same tap gets as far as the authorisation check, whose refusal
  // is shown in the platform's own words.
  adminId = 'u1';
  await tap('购销合同');
  await screen.findByText('企业尚未授权');
  await tap('确定');
  // None of the three refused taps may have opened the signing page.
  expect(navigations).toEqual([]);
  authorizationReply = { data: true };
  await tap('购销合同');
  // The contract number is taken from contractId (YP3), while id stays the record's own id (3).
  const signRequisiteData = { enterpriseId: 'e1', contractNo: 'YP3', signType: 2, id: '3' };
  await waitFor(() =>
    expect(navigations).toEqual([['goToNext', { routeName: 'WholesaleContractSign', signRequisiteData }]]),
  );
});

test('reports a signature again each time the company opens its contracts, until the platform accepts the report', async () => {
  Object.assign(settings, { contractPage: 'https://sign.example/app' });
  store.userStore.setTokenId('t1');
  store.userStore.setEnterpriseInfo({ enterpriseId: 'e1' });
  // An Error as the reply makes the request fail, in contrast to a reply with success: false,
  // which the platform gives on purpose. The test goes through both.
  let reportReply: object | Error = new Error('Network Error');
  const contract = { id: '3', contractName: '购销合同', state: { code: 2, name: '待签署' } };
  const { requests } = mockPlatform({
    [paths.wholesale.contractList]: () => ({ data: [{ ...contract }] }),
    [paths.wholesale.updateContractState]: () => reportReply,
  });
  const getReportRequests = () => requests.filter(([path]) => path === paths.wholesale.updateContractState);
  const signRequisiteData = { enterpriseId: 'e1', contractNo: 'YP3', signType: 2, id: '3' };
  const signPage = renderPage(WholesaleContractSign, { signRequisiteData });
  // The first report fails here. Cancelling the dialog leaves the signature unreported, which is
  // the starting point for the steps below.
  completeSignature();
  await screen.findByText(/合同已签署，但结果未能上报/);
  await tap('取消');
  signPage.unmount();

  // Mounts the list anew and unmounts it again, so each call counts as one opening. The empty
  // toasts show that a retry, even a failed one, does not disturb the user.
  async function openContractsAndExpect(state: string) {
    const { toasts, unmount } = renderPage(WholesaleContractList);
    await screen.findByText(state);
    expect(toasts).toEqual([]);
    unmount();
  }
  // Another company opens its contracts first: the count stays at 1, so the pending report of e1
  // is not sent on behalf of e2.
  store.userStore.setEnterpriseInfo({ enterpriseId: 'e2' });
  await openContractsAndExpect('待签署');
  expect(getReportRequests()).toHaveLength(1);
  store.userStore.setEnterpriseInfo({ enterpriseId: 'e1' });
  // A refusal keeps the report pending just as a network error does, so e1 sends its second
  // request and the contract stays in state 2.
  reportReply = { success: false, msg: '系统繁忙' };
  await openContractsAndExpect('待签署');
  expect(getReportRequests()).toHaveLength(2);
  // The assignment inside the reply also changes the contract when the report arrives, so the list
  // shows state 3 only if the report was sent before the list was loaded.
  reportReply = { data: (contract.state = { code: 3, name: '已签署' }) };
  await openContractsAndExpect('已签署');
  await openContractsAndExpect('已签署');
  // The second opening after the accepted report adds no request: one from signing, one refused
  // and one accepted make three.
  expect(getReportRequests().map(([, fields]) => fields)).toEqual([{ id: '3' }, { id: '3' }, { id: '3' }]);
});

test("if a signature can't be reported to the platform, does not ask the next user of the phone to retry", async () => {
  Object.assign(settings, { contractPage: 'https://sign.example/app' });
  // Both users belong to company e1, so only the change of user and session can keep the message
  // away from u2.
  const logIn = (userId: string) => {
    store.userStore.setTokenId(userId);
    store.userStore.setUserBaseInfo({ userId });
    store.userStore.setEnterpriseInfo({ enterpriseId: 'e1' });
  };
  logIn('u1');
  // Keeps the report unanswered until the test calls sendReply, which makes it possible to change
  // the user while the request is under way.
  let sendReply: (reply: object) => void = () => {};
  const { requests } = mockPlatform({
    [paths.wholesale.updateContractState]: () => new Promise((resolve) => (sendReply = resolve)),
  });
  const signRequisiteData = { enterpriseId: 'e1', contractNo: 'YP3', signType: 2, id: '3' };
  renderPage(WholesaleContractSign, { signRequisiteData });
  completeSignature();
  // The request must have started before the session ends, because until then sendReply is the
  // empty function.
  await waitFor(() => expect(requests).toHaveLength(1));

  act(() => store.endSession());
  logIn('u2');
  await act(async () => sendReply({ success: false, msg: '系统繁忙' }));
  expect(screen.queryByText(/合同已签署/)).toBeNull();
});

test('accepts only complete accounts, and includes them in the application', async () => {
  store.userStore.setEnterpriseInfo({ enterpriseId: 'e1' });
  const { changes } = mockPlatform({
    [paths.wholesale.contractList]: { data: [] },
    [paths.wholesale.submitSignInfo]: { success: false, msg: '请填写开票信息' },
  });
  // Both pages stay mounted, so the application page can receive what the account form sends when
  // it is submitted.
  const applicationPage = renderPage(WholesaleContractAdd);
  const { toasts, navigations } = renderPage(WholesaleCorporateAccountg, { accountList: [] });
  // The entries repeat the same labels, so the index selects the entry: 0 is the first account.
  const enterText = (label: string, index: number, value: string) =>
    fireEvent.change(screen.getAllByLabelText(label)[index], { target: { value } });

  await tap('添加对公账户');
  for (const [index, name] of ['甲', '乙'].entries()) {
    enterText('开户名称', index, name);
    enterText('开户账号', index, '53');
  }
  // Only the second account gets its bank, so the first one is incomplete and the whole form is
  // refused.
  enterText('开户行', 1, '滇池支行');
  await tap('提交信息');
  expect(toasts).toContain('请填写完整信息');
  enterText('开户行', 0, '官渡支行');
  // The first entry has no delete button, so this removes account 2 (乙) and leaves 甲 as the only
  // one to be submitted.
  await tap('删除');
  expect(screen.queryByText('对公账户2')).toBeNull();
  await tap('提交信息');
  await screen.findByText('已填写');
  expect(navigations.at(-1)?.[0]).toBe('back');

  await tap('提交');
  await waitFor(() => expect(applicationPage.toasts).toContain('请填写开票信息'));
  // The invoicing form was never submitted, so entName is still empty. The application is sent
  // nevertheless, and the platform's refusal reaches the user as a toast.
  const accountList = [{ enterpriseAccountName: '甲', cardNo: '53', openingBank: '官渡支行' }];
  expect(changes.at(-1)?.[1]).toMatchObject({ enterpriseId: 'e1', entName: '', accountList, salesmanList: [] });
});

test('does not submit an application twice if no reply arrives', async () => {
  const contracts: unknown[] = [];
  let listReply: object | Error = { data: contracts };
  const { changes } = mockPlatform({
    // Stores the application and then fails, like a platform whose reply is lost on the way. The
    // list reply holds the same array, so it shows the contract from then on.
    [paths.wholesale.submitSignInfo]: () => (contracts.push({ id: '3' }), new Error('Network Error')),
    [paths.wholesale.contractList]: () => listReply,
  });
  const { toasts, navigations } = renderPage(WholesaleContractAdd);
  await tap('提交');
  await tap('知道了');
  // Now the app can't find out whether the platform has the application.
  listReply = new Error('Network Error');
  await tap('提交');
  await waitFor(() => expect(toasts).toHaveLength(3));
  listReply = { data: contracts };
  await tap('提交');
  await waitFor(() => expect(navigations).toEqual([['back', undefined]]));
  // Three taps lead to one submission: the second cannot load the list, and the third finds the
  // contract there and goes back.
  expect(changes).toHaveLength(1);
});

test.each([
  ['corrects an account after an application that got no reply', true],
  ['applies after a colleague', false],
])('if the user %s, says that the latest input was not submitted', async (_, isOwnApplication) => {
  // A colleague's contract exists from the start, whereas the user's own appears only through the
  // submission below.
  const contracts: unknown[] = isOwnApplication ? [] : [{ id: '3' }];
  const { changes } = mockPlatform({
    [paths.wholesale.submitSignInfo]: () => (contracts.push({ id: '3' }), new Error('Network Error')),
    [paths.wholesale.contractList]: () => ({ data: contracts }),
  });
  const { toasts, navigations } = renderPage(WholesaleContractAdd);
  // Takes the place of the account form by sending the event that it sends on submission.
  const enterAccount = (cardNo: string) =>
    act(() =>
      sendDeviceEvent('getContractSubmitInfo', {
        type: 2,
        params: [{ enterpriseAccountName: '甲', cardNo, openingBank: '官渡支行' }],
      }),
    );
  enterAccount('53');
  // The platform now holds account 53, while the page holds 35. The user must learn that the
  // correction was not sent.
  if (isOwnApplication) {
    await tap('提交');
    await tap('知道了');
    enterAccount('35');
  }
  await tap('提交');
  await screen.findByText('企业已提交过合同申请，本次填写的内容未提交。如需更正，请联系客服');
  // The page waits for the dialog to be confirmed before it goes back. The colleague's case sends
  // no application at all.
  expect([navigations, changes.length]).toEqual([[], isOwnApplication ? 1 : 0]);
  await tap('确定');
  expect(navigations).toEqual([['back', undefined]]);
  expect(toasts).not.toContain('提交成功');
});

test('keeps text that was typed into a form but not submitted, and does not submit invalid numbers', async () => {
  const { changes } = mockPlatform({
    [paths.wholesale.contractList]: { data: [] },
    [paths.wholesale.submitSignInfo]: {},
  });
  const applicationPage = renderPage(WholesaleContractAdd);
  const openInvoicing = () => fireEvent.click(screen.getByText('开票信息'));
  const emptyFields = { entName: '', creditCode: '', openingBank: '', cardNo: '', address: '', financeName: '' };
  const { toasts } = renderPage(WholesaleInvoicing, { ...emptyFields, financeMobile: '' });
  const enterText = (label: string, value: string) =>
    fireEvent.change(screen.getByLabelText(label), { target: { value } });
  enterText('企业名称', '顺达物流');
  // The name was typed but not submitted, yet the application page passes it on when it opens the
  // form again.
  openInvoicing();
  const typedFields = { ...emptyFields, entName: '顺达物流', financeMobile: '' };
  await waitFor(() =>
    expect(applicationPage.navigations.at(-1)?.[1]).toEqual({ routeName: 'WholesaleInvoicing', ...typedFields }),
  );

  for (const label of ['开户行', '银行账号', '企业地址', '财务联系人']) enterText(label, '1');
  // This code has 13 characters instead of 18, and the phone number below has 4 digits instead of
  // 11. The code is checked first, so each attempt reports one problem.
  enterText('统一社会信用代码', '91530100MA6K5');
  enterText('财务联系电话', '1388');
  await tap('提交信息');
  enterText('统一社会信用代码', '91530100MA6K5T3Q8X');
  await tap('提交信息');
  expect(toasts).toEqual(['请输入正确的统一社会信用代码', '请输入正确的财务联系电话']);
  enterText('财务联系电话', '13800000002');
  await tap('提交信息');
  await screen.findByText('已填写');

  // Correct the form without submitting it, like a user who leaves it with the back button.
  enterText('银行账号', '2');
  // The typed card number 2 differs from the submitted 1, so the application is held back until
  // the form is submitted again.
  await tap('提交');
  await waitFor(() => expect(applicationPage.toasts.at(-1)).toBe('开票信息还未提交，请进入后点击“提交信息”'));
  await tap('提交信息');
  await tap('提交');
  await waitFor(() => expect(changes.at(-1)?.[1]).toMatchObject({ cardNo: '2' }));
});
