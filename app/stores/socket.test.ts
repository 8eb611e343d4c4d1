/*
 * Runs the stores against a fake WebSocket and a mocked platform, and checks what incoming
 * messages do to counters, lists, speech and requests. `connect` fills `userStore`, starts the
 * session and waits until the mock socket has a subscription. The tests then push frames with
 * `deliver` and read the stores, `requests` or `spokenTexts`. The stores are shared between the
 * tests, so each session is ended afterwards. Tests that need fake timers switch them on after
 * connecting.
 */
import { TextDecoder, TextEncoder } from 'node:util';

import { act, waitFor } from '@testing-library/react';

import { mockHost } from '@/app/host';
import { msg, withPageLock } from '@/app/navigation';
import { mockPlatform, paths } from '@/test';

import { endSession, store } from '.';

// Browsers and phones have these, but jsdom does not.
Object.assign(globalThis, { TextDecoder, TextEncoder });

const { messageCenterStore, socketStore, userStore } = store;

/** A company that the user belongs to. It has no id, so that no to-dos are requested. */
const enterprise = { list: [{}] };

/** The platform's end of a message socket. It accepts every connection and remembers the topic of its subscription. */
class MockSocket extends EventTarget {
  /**
   * Holds closed sockets too, so its length is the number of connections opened since the test
   * began, while `openSockets` leaves out those that are still connecting or closed.
   */
  static instances: MockSocket[] = [];
  static get openSockets() {
    return MockSocket.instances.filter(({ readyState }) => readyState === 1);
  }
  readyState = 0;
  topic = '';
  subscriptionId = '';
  onopen?: () => void;
  onmessage?: (event: { data: string }) => void;
  onclose?: (event: object) => void;

  constructor(readonly url: string) {
    super();
    MockSocket.instances.push(this);
    // Opening waits for a timer because the client can assign `onopen` only after the constructor
    // has returned. Opened at once, the socket would find no handler and the client would never
    // send CONNECT.
    setTimeout(() => {
      this.readyState = 1;
      this.onopen?.();
    });
  }
  /**
   * STOMP ends each frame with a NUL character. The timer lets `send` return before the answer
   * arrives, as on a network.
   */
  private sendFrame(frame: string) {
    setTimeout(() => this.onmessage?.({ data: `${frame}\0` }));
  }
  send(frame: string) {
    // With the `m` flag, `^` and `$` match at every line, so the header line `id:sub-0` yields
    // `sub-0`. A missing header yields an empty string.
    const getField = (name: string) => new RegExp(`^${name}:(.*)$`, 'm').exec(frame)?.[1] ?? '';
    if (frame.startsWith('CONNECT')) this.sendFrame('CONNECTED\nversion:1.2\n\n');
    // A subscription gets no answer. The recorded topic is the sign that `connect` waits for, and
    // the id is needed later to address messages to this subscription.
    if (frame.startsWith('SUBSCRIBE')) [this.topic, this.subscriptionId] = [getField('destination'), getField('id')];
    // A STOMP client may wait for the receipt it asked for before it closes the socket, so the id
    // must be the one it sent.
    if (frame.startsWith('DISCONNECT')) this.sendFrame(`RECEIPT\nreceipt-id:${getField('receipt')}\n\n`);
  }
  /**
   * The state changes before the handler runs, so code called from `onclose` already sees a closed
   * socket.
   */
  close() {
    this.readyState = 3;
    this.onclose?.({ code: 1000 });
  }
  /**
   * Calls the handler directly, without a timer, so a test can check the stores on the next line.
   * It ignores `readyState`, which lets a test deliver to a socket after its session has ended.
   */
  deliver(body: string) {
    this.onmessage?.({ data: `MESSAGE\nsubscription:${this.subscriptionId}\nmessage-id:1\n\n${body}\0` });
  }
}

const groupsPath = `${paths.message.getMessageGroup}U1`;
// eslint-disable-next-line no-restricted-syntax -- this checks the topic itself
const topicPrefix = '/qvor-api/system-message/qvor-platform/U1';
const originalWebSocket = globalThis.WebSocket;
let spokenTexts: string[];

beforeEach(() => {
  globalThis.WebSocket = MockSocket as unknown as typeof WebSocket;
  MockSocket.instances = [];
  spokenTexts = [];
  mockHost({ DataModule: { playText: async (text) => void spokenTexts.push(text) } });
});
afterEach(() => {
  endSession();
  globalThis.WebSocket = originalWebSocket;
});

function mockReplies() {
  return mockPlatform({
    [paths.basicdata.getKeysByCode]: { data: { keys: 'https://platform/socket' } },
    [groupsPath]: { data: [] },
    [paths.message.costVerifyNotice]: { data: [{ alterMessage: '3条待核销' }] },
  });
}

/**
 * Returns the oldest open socket, while the wait looks at the newest. On a second call the
 * previous identity's socket may still be open and satisfy the wait, so the caller has to wait for
 * the new topic itself.
 */
