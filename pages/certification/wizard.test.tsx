/*
 * Drives the certification wizard the way a user would, against a mocked platform and host, and
 * checks the texts, toasts, navigations and requests that follow. Except where loading the steps
 * is itself the subject, a test puts the required steps into the user store before it renders
 * `CertiProgressGlobal`. It then takes photos, submits, and waits for the outcome. Replies given
 * as functions are evaluated for each request, so a test can change a local variable halfway to
 * make the platform answer differently. Many tests turn on the two step lists: a step is done if
 * `all_process` has it and `need_do` does not.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import { runInAction } from 'mobx';

import { mockHost } from '@/app/host';
import { msg } from '@/app/navigation';
import { markDataOutdated } from '@/app/request';
import { store } from '@/app/stores';
import { driverSessionReplies, mockPlatform, paths, renderPage } from '@/test';

import { CertiProgressGlobal } from './CertiProgressGlobal';

/**
 * `toSteps('entCheck', 'selfCheck')` gives `[{ checkCode: 'entCheck' }, { checkCode: 'selfCheck'
 * }]`, the form of both step lists.
 */
const toSteps = (...codes: string[]) => codes.map((checkCode) => ({ checkCode }));
/**
 * Call this before rendering, because the wizard looks for its steps when it opens. Both lists get
 * the same codes, so no step counts as done yet.
 */
const requireSteps = (...codes: string[]) =>
  store.userStore.setGlobalCertiProcess({ all_process: toSteps(...codes), need_do: toSteps(...codes) });

/**
 * Numbers the uploads: the first photo of a test gets the ID `f1`, the second `f2`. This is how a
 * test can tell which photo ended up in which field, so the count has to restart before each test.
 */
let lastFileId = 0;
const uploadReplies = { [`${paths.files.upload}upload`]: () => ({ data: { localId: `f${++lastFileId}` } }) };
beforeEach(() => {
  lastFileId = 0;
  mockHost({ filePart: () => 'file' as never, files: { deleteTemporaryFile: async () => {} } });
});

/**
 * Takes and uploads one photo. The emitted event stands in for the camera, which doesn't exist
 * here. The test needs `uploadReplies` in its mocked platform, because the upload counter has to
 * rise by exactly one before this returns. Waiting for that also keeps the file IDs in the order
 * of the calls.
 */
async function takePhoto(name: string) {
  const previousFileId = lastFileId;
  fireEvent.click(screen.getByRole('button', { name }));
  act(() => msg.emit('certiCameraMsg', { filePath: 'file:///cache/1.jpg' }));
  await waitFor(() => expect(lastFileId).toBe(previousFileId + 1));
  // The upload request comes before its result is on the page, so also wait until the submit
  // button can be found.
  await screen.findAllByText('提交');
}
const submit = () => fireEvent.click(screen.getByText('提交'));

test('opens the driver step after the ID card, keeps the photos after a refusal, and goes back after the last step', async () => {
  // The mocked `driverCer` reads this variable at each request. The first submission is therefore
  // refused, and the second succeeds once the variable has changed.
  let reply: object = { success: false, msg: '驾驶证已过期' };
  const { requests } = mockPlatform({
    ...uploadReplies,
    [paths.user.certificatUser]: { data: { state: 0 } },
    [paths.user.getUserInfo]: { data: { userId: 'U1' } },
    [paths.user.getUserAuthInBusiness]: { data: [] },
    [paths.supply.driverLicenseOcr]: { data: null },
    // This has to be a function: a plain `reply` would fix the refusal for the whole test.
    [paths.supply.driverCer]: () => reply,
    [paths.supply.getDriverCer]: { data: {} },
    [paths.fleet.checkApply]: { data: null },
    // `need_do` is empty, but the driver step does not count as done, because `all_process` does not include it.
    [paths.user.businessPrepareFromScene]: { data: { all_process: toSteps('selfCheck'), need_do: [] } },
  });
  requireSteps('selfCheck', 'driverCheck');
  const { toasts, navigations } = renderPage(CertiProgressGlobal);

  // Each submission before the last photo comes too early and adds one toast: the ID card lacks
  // its back, then the license lacks its main page, then its second page. Only the fourth toast
  // comes from the platform.
  await takePhoto('点击拍摄或上传人像面');
  submit();
  await takePhoto('点击拍摄或上传国徽面');
  submit();
  await screen.findByText('驾驶证');
  submit();
  await takePhoto('上传驾驶证主页');
  submit();
  await takePhoto('点击上传驾驶证副页');
  submit();
  await waitFor(() => expect(toasts).toEqual(['请先上传证件', '请上传驾驶证主页', '请上传驾驶证副页', '驾驶证已过期']));
  expect(navigations).toEqual([]);

  // No photo is taken again before this submission, so it can only succeed if the wizard has kept
  // the photos after the refusal.
  reply = { data: null };
  submit();
  await waitFor(() => expect(navigations).toEqual([['back', undefined]]));
  const idCardFields = requests.find(([path]) => path === paths.user.certificatUser)?.[1];
  // The photos were taken in the order ID card front, ID card back, license main page, license
  // second page, which makes them `f1` to `f4`.
  expect(idCardFields).toMatchObject({ idCardFrontUrl: 'f1', idCardBackUrl: 'f2' });
  const submissions = requests.filter(([path]) => path.endsWith('driverCer')).map(([, fields]) => fields);
  // Two, not four: the submissions with a missing license page were stopped before they reached
  // the platform.
  expect(submissions).toHaveLength(2);
  expect(submissions[1]).toMatchObject({
    driverLicencePhotoFrontId: 'f3',
    frontPhotoId: 'f4',
    qualificationPhotoFrontId: '',
  });
});

