/*
 * Renders the loan pages of companies and drivers against simulated platform replies, then checks
 * what the user sees, what is sent and which page opens next. A test hands `mockPlatform` a table
 * of replies by path. Where a reply has to change halfway, the table holds a function over a local
 * variable, so assigning that variable decides what the next request gets. An `Error` as the reply
 * means that no reply arrives, which the pages treat differently from a refusal with `success:
 * false`. `markDataOutdated` makes the mounted page load again, and `store` carries the user and
 * the chosen loan from page to page.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import dayjs from 'dayjs';

import { lists } from '@/app/api/tables/lists';
import { mockHost, sendHostEvent } from '@/app/host';
import { msg } from '@/app/navigation';
import { markDataOutdated } from '@/app/request';
import { AsyncStorage, cache } from '@/app/storage';
import { store } from '@/app/stores';
import { trackPayment } from '@/app/stores/payments';
import { mockPlatform, paths, renderPage } from '@/test';

import { ArchivmeBillScreen } from './ArchivmeBillScreen';
import { AwaitBillScreen } from './AwaitBillScreen';
import { DriverBillScreen } from './DriverBillScreen';
import { EditSubmitApplicationScreen } from './EditSubmitApplicationScreen';
import { LendivaApplyRecord } from './LendivaApplyRecord';
import { LendivaForDriverApplyDetailed } from './LendivaForDriverApplyDetailed';
import { LendivaForDriverHome } from './LendivaForDriverHome';
import { LendivaHome } from './LendivaHome';
import { LendivaSubmitApply } from './LendivaSubmitApply';
import { MonthBillScreen } from './MonthBillScreen';
import { MonthScreen } from './MonthScreen';
import { RequestAgreementScreen } from './RequestAgreementScreen';

/**
 * `loadLenderInfo` turns these `keys` into an empty object, so the home pages load without any
 * lender terms and without a failure toast.
 */
const configReplies = { [paths.user.getConfigValue]: { data: { keys: '{}' } } };
/**
 * The page shows `period` (分3期) but sends `factoringTypeId` (T3). Tests that need a second choice
 * override both, so that the options stay distinguishable.
 */
const instalmentOption = { factoringTypeId: 'T3', period: 3, periodPrincipalAmount: 1000 };
const bill = { currentBeRepayAmount: '500.00', canPayAmount: '500.00' };

const click = async (text: string) => fireEvent.click(await screen.findByText(text));
const getSelectedTexts = () => screen.getAllByRole('radio', { checked: true }).map(({ textContent }) => textContent);
/**
 * Returns the fields in the order of sending. The path has to match exactly, including an ID or
 * amount appended to it.
 */
const fieldsSentTo = (requests: [string, unknown][], path: string) =>
  requests.filter(([requestPath]) => requestPath === path).map(([, fields]) => fields);

beforeEach(() => {
  // The company ID is part of many mocked paths, such as the one ending in `E1/3000`, so changing
  // it here means changing those paths too.
  store.userStore.setEnterpriseInfo({ enterpriseId: 'E1', entName: '顺达物流', list: [{}] });
  // Set again before each test, because the test of repayments switches to user U2.
  store.userStore.setUserBaseInfo({ userId: 'U1', name: '李建国', wholeMobile: '13800000001' });
});

