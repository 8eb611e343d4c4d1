/*
 * Checks a running sandbox from the outside, over HTTP and, for pushed messages, over a STOMP
 * socket. `beforeEach` starts a server and `afterEach` closes whichever one `sandbox` holds by
 * then, so a test that needs other options closes the current server and assigns a new one. Most
 * tests log in one or more phones, change data through them and look at the effect. Failures
 * usually arrive with HTTP status 200, so `success` and `code` in the body tell them apart.
 */
import { mkdtempSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { Client } from '@stomp/stompjs';
import { WebSocket } from 'ws';

import { lists } from '../app/api/tables/lists';
import { paths } from '../test/paths';

import { type Sandbox, startSandbox } from '.';
import { accounts, loginPassword, smsCode } from './accounts';

type Reply = { success: boolean; code: number; msg: string; data: never };

/**
 * Tests may replace this server. Phones read `sandbox.url` for each request, so a phone that was
 * created before a restart reaches the new server with its old headers.
 */
let sandbox: Sandbox;
// In a new clone, the first start also compiles the whole sandbox.
beforeEach(async () => void (sandbox = await startSandbox()), 60_000);
afterEach(() => sandbox.close());

/** Returns a phone that requests services by path and keeps its session, as the app does. */
function createPhone() {
  // `logIn` and `selectIdentity` change this object, and later requests of the same phone send the
  // result. An `init` with its own `headers` would replace the whole object, including the
  // session.
  const headers: Record<string, string> = { 'Content-Type': 'application/json' };
  const sendRequest = async (path: string, init: RequestInit = {}): Promise<Reply> =>
    (await fetch(`${sandbox.url}/${path}`, { headers, ...init })).json();
  const get = (path: string) => sendRequest(path);
  const post = (path: string, body: object = {}) => sendRequest(path, { method: 'POST', body: JSON.stringify(body) });

  return {
    get,
    post,
    // Stores the token first, because the server finds the session by this header, and then
    // selects an identity with an empty type and code. It calls `this.selectIdentity`, so it only
    // works as a method of the phone.
    async logIn(mobile: string) {
      const { data } = await post(paths.user.smsLogin, { mobile, code: smsCode });
      headers['X-Auth-Token'] = data;
      return this.selectIdentity('', '');
    },
    async selectIdentity(type: string, modCode: string) {
      const reply = await post(paths.passport.listModSysByUserId, { type, modCode });
      const identity = reply.data as { type: string; enterpriseInfo: { enterpriseId?: string; entName?: string } };
      headers.enterpriseId = identity.enterpriseInfo.enterpriseId ?? '';
      return identity;
    },
  };
}

test('the version service returns the address that the request was sent to, even through two proxies', async () => {
  const loadAddress = async (headers: Record<string, string> = {}) => {
    const url = `${sandbox.url}/setting/versionConfig/getVersionConfig`;
    return ((await (await fetch(url, { method: 'POST', headers })).json()) as Reply).data;
  };
  expect(await loadAddress()).toBe(`${sandbox.url}/`);
  // Both lists start with the value that counts: `https,http` gives `https`, and the host is cut
  // at the first comma. The `Host` header that `fetch` sends is ignored here.
  const proxyHeaders = { 'X-Forwarded-Host': 'tarnvik.example.com, proxy', 'X-Forwarded-Proto': 'https,http' };
  expect(await loadAddress(proxyHeaders)).toBe('https://tarnvik.example.com/');
});

// Each row holds the end of the test's name, the path, the body and the expected `code`. The third
// row gets 401 because its phone never logs in.
test.each([
  ['a wrong SMS code', paths.user.smsLogin, { mobile: accounts.driver.mobile, code: '0000' }, 500],
  ['a wrong password', paths.user.loginPwd, { mobile: accounts.driver.mobile, loginPwd: `${loginPassword}x` }, 500],
  ['a request without a session', paths.user.updateNickName, { nickName: '老李' }, 401],
  ['a method without a handler', `${paths.user.getUserInfo}NoMore`, {}, 404],
])('refuses %s with a message', async (_, path, body, code) => {
  const reply = await createPhone().post(path, body);
  expect(reply).toMatchObject({ success: false, code, msg: expect.stringMatching(/.+/) });
});

test('after a restart, users have the same identity as before, unless they have logged out', async () => {
  const sessionsPath = join(mkdtempSync(join(tmpdir(), 'sandbox-')), 'sessions.json');
  // Closes the running server before it starts the next one with the same file. The first call
  // only switches from the server of `beforeEach`, which had no `sessionsPath`; the second call is
  // the actual restart.
  async function restart() {
    await sandbox.close();
    sandbox = await startSandbox({ sessionsPath });
  }
  await restart();
  const [driver, dispatcher, newUser] = [createPhone(), createPhone(), createPhone()];
  await driver.logIn(accounts.driver.mobile);
  await dispatcher.logIn(accounts.enterprise.mobile);
  await newUser.logIn('13912345678');
  const loadPermissions = () => dispatcher.get(paths.passport.getButtonByClientCode);
  const permissions = await loadPermissions();
  await driver.post(paths.user.logout);

  await restart();
  await createPhone().logIn('13987654321'); // gets the id that the other new user had
  expect(await loadPermissions()).toEqual(permissions);
  // The driver's session ended with the logout. The new user's must not survive the restart,
  // because its id now belongs to someone else, and the old token would otherwise open that
  // account.
  for (const phone of [driver, newUser]) expect(await phone.get(paths.user.getUserInfo)).toMatchObject({ code: 401 });
});

test('users can log in even if the sessions cannot be saved', async () => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  await sandbox.close();
  // This path treats the test file as a directory, so saving fails whatever the permissions are.
  sandbox = await startSandbox({ sessionsPath: join(__filename, 'sessions.json') });
  const phone = createPhone();
  await phone.logIn(accounts.driver.mobile);
  expect(await phone.get(paths.user.getUserInfo)).toMatchObject({ success: true });
  expect(warn).toHaveBeenCalled();
  warn.mockRestore();
});

