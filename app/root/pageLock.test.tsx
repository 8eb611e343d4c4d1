import { act, fireEvent, screen } from '@testing-library/react';
import axios from 'axios';
import { View } from 'react-native';

import { api } from '@/app/api';
import { DataModule, mockHost, pressBackKey, useBackKey } from '@/app/host';
import { goBack, goTo, resetTo, runCancellable, showMessageBox, tip, withPageLock } from '@/app/navigation';
import { store } from '@/app/stores';
import { unconfirmedChangeText } from '@/app/utils/noReply';
import { uploadAndDeletePrivatePicture } from '@/business/certificates';
import { FormSheet } from '@/business/freight';
import { selectAndUploadPdf } from '@/business/insurance/documents';
import { Button, QVListView, Text, TextInput, Touchable, withProgress } from '@/common';
import { AppModal } from '@/common/overlays/AppModal';
import { pickAndUpload } from '@/common/upload/pickAndUpload';
import { mockPlatform, paths, renderPage } from '@/test';

import { Navigator } from './Navigator';
import { screens } from './screens';
import { useRouterEvents } from './useRouterEvents';

const truckTypesPath = paths.salesman.getTruckType;

/** Sends a request, and goes back when the platform has replied. */
async function sendAndGoBack() {
  const reply = await api.salesman.getTruckType();
  if (reply.success) goBack();
}
/** Opens the next page after the first reply, sends another request, and then closes that page. */
async function openAndCloseNextPage() {
  await api.salesman.getTruckType();
  goTo('LoginView');
  await api.salesman.getTruckType();
  goBack();
}
/** Waits without a request, until one second after the user is allowed to leave. */
const waitElevenSeconds = () => new Promise<void>((resolve) => setTimeout(resolve, 11_000));
/**
 * Tests replace this promise before they tap, so the work is already running when the page's task
 * begins to wait for it.
 */
let pendingSearch = Promise.resolve();
async function sendPosition() {
  await waitElevenSeconds();
  await sendAndGoBack();
}
/**
 * A failed search only shows a message here and does not end the function, which goes on to the
 * request.
 */
async function sendSearchResult() {
  try {
    await pendingSearch;
  } catch {
    tip('没有找到');
  }
  await sendAndGoBack();
}
/** Waits for data that the form needs before it can be sent. */
async function sendCompletedForm() {
  // This part can be cancelled on its own. While it runs, the user is offered 取消等待 instead of 离开,
  // and cancelling keeps the form open.
  await runCancellable(() => pendingSearch);
  await sendAndGoBack();
}
async function acceptWaybill() {
  const reply = await api.supply.acceptWaybill({ transportId: 'W1' });
  if (reply.success) goBack();
  else tip(reply.msg);
}
/**
 * Two requests in a row let a test cancel the task between them. The second one changes data, so
 * it must not be sent after that.
 */
async function loadAndAcceptWaybill() {
  await api.salesman.getTruckType();
  await acceptWaybill();
}
/** Called when `sendFromSheet` stops waiting for the reply. */
const onProgressEnd = jest.fn();
async function sendFromSheet() {
  const reply = await withProgress('提交中...', api.salesman.getTruckType).finally(onProgressEnd);
  showMessageBox({ text: reply.success ? '提交成功' : '提交失败' });
}
/**
 * Shows an error when the upload reports failure. A cancelled upload must not end up here.
 */
async function sendDocument(photoPath: string) {
  if (!(await uploadAndDeletePrivatePicture('upload', photoPath))) tip('上传出错');
}
/**
 * The request starts in the dialog's callback, so this covers a lock that has to appear on the
 * page after the dialog has closed.
 */
const confirmAndSend = () => showMessageBox({ text: '确定提交？', okText: '确认提交', okFn: sendAndGoBack });