test('requests a repayment estimate only with instalments that belong to the current amount', async () => {
  // Both replies start as lost, so the page first has to recover from an unknown debt and later
  // from unknown instalments.
  let periodsReply: object = new Error('Network Error');
  let debtReply: object = new Error('Network Error');
  const { requests } = mockPlatform({
    ...configReplies,
    [paths.lendiva.getLVQQuota]: { data: 3000 },
    [`${paths.lendiva.queryLogisticsCurrentBePayAmount}E1`]: () => debtReply,
    [`${paths.lendiva.queryLogisticsIsFirstApply}E1`]: { data: false },
    [paths.lendiva.payUseEnum]: {
      data: [
        { code: 'BUY_VEGETABLE', name: '买菜' },
        { code: 'OIL', name: '油费' },
        { code: 'REPAIR', name: '维修' },
      ],
    },
    [`${paths.lendiva.periodList}E1/3000`]: { data: [instalmentOption] },
    // The amount is the last part of the path. Instalments for 3000 and for 600 are therefore
    // separate requests, and only the second one fails at first.
    [`${paths.lendiva.periodList}E1/600`]: () => periodsReply,
    [paths.lendiva.submitCalculate]: { success: false, msg: '可用额度不足' },
  });
  const { navigations } = renderPage(LendivaHome);
  // A company can't borrow before its current debt is known.
  const reloadButton = await screen.findByText('重新加载');
  debtReply = { data: 1200 };
  fireEvent.click(reloadButton);
  await screen.findByText('¥1200');
  await screen.findByText('分3期');
  fireEvent.change(screen.getByLabelText('单笔最高融资金额(元)'), { target: { value: '600' } });
  // Checked without waiting: the instalments for 3000 have to vanish in the same step as the
  // change to 600. Otherwise the user could submit 600 with an option that was offered for 3000.
  expect(screen.queryByText('分3期')).toBeNull();
  fireEvent.click(screen.getByText('提交试算'));
  expect(fieldsSentTo(requests, paths.lendiva.submitCalculate)).toEqual([]);

  // If no reply arrives, the amount stays and the user can retry.
  const retryButton = await screen.findByText('点击重试', {}, { timeout: 3000 });
  expect(screen.getByLabelText('单笔最高融资金额(元)')).toHaveProperty('value', '600');
  // The retry returns one option more than the list for 3000, so finding 分6期 proves that the new
  // list is on screen.
  periodsReply = { data: [instalmentOption, { ...instalmentOption, factoringTypeId: 'T6', period: 6 }] };
  fireEvent.click(retryButton);
  await screen.findByText('分6期');
  await click('资金用途');
  await click('分几期');
  // The radios of both sheets are counted. Without any choice by the user, the page has
  // preselected OIL, although it is the second of three purposes, and the last instalment option,
  // T6.
  expect(getSelectedTexts()).toEqual(['油费', '分6期每月还本金￥1,000.00']);
  await click('取消');
  fireEvent.click(screen.getByText('提交试算'));
  // The second press comes before the reply to the first. The single entry expected below proves
  // that it sends nothing.
  fireEvent.click(screen.getByText('提交试算'));
  // The refusal contains 额度不足, the text for which `showFailureWithHelp` replaces the hotline
  // button with 查看账单.
  await click('查看账单');
  expect(fieldsSentTo(requests, paths.lendiva.submitCalculate)).toEqual([
    { applyAmount: '600', enterpriseId: 'E1', factoringTypeId: 'T6', payUse: 'OIL' },
  ]);
  expect(navigations).toEqual([['goToNext', { routeName: 'LendivaApplyRecord' }]]);
});

test("offers to open the bills if a company's available credit is too low for a loan", async () => {
  mockPlatform({ [paths.lendiva.submitCalculate]: { success: false, msg: '可用额度不足' } });
  // The amount is the string '0', which is truthy, so a check such as `!request.applyAmount` does
  // not take it for an empty amount.
  const applyInfo = { applyAmount: '0', enterpriseId: 'E1', factoringTypeId: 'T3', payUse: 'OIL' };
  const { navigations } = renderPage(RequestAgreementScreen, { isFirstSubmit: true, applyInfo });
  await click('下一步');
  await click('查看账单');
  expect(navigations).toEqual([['goToNext', { routeName: 'LendivaApplyRecord' }]]);
});

test('a company applies for a loan of exactly the estimated amount, to the account that is shown as selected', async () => {
  const { changes } = mockPlatform({ [paths.lendiva.submitAgency]: { data: 'HT9' } });
  // The same code serves as account mode and account number, so the label 尾号B and the submitted
  // `accountMode` 'B' can be traced to one account.
  const accountModeDTOS = ['A', 'B'].map((code) => ({ accountMode: { code, text: '账户' }, receiveAccountNo: code }));
  const estimate = { applyAmount: '6000.50', factoringTypeId: 'T3', period: 3 };
  renderPage(LendivaSubmitApply, { applyInfo: { ...estimate, accountModeDTOS } });
  await click('账户 (尾号B)');
  // Exactly one radio may be checked: selecting B has to deselect any other account.
  expect(getSelectedTexts()).toEqual(['账户 (尾号B)']);
  screen.getByText('3期');
  await click('提交');
  // The amount has to remain the string '6000.50'. A conversion to a number and back would send
  // '6000.5'.
  const loan = { totalAmount: '6000.50', accountMode: 'B' };
  // `toMatchObject` tolerates further fields in the loan, but it compares array lengths, so a
  // second submission would fail the test.
  await waitFor(() => expect(changes).toMatchObject([[paths.lendiva.submitAgency, loan]]));
});