// The conflict doesn't arrive as `success: false`. It is a normal reply with `state: 1`, whose
// `remark` the page has to show together with the two ways out: verifying the identity, or logging
// in with the original account.
test('shows what to do if the identity already belongs to another account', async () => {
  mockPlatform({
    ...uploadReplies,
    [paths.user.certificatUser]: { data: { state: 1, remark: '该身份已绑定138****0019' } },
  });
  requireSteps('selfCheck');
  const { toasts } = renderPage(CertiProgressGlobal);
  await takePhoto('点击拍摄或上传人像面');
  await takePhoto('点击拍摄或上传国徽面');
  submit();
  await screen.findByText('该身份已绑定138****0019');
  // The selector limits the match to text inside a button, in case the same words also appear
  // elsewhere on the page.
  fireEvent.click(screen.getByText('实名认证', { selector: '[role=button] *' }));
  await waitFor(() => expect(toasts).toEqual(['当前设备不支持人脸识别']));
  screen.getByText('用原账号登录');
});

// There is no `requireSteps` here, so the wizard has to request the steps itself.
test('loads the steps if they are missing when it opens, and lets the user retry if they fail to load', async () => {
  let reply: object = { success: false, msg: '' };
  const { requests } = mockPlatform({ [paths.user.businessPrepareFromScene]: () => reply });
  runInAction(() => (store.userStore.sceneCode = 'car'));
  renderPage(CertiProgressGlobal);
  // The reply is still a failure at this point, so the first retry fails too. The retry button has
  // to survive that, because the next click needs it.
  fireEvent.click(await screen.findByText('重新加载'));
  await screen.findByText('认证信息加载失败');
  reply = { data: { all_process: toSteps('entCheck'), need_do: toSteps('entCheck') } };
  fireEvent.click(screen.getByText('重新加载'));
  await screen.findByText('选择加入方式');
  // The wizard loads the steps for `driverScene`, not for the earlier `sceneCode`.
  expect(requests.at(-1)?.[1]).toEqual({ sceneCode: 'driverScene' });
});

test('after joining a company, a user immediately acts on its behalf', async () => {
  const enterprise = { enterpriseId: 'E7', enterpriseName: '顺达物流' };
  const { requests } = mockPlatform({
    [paths.user.listEnterpriseByNameOnUser]: { data: [enterprise] },
    [paths.user.registerEnterpriseUser]: { data: null },
  });
  requireSteps('entCheck');
  const { navigations } = renderPage(CertiProgressGlobal);
  fireEvent.click(screen.getByText('搜索名称加入'));
  const field = screen.getByPlaceholderText('请输入企业名称（至少三个字）');
  // Two characters are too few for a search, three are enough. The exact list of requests below
  // proves it: it contains one search, not two.
  fireEvent.change(field, { target: { value: '顺达' } });
  fireEvent.change(field, { target: { value: '顺达物' } });
  fireEvent.click(await screen.findByText('加 入'));
  await screen.findByText('成功加入');
  screen.getByText('所属企业：顺达物流');
  expect(requests.map(([path]) => path)).toEqual([
    paths.user.listEnterpriseByNameOnUser,
    paths.user.registerEnterpriseUser,
  ]);
  // `entCheck` is the only required step, so continuing leaves the wizard.
  fireEvent.click(screen.getByText('继续下一步'));
  await waitFor(() => expect(navigations).toEqual([['back', undefined]]));
});