screens.Welcome = () => <Text>首页</Text>;
// The list's requests to `records` show when this page reloads after the form above it has closed.
screens.Setting = () => (
  <View>
    <Text>表单之前</Text>
    <QVListView url="records" methods="GET" dataPropsName="data" isPagination={false} renderRow={() => <View />} />
  </View>
);
screens.LoginView = () => <Text>下一页面</Text>;
/** The back button of this page opens the home page, not the form below. */
screens.ChangePhone = function Progress() {
  useBackKey(() => resetTo('Welcome'));
  return (
    <AppModal>
      <Button.Submit text="取消订单" onClick={sendFromSheet} />
    </AppModal>
  );
};
// The sheet's field is controlled by the form's values, which lets a test see whether typed text
// survives while the sheet is hidden.
screens.UserNickName = () => (
  <FormSheet visible changeVisible={() => {}} title="货量" initialValues={{ weight: '' }} getData={() => {}}>
    {({ weight }, change) => (
      <TextInput placeholder="数量" value={weight} onChangeText={(text) => change({ weight: text })} />
    )}
  </FormSheet>
);
screens.UserInfo = () => (
  <View>
    <Button.Submit text="提交" onClick={sendAndGoBack} />
    <Button.Submit text="询问" onClick={confirmAndSend} />
    <Button.Submit text="下一步" onClick={openAndCloseNextPage} />
    <Touchable onPress={sendAndGoBack}>
      <Text>一行</Text>
    </Touchable>
    <Touchable onPress={() => void withPageLock(sendAndGoBack)}>
      <Text>扫码</Text>
    </Touchable>
    <Button.Submit text="定位" onClick={sendPosition} />
    <Button.Submit text="查找" onClick={sendSearchResult} />
    <Button.Submit text="路线" onClick={sendCompletedForm} />
    <Button.Submit text="转出" onClick={acceptWaybill} />
    <Button.Submit text="抢单" onClick={loadAndAcceptWaybill} />
    <TextInput placeholder="姓名" onSubmitEditing={sendAndGoBack} />
    <Button.Submit text="照片" onClick={() => pickAndUpload('upload', jest.fn())} />
    <Button.Submit text="证件" onClick={() => DataModule.chooseImage(sendDocument)} />
    <Button.Submit text="保单" onClick={() => selectAndUploadPdf('upload', jest.fn())} />
  </View>
);

function App() {
  useRouterEvents();
  return <Navigator />;
}

/**
 * The async variant also lets promise callbacks run between timers, which tasks with several
 * awaits need in order to proceed.
 */
const advanceTime = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const tap = (text: string) => act(async () => void fireEvent.click(screen.getByText(text)));
const pressEnter = (field: string) =>
  act(async () => void fireEvent.keyDown(screen.getByPlaceholderText(field), { key: 'Enter' }));
const pressBack = () => act(async () => pressBackKey());

/** Collects the locks that keep the screen on. */
function mockWakeLocks() {
  const wakeLocks = new Set<object>();
  async function request() {
    const lock = { release: () => wakeLocks.delete(lock) };
    // `add` returns the set, which is truthy, so this line registers the lock and then returns the
    // lock itself.
    return wakeLocks.add(lock) && lock;
  }
  Object.assign(navigator, { wakeLock: { request } });
  return wakeLocks;
}

/** Opens a form on top of another page. `sendReply` lets the platform's late reply arrive. */
async function openForm() {
  jest.useFakeTimers();
  let sendReply = () => {};
  const { requests } = mockPlatform({
    // The request stays pending until the test answers it. Each new request replaces `sendReply`,
    // so only the latest one can be answered, and the wrapper returned below looks the variable up
    // at the time of the call.
    [truckTypesPath]: () => new Promise((resolve) => (sendReply = () => resolve({}))),
    records: { data: [] },
  });
  const { toasts } = renderPage(App);
  await act(async () => goTo('Setting'));
  await act(async () => goTo('UserInfo'));
  return { toasts, requests, sendReply: () => act(async () => sendReply()) };
}

