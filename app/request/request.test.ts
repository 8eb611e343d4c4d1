/*
 * Sends requests through the public request functions to a mocked platform and checks what goes
 * out, what the caller gets back and what the user sees. Listeners on the app's message bus
 * collect error tips, navigations and the latest dialog in shared variables, and a wrapped adapter
 * keeps the latest request; `beforeEach` empties the collections. Many session tests depend on the
 * order of events: they store a token, let the platform refuse a request, and change the token or
 * confirm the dialog at a chosen moment. Others hold a reply back through a promise, to check what
 * happens while a request is still open.
 */
import { waitFor } from '@testing-library/react';
import axios, { type AxiosAdapter, type InternalAxiosRequestConfig } from 'axios';

import { api } from '@/app/api';
import { config } from '@/app/config';
import { DataModule, mockHost } from '@/app/host';
import { msg, type RootEvents } from '@/app/navigation';
import { AsyncStorage } from '@/app/storage';
import { replyCodes } from '@/app/utils/isPlatformReply';
import { createCashierRequest, createSafeClient } from '@/cashier-desk/request';
import { mockPlatform, paths } from '@/test';

import {
  fetchGet,
  fetchPost,
  fetchPostUrl,
  findLostReply,
  getChangeCount,
  requireData,
  setSessionHandlers,
  uploadImage,
  uploadVideo,
} from '.';
import { client } from './client';

const toasts: unknown[] = [];
const navigations: unknown[] = [];
let dialog: RootEvents['app:messageBox'] | undefined;
let lastRequest: InternalAxiosRequestConfig;

/**
 * Read before the next line replaces it; otherwise the wrapper would call itself.
 */
const originalAdapter = client.defaults.adapter as AxiosAdapter;
// Keeps the request object itself, not a copy, so headers that the adapter sets afterwards are
// visible in `lastRequest`, too.
client.defaults.adapter = (request) => originalAdapter((lastRequest = request));
msg.on('app:tip', ({ text }) => toasts.push(text));
msg.on('router: goToNext', (navigation) => navigations.push(navigation));
msg.on('router: reset', (navigation) => navigations.push({ ...navigation, isReset: true }));
msg.on('app:messageBox', (payload) => (dialog = payload));

beforeEach(() => {
  // The listeners above hold these two arrays, so they are emptied in place and not replaced.
  toasts.length = navigations.length = 0;
  dialog = undefined;
  // Set again before each test, because the test of browser headers points it at other servers.
  config.host = 'https://platform/';
  mockHost({ BridgeManager: { getSystemInfo: (callback: (info: never) => void) => callback(systemInfo as never) } });
});
const systemInfo = { appVersion: '2.1', appType: 'ios' };

// Each row has the stored values and the two session headers expected from them. The long token
// has 20 digits, more than a JavaScript number can hold exactly, so it must stay a string all the
// way. A user without a company sends an empty `enterpriseId`, whereas a user who is not logged in
// sends neither header.
test.each([
  ['a user who is not logged in', {}, {}],
  ['a user without a company', { token_id: 'abc' }, { 'X-Auth-Token': 'abc', enterpriseId: '' }],
  [
    "a company's user whose token is a long number",
    { token_id: '12345678901234567890', enterprise_info: { enterpriseId: 'E1' } },
    { 'X-Auth-Token': '12345678901234567890', enterpriseId: 'E1' },
  ],
  ['a token that was stored as JSON inside JSON', { token_id: '"abc"' }, { 'X-Auth-Token': 'abc', enterpriseId: '' }],
])('sends the right session headers for %s', async (_, storedValues, expectedHeaders) => {
  mockPlatform({ 'shop//api/goods': {} });
  for (const [name, value] of Object.entries(storedValues)) AsyncStorage.setItem(name, value);
  await fetchGet('shop//api/goods', { x: 1 });

  expect(lastRequest).toMatchObject({ url: 'https://platform/shop//api/goods', params: { x: 1 } });
  const { appVersion, appPlatform, clientCode, enterpriseId, 'X-Auth-Token': token } = lastRequest.headers;
  expect({ appVersion, appPlatform, clientCode }).toEqual({
    appVersion: '2.1',
    appPlatform: 'ios',
    clientCode: 'qvapp',
  });
  // `toEqual` ignores keys whose value is undefined, so `{}` in the first row means that both
  // headers are missing.
  expect({ enterpriseId, 'X-Auth-Token': token }).toEqual(expectedHeaders);
});