test('employees who join another company as drivers keep acting for their own company', async () => {
  const { userStore } = store;
  // E1 is the user's own company and E7 the one they join. The two IDs must differ, or the checks
  // at the end couldn't tell them apart.
  const ownEnterprise = { enterpriseId: 'E1', entName: '云岭建材', list: [{}] };
  const { requests } = mockPlatform({
    ...driverSessionReplies,
    ...uploadReplies,
    [paths.user.listEnterpriseByNameOnUser]: { data: [{ enterpriseId: 'E7', enterpriseName: '顺达物流' }] },
    [paths.user.registerEnterpriseUser]: { data: null },
    [paths.fleet.getDriverCertInfoInvalid]: { data: null },
    [paths.supply.driverLicenseOcr]: { data: null },
    [paths.supply.driverCer]: { data: null },
  });
  // The identity and the company have to be in the store before rendering, so that the wizard
  // meets a user who already acts for E1.
  userStore.setIdentity({ role: 'qyyg', modCode: 'servicedesk' });
  userStore.setEnterpriseInfo(ownEnterprise);
  requireSteps('entCheck', 'driverCheck');
  const { navigations } = renderPage(CertiProgressGlobal);
  fireEvent.click(screen.getByText('搜索名称加入'));
  fireEvent.change(screen.getByPlaceholderText('请输入企业名称（至少三个字）'), { target: { value: '顺达物' } });
  fireEvent.click(await screen.findByText('加 入'));
  fireEvent.click(await screen.findByText('继续下一步'));
  await screen.findByText('所属企业：顺达物流');
  for (const photoName of ['上传驾驶证主页', '点击上传驾驶证副页']) await takePhoto(photoName);
  submit();
  await waitFor(() => expect(navigations).toEqual([['back', undefined]]));
  // The employee's documents are sent to the new company.
  expect(requests.find(([path]) => path === paths.supply.driverCer)?.[1]).toMatchObject({ enterpriseId: 'E7' });
  // Compared only after the wizard has closed, so a switch to E7 in either step would show up
  // here.
  expect(userStore.enterpriseInfo).toEqual(ownEnterprise);
});

// Joining never gets a reply in this test, so only the step lists can tell the wizard what
// happened. At first `need_do` still has `entCheck`, so the user is warned and stays. Later it has
// only `selfCheck`, so the same click counts as a success.
test('a step without a reply counts as done if the platform says so; otherwise, the user has to repeat it', async () => {
  const enterprise = { enterpriseId: 'E7', enterpriseName: '顺达物流' };
  const all_process = toSteps('entCheck', 'selfCheck');
  let remainingSteps = all_process;
  mockPlatform({
    ...driverSessionReplies,
    [paths.user.listEnterpriseByNameOnUser]: { data: [enterprise] },
    [paths.user.registerEnterpriseUser]: new Error('Network Error'),
    // Reads `remainingSteps` at each request, which lets the platform change its mind between the
    // two clicks.
    [paths.user.businessPrepareFromScene]: () => ({ data: { all_process, need_do: remainingSteps } }),
  });
  requireSteps('entCheck', 'selfCheck');
  const { toasts } = renderPage(CertiProgressGlobal);
  fireEvent.click(screen.getByText('搜索名称加入'));
  fireEvent.change(screen.getByPlaceholderText('请输入企业名称（至少三个字）'), { target: { value: '顺达物' } });
  fireEvent.click(await screen.findByText('加 入'));
  await waitFor(() => expect(toasts[0]).toMatch('可能已经办理成功'));
  // Lets pending updates finish first. Otherwise, the join button could be found just before a
  // wrong advance to the next step.
  await act(async () => {});
  screen.getByText('加 入');

  remainingSteps = toSteps('selfCheck');
  fireEvent.click(screen.getByText('加 入'));
  await screen.findByText('成功加入');
  // Still one toast: the second attempt must not repeat the warning, although it got no reply
  // either.
  expect([store.userStore.enterpriseInfo.enterpriseId, toasts.length]).toEqual(['E7', 1]);
  fireEvent.click(screen.getByText('继续下一步'));
  await screen.findByLabelText('点击拍摄或上传人像面');
});