test('sends null for empty values, and for fields that a row lacks but other rows of the list have', async () => {
  const dispatcher = createPhone();
  await dispatcher.logIn(accounts.enterprise.mobile);
  const { data } = await dispatcher.get(`${lists.supply.pageReport.url}?auditStatus=1`);
  // Arrays in `toMatchObject` must have the same length, so there are exactly two rows. A field
  // that was left out would be undefined and wouldn't match null, while `expect.anything()`
  // matches neither of them.
  expect(data).toMatchObject({
    list: [
      { trailerNo: '云A3127挂', pictures: null, reason: null },
      { trailerNo: null, pictures: expect.anything(), reason: expect.anything() },
    ],
  });
});

test('a newcomer applies, is approved by the dispatcher, and leaves again', async () => {
  const newcomer = createPhone();
  const dispatcher = createPhone();
  expect((await newcomer.logIn(accounts.newcomer.mobile)).type).toBeNull();
  const { entName } = (await dispatcher.logIn(accounts.enterprise.mobile)).enterpriseInfo;

  const searchEnterprise = async () =>
    (await newcomer.get(`${paths.user.listEnterpriseByName}?entName=${encodeURIComponent(entName!)}`)).data;
  const [{ enterpriseId, state }] = (await searchEnterprise()) as { enterpriseId: string; state: number }[];
  expect(state).toBe(1);
  await newcomer.post(paths.user.registerEnterpriseStaff, { enterpriseId, name: accounts.newcomer.name });
  expect(await searchEnterprise()).toMatchObject([{ state: 2 }]);

  const todosReply = await dispatcher.get(`${lists.message.pageTodo.url}?todoType=4&pageNo=1&pageSize=10`);
  const [{ dealId, content }] = (todosReply.data as { list: { dealId: string; content: string }[] }).list;
  expect(content).toContain(accounts.newcomer.name);
  // The newcomer's own attempt must fail and also leave the application open, because the
  // dispatcher approves the same id next.
  expect((await newcomer.post(paths.user.passApply, { id: dealId })).success).toBe(false);
  expect((await dispatcher.post(paths.user.passApply, { id: dealId })).success).toBe(true);

  expect((await newcomer.selectIdentity('qyyg', 'servicedesk')).enterpriseInfo.entName).toBe(entName);
  await newcomer.post(paths.user.quitEnterprise, { enterpriseId, type: 'qyyg' });
  expect((await newcomer.selectIdentity('qyyg', 'servicedesk')).enterpriseInfo.entName).toBeUndefined();
});