test.each([
  ['a button', ['提交']],
  ['a row', ['一行']],
  ['a dialog that has closed', ['询问', '确认提交']],
  ['a task that was started by `withPageLock`', ['扫码']],
  ['the enter key', ['姓名']],
])(
  'if %s sends a request, the page is locked until the reply arrives, and then closes automatically',
  async (_, buttonTexts) => {
    const { toasts, sendReply } = await openForm();
    for (const text of buttonTexts) await (text === '姓名' ? pressEnter(text) : tap(text));
    await advanceTime(600);

    // Touching the overlay and pressing the back button are both refused with the same message,
    // and the form stays open.
    fireEvent.mouseDown(screen.getByLabelText('正在处理'));
    await advanceTime(100);
    await pressBack();
    expect(toasts).toEqual(['正在处理，请稍候', '正在处理，请稍候']);
    screen.getByText('正在处理，请稍候');
    screen.getByText('提交');

    await sendReply();
    screen.getByText('表单之前');
    expect(screen.queryByLabelText('正在处理')).toBeNull();
    expect(screen.queryByText('正在处理，请稍候')).toBeNull();
    // With the lock gone, the back button works again and leads from the list to the home page.
    await pressBack();
    screen.getByText('首页');
  },
);

test('a page that is still waiting does not lock the next page on top of it', async () => {
  const { toasts, sendReply } = await openForm();
  await tap('下一步');
  await sendReply();
  await advanceTime(1000);
  screen.getByText('下一页面');
  // The first reply opened this page, and the task's second request is still pending. The back
  // button must work here without a message, and the lock shows once the form is visible again.
  await pressBack();
  expect(toasts).toEqual([]);
  screen.getByLabelText('正在处理');
});

test.each([
  ['the phone is still getting its position', '定位'],
  ['a search that the page started earlier is still running', '查找'],
])('sends nothing if the user leaves while %s', async (_, buttonText) => {
  const { requests } = await openForm();
  pendingSearch = waitElevenSeconds();
  await tap(buttonText);
  // Leaving is possible after ten seconds, while the awaited work ends at eleven. The two seconds
  // that pass after 离开 therefore include the moment at which a task that was still alive would
  // send its request.
  await advanceTime(10_000);
  await pressBack();
  await tap('离开');
  await advanceTime(2000);
  expect(requests.map(([name]) => name)).not.toContain(truckTypesPath);
  screen.getByText('表单之前');
});

test('a task can close a page that it has opened', async () => {
  const { sendReply } = await openForm();
  await tap('下一步');
  await sendReply();
  screen.getByText('下一页面');
  // This answers the second request, after which the task closes the page that it opened, but not
  // the form.
  await sendReply();
  expect(screen.queryByText('下一页面')).toBeNull();
  screen.getByText('提交');
});

test('the user can leave after ten seconds, and a late reply does not close another page', async () => {
  const { requests, sendReply } = await openForm();
  await tap('提交');
  await advanceTime(10_000);
  await pressBack();
  // Choosing to keep waiting only closes the dialog, so the next back press has to ask again.
  await tap('继续等待');
  await pressBack();
  // Emptying the log in place means that only requests made after leaving are counted.
  requests.length = 0;
  await tap('离开');
  screen.getByText('表单之前');
  await advanceTime(0);
  expect(requests.map(([name]) => name)).toEqual(['records']); // the list reloads, to show whether the form was sent

  // The form has already gone, so a `goBack` from its task would now close the list. The list's
  // text shows that this did not happen.
  await sendReply();
  await advanceTime(1000);
  screen.getByText('表单之前');
  expect(screen.queryByLabelText('正在处理')).toBeNull();

  const onReply = jest.fn();
  void api.salesman.getTruckType().then(onReply);
  await advanceTime(0);
  await sendReply();
  await advanceTime(0);
  expect(onReply).toHaveBeenCalled(); // new requests still get their replies
});

