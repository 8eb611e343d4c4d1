/*
 * Checks what happens when a message is tapped, when a group is marked as read and when new
 * messages arrive, and how the sent time is worded. The simulated platform keeps one message whose
 * read time changes on a read request, so later replies for the list and the groups reflect it.
 * Tests can therefore follow a tap through to the reloaded list. The time labels are tested
 * directly on their function, with a fixed current time.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react';
import dayjs from 'dayjs';

import { lists } from '@/app/api/tables/lists';
import { store } from '@/app/stores';
import { mockPlatform, paths, renderPage } from '@/test';

import { MessageCenterList } from './MessageCenterList';
import { formatSentTime } from './parts/formatSentTime';

const waybillPath = paths.supply.getTransportDetaill;

/** Renders a group with one unread message. The simulated platform remembers when it was read. */
function renderList(groupCode: string, extralJson = '', messageContent = '正文', enterpriseId = 'E1') {
  store.userStore.setUserBaseInfo({ userId: 'U1' });
  store.userStore.setEnterpriseInfo({ enterpriseId });
  const message = { messageNo: 'M1', messageTitle: '标题', messageContent, extralJson, readTime: '' };
  // The assignment is also the value of `data`: the request is answered and the message becomes
  // read in one step. Both read requests share this function.
  const markAsRead = () => ({ data: (message.readTime = '2026-12-23 08:00:00') });
  const { requests } = mockPlatform({
    // Built anew for each request. The copy keeps a list that was already delivered from changing
    // when `readTime` is set later.
    [lists.message.queryMessageList.url]: () => ({ data: { list: [{ ...message }] } }),
    // Derived from the same `readTime` as the list, so the count falls from 1 to 0 once the
    // message is read.
    [`${paths.message.getMessageGroup}U1`]: () => ({ data: [{ groupCode, notReadCount: message.readTime ? 0 : 1 }] }),
    [paths.message.readMessage]: markAsRead,
    [paths.message.batchReadMessagee]: markAsRead,
    // The id `done` yields state 4, which the page treats as a finished receipt; other ids yield
    // 3. The platform's field is spelled `creteTime`, whereas the page that opens receives
    // `createTime`.
    [waybillPath]: ({ transportId }) => ({
      data: { receiptState: { code: transportId === 'done' ? 4 : 3 }, carNo: '云A1', creteTime: '2027-01-03 08:00:00' },
    }),
  });
  return { requests, ...renderPage(MessageCenterList, { groupCode }) };
}

const toJson = (record: object) => JSON.stringify(record);
const routerParams = { routerFrom: 'MessageCenterList' };

// Each case gives the group, the message's extra JSON, the expected route and its params. The
// group alone does not decide the route: SOURE_NOTICE leads to two different pages depending on
// `BusinessType`. The receipt case also needs the waybill request, which supplies the vehicle and
// the creation time.
test.each([
  [
    'soure',
    toJson({ BusinessType: 'orderSoure', messageType: '2', status: '1', id: '5' }),
    'SupplySharingSourceDetail',
    { id: '5' },
  ],
  [
    'SOURE_NOTICE',
    toJson({ BusinessType: 'sourceNotice', messageType: '2', status: '1', id: '6' }),
    'DriverSourceDetail',
    { id: '6' },
  ],
  ['SOURE_NOTICE', toJson({ BusinessType: 'waybill' }), 'DriverWayOrder', {}],
  [
    'VERIFY_NOTICE',
    toJson({ typeParentCode: 'ureaCost', id: '7' }),
    'DriverAddOilReportDetail',
    { ...routerParams, detail: { costOilId: '7' } },
  ],
  [
    'VERIFY_NOTICE',
    toJson({ typeParentCode: 'toll', id: '8' }),
    'DriverExpenseReportDetail',
    { ...routerParams, detail: { costVerifyId: '8' } },
  ],
  [
    'VERIFY_NOTICE',
    toJson({ typeParentCode: 'receipt', id: '9', transportNo: 'Y9' }),
    'ReceiptEdit',
    { routerFrom: '', transportNo: 'Y9', data: { carNo: '云A1', createTime: '2027-01-03 08:00:00' } },
  ],
  ['BLZW', '', 'CustAgreement', { title: '标题', content: '<p>正文</p>' }],
])(
  'a tap on a message marks it as read and opens the right page (group: %s)',
  async (groupCode, extralJson, routeName, params) => {
    const { requests, navigations } = renderList(groupCode, extralJson);
    fireEvent.click(await screen.findByText('标题'));
    await waitFor(() => expect(navigations).toEqual([['goToNext', { routeName, ...params }]]));
    // The page passes just the group and the message number; the receiver is added on the way to
    // the platform.
    expect(requests).toContainEqual([
      paths.message.readMessage,
      { source: groupCode, messageNo: 'M1', receiver: 'U1' },
    ]);
  },
);

