import { waitFor } from '@testing-library/react';

import { reportChange } from '@/app/request';
import { mockPlatform } from '@/test';

import { PagedRows, type RowSource } from './PagedRows';

type Row = { id: string };
const path = 'rows';
const rowsFrom = (first: number, count: number) => Array.from({ length: count }, (_, i) => ({ id: String(first + i) }));
const base = { url: path, methods: 'GET', dataPropsName: 'data.list', pageSize: 3, params: { pageNo: 9, name: '京' } };

function pagesOf(source: Partial<RowSource<Row>> = {}) {
  const pages = new PagedRows<Row>();
  pages.source = { ...base, ...source };
  return pages;
}
const ids = (pages: PagedRows<Row>) => pages.getState().rows.map(({ id }) => Number(id));

test('loads pages until one is not full, and sends the same fields with each request', async () => {
  const { requests } = mockPlatform({
    [path]: ({ pageNo }) => ({ data: { list: rowsFrom(Number(pageNo) * 10, pageNo === 3 ? 1 : 3) } }),
  });
  const pages = pagesOf();
  await pages.load('first');
  await Promise.all([pages.loadMore(), pages.loadMore()]);
  await pages.loadMore();
  await pages.loadMore();

  expect(requests.map(([, sent]) => sent)).toEqual([1, 2, 3].map((pageNo) => ({ name: '京', pageNo, pageSize: 3 })));
  expect(ids(pages)).toEqual([10, 11, 12, 20, 21, 22, 30]);
  expect(pages.getState().isLastPage).toBe(true);
});

test.each<[number | undefined, object]>([
  [undefined, {}],
  [900, { pageNo: 1, pageSize: 900 }],
])('an unpaginated list sends pagination fields only if `pageSize` is set (pageSize: %s)', async (pageSize, page) => {
  const { requests } = mockPlatform({ [path]: { data: { list: [] } } });
  await pagesOf({ isPagination: false, params: { name: '京' }, pageSize }).load('first');
  expect(requests[0][1]).toEqual({ name: '京', ...page });
});

test('requests a failed page again only when the user retries', async () => {
  let answer: object | Error = { data: { list: rowsFrom(1, 3) } };
  const { requests } = mockPlatform({ [path]: () => answer });
  const pages = pagesOf();
  await pages.load('first');

  answer = new Error('Network Error');
  await pages.loadMore();
  await pages.loadMore();
  expect(requests).toHaveLength(2);
  expect(pages.getState()).toMatchObject({ loading: null, failure: { load: 'more' } });

  answer = { data: { list: rowsFrom(4, 1) } };
  await pages.retry();
  expect(requests.at(-1)?.[1].pageNo).toBe(2);
  expect(ids(pages)).toEqual([1, 2, 3, 4]);
});

test('reports that the rows could not be refreshed, even if the next page had already failed to load', async () => {
  let answer: object | Error = { data: { list: rowsFrom(1, 3) } };
  const { requests } = mockPlatform({ [path]: () => answer });
  const pages = pagesOf();
  await pages.load('first');
  answer = new Error('Network Error');
  await pages.loadMore();
  await pages.refetch();
  expect(requests).toHaveLength(3);
  expect(pages.getState()).toMatchObject({ loading: null, failure: { load: 'again' } });
});

test('loads the next page even if the rows could not be reloaded', async () => {
  let answer: object | Error = { data: { list: rowsFrom(1, 3) } };
  mockPlatform({ [path]: () => answer });
  const pages = pagesOf();
  await pages.load('first');
  answer = new Error('Network Error');
  await pages.load('again');
  answer = { data: { list: rowsFrom(4, 1) } };
  await pages.loadMore();
  expect(ids(pages)).toEqual([1, 2, 3, 4]);
});

test('never shows the rows from the previous search again, no matter how often the new ones fail to load', async () => {
  let answer: object | Error = { data: { list: rowsFrom(1, 3) } };
  mockPlatform({ [path]: () => answer });
  const pages = pagesOf();
  await pages.load('first');
  answer = new Error('Network Error');
  await pages.load('first');
  await pages.load('again');
  await pages.refetch();
  expect(pages.getState()).toMatchObject({ rows: [], failure: { load: 'first' } });
});