async function connect(role: string, modCode: string) {
  const platform = mockReplies();
  Object.assign(userStore, { tokenId: 'T', userBaseInfo: { userId: 'U1' }, role, modCode, enterpriseInfo: enterprise });
  store.loadIdentityData();
  await waitFor(() => expect(MockSocket.openSockets.at(-1)?.topic).toContain(topicPrefix));
  return { socket: MockSocket.openSockets[0], ...platform };
}

/**
 * The id tells cargo sources apart and is also part of the text, so `spokenTexts` shows which
 * message was read aloud.
 */
const createMessage = (BusinessType: string, id = '7') =>
  JSON.stringify({ message: { content: `新货源${id}`, extraMap: { BusinessType, id } } });

test.each([
  [
    'a driver is notified of cargo sources for drivers',
    'qyyh',
    'servicedesk',
    'sourceNotice',
    'driver',
    { isNewDriverSource: true },
  ],
  [
    'a company is not notified of cargo sources for drivers',
    'qyyg',
    'servicedesk',
    'sourceNotice',
    'enterprise',
    { isNewDriverSource: false },
  ],
  [
    'a company is notified of cargo sources for companies',
    'qyyg',
    'servicedesk',
    'orderSoure',
    'enterprise',
    { isNewEntSource: true },
  ],
  [
    'company staff with a role type are notified of cargo sources for companies',
    'dispatch',
    'businessPlat', // left over from an earlier identity
    'orderSoure',
    'enterprise',
    { isNewEntSource: true },
  ],
  [
    'for users of a partner company (合作企业), the topic ends with the user id, without a name such as `enterprise`',
    'qyyg',
    'businessPlat',
    'orderSoure',
    '',
    { isNewEntSource: false },
  ],
  [
    'a cost notice reloads the cost notices',
    'qyyg',
    'cargoOwner',
    'verifyNotice',
    'consignor',
    { msgTipInfo: [{ alterMessage: '3条待核销' }] },
  ],
])('messages on the socket: %s', async (_, role, modCode, type, expectedClient, expected) => {
  const { socket, requests } = await connect(role, modCode);
  expect(socket).toMatchObject({ url: 'wss://platform/socket', topic: topicPrefix + expectedClient });
  // Starting the session has already requested the message groups. Only requests after this point
  // can be due to the message.
  const countBefore = requests.length;
  jest.useFakeTimers();
  socket.deliver(createMessage(type));
  await waitFor(() => expect(messageCenterStore).toMatchObject(expected));
  await waitFor(() => expect(requests.slice(countBefore).some(([path]) => path === groupsPath)).toBe(true));
});

test('lists each new cargo source once, and reads the messages about it aloud', async () => {
  const { socket } = await connect('qyyg', 'servicedesk');
  jest.useFakeTimers();
  // A body that can't be parsed must neither throw nor add an entry. The two valid messages share
  // id 7, so they make one entry but are both spoken.
  socket.deliver('not JSON');
  socket.deliver(createMessage('orderSoure'));
  socket.deliver(createMessage('orderSoure'));
  expect(messageCenterStore.sourceNumberList).toHaveLength(1);
  jest.advanceTimersByTime(1100);
  expect(spokenTexts).toEqual(['新货源7', '新货源7']);
  // A message is not read aloud if a message about a different cargo source follows immediately.
  for (const id of ['8', '9', '8']) socket.deliver(createMessage('orderSoure', id));
  jest.advanceTimersByTime(1100);
  // The first two texts are from the messages above. Of 8, 9, 8, the first is followed by 9 and
  // the second by 8, so only the last is spoken.
  expect(spokenTexts.slice(2)).toEqual(['新货源8']);
});

test('counts messages that were sent while there was no connection', async () => {
  const identityPath = paths.passport.listModSysByUserId;
  jest.spyOn(Math, 'random').mockReturnValue(0); // reconnects as soon as possible
  const { requests } = await connect('qyyg', 'servicedesk');
  const countRequests = (requestPath: string) => requests.filter(([path]) => path === requestPath).length;
  // The messages were already requested when the session started, but another one may have been sent before there was a
  // connection.
  await waitFor(() => expect(countRequests(groupsPath)).toBe(2));
  // The socket reconnects automatically, or when the user returns to the app.
  for (const reconnect of [() => {}, socketStore.reconnectSocket]) {
    // The count is taken again in each round, so each reconnection must reload the groups exactly
    // once. The first round calls an empty function and thus relies on the automatic reconnection.
    const countBefore = countRequests(groupsPath);
    MockSocket.openSockets[0].close();
    reconnect();
    await waitFor(() => expect(MockSocket.openSockets[0]?.topic).toContain(topicPrefix));
    await waitFor(() => expect(countRequests(groupsPath)).toBe(countBefore + 1));
  }
  expect(countRequests(identityPath)).toBe(0);

  // Any message may mean that a company has accepted the user.
  userStore.setEnterpriseInfo();
  const joinedIdentity = { modSysTree: [], enterpriseInfo: enterprise, type: 'qyyg', platform: 'servicedesk' };
  mockPlatform({ [identityPath]: { data: joinedIdentity }, [paths.passport.getButtonByClientCode]: { data: [] } });
  // The body has no type or content, yet it must be enough to load the identity again.
  MockSocket.openSockets[0].deliver('{}');
  await waitFor(() => expect(userStore.hasEnterprise).toBe(true));
});