test('the late reply to a cancelled change reloads the focused page, but shows no message', async () => {
  const { requests, toasts } = await openForm();
  let sendReply = (_reply: object) => {};
  mockPlatform({ [paths.supply.acceptWaybill]: () => new Promise((resolve) => (sendReply = resolve)) });
  await tap('转出');
  await advanceTime(10_000);
  await pressBack();
  await tap('离开');
  await advanceTime(0);
  // Leaving has already reloaded the list. Clearing the log makes the next `records` request
  // attributable to the late reply.
  requests.length = 0;

  // Even a refusal causes a reload, but its text must not appear, because the task that would have
  // shown it was cancelled.
  await act(async () => sendReply({ success: false, msg: '余额不足' }));
  await advanceTime(0);
  screen.getByText('表单之前');
  expect(requests.map(([name]) => name)).toEqual(['records']);
  expect(toasts).toEqual([]);
});

test('when a session ends, its tasks are cancelled, except for the logout itself', async () => {
  store.userStore.setTokenId('T1');
  store.endSession(); // other tests leave tasks behind
  store.userStore.setTokenId('T2');
  const { requests, toasts, sendReply } = await openForm();
  mockPlatform({ [paths.user.logout]: {}, [paths.supply.acceptWaybill]: {} });
  await tap('抢单');
  // The logout starts while the other task is still waiting for its first reply. It ends the
  // session and must still run to its end.
  await act(async () => showMessageBox({ text: '确定要退出吗？', okFn: store.userStore.loginout }));
  await tap('确定');
  screen.getByText('下一页面');
  expect(toasts).toEqual([unconfirmedChangeText]);

  // The cancelled task's first request is answered only now. Without the cancellation,
  // `acceptWaybill` would follow, and its `goBack` would close the login page.
  await sendReply();
  await advanceTime(1000);
  screen.getByText('下一页面');
  expect(requests.map(([name]) => name)).not.toContain(paths.supply.acceptWaybill);
  expect(toasts).toHaveLength(1);
});

test('a sheet is hidden while another page is open on top, and keeps what the user has typed', async () => {
  await openForm();
  await act(async () => goTo('UserNickName'));
  fireEvent.change(screen.getByPlaceholderText('数量'), { target: { value: '97' } });
  await act(async () => goTo('LoginView'));
  await advanceTime(600);
  // The input is gone from the document at this point, so the 97 that returns later must have been
  // kept outside it.
  expect(screen.queryByPlaceholderText('数量')).toBeNull();
  await act(async () => goBack());
  await advanceTime(600);
  screen.getByDisplayValue('97');
});

test('the user can leave while a progress message covers a sheet', async () => {
  const { sendReply, toasts } = await openForm();
  await act(async () => goTo('ChangePhone', { newPhoneNumber: '' }));
  await tap('取消订单');
  screen.getByText('提交中...');
  await advanceTime(10_000);
  await tap('离开');
  await tap('离开'); // the second tap confirms the dialog that the first one opened
  await advanceTime(10);
  // Leaving follows the page's own back action, which resets to the home page, so the form below
  // is not shown.
  screen.getByText('首页');
  // Leaving has to end the wait inside `withProgress` and not merely hide its message, so its
  // `finally` handler must have run.
  expect(onProgressEnd).toHaveBeenCalled();
  expect(screen.queryByText('提交中...')).toBeNull();
  expect(screen.queryByLabelText('正在处理')).toBeNull();

  await sendReply();
  await advanceTime(1000);
  expect(screen.queryByText('提交成功')).toBeNull();
  expect(toasts).toEqual([]);
});