test('discards a typed amount when the available credit decreases', async () => {
  let availableCredit = 22000;
  mockPlatform({
    ...configReplies,
    [paths.lendivaDriver.getPersonLVQQuota]: () => ({ data: availableCredit }),
    [paths.lendivaDriver.findMyLastLendivaApply]: { data: null },
    [paths.lendivaDriver.queryDriverBeRepayBill]: { data: bill },
    ...Object.fromEntries(
      [22000, 20000, 2000].map((amount) => [
        `${paths.lendivaDriver.driverPeriodList}${amount}`,
        { data: [instalmentOption] },
      ]),
    ),
  });
  renderPage(LendivaForDriverHome);
  const field = await screen.findByLabelText<HTMLInputElement>(/您可以借/);
  fireEvent.change(field, { target: { value: '20000' } });
  await screen.findByText('分3期');
  // The typed 20000 was within the credit of 22000 but exceeds 2000, so it can't be kept.
  availableCredit = 2000;
  act(markDataOutdated);
  await waitFor(() => expect(field.value).toBe('2000'));
  // The instalments on screen belonged to 20000. They have to be gone as soon as the field shows
  // 2000, and the next line waits for those of the new amount.
  expect(screen.queryByText('分3期')).toBeNull();
  await screen.findByText('分3期');
});

describe('the form for a loan, after a repayment has raised the available credit', () => {
  const periodsReply = { data: [instalmentOption, { ...instalmentOption, factoringTypeId: 'T12', period: 12 }] };
  function createLoanPlatform() {
    // The reply functions read this object at the time of each request, so it has to be changed in
    // place and not replaced.
    const state = { credit: 19000, debt: 1200 };
    // In order: the amount that a user types, the whole credit before the repayment, and the whole
    // credit after it. Any other amount has no mocked instalments.
    const amounts = [5000, 19000, 24000];
    mockPlatform({
      ...configReplies,
      [paths.lendiva.getLVQQuota]: () => ({ data: state.credit }),
      [`${paths.lendiva.queryLogisticsCurrentBePayAmount}E1`]: () => ({ data: state.debt }),
      [`${paths.lendiva.queryLogisticsIsFirstApply}E1`]: { data: false },
      [paths.lendiva.payUseEnum]: { data: [{ code: 'OIL', name: '油费' }] },
      [paths.lendivaDriver.getPersonLVQQuota]: () => ({ data: state.credit }),
      [paths.lendivaDriver.findMyLastLendivaApply]: { data: null },
      [paths.lendivaDriver.queryDriverBeRepayBill]: () => ({ data: { currentBeRepayAmount: state.debt } }),
      ...Object.fromEntries(
        amounts.flatMap((amount) => [
          [`${paths.lendiva.periodList}E1/${amount}`, periodsReply],
          [`${paths.lendivaDriver.driverPeriodList}${amount}`, periodsReply],
        ]),
      ),
    });
    // The caller decides when the repayment happens, after it has made its selections. Waiting for
    // the debt of 300 ensures that the new data is on screen before the caller checks the form.
    return async () => {
      Object.assign(state, { credit: 24000, debt: 300 });
      act(markDataOutdated);
      await screen.findByText(/^¥300/);
    };
  }
  // The driver's and the company's page label the same field differently, so the pattern accepts
  // either label.
  const getAmount = () => screen.getByLabelText<HTMLInputElement>(/您可以借|单笔最高融资金额/).value;

  // The third case leaves the amount untouched. Choosing instalments alone already counts as a
  // selection that a refresh must not overwrite.
  test.each([
    ['driver', LendivaForDriverHome, '选择分期期数', '5000'],
    ['company', LendivaHome, '分几期', '5000'],
    ['driver who has only selected the instalments', LendivaForDriverHome, '选择分期期数', undefined],
  ])('keeps the amount and the instalments that the user has selected: %s', async (_, Home, label, typedAmount) => {
    const repay = createLoanPlatform();
    renderPage(Home as typeof LendivaHome);
    await screen.findByText('分12期');
    if (typedAmount) {
      fireEvent.change(screen.getByLabelText(/您可以借|单笔最高融资金额/), { target: { value: typedAmount } });
      // Waits up to 3000 ms instead of the library's default of 1000 ms for the instalments of the
      // typed amount.
      await screen.findByText('分12期', {}, { timeout: 3000 });
    }
    await click(label);
    // 分12期 is what the page preselects, so the user picks 分3期. If the refresh reset the choice,
    // 分12期 would come back and the test would notice.
    fireEvent.click(screen.getByRole('radio', { name: /分3期/ }));
    await click('确定');
    await repay();
    // Without a typed amount, the field stays at 19000 although the credit is now 24000, because
    // the instalments were chosen for 19000.
    expect(getAmount()).toBe(typedAmount ?? '19000');
    screen.getByText('分3期');
  });

  test('offers the whole credit if the user has not selected anything, and closes the sheet with the old instalments', async () => {
    const repay = createLoanPlatform();
    renderPage(LendivaForDriverHome);
    await screen.findByText('分12期');
    // The sheet is opened but nothing is confirmed in it, so the form still counts as untouched
    // and may follow the credit from 19000 to 24000.
    await click('选择分期期数');
    await repay();
    expect(getAmount()).toBe('24000');
    // No radio means that the sheet has closed, and no 分12期 means that the option for 19000 is
    // gone. The same text may return only with the reply for 24000.
    expect([screen.queryByRole('radio'), screen.queryByText('分12期')]).toEqual([null, null]);
    await screen.findByText('分12期', {}, { timeout: 3000 });
  });
});

