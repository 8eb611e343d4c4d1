import type { NoFields } from '@/app/api/apiTypes';
import type { ListSource } from '@/app/api/endpoint';
import { runDetached, runInBackground } from '@/app/navigation';
import { fetchGet, fetchPost, getChangeCount } from '@/app/request';
import { requiresLoginOrCertification } from '@/app/utils/isPlatformReply';

import { isSame } from '../data/isSame';

import { clearJsonCache, haveSameRows, mergeRefetchedPages, reuseUnchangedRows } from './mergeRefetchedPages';

/** The reply of a list service. Some services return a bare list instead. */
export type ListReply = { success?: boolean; code?: number; msg?: string; data?: unknown };

export type RowSource<Row, Params = object> = {
  /** Path of the service, relative to the base URL. If it is empty, nothing is requested and `dataSource` is shown. */
  url?: string;
  /** "GET" sends the fields in the query. Any other value sends them in the body. */
  methods?: string;
  params?: Params;
  /**
   * The name of the request field for the current time. The time is not part of `params`, because a new time does not
   * mean a new search.
   */
  timeParam?: string;
  /** The path to the rows in the reply, such as "data.list". */
  dataPropsName?: string;
  /** Only types: see `ListSource`. */
  rowType?: Row;
  accepts?: ListSource<Row, Params>['accepts'];
  pageNo?: number;
  pageSize?: number;
  /**
   * `false` sends a single request. It has no pagination fields unless `pageSize` is set, because they could make the
   * service return fewer rows.
   */
  isPagination?: boolean;
  dataSource?: readonly Row[];
  /**
   * After a change, makes the user wait for all rows, not only for the visible ones. For lists whose hidden rows also
   * matter, for example because they may be selected.
   */
  waitForAllRows?: boolean;
  /** Keeps requesting pages until one is empty, even after a page that was not full. */
  continueAfterShortPage?: boolean;
  /**
   * Called when the list starts over with new search fields. Anything that the page knows about the previous rows no
   * longer applies.
   */
  onRestart?(): void;
  /** Called after each page has arrived, when its rows are already in the list. */
  onDataReached?(reply: ListReply): void;
  /**
   * Called after each load, whatever its outcome, with the rows that are in the list by then. `reply` is undefined if
   * none arrived.
   */
  onLoadEnd?(reply: ListReply | undefined, rows: readonly NoInfer<Row>[]): void;
  /** Called with the platform's reason if it refuses the request. */
  onRefused?(reason: string): void;
};

/** Makes the compiler report a list without `params`, unless its service needs none. */
export type RequiredParams<Params> = { params: Params } | { accepts?: (params: NoFields) => object };

/** "first" replaces everything, "again" keeps the rows until the new ones have arrived, "more" adds a page. */
type LoadKind = 'first' | 'again' | 'more';

type RowsState<Row> = {
  rows: readonly Row[];
  loading: LoadKind | null;
  /** Whether there are no more pages. */
  isLastPage: boolean;
  /** The latest load if it has failed, with the platform's reason if it gave one. */
  failure: { loadKind: LoadKind; reason: string } | null;
};

/** Milliseconds after which a refresh no longer waits for the current load, but replaces it. */
const maxLoadAgeMs = 20_000;
/**
 * How many pages are requested at the same time. This number is small, so that the user's next request does not have to
 * wait for many others.
 */
const maxParallelRequests = 3;

function findRows(reply: ListReply, path: string): unknown[] | undefined {
  let value: unknown = reply;
  for (const field of path ? path.split('.') : [])
    value = (value as Record<string, unknown> | null | undefined)?.[field];
  return Array.isArray(value) ? value : undefined;
}

const isSuccessful = (reply?: ListReply) => Boolean(reply) && reply?.success !== false;

/** The pages of a list. Only the latest load counts: the replies of earlier ones are ignored. */
export class PagedRows<Row, Params = object> {
  source: RowSource<Row, Params> = {};
  /** The index of the first visible row. */
  firstVisibleRowIndex = 0;
  private state: RowsState<Row>;
  private pages: Row[][] = [];
  private requestId = 0;
  private isLastPageEmpty = false;
  /** The value of `getChangeCount()` when the rows were requested: if it is higher now, the rows are outdated. */
  private changeCountAtRequest?: number;
  /** When the rows arrived; undefined while they are loading. */
  private repliedAt?: number;
  /** The current load. A refresh that is requested in the meantime waits for it, and then runs. */
  private currentLoad?: { promise: Promise<void>; startedAt: number; needsRefetch: boolean };
  /**
   * `requestId` identifies the load that refreshes all loaded rows in the background. `shouldLoadMore` is set if the
   * user has reached the end of the list: the next page loads after the refresh.
   */
  private backgroundRefetch = { requestId: 0, shouldLoadMore: false };
  private listeners = new Set<() => void>();

  constructor(rows: readonly Row[] = []) {
    this.state = { rows, loading: 'first', isLastPage: false, failure: null };
  }

