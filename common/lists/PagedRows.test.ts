/*
 * Checks how `PagedRows` loads, refreshes and merges pages against a mocked platform. Several
 * tests load some pages and then change a variable that the mock reads, such as `reply` or
 * `firstId`, so that later requests get other data. Row ids are consecutive numbers, so a gap, a
 * duplicate or an outdated page shows up in `idsOf`. Where the order of replies matters, the mock
 * returns promises that the test resolves itself.
 */
import { waitFor } from '@testing-library/react';

import { markDataOutdated } from '@/app/request';
import { mockPlatform } from '@/test';

import { PagedRows, type RowSource } from './PagedRows';

type Row = { id: string };
const path = 'rows';
const createRows = (firstId: number, count: number) =>
  Array.from({ length: count }, (_, i) => ({ id: String(firstId + i) }));
/**
 * The `pageNo` of 9 must never be sent by a paginated list: the first test expects the pages 1, 2
 * and 3 in its place.
 */
const defaultSource = {
  url: path,
  methods: 'GET',
  dataPropsName: 'data.list',
  pageSize: 3,
  params: { pageNo: 9, name: '京' },
};

function createPages(source: Partial<RowSource<Row>> = {}) {
  const pages = new PagedRows<Row>();
  pages.source = { ...defaultSource, ...source };
  return pages;
}
const idsOf = (pages: PagedRows<Row>) => pages.getState().rows.map(({ id }) => Number(id));

test('loads pages until one is not full, and sends the same fields with each request', async () => {
  const { requests } = mockPlatform({
    // Page 1 has the ids 10 to 12, page 2 has 20 to 22, and page 3 only has 30. One row is less
    // than the page size of 3, so the list ends there.
    [path]: ({ pageNo }) => ({ data: { list: createRows(Number(pageNo) * 10, pageNo === 3 ? 1 : 3) } }),
  });
  const pages = createPages();
  await pages.load('first');
  // Two calls at the same time must request page 2 only once. The next call loads page 3, and the
  // last one sends nothing because the list has ended.
  await Promise.all([pages.loadMore(), pages.loadMore()]);
  await pages.loadMore();
  await pages.loadMore();

  expect(requests.map(([, fields]) => fields)).toEqual(
    [1, 2, 3].map((pageNo) => ({ name: '京', pageNo, pageSize: 3 })),
  );
  expect(idsOf(pages)).toEqual([10, 11, 12, 20, 21, 22, 30]);
  expect(pages.getState().isLastPage).toBe(true);
});

test.each<[number | undefined, object]>([
  [undefined, {}],
  [900, { pageNo: 1, pageSize: 900 }],
])(
  'an unpaginated list sends pagination fields only if `pageSize` is set (pageSize: %s)',
  async (pageSize, paginationFields) => {
    const { requests } = mockPlatform({ [path]: { data: { list: [] } } });
    await createPages({ isPagination: false, params: { name: '京' }, pageSize }).load('first');
    expect(requests[0][1]).toEqual({ name: '京', ...paginationFields });
  },
);

test('requests a failed page again only when the user retries', async () => {
  let reply: object | Error = { data: { list: createRows(1, 3) } };
  const { requests } = mockPlatform({ [path]: () => reply });
  const pages = createPages();
  await pages.load('first');

  reply = new Error('Network Error');
  await pages.loadMore();
  // The page has already failed, so this call must not send a request. Otherwise a user who stays
  // at the end of the list would trigger one failing request after another.
  await pages.loadMore();
  expect(requests).toHaveLength(2);
  expect(pages.getState()).toMatchObject({ loading: null, failure: { loadKind: 'more' } });

  reply = { data: { list: createRows(4, 1) } };
  await pages.retry();
  // The retry asks for page 2 again, as a failed request must not advance the page number.
  expect(requests.at(-1)?.[1].pageNo).toBe(2);
  expect(idsOf(pages)).toEqual([1, 2, 3, 4]);
});

test('reports that the rows could not be refreshed, even if the next page had already failed to load', async () => {
  let reply: object | Error = { data: { list: createRows(1, 3) } };
  const { requests } = mockPlatform({ [path]: () => reply });
  const pages = createPages();
  await pages.load('first');
  reply = new Error('Network Error');
  await pages.loadMore();
  await pages.refetch();
  // The failed page doesn't block the refresh, which sends the third request. Its failure replaces
  // that of the next page, so a retry concerns the rows that are already shown.
  expect(requests).toHaveLength(3);
  expect(pages.getState()).toMatchObject({ loading: null, failure: { loadKind: 'again' } });
});