// The platform refuses to add the user again, but `need_do` no longer has `entCheck`, so the
// refusal must not appear and the wizard moves on. The company comes from the user's own list
// (E8), not from the row that was tapped (E7).
test('a user who already belongs to a company, but has not chosen a role, continues as a member of that company', async () => {
  const all_process = toSteps('entCheck', 'selfCheck');
  mockPlatform({
    [paths.user.listEnterpriseByNameOnUser]: { data: [{ enterpriseId: 'E7', enterpriseName: '顺达物流' }] },
    [paths.user.registerEnterpriseUser]: { success: false, msg: '您已加入该企业' },
    [paths.user.businessPrepareFromScene]: { data: { all_process, need_do: toSteps('selfCheck') } },
    [paths.user.listDispatchEnterprise]: { data: [{ enterpriseId: 'E8', entName: '安通物流' }] },
  });
  requireSteps('entCheck', 'selfCheck');
  runInAction(() => (store.userStore.role = ''));
  const { toasts } = renderPage(CertiProgressGlobal);
  fireEvent.click(screen.getByText('搜索名称加入'));
  fireEvent.change(screen.getByPlaceholderText('请输入企业名称（至少三个字）'), { target: { value: '顺达物' } });
  fireEvent.click(await screen.findByText('加 入'));
  await screen.findByLabelText('点击拍摄或上传人像面');
  expect([store.userStore.enterpriseInfo.enterpriseId, toasts]).toEqual(['E8', []]);
});

// In both cases, the step lists say that `carCheck` is done, so the wizard goes back. What differs
// is the message: a lost reply ends in a success toast, whereas a refusal must not claim success
// and shows its reason on the page instead.
test.each([
  // No reply arrives, but the step is complete, so the platform has received the vehicle.
  ['no reply arrives', new Error('Network Error'), '提交成功'],
  ['another vehicle has already completed the step', { success: false, msg: '行驶证已过期' }, undefined],
])('reports whether the platform has accepted a vehicle, even if %s', async (_, reply, expectedToast) => {
  mockPlatform({
    ...uploadReplies,
    [paths.supply.ocrCar]: { data: null },
    [paths.file.getContentInfoListByCode]: { data: [] },
    [paths.supply.addCar]: reply,
    [paths.user.businessPrepareFromScene]: { data: { all_process: toSteps('carCheck'), need_do: [] } },
  });
  requireSteps('carCheck');
  const { toasts, navigations } = renderPage(CertiProgressGlobal);
  for (const photoName of ['主页正面', '主页背面', '副页正面', '副页背面']) await takePhoto(`上传行驶证${photoName}`);
  fireEvent.click(screen.getByRole('checkbox'));
  submit();
  await waitFor(() => expect(navigations).toEqual([['back', undefined]]));
  expect([toasts, screen.queryByText(/核对/)]).toEqual([expectedToast ? [expectedToast] : [], null]);
  // The reason has to be visible in exactly the case that expects no toast.
  expect(Boolean(screen.queryByText('行驶证已过期'))).toBe(!expectedToast);
});

// The platform refuses the new photos, yet `need_do` is empty and `all_process` has the step, so
// the step still counts as done. The wizard has to do both: show the reason once and leave.
test.each([
  ['selfCheck', ['点击拍摄或上传人像面', '点击拍摄或上传国徽面']],
  ['driverCheck', ['上传驾驶证主页', '点击上传驾驶证副页']],
])(
  'if new photos are refused but the earlier ones are still valid, the wizard shows the reason and continues (%s)',
  async (stepCode, photoNames) => {
    // Both submission paths get this refusal, so the same mock serves both cases. Each case
    // submits to the path of its own step.
    const refusal = { success: false, msg: '照片模糊' };
    mockPlatform({
      ...driverSessionReplies,
      ...uploadReplies,
      [paths.supply.driverLicenseOcr]: { data: null },
      [paths.user.certificatUser]: refusal,
      [paths.supply.driverCer]: refusal,
      [paths.user.businessPrepareFromScene]: { data: { all_process: toSteps(stepCode), need_do: [] } },
    });
    store.userStore.setEnterpriseInfo();
    requireSteps(stepCode);
    const { toasts, navigations } = renderPage(CertiProgressGlobal);
    for (const photoName of photoNames) await takePhoto(photoName);
    submit();
    await waitFor(() => expect(navigations).toEqual([['back', undefined]]));
    expect(toasts).toEqual(['照片模糊']);
  },
);