test('in browsers, a contract on another server is requested without `Cache-Control`', async () => {
  mockPlatform({ 'contract.pdf': '%PDF' });
  const { config: request } = await axios.get('https://elsewhere/contract.pdf');
  // That server may not allow this header.
  expect(request.headers.has('Cache-Control')).toBe(false);
});

// The numbers are the expected counts of `X-Request-Id` and `X-Random` among the five requests
// below. On the app's own server, the two changes and the payment carry an id (3), and the bank
// card check and the read carry a random header (2). On another origin, `prepareForBrowser`
// returns early, so both counts are 0.
test.each([
  ["the app's own web server, which refuses a repeated id", location.origin, 3, 2],
  ['the platform itself, which may not allow these headers', 'https://platform', 0, 0],
])(
  'in browsers, changes have unique ids, and no read waits for another: %s',
  async (_, host, idCount, randomHeaderCount) => {
    config.host = `${host}/`;
    mockPlatform({ x: {}, [paths.cashier.atOncePayV2]: {}, [paths.cashier.checkBankCard]: {} });
    // Uses the wrapped adapter, so that `lastRequest` records the cashier's requests as well.
    const cashierClient = createCashierRequest(
      { baseUrl: host, token: 'T', adapter: client.defaults.adapter as never },
      systemInfo,
    );
    const change = () => fetchPost('x', {}, { changesData: true });
    const pay = () => cashierClient.post(paths.cashier.atOncePayV2);
    const check = () => cashierClient.post(paths.cashier.checkBankCard);
    const read = () => fetchGet('x');

    const requests: InternalAxiosRequestConfig[] = [];
    // One at a time, because `lastRequest` holds only the latest request.
    for (const sendRequest of [change, change, pay, check, read]) {
      await sendRequest();
      requests.push(lastRequest);
    }
    // Requests without the header add nothing to the list, so its length is the number of requests
    // that have it.
    const getHeaderValues = (name: string) => requests.flatMap(({ headers }) => headers.get(name) ?? []);
    const ids = getHeaderValues('X-Request-Id');
    // If two ids were equal, the set would be smaller than the list.
    expect([ids.length, new Set(ids).size]).toEqual([idCount, idCount]);
    expect(new Set(getHeaderValues('X-Random')).size).toBe(randomHeaderCount);
    expect(requests.at(-1)?.headers.get('Cache-Control')).toBe(randomHeaderCount ? 'no-cache' : undefined);
    // The web server forgets an id after a minute. A browser must not send the change again after that.
    expect(requests[0].timeout).toBe(idCount ? 60_000 : 100_000);
  },
);

test.each([
  ['the platform accepts it', {}, undefined],
  ['the platform refuses it', { success: false, msg: '余额不足' }, undefined],
  ['the connection breaks', new Error('Network Error'), undefined],
  ['the user leaves without a reply', {}, 'app:givenUp'],
  ['the session ends', {}, 'app:sessionEnds'],
] as const)('browsers ask before they reload the app during a change, until %s', async (_, reply, endEvent) => {
  // `dispatchEvent` returns false if a handler has prevented the default action. For
  // `beforeunload`, that is what makes a browser ask.
  const asksBeforeReload = () => !dispatchEvent(new Event('beforeunload', { cancelable: true }));
  // Swallows the rejection, because in one row the change fails on purpose and only the handler is
  // of interest.
  const sendChange = (path: string) => fetchPost(path, {}, { changesData: true }).catch(() => {});
  let sendReply = () => {};
  // The promise runs its callback at once, so `sendReply` is the real function before any request
  // starts. The read and the change to `late` share this one reply.
  const lateReply = new Promise<typeof reply>((resolve) => (sendReply = () => resolve(reply)));
  const { requests } = mockPlatform({ late: () => lateReply, quick: {} });
  const readPromise = fetchGet('late').catch(() => {});
  // Waits until the read has really been sent. Otherwise the next check would pass merely because
  // nothing is under way yet.
  await waitFor(() => expect(requests).toHaveLength(1));
  expect(asksBeforeReload()).toBe(false);

  const changePromise = sendChange('late');
  // This change ends while the other one is still open. The handler must stay until the last
  // pending change is gone, not just until the first one ends.
  await sendChange('quick');
  expect(asksBeforeReload()).toBe(true);

  // In the rows with an event, the reply is still held back here, so the event alone must remove
  // the handler.
  if (endEvent) msg.emit(endEvent);
  else sendReply();
  if (!endEvent) await changePromise;
  expect(asksBeforeReload()).toBe(false);
  // Even a handler that does nothing would keep the app out of the browser's back/forward cache.
  expect(globalThis.onbeforeunload).toBeNull();
  // Lets the requests that are still open finish within this test. In the rows with an event, the
  // change is then removed a second time, which has no effect.
  sendReply();
  await Promise.all([readPromise, changePromise]);
});