test('loads the next page even if the rows could not be reloaded', async () => {
  let reply: object | Error = { data: { list: createRows(1, 3) } };
  mockPlatform({ [path]: () => reply });
  const pages = createPages();
  await pages.load('first');
  reply = new Error('Network Error');
  // Unlike a failed next page, a failed reload must not block `loadMore`.
  await pages.load('again');
  reply = { data: { list: createRows(4, 1) } };
  await pages.loadMore();
  expect(idsOf(pages)).toEqual([1, 2, 3, 4]);
});

test('never shows the rows from the previous search again, no matter how often the new ones fail to load', async () => {
  let reply: object | Error = { data: { list: createRows(1, 3) } };
  mockPlatform({ [path]: () => reply });
  const pages = createPages();
  await pages.load('first');
  reply = new Error('Network Error');
  // A `first` load stands for a new search, so the old rows go even though it fails. The later
  // failures are still reported as `first`, because there are no rows that could be shown again.
  await pages.load('first');
  await pages.load('again');
  await pages.refetch();
  expect(pages.getState()).toMatchObject({ rows: [], failure: { loadKind: 'first' } });
});

test('refreshes all loaded rows in the background, and then loads the next page if the user has reached the end', async () => {
  let firstId = 1;
  // Page n starts at `firstId + (n - 1) * 3`. Once `firstId` is 2, page 1 has the ids 2 to 4 and
  // page 2 has 5 to 7.
  mockPlatform({ [path]: ({ pageNo }) => ({ data: { list: createRows(firstId + (Number(pageNo) - 1) * 3, 3) } }) });
  const pages = createPages();
  await pages.load('first');
  await pages.loadMore();
  firstId = 2;
  const refetchPromise = pages.refetch();
  // Checked before any reply can arrive: the old rows stay, and no loading state is shown.
  expect(pages.getState()).toMatchObject({ loading: null, rows: createRows(1, 6) });
  // This call comes during the refresh and must not get lost. The refresh ends with six rows, and
  // page 3 follows afterwards.
  void pages.loadMore();
  await refetchPromise;
  expect(idsOf(pages)).toEqual([2, 3, 4, 5, 6, 7]);
  await waitFor(() => expect(idsOf(pages)).toHaveLength(9));
});

test('uses a slow reply even if the list is refreshed again in the meantime', async () => {
  const replyResolvers: (() => void)[] = [];
  let name = '待付款';
  mockPlatform({
    [path]: () => new Promise((resolve) => replyResolvers.push(() => resolve({ data: { list: [{ id: '1', name }] } }))),
  });
  const pages = createPages();
  // Waits until exactly `index + 1` requests have been sent, so this also checks that there are no
  // surplus ones.
  const sendReply = async (index: number) => {
    await waitFor(() => expect(replyResolvers).toHaveLength(index + 1));
    replyResolvers[index]();
  };
  void pages.load('first');
  // Both calls come while the first load is pending. Together they lead to one more request, and
  // the first reply is still used.
  void pages.refetch();
  void pages.refetch();
  await sendReply(0);
  await waitFor(() => expect(pages.getState().rows).toHaveLength(1));
  name = '已付款';
  await sendReply(1);
  await waitFor(() => expect(pages.getState().rows).toEqual([{ id: '1', name }]));

  // A reply is outdated if the user has changed data since its request was sent.
  const earlierRefetchPromise = pages.refetch();
  await waitFor(() => expect(replyResolvers).toHaveLength(3));
  markDataOutdated();
  // This refresh must send its own request and can't share the pending one, whose reply may
  // predate the change. The older reply arrives last and must be dropped.
  const laterRefetchPromise = pages.refetch();
  await sendReply(3);
  await laterRefetchPromise;
  name = '旧';
  replyResolvers[2]();
  await earlierRefetchPromise;
  expect(pages.getState().rows).toEqual([{ id: '1', name: '已付款' }]);
});