test('refreshes all loaded rows in the background, and then loads the next page if the user has reached the end', async () => {
  let first = 1;
  mockPlatform({ [path]: ({ pageNo }) => ({ data: { list: rowsFrom(first + (Number(pageNo) - 1) * 3, 3) } }) });
  const pages = pagesOf();
  await pages.load('first');
  await pages.loadMore();
  first = 2;
  const renewed = pages.refetch();
  expect(pages.getState()).toMatchObject({ loading: null, rows: rowsFrom(1, 6) });
  void pages.loadMore();
  await renewed;
  expect(ids(pages)).toEqual([2, 3, 4, 5, 6, 7]);
  await waitFor(() => expect(ids(pages)).toHaveLength(9));
});

test('uses a slow reply even if the list is refreshed again in the meantime', async () => {
  const waiting: (() => void)[] = [];
  let name = '待付款';
  mockPlatform({
    [path]: () => new Promise((resolve) => waiting.push(() => resolve({ data: { list: [{ id: '1', name }] } }))),
  });
  const pages = pagesOf();
  const answer = async (index: number) => {
    await waitFor(() => expect(waiting).toHaveLength(index + 1));
    waiting[index]();
  };
  void pages.load('first');
  void pages.refetch();
  void pages.refetch();
  await answer(0);
  await waitFor(() => expect(pages.getState().rows).toHaveLength(1));
  name = '已付款';
  await answer(1);
  await waitFor(() => expect(pages.getState().rows).toEqual([{ id: '1', name }]));

  // A reply is outdated if the user has changed data since its request was sent.
  const before = pages.refetch();
  await waitFor(() => expect(waiting).toHaveLength(3));
  reportChange();
  const after = pages.refetch();
  await answer(3);
  await after;
  name = '旧';
  waiting[2]();
  await before;
  expect(pages.getState().rows).toEqual([{ id: '1', name: '已付款' }]);
});

test('refreshes a long list from the visible page outwards', async () => {
  let first = 1;
  let lost = 0;
  const { requests } = mockPlatform({
    [path]: ({ pageNo }) =>
      pageNo === lost ? new Error('Network Error') : { data: { list: rowsFrom(first + (Number(pageNo) - 1) * 3, 3) } },
  });
  const pages = pagesOf();
  await pages.load('first');
  for (let page = 2; page <= 6; page++) await pages.loadMore();
  // The first row was removed, and the last page gets no reply.
  [first, lost, pages.firstVisibleRow] = [2, 6, 12];
  const rows: number[][] = [];
  pages.subscribe(() => rows.push(ids(pages)));
  await pages.refetch();

  expect(requests.slice(6).map(([, { pageNo }]) => Math.abs(Number(pageNo) - 5))).toEqual([0, 1, 1, 2, 3, 4]);
  // No row is ever shown twice.
  expect(rows.map((row) => new Set(row).size)).toEqual(rows.map((row) => row.length));
  // Only the rows of the last page stay outdated.
  expect(ids(pages)).toEqual(rowsFrom(2, 17).map(({ id }) => Number(id)));
  expect(pages.getState().failure).toMatchObject({ load: 'again' });
});

test('after a change, the user waits only for the visible rows of a long list, which do not move while the other rows load', async () => {
  let first = 1;
  let others = Promise.resolve();
  mockPlatform({
    [path]: async ({ pageNo }) => {
      if (Number(pageNo) < 4) await others;
      return { data: { list: rowsFrom(first + (Number(pageNo) - 1) * 3, 3) } };
    },
  });
  const pages = pagesOf();
  await pages.load('first');
  for (let page = 2; page <= 6; page++) await pages.loadMore();
  // Somebody has added a row at the top of the list.
  [first, pages.firstVisibleRow] = [0, 12];
  let come = () => {};
  others = new Promise((resolve) => (come = resolve));
  reportChange();
  await pages.refetch();
  expect(ids(pages)).toEqual([...rowsFrom(1, 9), ...rowsFrom(9, 9)].map(({ id }) => Number(id)));
  come();
  await waitFor(() => expect(ids(pages)).toEqual(rowsFrom(0, 18).map(({ id }) => Number(id))));
});