test('an uploaded video can be loaded as a whole or in parts', async () => {
  // These 30 bytes have `ftyp` at offset 4, which is how the sandbox recognizes an MP4 video, and
  // end in `data` for the partial request below.
  const bytes = Buffer.from('....ftypmp42 and then the data');
  const form = new FormData();
  form.append('file', new Blob([bytes], { type: 'multipart/form-data' }), 'video.mp4');
  // Calls `fetch` directly, so that it sets the multipart content type with its boundary. A phone
  // would send its JSON header instead, and the server couldn't read the form.
  const uploadResponse = await fetch(`${sandbox.url}/${paths.files.upload}upload?dirName=app`, {
    method: 'POST',
    body: form,
  });
  const { data } = (await uploadResponse.json()) as { data: { localId: string } };

  const url = `${sandbox.url}/${paths.files.view}${data.localId}`;
  const fullResponse = await fetch(`${url}&x-oss-process=image/resize,h_100`);
  expect(fullResponse.headers.get('content-type')).toBe('video/mp4');
  expect(Buffer.from(await fullResponse.arrayBuffer())).toEqual(bytes);

  // `bytes=-4` asks for the last four bytes. The range starts at 30 - 4 = 26 and ends at 29, so
  // the header is `bytes 26-29/30`.
  const partialResponse = await fetch(url, { headers: { Range: 'bytes=-4' } });
  expect([partialResponse.status, partialResponse.headers.get('content-range'), await partialResponse.text()]).toEqual([
    206,
    `bytes ${bytes.length - 4}-${bytes.length - 1}/${bytes.length}`,
    'data',
  ]);
});

test("a pushed message reaches the recipient's socket, and counts as unread until it is read", async () => {
  const driver = createPhone();
  await driver.logIn(accounts.driver.mobile);
  const { userId } = (await driver.get(paths.user.getUserInfo)).data as { userId: string };
  const groupsUrl = `${paths.message.getMessageGroup}${userId}?businessClient=driver`;
  const loadUnreadCount = async () =>
    ((await driver.get(groupsUrl)).data as { groupCode: string; notReadCount: number }[]).find(
      ({ groupCode }) => groupCode === 'soure',
    )?.notReadCount;

  const { data } = await driver.get(`${paths.basicdata.getKeysByCode}?code=webscoket_url`);
  const client = new Client({ webSocketFactory: () => new WebSocket((data as { keys: string }).keys) });
  const messageBodyPromise = new Promise<string>((resolve) => {
    // The message is only pushed after the server has confirmed the subscription with a receipt.
    // Without this wait, it could be sent while nobody is subscribed, and the promise would never
    // resolve. This callback must be set before `activate` is called.
    client.onConnect = () => {
      const topicPrefix = '/qvor-api/system-message/qvor-platform/';
      client.subscribe(`${topicPrefix}${userId}driver`, ({ body }) => resolve(body), { receipt: 'listening' });
      client.watchForReceipt('listening', () => {
        void createPhone().post('sandbox/push', {
          mobile: accounts.driver.mobile,
          content: '有新货源',
          extra: { id: '7' },
        });
      });
    };
  });
  client.activate();
  expect(JSON.parse(await messageBodyPromise)).toEqual({ message: { content: '有新货源', extraMap: { id: '7' } } });
  // Stops the client from connecting again when the sandbox closes.
  await client.deactivate();

  expect(await loadUnreadCount()).toBe(1);
  await driver.post(paths.message.batchReadMessagee, { source: 'soure' });
  expect(await loadUnreadCount()).toBe(0);
});

test('each place of an order has its own id, including one that was added later', async () => {
  const dispatcher = createPhone();
  await dispatcher.logIn(accounts.enterprise.mobile);
  const order = { goodsTypeName: '水泥', weight: '32', loadAddress: [{ id: '' }], unLoadAddress: [{ id: '' }] };
  const { id: orderId } = (await dispatcher.post(paths.salesman.createOrder, order)).data as { id: string };
  type Order = { loadAddress: { id: string }[]; unLoadAddress: { id: string }[] };
  const loadOrder = async () =>
    (await dispatcher.get(`${paths.dispatch.getContactOrderDetail}?orderId=${orderId}`)).data as Order;

  const originalOrder = await loadOrder();
  const loadAddress = [...originalOrder.loadAddress, { id: '' }];
  await dispatcher.post(paths.dispatch.updateContactOrder, { ...originalOrder, orderId, loadAddress });
  const changedOrder = await loadOrder();
  // The empty object matches any place, so this checks that the old places kept their fields,
  // including the ids, and that one place was added at the end.
  expect(changedOrder).toMatchObject({ ...originalOrder, loadAddress: [...originalOrder.loadAddress, {}] });
  const ids = [...changedOrder.loadAddress, ...changedOrder.unLoadAddress].map(({ id }) => id);
  // Two loading places and one unloading place make three ids. A missing id is filtered out and a
  // duplicate collapses in the set, so either gives a size below 3.
  expect(new Set(ids.filter(Boolean)).size).toBe(3);
});