test('joins lists in the query with commas and leaves out null', async () => {
  mockPlatform({ x: {} });
  // Covers four cases: a list, a string that already contains commas, an empty list, which stays
  // as `empty=`, and null, which disappears.
  await fetchGet('x', { coos: [1, 3], status: '0,4', empty: [], carNo: null });
  expect(decodeURIComponent(axios.getUri(lastRequest))).toBe('https://platform/x?coos=1,3&status=0,4&empty=');
});

// The third and fourth rows have the same error. Only the connection state that the host reports
// decides which text the user sees.
test.each([
  ['a timeout', new Error('timeout of 100000ms exceeded'), true, '接口请求超时，请刷新页面重试！'],
  ['an HTTP error status', 404, true, '请求出错，请稍候重试404'],
  ['no connection', new Error('Network Error'), false, '网络异常！'],
  ['a broken connection', new Error('Network Error'), true, '网络异常，请稍后重试'],
  ['any other error', new Error('too large'), true, 'too large'],
])('if a request fails, shows one error message and returns a failure: %s', async (_, failure, isConnected, text) => {
  mockHost({ netState: async () => ({ isConnected }) });
  mockPlatform({ [paths.salesman.getTruckType]: failure });
  const reply = await api.salesman.getTruckType();
  // The functions in `api` resolve with a failure, so their callers need no `catch`. `fetchGet`
  // rejects for the same path, as the last line shows.
  expect(reply).toEqual({ success: false, isLost: true, msg: text });
  expect(toasts).toEqual([text]);
  await expect(fetchGet(paths.salesman.getTruckType)).rejects.toThrow();
});

test.each([
  ['no reply arrives, so the app warns that the change may have been made', new Error('Network Error'), true],
  ['the platform reports an internal error, so the app warns that the change may have been made', 500, true],
  ['a gateway reports a timeout, so the app warns that the change may have been made', 504, true],
  ['the platform refuses the change, so no warning is needed', 403, false],
])('any failed change makes open pages reload: %s', async (_, failure, warnsUser) => {
  mockPlatform({ x: failure });
  // Compared with a count taken beforehand, so that changes sent by earlier tests make no
  // difference.
  const countBefore = getChangeCount();
  await expect(fetchPost('x', {}, { changesData: true })).rejects.toThrow();
  expect(String(toasts).includes('可能已经办理成功')).toBe(warnsUser);
  // Also holds for the refusal with 403: the user gets no warning, but the change is still
  // counted.
  expect(getChangeCount()).toBe(countBefore + 1);
});