test('a driver has to pass a face check before applying for their first loan', async () => {
  // A successful reply without data means that the driver has no face check on record yet.
  let faceLogReply: object = { data: null };
  mockPlatform({
    ...configReplies,
    [paths.lendivaDriver.getPersonLVQQuota]: { data: '3000.50' },
    [paths.lendivaDriver.findMyLastLendivaApply]: { data: null },
    [paths.lendivaDriver.queryDriverBeRepayBill]: { data: bill },
    [`${paths.lendivaDriver.driverPeriodList}3000.5`]: { data: [instalmentOption] },
    [paths.lendivaDriver.queryOcrFaceLog]: () => faceLogReply,
    // Only the picture 'live' passes. Any other picture is refused with the message 光线太暗.
    [paths.lendivaDriver.ocrFace]: ({ imageBase64 }) => ({ success: imageBase64 === 'live', msg: '光线太暗' }),
  });
  const { toasts, navigations } = renderPage(LendivaForDriverHome);
  await screen.findByText('分3期');
  screen.getByText('¥500.00');
  // This phone does not support the face check, and the app says so.
  await click('提交申请');
  await waitFor(() => expect(toasts).toEqual(['当前设备不支持人脸识别']));

  // From here on the phone offers the module, so the same button opens the face check instead of
  // showing a toast.
  const openPushFaceViewController = jest.fn();
  mockHost({ PushFaceViewControllerModule: { openPushFaceViewController } });
  await click('提交申请');
  await waitFor(() => expect(openPushFaceViewController).toHaveBeenCalledTimes(1));
  // A refusal is treated like an empty record: the face check opens a second time.
  faceLogReply = { success: false, msg: '暂无人脸记录' };
  await click('提交申请');
  await waitFor(() => expect(openPushFaceViewController).toHaveBeenCalledTimes(2));
  // A lost reply says nothing about whether a record exists. The app shows a toast and neither
  // opens the face check, so the count stays at 2, nor continues to the application.
  faceLogReply = new Error('Network Error');
  // Empties the array in place, because the rendered page goes on adding its toasts to this same
  // array.
  toasts.length = 0;
  await click('提交申请');
  await waitFor(() => expect(toasts).not.toEqual([]));
  expect(openPushFaceViewController).toHaveBeenCalledTimes(2);
  expect(navigations).toEqual([]);

  // Two pictures arrive directly after each other. Each needs its own result page, the failure
  // first, and the later success must not hide the reason for the failure.
  act(() => ['blurred', 'live'].forEach((picture) => sendHostEvent('FaceCheckHelper', picture)));
  const createResultNavigation = (text: string) => [
    'goToNext',
    { routeName: 'FaceAuthenticationResultScreen', result: text, userId: 'U1' },
  ];
  await waitFor(() =>
    expect(navigations).toEqual([createResultNavigation('failure'), createResultNavigation('success')]),
  );
  expect(toasts.at(-1)).toBe('光线太暗');

  // With a record, the same button goes straight on to the application, without another face
  // check.
  faceLogReply = { data: { userId: 'U1' } };
  await click('提交申请');
  await waitFor(() => expect(navigations.at(-1)).toEqual(['goToNext', { routeName: 'EditSubmitApplicationScreen' }]));
  // The next page takes the loan from the store. The credit '3000.50' has become '3000.5' on the
  // way, which is also the amount in the mocked path of the instalments.
  expect(store.lendivaStore).toMatchObject({ borrowMoney: '3000.5', period: 'T3' });
});