// The two buttons take different paths: 照片 uses `pickAndUpload`, which offers another attempt,
// while 证件 uses `sendDocument`, which could show an error.
test.each([
  ['offers to upload the file again', '照片', 1],
  ['shows no error message', '证件', 0],
])(
  'an upload that hangs keeps the phone awake until the user cancels it; then the form %s',
  async (_, buttonText, offerCount) => {
    const wakeLocks = mockWakeLocks();
    // The phone delivers the photo after the tap has been handled.
    const chooseImage = (onSelect: (photoPath: string) => unknown) =>
      new Promise<void>((resolve) => setTimeout(() => resolve(void onSelect('blob:photo'))));
    mockHost({ DataModule: { chooseImage }, filePart: async () => new Blob() });
    const { toasts } = await openForm();
    // The upload never settles, so only the user's cancellation can end the wait and release the
    // wake lock.
    jest.spyOn(axios, 'post').mockReturnValue(new Promise(() => {}));
    await tap(buttonText);
    await advanceTime(10);
    screen.getByText(/^正在上传/);
    expect(wakeLocks.size).toBe(1);
    await advanceTime(10_000);
    await pressBack();
    await tap('取消等待');
    await advanceTime(10);
    expect(wakeLocks.size).toBe(0);
    screen.getByText('提交');
    expect(screen.queryAllByText('还有1个文件没有上传')).toHaveLength(offerCount);
    // `sendDocument` shows a message when its upload returns a falsy result. The empty list proves
    // that a cancellation is not treated as such a failure.
    expect(toasts).toEqual([]);
    expect(screen.queryByLabelText('正在处理')).toBeNull();
  },
);

test('if the user cancels while the phone is still reading a chosen file, the form stays and the file is not sent', async () => {
  let finishReading = () => {};
  // `onSelect` runs only when the test calls `finishReading`, which lets the file arrive after the
  // user has cancelled.
  const chooseFile = (onSelect: (path: string, name: string) => unknown) =>
    new Promise<void>((resolve) => (finishReading = () => resolve(void onSelect('blob:file', 'a.pdf'))));
  mockHost({ DataModule: { chooseFile } });
  await openForm();
  await tap('保单');
  await advanceTime(10_000);
  await pressBack();
  await tap('取消等待');
  // The file is delivered now, but the task has been cancelled, so no upload message may appear
  // and the page must not lock again.
  await act(async () => finishReading());
  await advanceTime(10);
  screen.getByText('提交');
  expect(screen.queryByText('文件上传中...')).toBeNull();
  expect(screen.queryByLabelText('正在处理')).toBeNull();
});

test.each([
  ['if the user cancels while the form is still waiting for data, the form stays open and is not sent', 0, '提交', 0],
  [
    'if the user cancels just after the form was sent, the app warns that the platform may still accept it',
    2000,
    '离开',
    1,
  ],
])('%s', async (_, milliseconds, text, requestCount) => {
  const { requests } = await openForm();
  pendingSearch = waitElevenSeconds();
  await tap('路线');
  await advanceTime(10_000);
  await pressBack();
  // With 0, the user cancels at ten seconds, while the data still needs one more. With 2000, the
  // data arrives at eleven seconds behind the open dialog and the request goes out, so the same
  // tap leads to the question with 离开.
  await advanceTime(milliseconds);
  await tap('取消等待');
  await advanceTime(2000);
  screen.getByText(text);
  expect(requests.filter(([name]) => name === truckTypesPath)).toHaveLength(requestCount);
});

test('if the user puts the phone away while the file picker is open, the phone eventually locks itself', async () => {
  const wakeLocks = mockWakeLocks();
  // The picker never answers, as if the user had put the phone down with the picker open.
  mockHost({ DataModule: { chooseFile: () => new Promise<void>(() => {}) } });
  await openForm();
  await tap('保单');
  await advanceTime(60_000);
  expect(wakeLocks.size).toBe(1);
  // The lock is still held after one minute, but must be released within the next thirty
  // (1,800,000 ms), or an abandoned picker would keep the screen on.
  await advanceTime(1_800_000);
  expect(wakeLocks.size).toBe(0);
});