// All three bodies arrive with HTTP status 200, so the status alone can't show whether the
// platform has answered. The second one is valid JSON and is recognised only by its missing
// `success`.
test.each([
  ['a login page', '<html></html>', 'HTTP status 200 without JSON'],
  ["the gateway's own JSON", '{"status":503}', 'HTTP status 200 without a boolean `success`'],
  ['an empty body', '', 'HTTP status 200 without JSON'],
])('%s with status 200 does not count as a reply from the platform, and the log says why', async (_, body, reason) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  mockHost({ filePart: async () => new File([], 'image.png') });
  mockPlatform({ x: body, [`${paths.files.upload}upload`]: body });
  await expect(fetchGet('x')).rejects.toThrow();
  await expect(fetchPost('x', {}, { changesData: true })).rejects.toThrow();
  // Checked before the upload, so there are exactly two tips: the plain one for the read, and the
  // warning for the change that it may have been made.
  expect(toasts).toEqual(['网络异常，请稍后重试', expect.stringContaining('可能已经办理成功')]);
  await expect(uploadImage('upload?dirName=app', 'blob:1')).rejects.toThrow();
  // One line for each lost request. The upload was sent with `?dirName=app`, but its line shows
  // the address without the query.
  expect(warn.mock.calls.flat()).toEqual([
    `No reply to get https://platform/x: ${reason}`,
    `No reply to post https://platform/x: ${reason}`,
    `No reply to post https://platform/${paths.files.upload}upload: ${reason}`,
  ]);
  warn.mockRestore();
});

test.each([{ code: undefined }, { code: null }, { code: 0 }, { code: '0' }, { code: 'E42' }, { isLost: true }])(
  'a refusal counts as a reply, even with %j',
  async (fields) => {
    mockHost({ filePart: async () => new File([], 'image.png') });
    const refusal = { success: false, msg: '账户余额不足' };
    mockPlatform({ x: { ...refusal, ...fields }, [`${paths.files.upload}upload`]: { ...refusal, ...fields } });
    const cashierClient = createCashierRequest({ baseUrl: config.host, token: 'T' }, systemInfo);
    const replies = [await fetchGet('x'), await uploadImage('upload', 'blob:1'), await cashierClient.get('x')];
    for (const reply of replies) expect(reply).toMatchObject({ ...refusal, isLost: false });
    expect(findLostReply(...replies)).toBeUndefined();
  },
);

test('a reply that reports its result only through `code` has `success`, too', async () => {
  mockHost({ filePart: async () => new File([], 'image.png') });
  // `success` is derived from `code`: the string '200' becomes the number 200 and a success, while
  // 1001 becomes a failure. A reply that is a bare list has neither field and passes through
  // unchanged.
  const reply = { success: undefined, code: '200', data: { localId: '42' } };
  mockPlatform({ x: reply, y: { ...reply, code: 1001 }, list: [], [`${paths.files.upload}upload`]: reply });
  expect(await fetchGet('x')).toMatchObject({ success: true, code: 200 });
  expect(await fetchGet('y')).toMatchObject({ success: false, code: 1001 });
  expect(await fetchGet('list')).toEqual([]);
  expect(await uploadImage('upload', 'blob:1')).toMatchObject({ success: true });
});

test('a success without the required data counts as no reply', async () => {
  // 0 is valid data. `requireData` compares with null and undefined, so a count or balance of 0 is
  // not mistaken for missing data.
  mockPlatform({ x: { data: null }, y: { data: 0 } });
  expect(await requireData(fetchGet('x'))).toEqual({ success: false, isLost: true, msg: '未获取到数据，请稍后重试' });
  expect(await requireData(fetchGet('y'))).toMatchObject({ success: true, data: 0 });
});

test('removes null fields from records, so that default values apply', async () => {
  mockPlatform({
    x: { data: { list: [{ id: 1, name: null, files: null }, null], total: null } },
    y: { data: null, msg: null },
  });
  // Only fields are removed. The null inside the list stays, and so does a `data` that is null
  // itself. The number 1 arrives as the string '1'. `toStrictEqual` is needed because `toEqual`
  // would also accept fields that are present but undefined.
  expect((await fetchGet('x')).data).toStrictEqual({ list: [{ id: '1' }, null] });
  expect((await fetchGet('y')).data).toBeNull();
});