test('ignores late data for the previous driver, because it would send the next driver’s loan to the wrong account', async () => {
  const replyResolvers: (() => void)[] = [];
  // Returns a reply function whose promise stays pending until the test calls the collected
  // resolver, so the test controls when the data arrives.
  const createLateReply = (data: object) => () =>
    new Promise<object>((resolve) => replyResolvers.push(() => resolve({ data })));
  mockPlatform({
    ...configReplies,
    [paths.lendivaDriver.getPersonLVQQuota]: { data: '3000' },
    [paths.lendivaDriver.findMyLastLendivaApply]: createLateReply({ driverCardNo: '6228' }),
    [paths.lendivaDriver.queryDriverBeRepayBill]: createLateReply(bill),
  });
  const { unmount } = renderPage(LendivaForDriverHome);
  // Both requests must be under way before the session ends, otherwise there would be no late
  // replies to ignore.
  await waitFor(() => expect(replyResolvers).toHaveLength(2));
  unmount();
  store.endSession();
  await act(async () => replyResolvers.forEach((sendReply) => sendReply()));
  // `loadDriverBill` stores an amount only if the user ID is still the one it started with. The
  // last application, with its card number, has to be held back as well.
  expect(store.lendivaStore).toMatchObject({ lastLendivaApply: undefined, currentMonthBeRepayAmount: undefined });
});

test('submits an application with the consent video, which can be uploaded again if the upload fails', async () => {
  let uploadReply: object | Error = new Error('Network Error');
  let submitReply: object | Error = new Error('Network Error');
  // This name is written with 國, while the user's own name has 国. The submitted
  // `driverAccountName` therefore shows which of the two was used.
  const { requests } = mockPlatform({
    [paths.custLegal.queryCustInfoByMobile]: { data: { name: '李建國' } },
    [`${paths.files.upload}upload`]: () => uploadReply,
    [paths.lendivaDriver.driverSubmitApply]: () => submitReply,
  });
  mockHost({ filePart: () => new Blob() });
  // The test starts on the second page, so it fills the store with what the driver's home page
  // would have left there.
  store.lendivaStore.changeBorrowMoney('3000');
  store.lendivaStore.changePeriod('T3');
  store.lendivaStore.changeLastLendivaApply({ driverCardNo: '6228', driverBankName: '滇农银行' });
  const { navigations } = renderPage(EditSubmitApplicationScreen);
  // The account holder that the driver confirms may differ from the user's name.
  await screen.findByText('李建國');
  fireEvent.click(screen.getByText('下一步'));
  // The branch of the bank is still empty, so 下一步 must not lead to the final step.
  expect(screen.queryByText('确认无误，提交申请')).toBeNull();
  fireEvent.change(screen.getByPlaceholderText('请输入开户支行'), { target: { value: '官渡支行' } });
  fireEvent.click(screen.getByText('下一步'));

  act(() => sendHostEvent('CAMERA_RECORD_RESULT', 'blob:video'));
  await click('确定');
  // The upload has failed, so there is no file ID to submit. This press must not send an
  // application, which the number of requests checked at the end confirms.
  fireEvent.click(screen.getByText('确认无误，提交申请'));
  uploadReply = { data: { localId: 'F1' } };
  await click('重新上传');
  await screen.findByText('点击视频支持查看');
  // If no reply arrives, the driver checks the records before applying again.
  fireEvent.click(screen.getByText('确认无误，提交申请'));
  await click('查看记录');
  expect(navigations.at(-1)).toEqual(['pushPage', { routeName: 'LendivaForDriverApplyRecord' }]);
  // The first application got no reply. Now the platform answers, and of the two quick presses
  // that follow only one may send a request.
  submitReply = { data: { id: 'A1' } };
  fireEvent.click(screen.getByText('确认无误，提交申请'));
  fireEvent.click(screen.getByText('确认无误，提交申请'));
  await waitFor(() => expect(navigations.at(-1)?.[1]).toMatchObject({ routeName: 'LendivaForDriverApplyResult' }));
  // `slice(1)` skips the application that got no reply. Exactly one may remain, so neither the
  // press without a video nor the double press has sent an extra one.
  expect(fieldsSentTo(requests, paths.lendivaDriver.driverSubmitApply).slice(1)).toEqual([
    {
      borrowMoney: '3000',
      logisticsEnterpriseId: 'E1',
      factoringTypeId: 'T3',
      applyVideoFileId: 'F1',
      driverAccountName: '李建國',
      driverBankName: '滇农银行',
      driverCardNo: '6228',
      driverOpenBankName: '官渡支行',
    },
  ]);
});