test.each<[string, number, (pages: PagedRows<Row>) => void]>([
  ['a list with `waitForAllRows`', 18, (pages) => [reportChange(), (pages.source.waitForAllRows = true)]],
  ['a list that no longer contains the visible rows', 4, reportChange],
  ['a list that is requested again because a page got no reply', 18, () => {}],
])('waits for all rows of %s', async (_, left, begin) => {
  let total = 18;
  mockPlatform({
    [path]: ({ pageNo }) => ({
      data: { list: rowsFrom(1, total).slice((Number(pageNo) - 1) * 3, Number(pageNo) * 3) },
    }),
  });
  const pages = pagesOf();
  await pages.load('first');
  for (let page = 2; page <= 6; page++) await pages.loadMore();
  begin(pages);
  [total, pages.firstVisibleRow] = [left, 12];
  const ended = jest.fn();
  pages.source.onLoadEnd = ended;
  await pages.refetch();
  expect(ended).toHaveBeenCalled();
});

test('keeps a change that the app itself has made to a row until the platform replies, and then shows the new row', async () => {
  let isLost = false;
  mockPlatform({
    [path]: () => (isLost ? new Error('Network Error') : { data: { list: [{ id: '1', state: '启用' }] } }),
  });
  const pages = pagesOf();
  await pages.load('first');
  await pages.refetch();
  Object.assign(pages.getState().rows[0], { state: '禁用' });
  isLost = true;
  await pages.refetch();
  expect(pages.getState().rows).toEqual([{ id: '1', state: '禁用' }]);
  isLost = false;
  await pages.refetch();
  expect(pages.getState().rows).toEqual([{ id: '1', state: '启用' }]);
});

test('reports a refusal and keeps the rows, but leaves it to the request layer to report an expired session', async () => {
  let answer: object = { data: { list: rowsFrom(1, 1) } };
  mockPlatform({ [path]: () => answer });
  const onRefused = jest.fn();
  const onLoadEnd = jest.fn();
  const pages = pagesOf({ onRefused, onLoadEnd });
  await pages.load('first');
  answer = { success: false, code: 500, msg: '无权限' };
  await pages.load('again');
  answer = { success: false, code: 401, msg: '请登录' };
  await pages.load('again');

  expect(onRefused.mock.calls).toEqual([['无权限']]);
  expect(onLoadEnd).toHaveBeenCalledTimes(3);
  expect(ids(pages)).toEqual([1]);
});

test('ignores the late reply to an earlier request', async () => {
  const waiting: ((reply: object) => void)[] = [];
  mockPlatform({ [path]: () => new Promise((resolve) => waiting.push(resolve)) });
  const pages = pagesOf();
  const [old, newest] = [pages.load('first'), pages.load('first')];
  await waitFor(() => expect(waiting).toHaveLength(2));
  waiting[1]({ data: { list: rowsFrom(2, 1) } });
  await newest;
  waiting[0]({ data: { list: rowsFrom(1, 1) } });
  await old;
  expect(ids(pages)).toEqual([2]);
});

test.each([
  [
    'ends the list if an unpaginated service returns the same rows again',
    { data: { list: rowsFrom(1, 3) } },
    {},
    [1, 2, 3],
  ],
  ['shows no rows if the reply has no list', { data: {} }, {}, []],
  [
    'accepts a reply whose `data` is the list itself',
    { data: rowsFrom(1, 3) },
    { dataPropsName: 'data', isPagination: false },
    [1, 2, 3],
  ],
])('%s', async (_, reply, source, expected) => {
  mockPlatform({ [path]: reply });
  const pages = pagesOf(source);
  await pages.load('first');
  await pages.loadMore();
  expect(ids(pages)).toEqual(expected);
  expect(pages.getState()).toMatchObject({ isLastPage: true, failure: null });
});