// The refusal comes once inside a normal reply and once as an HTTP status. The second row requests
// the user's record because, for other paths, a status of 401 first leads to a check, which the
// next test covers.
test.each([
  ['the reply contains the code 401', 'x', { success: false, code: 401, msg: '未登录' }, '未登录'],
  ['a gateway replies with the HTTP status 401', paths.user.getUserInfo, 401, '您的账号信息已失效，请登录'],
])(
  'if the session is refused, the caller gets a reply, and "确定" leads to the login page: %s',
  async (_, path, reply, text) => {
    const onEnd = jest.fn();
    setSessionHandlers({ onEnd });
    AsyncStorage.setItem('token_id', 'old');
    mockPlatform({ [path]: reply });
    expect(await fetchPost(path)).toMatchObject({ success: false, code: 401, msg: text });
    expect(dialog).toMatchObject({ isVisible: true, title: '异常警告', text: '您的账号信息已失效，请登录' });
    // The user's data stays until the user confirms the dialog.
    expect(onEnd).not.toHaveBeenCalled();

    // A sheet that the page has opened would cover the login page.
    const selectedDate = DataModule.selectDate({
      format: 'yyyy-MM-dd',
      title: '',
      themeColor: '',
      showFocusDateInfo: 0,
    });
    // The stored token is still the refused one, so `okFn` ends the session instead of reloading.
    // This also closes the date sheet, whose promise then resolves with undefined.
    dialog?.okFn?.();
    expect(await selectedDate).toBeUndefined();
    expect(onEnd).toHaveBeenCalledTimes(1);
    expect(navigations).toEqual([{ routeName: 'LoginView', routerFrom: 'Error', isReset: true }]);
  },
);

// A 401 for one path does not prove that the session is over. It counts as expired only if the
// user's record is refused as well; otherwise the requests fail like those with any other HTTP
// error.
test.each([
  ['this request is refused too, so the session has ended', 401, true],
  ['the record loads, so the session continues', { data: {} }, false],
  ['no reply arrives, so the session continues', new Error('Network Error'), false],
])(
  "after the HTTP status 401, the app requests the user's record to check the session: %s",
  async (_, userReply, hasEnded) => {
    AsyncStorage.setItem('token_id', 'old');
    const { requests } = mockPlatform({ x: 401, y: 401, [paths.user.getUserInfo]: userReply });
    const countChecks = () => requests.filter(([path]) => path === paths.user.getUserInfo).length;
    // Both requests start together, so that the second 401 arrives while the check for the first
    // may still be open.
    const results = await Promise.allSettled([fetchGet('x'), fetchPost('y', {}, { changesData: true })]);
    const refusal = { status: 'fulfilled', value: { success: false, code: 401, msg: '您的账号信息已失效，请登录' } };
    const expectedResult = hasEnded ? refusal : { status: 'rejected' };
    expect(results).toMatchObject([expectedResult, expectedResult]);
    expect(toasts).toEqual(hasEnded ? [] : ['请求出错，请稍候重试401', '请求出错，请稍候重试401']);
    // Both refused requests share one request for the user's record.
    expect([countChecks(), Boolean(dialog)]).toEqual([1, hasEnded]);

    // The result of a check is not kept: a 401 that arrives after it has ended starts a new one,
    // so the count rises from 1 to 2.
    await fetchGet('x').catch(() => {});
    expect(countChecks()).toBe(2);
  },
);

test('the HTTP status 401 ends the session, even if the platform has another code for expired sessions', async () => {
  // The type of `expired` is the literal 401, hence the cast. With different numbers, the test
  // shows that the HTTP status is recognised by itself and is translated to the platform's own
  // code in the reply.
  const expiredCode = jest.replaceProperty(replyCodes, 'expired', 4001 as 401);
  AsyncStorage.setItem('token_id', 'old');
  mockPlatform({ [paths.user.getUserInfo]: 401, [paths.cashier.queryPayState]: 401 });
  expect(await fetchGet(paths.user.getUserInfo)).toMatchObject({ success: false, code: 4001 });
  expect(dialog).toMatchObject({ text: '您的账号信息已失效，请登录' });

  const callbacks = { onSessionExpired: jest.fn(), onPaymentStage: () => {}, onChange: () => {} };
  const cashierClient = createCashierRequest({ baseUrl: config.host, token: 'old' }, systemInfo);
  await createSafeClient(cashierClient, callbacks).get(paths.cashier.queryPayState);
  expect(callbacks.onSessionExpired).toHaveBeenCalled();
  expiredCode.restore();
});

