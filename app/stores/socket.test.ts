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
const member = { list: [{}] };

/** The platform's end of a message socket. It accepts every connection and remembers the topic of its subscription. */
class Line extends EventTarget {
  static all: Line[] = [];
  static get open() {
    return Line.all.filter(({ readyState }) => readyState === 1);
  }
  readyState = 0;
  topic = '';
  subscription = '';
  onopen?: () => void;
  onmessage?: (event: { data: string }) => void;
  onclose?: (event: object) => void;

  constructor(readonly address: string) {
    super();
    Line.all.push(this);
    setTimeout(() => {
      this.readyState = 1;
      this.onopen?.();
    });
  }
  private answer(frame: string) {
    setTimeout(() => this.onmessage?.({ data: `${frame}\0` }));
  }
  send(frame: string) {
    const field = (name: string) => new RegExp(`^${name}:(.*)$`, 'm').exec(frame)?.[1] ?? '';
    if (frame.startsWith('CONNECT')) this.answer('CONNECTED\nversion:1.2\n\n');
    if (frame.startsWith('SUBSCRIBE')) [this.topic, this.subscription] = [field('destination'), field('id')];
    if (frame.startsWith('DISCONNECT')) this.answer(`RECEIPT\nreceipt-id:${field('receipt')}\n\n`);
  }
  close() {
    this.readyState = 3;
    this.onclose?.({ code: 1000 });
  }
  deliver(body: string) {
    this.onmessage?.({ data: `MESSAGE\nsubscription:${this.subscription}\nmessage-id:1\n\n${body}\0` });
  }
}

const groups = `${paths.message.getMessageGroup}U1`;
// eslint-disable-next-line no-restricted-syntax -- this checks the topic itself
const topic = '/qvor-api/system-message/qvor-platform/U1';
const realWebSocket = globalThis.WebSocket;
let spoken: string[];

beforeEach(() => {
  globalThis.WebSocket = Line as unknown as typeof WebSocket;
  Line.all = [];
  spoken = [];
  mockHost({ DataModule: { playText: async (text) => void spoken.push(text) } });
});
afterEach(() => {
  endSession();
  globalThis.WebSocket = realWebSocket;
});

function answerAll() {
  return mockPlatform({
    [paths.basicdata.getKeysByCode]: { data: { keys: 'https://platform/socket' } },
    [groups]: { data: [] },
    [paths.message.costVerifyNotice]: { data: [{ alterMessage: '3条待核销' }] },
  });
}

async function connect(role: string, modCode: string) {
  const platformOf = answerAll();
  Object.assign(userStore, { tokenId: 'T', userBaseInfo: { userId: 'U1' }, role, modCode, enterpriseInfo: member });
  store.loadIdentityData();
  await waitFor(() => expect(Line.open.at(-1)?.topic).toContain(topic));
  return { line: Line.open[0], ...platformOf };
}

const frame = (BusinessType: string, id = '7') =>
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
])('messages on the socket: %s', async (_, role, modCode, type, client, expected) => {
  const { line, requests } = await connect(role, modCode);
  expect(line).toMatchObject({ address: 'wss://platform/socket', topic: topic + client });
  const before = requests.length;
  jest.useFakeTimers();
  line.deliver(frame(type));
  await waitFor(() => expect(messageCenterStore).toMatchObject(expected));
  await waitFor(() => expect(requests.slice(before).some(([path]) => path === groups)).toBe(true));
});

test('lists each new cargo source once, and reads the messages about it aloud', async () => {
  const { line } = await connect('qyyg', 'servicedesk');
  jest.useFakeTimers();
  line.deliver('not JSON');
  line.deliver(frame('orderSoure'));
  line.deliver(frame('orderSoure'));
  expect(messageCenterStore.sourceNumberList).toHaveLength(1);
  jest.advanceTimersByTime(1100);
  expect(spoken).toEqual(['新货源7', '新货源7']);
  // A message is not read aloud if a message about a different cargo source follows immediately.
  for (const id of ['8', '9', '8']) line.deliver(frame('orderSoure', id));
  jest.advanceTimersByTime(1100);
  expect(spoken.slice(2)).toEqual(['新货源8']);
});