test("a company can reject, approve or resubmit a driver's application", async () => {
  // The ID also serves as the applicant's name, so the cards can be told apart.
  const createApplication = (id: string, code: string) => ({
    id,
    borrowMoney: 1234567,
    state: { code },
    applyCustName: id,
  });
  let auditReply: object = { data: 'HT9' };
  const { requests } = mockPlatform({
    [paths.lendivaDriver.DriverApplyAppStateEnum]: { data: [{ code: 'COMPLETE', name: '已放款' }] },
    [`${paths.lendivaDriver.getDictByClassName}AppApplyStateEnums`]: { data: [] },
    [paths.lendiva.pageDriverApplyList]: {
      data: {
        list: [
          createApplication('A1', 'BE_LOGISTICS_AUDIT'),
          createApplication('A2', 'LOGISTICS_APPROVE'),
          createApplication('A3', 'COMPLETE'),
        ],
      },
    },
    [paths.lendivaDriver.logisticsAuditDriverApply]: () => auditReply,
    [`${paths.lendivaDriver.resubmitDriverApplyAgency}A2`]: { success: false, msg: '系统繁忙' },
  });
  const { navigations } = renderPage(LendivaApplyRecord);
  // `findByText` fails on more than one match, so this also checks that only one of the three
  // applications, the one in state BE_LOGISTICS_AUDIT, offers 审核.
  await click('审核');
  await click('拒绝');
  fireEvent.click(screen.getByText('确定'));
  // A rejection needs a reason: confirming with an empty field sends nothing.
  expect(fieldsSentTo(requests, paths.lendivaDriver.logisticsAuditDriverApply)).toEqual([]);
  fireEvent.change(screen.getByLabelText('拒绝理由'), { target: { value: '资料不清' } });
  fireEvent.click(screen.getByText('确定'));
  await waitFor(() => expect(screen.queryByLabelText('拒绝理由')).toBeNull());

  // The mocked list does not change after the rejection, so A1 can be audited again, this time
  // with approval.
  await click('审核');
  await click('通过');
  // The data of the audit reply is the contract number. The fields equal those that `openContract`
  // builds, with 2 for the company's role.
  const signRequisiteData = { enterpriseId: 'E1', contractNo: 'HT9', signType: 2 };
  const contractPage = { routeName: 'LendivaViewContract', signRequisiteData, comeFromRouter: 'LendivaApplyRecord' };
  // The rejection got the same 'HT9' as its reply, yet one navigation is expected in total: only
  // an approval opens the contract.
  await waitFor(() => expect(navigations).toEqual([['goToNext', contractPage]]));
  expect(fieldsSentTo(requests, paths.lendivaDriver.logisticsAuditDriverApply)).toEqual([
    { driverApplyId: 'A1', applyState: 'LOGISTICS_REJECT', opinion: '资料不清', enterpriseId: 'E1' },
    { driverApplyId: 'A1', applyState: 'LOGISTICS_APPROVE', enterpriseId: 'E1' },
  ]);

  // An empty message is no explanation for the user, so the dialog has to fall back to 审核失败!.
  auditReply = { success: false, msg: '' };
  await click('审核');
  await click('通过');
  await screen.findByText('审核失败!');
  fireEvent.click(screen.getByText('确定'));
  // This button belongs to A2, which the company has already approved, as the mocked path ending
  // in A2 shows. The refusal does not mention 额度不足, so the dialog offers the hotline.
  await click('提交保理');
  await screen.findByText('系统繁忙');
  screen.getByText('拨打客服电话');
});

test('an open card still shows its loans after the list has unmounted and remounted it', async () => {
  const allDrivers = Array.from({ length: 40 }, (_, index) => ({
    driverCustId: `D${index}`,
    driverName: `司机${index}`,
    allRemainRepayAmount: index * 100,
  }));
  let drivers = allDrivers;
  let loansReply: object = { data: { list: [{ applyNo: 'A1', repayStatusName: '待还清' }] } };
  const { requests } = mockPlatform({
    [`${paths.lendiva.queryLogisticsManageDriver}E1`]: () => ({ data: { list: drivers } }),
    [paths.lendiva.logisticsDriverManageBillList]: () => loansReply,
  });
  renderPage(DriverBillScreen);
  await click('司机3');
  // The amount comes with the list (3 × 100 = 300), so it is there at once, before the driver's
  // loans have loaded.
  screen.getByText('300');
  await screen.findByText('待还清');
  // Only the cards that are mounted load their loans.
  expect(fieldsSentTo(requests, paths.lendiva.logisticsDriverManageBillList)).toHaveLength(10);

  // An empty list removes all the cards, and with them any state that is kept only inside a card.
  drivers = [];
  act(markDataOutdated);
  await screen.findByText('暂无相关信息');
  drivers = allDrivers;
  // This reply never arrives. If 待还清 appears again, it must come from the loans loaded earlier,
  // and the card must have been remembered as open.
  loansReply = new Promise(() => {});
  act(markDataOutdated);
  await screen.findByText('待还清');
});