test('a late reply to the check of the previous session does not affect the new session', async () => {
  let sendReply = (_: number) => {};
  const lateReply = new Promise<number>((resolve) => (sendReply = resolve));
  AsyncStorage.setItem('token_id', 'old');
  const { requests } = mockPlatform({ x: 401, y: 401, [paths.user.getUserInfo]: () => lateReply });
  const previousRequest = fetchGet('x');
  // The two requests are `x` and the check that its 401 has started. The token changes only now,
  // while that check is still waiting for its reply.
  await waitFor(() => expect(requests).toHaveLength(2));
  AsyncStorage.setItem('token_id', 'new');
  const currentRequest = fetchGet('y').catch(() => 'failed');
  await waitFor(() => expect(requests).toHaveLength(3));
  sendReply(401);
  // The request from the old session ends with an empty message, so there is nothing to show. The
  // one from the new session fails as an ordinary error, and no dialog claims that the session has
  // expired.
  expect([(await previousRequest).msg, await currentRequest, dialog]).toEqual(['', 'failed', undefined]);
});

test("a login in another browser tab survives the end of this tab's session", async () => {
  const [onEnd, reloadWebApp] = [jest.fn(), jest.fn()];
  setSessionHandlers({ onEnd });
  mockHost({ hotUpdate: { reloadWebApp } });
  AsyncStorage.setItem('token_id', 'old');
  mockPlatform({ x: { success: false, code: 401 } });
  await fetchPost('x');
  // Writes past `AsyncStorage`, as a login in another tab would. The inner quotes are there
  // because the value is stored as JSON.
  localStorage.setItem('token_id', '"new"');
  dialog?.okFn?.();
  // `onEnd` must not run here: tabs share `localStorage`, so clearing the user's data would also
  // log out the other tab. Reloading is enough for this tab to take over the new session.
  expect([onEnd.mock.calls.length, reloadWebApp.mock.calls.length, navigations]).toEqual([0, 1, []]);
});

test.each([{ success: false, code: 401 }, { success: false, code: 1001, data: { all_process: [] } }, 401])(
  'a late refusal of a request from the previous session does not affect the new session (%j)',
  async (refusal) => {
    const onCertificationRequired = jest.fn();
    setSessionHandlers({ onCertificationRequired });
    // The new login happens after the request was sent with the old token, but before its refusal
    // arrives.
    const refuseAfterNewLogin = () => {
      AsyncStorage.setItem('token_id', 'new');
      return refusal;
    };
    AsyncStorage.setItem('token_id', 'old');
    mockPlatform({ x: refuseAfterNewLogin });
    // The caller still gets a reply, but its message is empty, so that a page that shows it does
    // not confuse the new user.
    expect((await fetchPost('x')).msg).toBe('');
    expect([dialog, toasts, navigations, onCertificationRequired.mock.calls]).toEqual([undefined, [], [], []]);
  },
);

test('a login that is refused with an HTTP status fails, but is not reported as an expired session', async () => {
  mockPlatform({ [paths.user.loginPwd]: 401 });
  expect(await api.user.loginPwd({ mobile: '13800000001', loginPwd: '123456', terminalCode: 'qvapp' })).toMatchObject({
    success: false,
    isLost: true,
  });
  // Just one error tip and no dialog, as for other HTTP errors: a refused login says nothing about
  // an existing session.
  expect([dialog, toasts]).toEqual([undefined, ['请求出错，请稍候重试401']]);
});

test('opens the certification page if the platform demands certification', async () => {
  const onCertificationRequired = jest.fn();
  setSessionHandlers({ onCertificationRequired });
  const progress = { all_process: ['car'], need_do: [] };
  mockPlatform({ bare: { success: false, code: 1001 }, full: { success: false, code: 1001, data: progress } });
  // Without `data` there are no steps to pass on, so the handler is not called, but the page opens
  // all the same. This request must come first, because the next one does call the handler.
  await fetchGet('bare');
  expect(onCertificationRequired).not.toHaveBeenCalled();
  await fetchGet('full');
  expect(onCertificationRequired).toHaveBeenCalledWith(progress);
  expect(navigations).toEqual([{ routeName: 'CertiProgressGlobal' }, { routeName: 'CertiProgressGlobal' }]);
});