  getState = () => this.state;
  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /** Loads the next page if there may be one. */
  loadMore = () => {
    const { loading, isLastPage, failure } = this.state;
    const { isPagination = true, continueAfterShortPage, url } = this.source;
    if (this.backgroundRefetch.requestId === this.requestId) return void (this.backgroundRefetch.shouldLoadMore = true);
    // If the next page has already failed to load, only the user can retry. Otherwise, the list would send requests
    // forever while there is no network.
    if (loading || (failure && failure.loadKind !== 'again') || !isPagination || !url) return;
    if (this.isLastPageEmpty || (isLastPage && !continueAfterShortPage)) return;
    return this.load('more');
  };

  retry = () => this.load(this.state.failure?.loadKind ?? 'again');

  /** Ignores the replies that are still pending. */
  cancel = () => {
    this.requestId++;
    this.currentLoad = undefined;
  };

  load = (loadKind: LoadKind) => this.trackLoad(this.loadPage(loadKind));

  /**
   * Reloads all loaded rows. The list keeps its position and length in the meantime. After a change, the promise
   * resolves as soon as the visible rows have arrived, so that the user doesn't have to wait for the others.
   */
  refetch = (): Promise<void> => {
    const { currentLoad } = this;
    // If each call dropped the request of the previous call, repeated calls would never get a reply.
    const shouldWaitForLoad =
      this.changeCountAtRequest === getChangeCount() &&
      currentLoad &&
      Math.abs(Date.now() - currentLoad.startedAt) < maxLoadAgeMs;
    if (!shouldWaitForLoad)
      return new Promise((resolve) => void this.trackLoad(this.refetchPages(resolve)).then(resolve));
    currentLoad.needsRefetch = true;
    return currentLoad.promise;
  };

  /**
   * For `useAutoRefetch`: when the rows were requested and received, whether loading failed, and how to reload them.
   */
  contentState = {
    getChangeCountAtRequest: () => this.changeCountAtRequest,
    getReplyTime: () => this.repliedAt,
    hasFailed: () => Boolean(this.state.failure),
    refetch: this.refetch,
  };

  private markRequested() {
    this.changeCountAtRequest = getChangeCount();
    this.repliedAt = undefined;
  }

  private trackLoad(loadPromise: Promise<void>) {
    const promise = loadPromise.then(() => {
      if (this.currentLoad !== currentLoad) return;
      this.currentLoad = undefined;
      if (currentLoad.needsRefetch) return this.refetch();
    });
    const currentLoad = { promise, startedAt: Date.now(), needsRefetch: false };
    this.currentLoad = currentLoad;
    return promise;
  }

  private async loadPage(loadKind: LoadKind) {
    const { url, pageNo = 1, dataSource = [] } = this.source;
    const requestId = ++this.requestId;
    if (loadKind !== 'more') this.markRequested();
    if (!url) return this.setState({ loading: null, isLastPage: true });

    const requestedPageNo = loadKind === 'more' ? pageNo + this.pages.length : pageNo;
    if (loadKind === 'first') this.source.onRestart?.();
    this.setState({
      loading: loadKind,
      failure: null,
      ...(loadKind === 'first' && { rows: this.pages.length ? [] : dataSource }),
    });
    // Forget the pages from the previous search. Otherwise, if the new rows fail to load, a later refresh could bring
    // the previous rows back.
    if (loadKind === 'first') this.pages = [];
    const reply = await runDetached(() => this.requestPage(url, requestedPageNo));
    if (requestId !== this.requestId) return;

    if (loadKind !== 'more') this.repliedAt = Date.now();
    if (reply && isSuccessful(reply)) this.applyReply(reply, loadKind);
    else this.handleFailure(loadKind, reply);
    this.source.onLoadEnd?.(reply, this.state.rows);
  }