test.each([
  ['加载失败，请检查网络后重试', new Error('Network Error')],
  ['暂无权限', { success: false, msg: '暂无权限' }],
])("shows in the open card, not in a toast, why a driver's loans are missing: %s", async (reason, reply) => {
  // The first case gets no reply and shows a general text about the network. The second is a
  // refusal, whose own message is shown.
  mockPlatform({
    [`${paths.lendiva.queryLogisticsManageDriver}E1`]: { data: { list: [{ driverCustId: 'D', driverName: '司机' }] } },
    [paths.lendiva.logisticsDriverManageBillList]: reply,
  });
  const { toasts } = renderPage(DriverBillScreen);
  await click('司机');
  await screen.findByText(reason);
  expect(toasts).toEqual([]);
});

test.each([
  ['driver', AwaitBillScreen],
  ['company', ArchivmeBillScreen],
])('tells a %s how much they owe this month and in total, and that something is overdue', async (_, Page) => {
  const allBeRepayAmount = '1500.00';
  // The two platforms' replies name the same facts differently, such as `hasOverdue` here and
  // `currentMonthHasOverdue` for the company. 'Y' is the only code that `isOverdue` accepts.
  const driverBill = { ...bill, allBeRepayAmount, hasOverdue: { code: 'Y' } };
  const companyBill = { currentMonthBeRepayAmount: '500.00', allBeRepayAmount, currentMonthHasOverdue: { code: 'Y' } };
  mockPlatform({
    [paths.lendivaDriver.queryDriverBeRepayBill]: { data: driverBill },
    [`${paths.lendiva.queryLogisticsBillManageGenera}E1`]: { data: companyBill },
  });
  const { navigations } = renderPage(Page);
  await screen.findByText('500.00');
  screen.getByText('1500.00');
  screen.getByText('有逾期');
  screen.getByText(/^包括剩余待还/);
  await click('全部待还(元)');
  // The next page gets the same total.
  expect(JSON.stringify(navigations)).toContain(allBeRepayAmount);
});

test('the bills of a month say which of them are paid, and which belong to a driver', async () => {
  // One bill is paid and belongs to a driver, the other is unpaid and belongs to the company, so
  // each label can be traced to one of them.
  const bills = [
    { applyNo: 'A1', applyType: 'DRIVER', repayStatus: { code: 'PAYED_OVERDUE' } }, // sic
    { applyNo: 'A2', applyType: 'LOGISTICS', repayStatus: { code: 'WAIT_REPAY' } },
  ];
  mockPlatform({
    [lists.lendiva.queryLogisticsBillList.url]: { data: { remainBeRepayAmount: '500.00', pageInfo: { list: bills } } },
    [`${paths.lendivaDriver.getDictByClassName}RepayStatusEnum`]: { data: [] },
  });
  renderPage(MonthBillScreen, { enterpriseId: 'E1', monthStr: '2026-12', fromScreen: 'archivmeBill' });
  const labels = await screen.findAllByText(/^(司机申请单|已还总额|本月应还|违约金|申请司机)/);
  const text = labels.map(({ textContent }) => textContent).join(' ');
  // The labels come in page order. The first four belong to A1: it is a driver's, paid, and has a
  // penalty. A2 contributes only 本月应还(元), so it shows neither a driver nor a paid total.
  expect(text).toBe('司机申请单 已还总额(元) 违约金 申请司机 本月应还(元)');
  expect(screen.getByText('本月待还(元)').parentElement?.textContent).toBe('本月待还(元)500.00');
});

