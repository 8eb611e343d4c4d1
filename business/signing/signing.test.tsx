/*
 * Renders the signing page in a browser DOM, where the web view is an iframe titled 网页. The tests
 * act as the web page, either by dispatching messages in the frame's name or by replacing its
 * `contentWindow` and firing load events. Settings, host and store are shared objects, so the
 * tests that need the frame set the page address and a token before rendering.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';

import { config, settings } from '@/app/config';
import { mockHost } from '@/app/host';
import { store } from '@/app/stores';
import { renderPage } from '@/test';

import { ContractSignWebPage, type SignRequest } from './ContractSignWebPage';

const signRequest = { enterpriseId: 'E1', contractNo: 'HT9', signType: 2 };

// Without `showsAllMissingFields`, only the first gap is named: with just an `enterpriseId`, two
// fields are missing but only 合同编号 is listed. A `signType` of 0 counts as missing too.
test.each<[string[], SignRequest | undefined, boolean]>([
  [['企业id', '合同编号', '签署类型'], undefined, true],
  [['合同编号'], { enterpriseId: 'E1' }, false],
  [['签署类型'], { ...signRequest, signType: 0 }, false],
])(
  'if required data is missing, shows only one message and goes back only one page (missing: %s)',
  async (missingNames, signRequisiteData, showsAllMissingFields) => {
    const { toasts, navigations } = renderPage(() => (
      <ContractSignWebPage {...{ signRequisiteData, showsAllMissingFields }} onLeave={() => {}} onSigned={() => {}} />
    ));
    await waitFor(() => expect(toasts).toEqual([missingNames.map((name) => `缺少必要参数：${name}`).join('\n')]));
    expect(navigations).toEqual([['back', undefined]]);
  },
);

test('listens only to the signing page itself, and reports a signature once', () => {
  Object.assign(settings, { contractPage: 'https://sign.example/app' });
  // Without a token, the page shows only its loading indicator and there is no frame to find.
  store.userStore.setTokenId('secret');
  const lockToPortrait = jest.fn();
  mockHost({ DataModule: { lockToPortrait } });
  const onSigned = jest.fn();
  const onLeave = jest.fn();
  const { unmount } = renderPage(() => (
    <ContractSignWebPage signRequisiteData={signRequest} onLeave={onLeave} onSigned={onSigned} />
  ));

  const { contentWindow: source } = screen.getByTitle<HTMLIFrameElement>('网页');
  const post = (message: unknown, origin = 'https://sign.example') =>
    act(() => {
      window.dispatchEvent(new MessageEvent('message', { source, origin, data: JSON.stringify(message) }));
    });
  post({ type: 'completeSign' }, 'https://elsewhere.example');
  post(null);
  post('completeSign');
  expect(onSigned).not.toHaveBeenCalled();
  post({ type: 'changeScreenDirection', payload: 'vertical' });
  expect(lockToPortrait).toHaveBeenCalledTimes(1);
  post({ type: 'goBack' });
  expect(onLeave).toHaveBeenCalledTimes(1);
  post({ type: 'completeSign' });
  // `onSigned` returns undefined here, not false, so the first signature counts as handled and
  // this repeat is dropped.
  post({ type: 'completeSign' });
  expect(onSigned).toHaveBeenCalledTimes(1);
  unmount();
  // The three calls are the `vertical` message, the first `completeSign` and the cleanup on
  // unmount.
  expect(lockToPortrait).toHaveBeenCalledTimes(3);
});

test("shows the app's back button until the signing page has received its data, no matter how long this takes", async () => {
  config.host = `${location.origin}/`;
  Object.assign(settings, { contractPage: '/contract' });
  store.userStore.setTokenId('secret');
  const onLeave = jest.fn();
  renderPage(() => <ContractSignWebPage signRequisiteData={signRequest} onLeave={onLeave} onSigned={() => {}} />);
  fireEvent.click(screen.getByText('返回'));
  await waitFor(() => expect(onLeave).toHaveBeenCalledTimes(1));

  const frame = screen.getByTitle('网页');
  const frameWindow = {
    location,
    initBaseData: undefined as jest.Mock | undefined,
    // Passing `window` as a parameter makes the injected script read and write this fake object
    // instead of the test's own window.
    eval: (script: string) => void new Function('window', 'location', script)(frameWindow, location),
  };
  Object.defineProperty(frame, 'contentWindow', { value: frameWindow, configurable: true });
  fireEvent.load(frame);
  // Each load injects a script, and both now poll because `initBaseData` is undefined. Once it
  // exists, the first to run records it in `lastInitBaseData` and the other stops, hence a single
  // call.
  fireEvent.load(frame);
  screen.getByText('返回');
  const initBaseData = (frameWindow.initBaseData = jest.fn());
  await waitFor(() => expect(screen.queryByText('返回')).toBeNull());
  expect(initBaseData).toHaveBeenCalledTimes(1);
});

// Each row gives the message, the page address, the frame's window at each successive load, and
// whether a click on the message dismisses it.
test.each([
  ['页面打不开，请检查网络后点击重试', '/contract', [null], true],
  ['浏览器中无法完成此操作，请在手机应用中打开本页', 'https://sign.example/app', [null], false],
  ['浏览器中无法完成此操作，请在手机应用中打开本页', '/contract', [{ location, eval() {} }, null], false],
])(
  'a browser that cannot pass the contract to the page shows "%s"',
  async (message, contractPage, windows, canRetry) => {
    config.host = `${location.origin}/`;
    Object.assign(settings, { contractPage });
    store.userStore.setTokenId('secret');
    renderPage(() => <ContractSignWebPage signRequisiteData={signRequest} onLeave={() => {}} onSigned={() => {}} />);
    const frame = screen.getByTitle('网页');
    for (const value of windows) {
      // The last row replaces the window twice, which would throw if the property were not
      // configurable.
      Object.defineProperty(frame, 'contentWindow', { value, configurable: true });
      fireEvent.load(frame);
    }
    fireEvent.click(await screen.findByText(message));
    expect(screen.queryByText(message) === null).toBe(canRetry);
  },
);