  private async refetchPages(onVisibleRowsLoaded: () => void) {
    const { url, pageNo = 1, pageSize = 10 } = this.source;
    const { loading, failure } = this.state;
    if (!url) return;
    if (!this.pages.length || failure?.loadKind === 'first') return runInBackground(() => this.loadPage('first'));
    if (loading && loading !== 'more') return this.loadPage(loading);

    const requestId = ++this.requestId;
    const isAfterChange = this.changeCountAtRequest !== getChangeCount();
    this.markRequested();
    this.backgroundRefetch = { requestId, shouldLoadMore: loading === 'more' || failure?.loadKind === 'more' };
    clearJsonCache();
    const replies: (ListReply | undefined)[] = [];
    // The visible page comes first, then the pages around it.
    const visiblePageIndex = Math.floor(this.firstVisibleRowIndex / pageSize);
    const pendingPageIndexes = [...this.pages.keys()].sort(
      (a, b) => Math.abs(a - visiblePageIndex) - Math.abs(b - visiblePageIndex),
    );
    while (pendingPageIndexes.length) {
      const pageIndexes = pendingPageIndexes.splice(0, maxParallelRequests);
      const newReplies = await runInBackground(() =>
        Promise.all(pageIndexes.map((index) => this.requestPage(url, pageNo + index))),
      );
      if (requestId !== this.requestId) return;
      pageIndexes.forEach((index, i) => (replies[index] = newReplies[i]));
      this.showRefetchedPages(replies, pendingPageIndexes.length ? visiblePageIndex : 0);
      // Check whether the visible rows are up to date. If a page is now empty, the list has become shorter, and the
      // user may be looking at an earlier page that is still outdated.
      const areVisibleRowsLoaded =
        replies.every(isSuccessful) && pageIndexes.every((index) => this.pages[index].length);
      // After a change, let the user continue while the hidden rows are still loading. A retry has to wait for all
      // rows. Otherwise, `useAutoRefetch` would count each failure as a new one, and could retry forever.
      if (areVisibleRowsLoaded && isAfterChange && !this.source.waitForAllRows) onVisibleRowsLoaded();
    }
    const failedReplies = replies.filter((reply) => !isSuccessful(reply));
    if (failedReplies.length) this.setState({ failure: { loadKind: 'again', reason: failedReplies[0]?.msg ?? '' } });
    if (isSuccessful(replies[0])) this.source.onDataReached?.(replies[0]!);
    this.backgroundRefetch.requestId = 0;
    this.repliedAt = Date.now();
    this.source.onLoadEnd?.(replies[0], this.state.rows);
    // Not after a failure: loading another page would hide the fact that the rows before it are outdated.
    if (this.backgroundRefetch.shouldLoadMore && !this.state.failure) void this.loadMore();
  }

  /** Shows the new rows of the pages that have arrived. */
  private showRefetchedPages(replies: readonly (ListReply | undefined)[], visiblePageIndex: number) {
    const { dataPropsName = '', pageSize = 10, isPagination = true } = this.source;
    const newPages = this.pages.map((page, index) =>
      isSuccessful(replies[index])
        ? reuseUnchangedRows(page, (findRows(replies[index]!, dataPropsName) ?? []) as Row[])
        : undefined,
    );
    const rows = mergeRefetchedPages(this.pages, newPages, visiblePageIndex);
    this.pages = this.pages.map((page, index) => newPages[index] ?? page);
    const lastPage = this.pages.at(-1)!;
    this.isLastPageEmpty = lastPage.length === 0;
    this.setState({
      rows: haveSameRows(rows, this.state.rows) ? this.state.rows : rows,
      loading: null,
      isLastPage: !isPagination || lastPage.length < pageSize,
      failure: null,
    });
  }

  private async requestPage(url: string, pageNo: number): Promise<ListReply | undefined> {
    const { methods, timeParam, isPagination = true, pageSize = isPagination ? 10 : undefined } = this.source;
    const params = { ...this.source.params, ...(timeParam && { [timeParam]: Date.now() }) };
    const fields = pageSize ? { ...params, pageNo, pageSize } : params;
    try {
      return (await (methods === 'GET' ? fetchGet(url, fields) : fetchPost(url, fields))) ?? {};
    } catch {
      // The request layer has already reported the failure.
      return undefined;
    }
  }

  private applyReply(reply: ListReply, loadKind: LoadKind) {
    const { dataPropsName = '', pageSize = 10, isPagination = true, onDataReached } = this.source;
    const foundRows = findRows(reply, dataPropsName);
    // Many services send null instead of an empty list, so only warn if the reply contains records.
    if (__DEV__ && !foundRows && JSON.stringify(reply).includes('[{'))
      // eslint-disable-next-line no-console -- the page only says that there is nothing, even if the rows are elsewhere
      console.warn(`The reply of ${this.source.url} has no list \`${dataPropsName}\``);
    const newRows = (foundRows ?? []) as Row[];
    // Some services are not paginated and return the same rows for each page.
    const isRepeated = loadKind === 'more' && newRows.length > 0 && isSame(newRows, this.pages.at(-1));
    const addedRows = isRepeated ? [] : newRows;

    this.isLastPageEmpty = addedRows.length === 0;
    if (loadKind !== 'more') this.pages = [addedRows];
    else if (!this.isLastPageEmpty) this.pages.push(addedRows);
    this.setState({
      rows: loadKind === 'more' ? [...this.state.rows, ...addedRows] : addedRows,
      loading: null,
      isLastPage: !isPagination || addedRows.length < pageSize,
      failure: null,
    });
    onDataReached?.(reply);
  }

  private handleFailure(loadKind: LoadKind, reply: ListReply = {}) {
    const reason = reply.msg ?? '';
    if (reason && !requiresLoginOrCertification(reply)) this.source.onRefused?.(reason);
    this.setState({ loading: null, failure: { loadKind, reason } });
  }

  private setState(changes: Partial<RowsState<Row>>) {
    this.state = { ...this.state, ...changes };
    this.listeners.forEach((listener) => listener());
  }
}