test.each([
  ['未结清', 'WAIT_REPAY', '￥1,000.00'],
  ['已结清', 'PAYED', '￥3,000.00'], // sic
])('shows what is left of a loan, or its total if everything is repaid: %s', async (stateText, code, amountText) => {
  // The first instalment is paid in both cases, and the second has the state under test. One
  // unpaid instalment makes the loan 未结清 with 1000 left; two paid ones make it 已结清 with the total
  // of 3000.
  const lineDTOS = ['PAYED', code].map((status, lineId) => ({ lineId, repayStatus: { code: status } }));
  const loan = { lineDTOS, surplusTotalAmount: 1000, totalShouldRepayAmount: 3000 };
  mockPlatform({ [`${paths.lendiva.lendivaBillDetail}A1`]: { data: loan } });
  // State 2 is `detailViewCodes.repaying`, as which a loan that was paid out opens. The page has
  // to find out from the bill whether it is already repaid.
  renderPage(LendivaForDriverApplyDetailed, { applyData: { id: '1', applyNo: 'A1', state: 2 } });
  await screen.findByText(stateText);
  screen.getByText(amountText);
});

test('after a payment, shows the amount that is still owed according to the platform', async () => {
  let currentBill = bill;
  const { requests } = mockPlatform({
    [paths.lendivaDriver.queryDriverCurrentBeRepayBillList]: {
      data: { list: [{ applyNo: 'A1', description: '请按时还款' }] },
    },
    [paths.lendivaDriver.queryDriverBeRepayBill]: () => ({ data: currentBill }),
    [paths.lendivaDriver.atOnceRepayJumpToPay]: { data: { jumpData: { sign: 'S' } } },
  });
  const { navigations } = renderPage(MonthScreen, { canPayAmount: '500.00' });
  await screen.findByText('请按时还款');
  await click('立即还款(500.00元)');
  const cashierPage = { routeName: 'FactoringCashier', payParam: { sign: 'S' }, routerForm: 'MonthScreen' };
  await waitFor(() => expect(navigations).toMatchObject([['goToNext', cashierPage]]));

  // The user leaves the payment page while the bank is still processing the payment. Even then, the page sends
  // `onWxPaySuccess`.
  await trackPayment(navigations[0][1] as object).sent();
  act(() => msg.emit('onWxPaySuccess'));
  await click('立即还款(500.00元)');
  // After the first payment, the same button asks for confirmation. Cancelling it must leave the
  // number of payment requests at one.
  await click('取消');
  expect(fieldsSentTo(requests, paths.lendivaDriver.atOnceRepayJumpToPay)).toHaveLength(1);
  // The earlier payment was made by U1, so U2 gets to the payment page without being asked to
  // confirm.
  act(() => store.userStore.setUserBaseInfo({ userId: 'U2' }));
  await click('立即还款(500.00元)');
  await waitFor(() => expect(navigations).toHaveLength(2));
  // Only now does the platform report the debt as settled. The amount in the store and the
  // disappearance of the button have to follow this reply, not the `onWxPaySuccess` message alone.
  currentBill = { currentBeRepayAmount: '0.00', canPayAmount: '0.00' };
  act(() => msg.emit('onWxPaySuccess'));
  await waitFor(() => expect(store.lendivaStore.currentMonthBeRepayAmount).toBe('0.00'));
  expect(screen.queryByText(/立即还款/)).toBeNull();
  expect(fieldsSentTo(requests, paths.lendivaDriver.queryDriverCurrentBeRepayBillList)).toHaveLength(3);
});

test.each([
  ['is unknown', '500.35', { cashier: { routerForm: 'MonthScreen' } }],
  // The platform still returns the same amount.
  ['has not been booked yet', '500.00', {}],
] as const)(
  'after a restart, still asks for confirmation before a second repayment (the result of the first one %s)',
  async (_, amount, payment) => {
    // A payment is identified by user, company, month and amount, for example `U1 E1 2026-12
    // 500.00`.
    const subject = `U1 E1 ${dayjs().format('YYYY-MM')} 500.00`;
    // Puts the payment into storage before the page is rendered, as if it had been made before the
    // restart. In the first case its amount of 500.00 differs from the 500.35 now due, and the app
    // still has to ask.
    void AsyncStorage.setItem(cache.PAYMENTS, [{ subject, time: Date.now(), ...payment }]);
    const { requests } = mockPlatform({
      [paths.lendivaDriver.queryDriverCurrentBeRepayBillList]: {
        data: { list: [{ applyNo: 'A1', description: '请还款' }] },
      },
    });
    renderPage(MonthScreen, { canPayAmount: amount });
    await screen.findByText('请还款');
    await click(`立即还款(${amount}元)`);
    await screen.findByText('重新还款');
    // Showing the question must not send anything yet: a second payment may start only once the
    // user has confirmed.
    expect(fieldsSentTo(requests, paths.lendivaDriver.atOnceRepayJumpToPay)).toEqual([]);
  },
);