// The wizard may wait for the step's state before it shows a refusal, but not forever. With code
// 500 the reason may take up to 3000 ms; with code 1001 there is no such wait.
test.each([
  [
    "the reason for a refusal appears within three seconds, even if the step's state does not load",
    500,
    '您不能加入该企业',
    3000,
  ],
  ['if another certification is required first, the reason for a refusal appears at once', 1001, '请先实名认证', 0],
])('%s', async (_, code, message, maxWaitMs) => {
  mockPlatform({
    [paths.user.listEnterpriseByNameOnUser]: { data: [{ enterpriseId: 'E7', enterpriseName: '顺达物流' }] },
    [paths.user.registerEnterpriseUser]: { success: false, code, msg: message },
    // This promise never settles, so the wizard can't learn the step's state and has to fall back
    // on its time limit.
    [paths.user.businessPrepareFromScene]: () => new Promise<object>(() => {}),
  });
  requireSteps('entCheck');
  const { toasts } = renderPage(CertiProgressGlobal);
  fireEvent.click(screen.getByText('搜索名称加入'));
  fireEvent.change(screen.getByPlaceholderText('请输入企业名称（至少三个字）'), { target: { value: '顺达物' } });
  const joinButton = await screen.findByText('加 入');
  // Switched on only now, so that the company search above still runs in real time.
  jest.useFakeTimers();
  fireEvent.click(joinButton);
  // The extra 100 ms leave room for the updates around the limit: the clock moves 3100 ms in the
  // first case and 100 ms in the second.
  await act(() => jest.advanceTimersByTimeAsync(maxWaitMs + 100));
  expect(toasts).toEqual([message]);
});

// The first submission gets no reply, but completes the step.
test.each([
  ['the photo was not submitted', true, undefined, 1],
  ['the platform refused the photo', true, { success: false, msg: '您已实名认证' }, 1],
  ['the platform accepted the photo', true, { data: { state: 0 } }, 0],
  ['no photo was retaken', false, undefined, 0],
])(
  'reports a retaken photo as unused only if it was not accepted: %s',
  async (_, isRetaken, secondReply, expectedAlertCount) => {
    const all_process = toSteps('selfCheck', 'driverCheck');
    // At first, neither the submission nor the check of the steps gets through, so the wizard
    // can't know that the first photos arrived.
    let stepsReply: object = new Error('Network Error');
    let submissionReply = stepsReply;
    mockPlatform({
      ...uploadReplies,
      [paths.user.certificatUser]: () => submissionReply,
      [paths.user.businessPrepareFromScene]: () => stepsReply,
      [paths.user.getUserInfo]: { data: { userId: 'U1' } },
      [paths.user.getUserAuthInBusiness]: { data: [] },
    });
    requireSteps('selfCheck', 'driverCheck');
    renderPage(CertiProgressGlobal);
    await takePhoto('点击拍摄或上传人像面');
    await takePhoto('点击拍摄或上传国徽面');
    submit();
    fireEvent.click(await screen.findByText('确定'));
    // Without a retake, the button is still pressed, but no camera event follows. Opening the
    // camera alone must not count as a new photo.
    if (isRetaken) await takePhoto('点击拍摄或上传国徽面');
    else fireEvent.click(screen.getByRole('button', { name: '点击拍摄或上传国徽面' }));
    // From here on, the platform reports `selfCheck` as done, thanks to the first submission.
    stepsReply = { data: { all_process, need_do: toSteps('driverCheck') } };
    // With a second reply, the user submits again and the wizard learns of the progress that way.
    // Without one, marking the data as outdated makes it check the steps while the new photo is
    // still unsent.
    if (secondReply) {
      submissionReply = secondReply;
      submit();
    } else act(markDataOutdated);
    await screen.findByText('驾驶证');
    // The notice is due only if a new photo exists and the platform didn't take it, as in the
    // first two cases. In the third the photo was accepted, and in the fourth there is none.
    expect(screen.queryAllByText('上一步已提交成功，之后重拍的照片未使用')).toHaveLength(expectedAlertCount);
  },
);