test('escapes HTML in the text of a message', async () => {
  // Contains all five characters that have to be escaped: angle brackets, ampersand, double and
  // single quote. The surrounding paragraph tag is added afterwards and stays real HTML.
  const { navigations } = renderList('BLZW', '', '<img src=x onerror="alert(1)"> A&B \'C\'');
  fireEvent.click(await screen.findByText('标题'));
  const content = '<p>&lt;img src=x onerror=&quot;alert(1)&quot;&gt; A&amp;B &#39;C&#39;</p>';
  expect(navigations).toEqual([['goToNext', { routeName: 'CustAgreement', title: '标题', content }]]);
});

test.each([
  ['about a finished receipt', toJson({ typeParentCode: 'receipt', id: 'done' }), ['此回单已完成，无需重新上传']],
  ['with broken data', '{"typeParentCode":', []],
])('a message %s opens no page, but is marked as read', async (_, extralJson, expectedToasts) => {
  const { toasts, navigations } = renderList('VERIFY_NOTICE', extralJson);
  // Loads the count of 1 first, so that the later 0 proves a change and not just an empty store.
  await act(() => store.messageCenterStore.getMessageGroup());
  expect(store.messageCenterStore.allCountNotReadMessage).toBe(1);

  fireEvent.click(await screen.findByText('标题'));
  await waitFor(() => expect(store.messageCenterStore.allCountNotReadMessage).toBe(0));
  await waitFor(() => expect(toasts).toEqual(expectedToasts));
  expect(navigations).toEqual([]);
  // The list reloads a moment later, and then no longer shows the message as unread.
  await waitFor(() => expect(screen.queryByLabelText('未读')).toBeNull());
});

test('if the user has no company, a tap on a message neither opens it nor marks it as read', async () => {
  const { requests, navigations } = renderList('BLZW', '', '正文', '');
  fireEvent.click(await screen.findByText('标题'));
  await screen.findByText('您暂无企业，请先加入企业');
  expect(navigations).toEqual([]);
  // The list is the single recorded request, so nothing was sent to mark the message as read.
  expect(requests.map(([path]) => path)).toEqual([lists.message.queryMessageList.url]);
});

test('marks all messages in the group as read after the user confirms', async () => {
  const { requests } = renderList('BLZW');
  // Waits until the marker is there. Without this, its absence further down could be met before
  // the list has even loaded.
  await screen.findByLabelText('未读');
  fireEvent.click(screen.getByText('全部已读'));
  fireEvent.click(await screen.findByText('确定'));
  await waitFor(() => expect(screen.queryByLabelText('未读')).toBeNull());
  expect(requests).toContainEqual([paths.message.batchReadMessagee, { source: 'BLZW', receiver: 'U1' }]);
});

test('reloads the list if a new message arrives while its group is open', async () => {
  const { requests } = renderList('BLZW');
  await screen.findByText('标题');
  // Separates the first load from the requests that follow the new count.
  const countBefore = requests.length;
  act(() => store.messageCenterStore.setGroupListMessage([{ groupCode: 'BLZW', notReadCount: 2 }]));
  await waitFor(() =>
    expect(requests.slice(countBefore).map(([path]) => path)).toEqual([lists.message.queryMessageList.url]),
  );
});

// The week starts on Sunday: 3 January still gets its weekday, while 2 January, a Saturday, gets a
// date. The year is added for dates outside the current one, and an empty time stays empty.
test.each([
  ['2027-01-06 00:00:00', '今天 00:00'],
  ['2027-01-05 23:59:59', '昨天 23:59'],
  ['2027-01-03 00:00:00', '周日 00:00'],
  ['2027-01-02 23:59:00', '01月02日 23:59'],
  ['2026-12-31 08:05:00', '2026年12月31日 08:05'],
  ['', ''],
])('on Wednesday, 6 January 2027, "%s" is shown as "%s"', (sentTime, label) => {
  expect(formatSentTime(sentTime, dayjs('2027-01-06 12:00:00'))).toBe(label);
});

test('shows 昨天 (yesterday) even if that was last week, and the weekday even if that was last year', () => {
  // 3 January 2027 is a Sunday, so the day before belongs to the previous week. The check for
  // yesterday has to come before the one for the week.
  expect(formatSentTime('2027-01-02 09:00:00', dayjs('2027-01-03 12:00:00'))).toBe('昨天 09:00');
  // 27 December is the Sunday of the week that contains Friday, 1 January, so the week takes
  // precedence over the change of year.
  expect(formatSentTime('2026-12-27 09:00:00', dayjs('2027-01-01 12:00:00'))).toBe('周日 09:00');
});