test('refreshes a long list from the visible page outwards', async () => {
  let firstId = 1;
  // No page has the number 0, so all pages load until this is set to 6.
  let failingPage = 0;
  const { requests } = mockPlatform({
    [path]: ({ pageNo }) =>
      pageNo === failingPage
        ? new Error('Network Error')
        : { data: { list: createRows(firstId + (Number(pageNo) - 1) * 3, 3) } },
  });
  const pages = createPages();
  await pages.load('first');
  for (let page = 2; page <= 6; page++) await pages.loadMore();
  // The first row was removed, and the last page gets no reply.
  [firstId, failingPage, pages.firstVisibleRowIndex] = [2, 6, 12];
  const renderedIdLists: number[][] = [];
  pages.subscribe(() => renderedIdLists.push(idsOf(pages)));
  // Pages 1 to 5 now hold the ids 2 to 16, while page 6 keeps its old rows 16 to 18. Id 16 must
  // not appear twice, which leaves the 17 rows 2 to 18.
  await pages.refetch();

  // The first six requests loaded the list. Row index 12 is on page 5, as each page has three
  // rows, so page 5 comes first, then its neighbours 4 and 6, and then 3, 2 and 1.
  expect(requests.slice(6).map(([, { pageNo }]) => Math.abs(Number(pageNo) - 5))).toEqual([0, 1, 1, 2, 3, 4]);
  // No row is ever shown twice.
  expect(renderedIdLists.map((ids) => new Set(ids).size)).toEqual(renderedIdLists.map((ids) => ids.length));
  // Only the rows of the last page stay outdated.
  expect(idsOf(pages)).toEqual(createRows(2, 17).map(({ id }) => Number(id)));
  expect(pages.getState().failure).toMatchObject({ loadKind: 'again' });
});

test('after a change, the user waits only for the visible rows of a long list, which do not move while the other rows load', async () => {
  let firstId = 1;
  let otherPagesPromise = Promise.resolve();
  mockPlatform({
    [path]: async ({ pageNo }) => {
      // Holds back pages 1 to 3 during the refresh. The promise is already resolved at first, so
      // the initial loads don't wait.
      if (Number(pageNo) < 4) await otherPagesPromise;
      return { data: { list: createRows(firstId + (Number(pageNo) - 1) * 3, 3) } };
    },
  });
  const pages = createPages();
  await pages.load('first');
  for (let page = 2; page <= 6; page++) await pages.loadMore();
  // Somebody has added a row at the top of the list.
  [firstId, pages.firstVisibleRowIndex] = [0, 12];
  let sendOtherPages = () => {};
  otherPagesPromise = new Promise((resolve) => (sendOtherPages = resolve));
  markDataOutdated();
  await pages.refetch();
  // Pages 4 to 6 are new and hold 9 to 17, while pages 1 to 3 still hold 1 to 9. Id 9 occurs twice
  // for now: dropping it would leave eight rows above page 4 and move the visible rows up.
  expect(idsOf(pages)).toEqual([...createRows(1, 9), ...createRows(9, 9)].map(({ id }) => Number(id)));
  sendOtherPages();
  await waitFor(() => expect(idsOf(pages)).toEqual(createRows(0, 18).map(({ id }) => Number(id))));
});

test.each<[string, number, (pages: PagedRows<Row>) => void]>([
  ['a list with `waitForAllRows`', 18, (pages) => [markDataOutdated(), (pages.source.waitForAllRows = true)]],
  ['a list that no longer contains the visible rows', 4, markDataOutdated],
  ['a list that is requested again because a page got no reply', 18, () => {}],
])('waits for all rows of %s', async (_, newTotal, prepare) => {
  // With a new total of 4, page 2 has one row and later pages are empty, so the visible row index
  // 12 no longer exists.
  let total = 18;
  mockPlatform({
    [path]: ({ pageNo }) => ({
      data: { list: createRows(1, total).slice((Number(pageNo) - 1) * 3, Number(pageNo) * 3) },
    }),
  });
  const pages = createPages();
  await pages.load('first');
  for (let page = 2; page <= 6; page++) await pages.loadMore();
  prepare(pages);
  [total, pages.firstVisibleRowIndex] = [newTotal, 12];
  // Set only after the initial loads, so that they can't call it. The check follows `refetch`
  // directly, so loading must have ended by the time its promise resolves.
  const onLoadEnd = jest.fn();
  pages.source.onLoadEnd = onLoadEnd;
  await pages.refetch();
  expect(onLoadEnd).toHaveBeenCalled();
});