test('counts messages that were sent while there was no connection', async () => {
  const identity = paths.passport.listModSysByUserId;
  jest.spyOn(Math, 'random').mockReturnValue(0); // reconnects as soon as possible
  const { requests } = await connect('qyyg', 'servicedesk');
  const times = (wanted: string) => requests.filter(([path]) => path === wanted).length;
  await waitFor(() => expect(times(groups)).toBe(2));
  // The socket reconnects automatically, or when the user returns to the app.
  for (const again of [() => {}, socketStore.reconnectSocket]) {
    const before = times(groups);
    Line.open[0].close();
    again();
    await waitFor(() => expect(Line.open[0]?.topic).toContain(topic));
    await waitFor(() => expect(times(groups)).toBe(before + 1));
  }
  expect(times(identity)).toBe(0);

  // Any message may mean that a company has accepted the user.
  userStore.setEnterpriseInfo();
  const joined = { modSysTree: [], enterpriseInfo: member, type: 'qyyg', platform: 'servicedesk' };
  mockPlatform({ [identity]: { data: joined }, [paths.passport.getButtonByClientCode]: { data: [] } });
  Line.open[0].deliver('{}');
  await waitFor(() => expect(userStore.hasEnterprise).toBe(true));
});

test('twenty messages at once cause only a few requests', async () => {
  const { line, requests } = await connect('qyyg', 'servicedesk');
  const notices = paths.message.costVerifyNotice;
  const tips: unknown[] = [];
  msg.on('app:tip', (tip) => tips.push(tip));
  let arrived = 0;
  const answer = () => (arrived < 20 ? new Error('Network Error') : { data: [{ notReadCount: arrived }] });
  mockPlatform({ [groups]: answer, [notices]: answer });
  jest.useFakeTimers();
  jest.setSystemTime(Date.now() + 60_000);
  const hear = async () => {
    arrived++;
    line.deliver(frame('verifyNotice'));
    await jest.advanceTimersByTimeAsync(10);
  };

  requests.length = 0;
  while (arrived < 20) await hear();
  await jest.advanceTimersByTimeAsync(1000);
  expect(tips).toEqual([]);
  expect(requests.length).toBeLessThan(8);
  expect(messageCenterStore.allCountNotReadMessage).toBe(20);
  expect(messageCenterStore.getMsgTip).toEqual([{ notReadCount: 20 }]);

  // Android doesn't run timers while the app is in the background, but the number on the app's icon must still
  // increase.
  for (const count of [21, 22]) {
    jest.setSystemTime(Date.now() + 60_000);
    await hear();
    expect(messageCenterStore.allCountNotReadMessage).toBe(count);
  }
});

test('reconnects only once, no matter how often the lost connection is noticed', async () => {
  const { line } = await connect('qyyh', 'servicedesk');
  socketStore.reconnectSocket(); // the connection is not lost yet
  line.close();
  socketStore.reconnectSocket();
  socketStore.reconnectSocket();
  await waitFor(() => expect(Line.open).toHaveLength(1));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(Line.all).toHaveLength(2);
});

test('messages still arrive after the user has cancelled the task that connects the socket', async () => {
  answerAll();
  let answer = () => {};
  const late = new Promise<object>(
    (resolve) => (answer = () => resolve({ data: { keys: 'https://platform/socket' } })),
  );
  const { requests } = mockPlatform({ [paths.basicdata.getKeysByCode]: () => late });
  let givenUp = new AbortController();
  msg.on('app:hold', (held) => (givenUp = held.controller));
  Object.assign(userStore, { userBaseInfo: { userId: 'U1' }, tokenId: 'T1' });
  void withPageLock(async () => store.loadIdentityData());
  await waitFor(() => expect(requests.map(([path]) => path)).toContain(paths.basicdata.getKeysByCode));
  givenUp.abort();
  answer();
  await waitFor(() => expect(Line.open).toHaveLength(1));
});

test("after switching identity, the user gets the new identity's messages; after logging out, nothing is read aloud", async () => {
  const { line } = await connect('qyyh', 'servicedesk');
  await connect('qyyg', 'cargoOwner');
  await waitFor(() => expect(Line.open.map((open) => open.topic)).toEqual([`${topic}consignor`]));

  const [present] = Line.open;
  jest.useFakeTimers();
  present.deliver(frame('orderSoure', '8'));
  endSession();
  for (const late of [line, present]) late.deliver(frame('orderSoure', '9'));
  jest.advanceTimersByTime(2000);
  expect(spoken).toEqual([]);
  expect(messageCenterStore.sourceNumberList).toEqual([]);
  socketStore.reconnectSocket();
  expect(socketStore.stompClient).toBeUndefined();
});