test('twenty messages at once cause only a few requests', async () => {
  const { socket, requests } = await connect('qyyg', 'servicedesk');
  const noticesPath = paths.message.costVerifyNotice;
  const toasts: unknown[] = [];
  msg.on('app:tip', (toast) => toasts.push(toast));
  let messageCount = 0;
  // Evaluated for each request: it fails until the twentieth message has been sent, then reports
  // the current count. A total of 20 therefore proves that a request followed the last message.
  const getReply = () => (messageCount < 20 ? new Error('Network Error') : { data: [{ notReadCount: messageCount }] });
  mockPlatform({ [groupsPath]: getReply, [noticesPath]: getReply });
  jest.useFakeTimers();
  jest.setSystemTime(Date.now() + 60_000);
  const receiveMessage = async () => {
    messageCount++;
    socket.deliver(createMessage('verifyNotice'));
    await jest.advanceTimersByTimeAsync(10);
  };

  // Emptied in place, because the mock keeps adding to this same array.
  requests.length = 0;
  while (messageCount < 20) await receiveMessage();
  await jest.advanceTimersByTimeAsync(1000);
  expect(toasts).toEqual([]);
  // A cost notice reloads both the groups and the notices, so twenty messages handled one by one
  // would cause 40 requests.
  expect(requests.length).toBeLessThan(8);
  expect(messageCenterStore.allCountNotReadMessage).toBe(20);
  expect(messageCenterStore.getMsgTip).toEqual([{ notReadCount: 20 }]);

  // Android doesn't run timers while the app is in the background, but the number on the app's icon must still
  // increase.
  for (const count of [21, 22]) {
    // Moves the clock without running timers. Only 10 ms of timers run afterwards, so the new
    // count can't depend on a longer delay.
    jest.setSystemTime(Date.now() + 60_000);
    await receiveMessage();
    expect(messageCenterStore.allCountNotReadMessage).toBe(count);
  }
});

test('reconnects only once, no matter how often the lost connection is noticed', async () => {
  const { socket } = await connect('qyyh', 'servicedesk');
  socketStore.reconnectSocket(); // the connection is not lost yet
  socket.close();
  socketStore.reconnectSocket();
  socketStore.reconnectSocket();
  await waitFor(() => expect(MockSocket.openSockets).toHaveLength(1));
  // Gives a surplus reconnection time to appear. The two instances expected below are the lost
  // socket and its one replacement.
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(MockSocket.instances).toHaveLength(2);
});

test('messages still arrive after the user has cancelled the task that connects the socket', async () => {
  mockReplies();
  // The promise runs its callback at once, so this placeholder is replaced before anything can
  // call it.
  let sendReply = () => {};
  const lateReply = new Promise<object>(
    (resolve) => (sendReply = () => resolve({ data: { keys: 'https://platform/socket' } })),
  );
  const { requests } = mockPlatform({ [paths.basicdata.getKeysByCode]: () => lateReply });
  let controller = new AbortController();
  msg.on('app:taskStarted', (task) => (controller = task.controller));
  Object.assign(userStore, { userBaseInfo: { userId: 'U1' }, tokenId: 'T1' });
  // Not awaited, so that the task can be cancelled while the reply with the socket's address is
  // still held back.
  void withPageLock(async () => store.loadIdentityData());
  await waitFor(() => expect(requests.map(([path]) => path)).toContain(paths.basicdata.getKeysByCode));
  controller.abort();
  sendReply();
  await waitFor(() => expect(MockSocket.openSockets).toHaveLength(1));
});

test("after switching identity, the user gets the new identity's messages; after logging out, nothing is read aloud", async () => {
  const { socket } = await connect('qyyh', 'servicedesk');
  await connect('qyyg', 'cargoOwner');
  await waitFor(() =>
    expect(MockSocket.openSockets.map((openSocket) => openSocket.topic)).toEqual([`${topicPrefix}consignor`]),
  );

  const [currentSocket] = MockSocket.openSockets;
  // Switched on before the delivery, so that the speech is still pending when the session ends.
  jest.useFakeTimers();
  currentSocket.deliver(createMessage('orderSoure', '8'));
  endSession();
  // Frames that arrive late, on the earlier identity's socket or the current one, must have no
  // effect either.
  for (const openedSocket of [socket, currentSocket]) openedSocket.deliver(createMessage('orderSoure', '9'));
  jest.advanceTimersByTime(2000);
  expect(spokenTexts).toEqual([]);
  expect(messageCenterStore.sourceNumberList).toEqual([]);
  socketStore.reconnectSocket();
  expect(socketStore.stompClient).toBeUndefined();
});