test('keeps a change that the app itself has made to a row until the platform replies, and then shows the new row', async () => {
  let isOffline = false;
  mockPlatform({
    [path]: () => (isOffline ? new Error('Network Error') : { data: { list: [{ id: '1', state: '启用' }] } }),
  });
  const pages = createPages();
  await pages.load('first');
  await pages.refetch();
  // Changes the row object itself, without telling `PagedRows`.
  Object.assign(pages.getState().rows[0], { state: '禁用' });
  isOffline = true;
  await pages.refetch();
  expect(pages.getState().rows).toEqual([{ id: '1', state: '禁用' }]);
  // The platform now sends the same row as before the change. Comparing the reply only with the
  // previous one would find no difference and leave 禁用 on the screen.
  isOffline = false;
  await pages.refetch();
  expect(pages.getState().rows).toEqual([{ id: '1', state: '启用' }]);
});

test('reports a refusal and keeps the rows, but leaves it to the request layer to report an expired session', async () => {
  let reply: object = { data: { list: createRows(1, 1) } };
  mockPlatform({ [path]: () => reply });
  const onRefused = jest.fn();
  const onLoadEnd = jest.fn();
  const pages = createPages({ onRefused, onLoadEnd });
  await pages.load('first');
  reply = { success: false, code: 500, msg: '无权限' };
  await pages.load('again');
  reply = { success: false, code: 401, msg: '请登录' };
  await pages.load('again');

  // Only the refusal with code 500 is passed on, not the one with code 401. `onLoadEnd` is called
  // after all three loads, whether they succeed or not.
  expect(onRefused.mock.calls).toEqual([['无权限']]);
  expect(onLoadEnd).toHaveBeenCalledTimes(3);
  expect(idsOf(pages)).toEqual([1]);
});

test('ignores the late reply to an earlier request', async () => {
  const replyResolvers: ((reply: object) => void)[] = [];
  mockPlatform({ [path]: () => new Promise((resolve) => replyResolvers.push(resolve)) });
  const pages = createPages();
  const [earlierLoad, latestLoad] = [pages.load('first'), pages.load('first')];
  await waitFor(() => expect(replyResolvers).toHaveLength(2));
  // Answers the later request first, so that the reply to the earlier one arrives when newer rows
  // are already shown.
  replyResolvers[1]({ data: { list: createRows(2, 1) } });
  await latestLoad;
  replyResolvers[0]({ data: { list: createRows(1, 1) } });
  await earlierLoad;
  expect(idsOf(pages)).toEqual([2]);
});

test.each<[string, object, Partial<RowSource<Row>>, number[], string[]?]>([
  [
    'ends the list if an unpaginated service returns the same rows again',
    { data: { list: createRows(1, 3) } },
    {},
    [1, 2, 3],
  ],
  ['shows no rows if the reply has no data', { data: null }, {}, []],
  ['shows no rows if the reply has no list, because it would be empty', { data: { total: 0 } }, {}, []],
  [
    'shows no rows if they have an unknown name, and logs this for developers',
    { data: { records: createRows(1, 3) } },
    {},
    [],
    ['The reply of rows has no list `data.list`'],
  ],
  [
    'accepts a reply whose `data` is the list itself',
    { data: createRows(1, 3) },
    { dataPropsName: 'data', isPagination: false },
    [1, 2, 3],
  ],
])('%s', async (_, reply, source, expected, expectedWarnings = []) => {
  const warn = jest.spyOn(console, 'warn').mockImplementation();
  mockPlatform({ [path]: reply });
  const pages = createPages(source);
  await pages.load('first');
  // Matters for the first case, whose full first page suggests that there is another. The repeated
  // rows must neither be added nor lead to more requests. In the other cases the list has already
  // ended.
  await pages.loadMore();
  expect(idsOf(pages)).toEqual(expected);
  expect(pages.getState()).toMatchObject({ isLastPage: true, failure: null });
  // The whole output is compared, so a reply with `data: null` or only a `total` must not log
  // anything. Only a list under an unknown name does.
  expect(warn.mock.calls.flat()).toEqual(expectedWarnings);
  warn.mockRestore();
});