// Two signals report the same success: the reloaded step list and the late reply to the
// submission. If each moved the wizard on, it would skip `driverCheck` and land on `carCheck`,
// which is why this test needs a third step.
test('advances only once if the platform reports a step as done before the reply to its submission arrives', async () => {
  const all_process = toSteps('selfCheck', 'driverCheck', 'carCheck');
  let isStepDone = false;
  // Replaced once the second submission arrives; calling it then releases the reply that was held
  // back.
  let sendReply = () => {};
  mockPlatform({
    ...uploadReplies,
    [paths.user.certificatUser]: () =>
      isStepDone
        ? new Promise((resolve) => (sendReply = () => resolve({ data: { state: 0 } })))
        : new Error('Network Error'),
    [paths.user.businessPrepareFromScene]: () =>
      isStepDone ? { data: { all_process, need_do: all_process.slice(1) } } : { success: false, msg: '系统繁忙' },
    [paths.user.getUserInfo]: { data: { userId: 'U1' } },
    [paths.user.getUserAuthInBusiness]: { data: [] },
  });
  requireSteps('selfCheck', 'driverCheck', 'carCheck');
  renderPage(CertiProgressGlobal);
  await takePhoto('点击拍摄或上传人像面');
  await takePhoto('点击拍摄或上传国徽面');
  submit();
  fireEvent.click(await screen.findByText('确定'));
  isStepDone = true;
  // This submission stays open while the reload below finds the step done and opens the driver
  // step.
  submit();
  act(markDataOutdated);
  await screen.findByText('驾驶证');
  await act(async () => sendReply());
  // The driver step has to be still there after the late reply.
  screen.getByText('驾驶证');
});

test('does not report a retaken photo as unused if the platform has just accepted it', async () => {
  const all_process = toSteps('selfCheck', 'driverCheck');
  // Holds a function for each delayed reply. An entry appears only when its request arrives, so a
  // test has to wait for it before calling it.
  const replySenders: Record<string, () => void> = {};
  const delayReply = (name: string, data: object) => () =>
    new Promise<object>((resolve) => (replySenders[name] = () => resolve({ data })));
  const failedReplies = { [paths.user.certificatUser]: new Error('Network Error') };
  mockPlatform({
    ...uploadReplies,
    ...failedReplies,
    [paths.user.businessPrepareFromScene]: new Error('Network Error'),
  });
  requireSteps('selfCheck', 'driverCheck');
  renderPage(CertiProgressGlobal);
  await takePhoto('点击拍摄或上传人像面');
  await takePhoto('点击拍摄或上传国徽面');
  submit();
  fireEvent.click(await screen.findByText('确定'));
  await takePhoto('点击拍摄或上传国徽面');
  // From here on, the platform accepts the photo, but the replies with the steps and the user are
  // held back so that the test controls their order.
  mockPlatform({
    [paths.user.certificatUser]: { data: { state: 0 } },
    [paths.user.businessPrepareFromScene]: delayReply('steps', { all_process, need_do: toSteps('driverCheck') }),
    [paths.user.getUserInfo]: delayReply('user', { userId: 'U1' }),
    [paths.user.getUserAuthInBusiness]: { data: [] },
  });
  // While the user submits the new photo, the app checks whether the first submission has arrived.
  act(markDataOutdated);
  // The check of the steps has to be under way before the user submits, or the two wouldn't
  // overlap.
  await waitFor(() => expect(replySenders.steps).toBeDefined());
  submit();
  // The wizard requests the user only after the photo was accepted. At this moment, the photo is
  // in use, but the step has not finished.
  await waitFor(() => expect(replySenders.user).toBeDefined());
  // The steps arrive first and report `selfCheck` as done while the submission is still being
  // completed. This order is the one that could wrongly report the new photo as unused.
  await act(async () => replySenders.steps());
  await act(async () => replySenders.user());
  await screen.findByText('驾驶证');
  expect(screen.queryByText('上一步已提交成功，之后重拍的照片未使用')).toBeNull();
});

test('shows the reason if the platform refuses a vehicle, and keeps the photos', async () => {
  // Here `need_do` still has `carCheck`, so the refusal is final and the wizard must stay, unlike
  // when another vehicle has already completed the step.
  const steps = { all_process: toSteps('carCheck'), need_do: toSteps('carCheck') };
  mockPlatform({
    ...uploadReplies,
    [paths.supply.ocrCar]: { data: null },
    [paths.file.getContentInfoListByCode]: { data: [] },
    [paths.supply.addCar]: { success: false, msg: '行驶证已过期' },
    [paths.user.businessPrepareFromScene]: { data: steps },
  });
  requireSteps('carCheck');
  const { toasts, navigations } = renderPage(CertiProgressGlobal);
  for (const photoName of ['主页正面', '主页背面', '副页正面', '副页背面']) await takePhoto(`上传行驶证${photoName}`);
  fireEvent.click(screen.getByRole('checkbox'));
  submit();
  await screen.findByText('行驶证已过期');
  // The reason belongs on the page, not in a toast, and the user must not be sent back.
  expect([toasts, navigations]).toEqual([[], []]);
});