test('with `cancelDuplicated`, only the newer of two identical requests resolves', async () => {
  let sendLateReply = () => {};
  const lateReply = new Promise<object>((resolve) => (sendLateReply = () => resolve({ data: 'reply' })));
  const { requests } = mockPlatform({ search: () => lateReply });
  const resolvedSearches: string[] = [];
  const search = (name: string, body: object) =>
    fetchPost('search', body, { cancelDuplicated: true }).then(() => resolvedSearches.push(name));
  // Not awaited: the promise of a replaced request neither resolves nor rejects, so waiting for it
  // would block the test. `other` has a different body and therefore does not count as a
  // duplicate.
  search('old', { key: 'a' });
  const remainingSearches = [search('new', { key: 'a' }), search('other', { key: 'b' })];
  sendLateReply();
  await Promise.all(remainingSearches);
  expect(resolvedSearches.sort()).toEqual(['new', 'other']);
  expect(toasts).toEqual([]);
  // Not an exact number, because the replaced request may be cancelled before or after it reaches
  // the platform.
  expect(requests.length).toBeGreaterThan(1);
});

test("writes a failed request to the phone's log, but without its query", async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  mockPlatform({ x: 502 });
  // `fetchPostUrl` puts the fields into the address, so logging the full address would write the
  // phone number to the log.
  await expect(fetchPostUrl('x', { mobile: '13800000001' })).rejects.toThrow();
  expect(warn.mock.calls).toEqual([['No reply to post https://platform/x: Request failed with status code 502']]);
  warn.mockRestore();
});

test('encodes the fields in the query, and sends them unchanged in the body', async () => {
  mockPlatform({ x: {} });
  await fetchPostUrl('x', { page: 1, name: '沪A&B=1' });
  // Without the encoding, the `&` and `=` inside the name would make `B=1` look like a separate
  // parameter.
  expect(lastRequest.url).toBe('https://platform/x?page=1&name=%E6%B2%AAA%26B%3D1');
  expect(JSON.parse(lastRequest.data as string)).toEqual({ page: 1, name: '沪A&B=1' });
});

test('an upload without a reply eventually fails, so that the app is not blocked forever', async () => {
  jest.useFakeTimers();
  mockHost({ filePart: async () => new File([], 'image.png') });
  mockPlatform({ [`${paths.files.upload}upload`]: () => new Promise<never>(() => {}) });
  // The expectation is attached before the clock moves. Otherwise the upload would reject while
  // nothing handles it yet.
  const rejection = expect(uploadImage('upload', 'blob:1')).rejects.toThrow();
  await jest.advanceTimersByTimeAsync(180_000);
  await rejection;
  jest.useRealTimers();
});

test("uploads a video with its file type and the user's id", async () => {
  AsyncStorage.setItem('user_info', { userId: 'U1' });
  const file = new File(['video'], 'video.mp4');
  const fileNames: string[] = [];
  // The comma expression notes the requested file name and then returns the file.
  mockHost({ filePart: (_path: string, name: string) => (fileNames.push(name), file) });
  // The spy only records the call and passes it on, so the mocked platform still answers.
  const post = jest.spyOn(axios, 'post');
  mockPlatform({ [`${paths.files.upload}upload`]: { data: { localId: '42' } } });

  expect(await uploadVideo('upload?dirName=app', undefined, 'blob:1')).toMatchObject({ data: { localId: '42' } });
  expect(fileNames).toEqual(['video.mp4']);
  const [url, body, request] = post.mock.calls[0];
  expect(url).toBe('https://platform/filereso-api/oss/file/upload?dirName=app');
  expect((body as FormData).get('file')).toBeInstanceOf(File);
  // `toEqual` allows no further headers, so the user's id is the only one that the upload passes
  // to axios.
  expect(request?.headers).toEqual({ 'Current-User-Id': 'U1' });
  post.mockRestore();
});