test('an address that the sandbox does not know gets a position on the map, and the search finds known places nearby', async () => {
  const dispatcher = createPhone();
  await dispatcher.logIn(accounts.enterprise.mobile);
  const createPlace = (district: string) => ({ district, lat: '', lgt: '', addressDetails: '某路1号' });
  const order = {
    loadAddress: [createPlace('官渡区')],
    unLoadAddress: [createPlace('东城区')],
    goodsTypeName: '水泥',
    weight: '32',
  };
  const { id: orderId } = (await dispatcher.post(paths.salesman.createOrder, order)).data as { id: string };
  const driver = [{ id: '10001', name: '李建国' }];
  await dispatcher.post(paths.dispatch.createTransportOrder, { orderId, carNo: ['云AD5821'], driver, weight: '32' });
  const { data } = await dispatcher.post(lists.supply.pageWayBillAndStatisticsAll.url);
  const [{ transportId }] = (data as { pageInfo: { list: { transportId: string }[] } }).pageInfo.list;
  const pointsReply = await dispatcher.get(`${paths.supply.getWaybillAddress}?transportId=${transportId}`);
  // `toEqual` requires exactly two points, with the loading place first. Its latitude must be
  // 25.03, while the other place only needs some number instead of null or a string.
  expect(pointsReply.data).toEqual([25.03, expect.any(Number)].map((lat) => expect.objectContaining({ lat })));

  const searchPlaces = (address: string) =>
    dispatcher.get(`sandbox/places/v3/place/text?keywords=${encodeURIComponent(address)}`);
  expect(await searchPlaces('云南省昆明市西山区某路1号')).toMatchObject({ pois: [{ adname: '西山区' }] });
  expect(await searchPlaces('云南省大理白族自治州宾川县某路1号')).toMatchObject({ pois: [{ adname: '大理市' }, {}] });
});

test('a driver has no pending application after one of two is approved, or after leaving the company', async () => {
  const [driver, dispatcher] = [createPhone(), createPhone()];
  await driver.logIn(accounts.driverIdle.mobile);
  await driver.selectIdentity('qyyh', 'servicedesk');
  await dispatcher.logIn(accounts.enterprise.mobile);
  const documents = { driverLicencePhotoFrontId: 'document_1', frontPhotoId: 'document_2', enterpriseId: '2001' };
  const submitDocuments = () => driver.post(paths.supply.driverCer, documents);
  const loadApplication = async () => (await driver.get(paths.fleet.checkApply)).data;
  // Two applications are now open at once. Approving one must also settle the other, or
  // `loadApplication` would still find it.
  await submitDocuments();
  await submitDocuments();
  expect(await loadApplication()).toMatchObject({ state: 1 });
  const { list } = (await dispatcher.post(lists.fleet.pageDriverAuditing.url)).data as { list: { id: string }[] };
  await dispatcher.post(paths.fleet.adopt, { id: list[0].id });
  expect(await loadApplication()).toBeNull();

  // Applies once more after the approval, so that leaving has an open application to remove.
  await submitDocuments();
  expect(await loadApplication()).toMatchObject({ state: 1 });
  await driver.post(paths.fleet.quitEnterprise, { enterpriseId: '2001' });
  expect(await loadApplication()).toBeNull();
});

test('the staff of a fuel station get their own station first, even if the phone reports that another one is closer', async () => {
  const attendant = createPhone();
  await attendant.logIn(accounts.station.mobile);
  const { data } = await attendant.get(`${paths.oil.pageSite}?lat=25.05&lgt=101.58`);
  expect((data as { records: object[] }).records).toMatchObject([{ siteName: '西山加油站' }, {}]);
});

test('a corrected contract replaces the wrong one, but not the contract of another vehicle', async () => {
  const owner = createPhone();
  await owner.logIn(accounts.carOwner.mobile);
  const list = [{ templateClauseName: '每月管理费', templateClauseValue: '300' }];
  // The third submission corrects the first. If it were added instead, four contracts would be
  // listed; if it replaced contracts regardless of `bizId`, the one of the other vehicle would be
  // gone.
  for (const bizId of ['4001', '4002', '4001']) {
    await owner.post(paths.contract.perfectCarAppContractClause, { bizId, list });
  }
  const { data } = await owner.get(`${lists.contract.pageFindMyContracts.url}?state=4`);
  expect((data as { records: { contractName: string }[] }).records.map(({ contractName }) => contractName)).toEqual([
    '车辆加盟合同（云AD5821）',
    '车辆加盟合同（云AF9036）',
    '车辆加盟补充协议',
  ]);
});
