import { runDetached, runInBackground } from '@/app/navigation';
import { changeCount, fetchGet, fetchPost } from '@/app/request';
import { isRedirected } from '@/app/utils/isReply';

import { isSame } from '../data/isSame';

import { areSame, forgetTexts, keptRows, renewedRows } from './renewedRows';

/** The reply of a list service. Some services return a bare list instead. */
export type ListReply = { success?: boolean; code?: number; msg?: string; data?: unknown };

export type RowSource<Row> = {
  /** Path of the service, relative to the base URL. If it is empty, nothing is requested and `dataSource` is shown. */
  url?: string;
  /** "GET" sends the fields in the query. Any other value sends them in the body. */
  methods?: string;
  params?: object;
  /**
   * The name of the request field for the current time. The time is not part of `params`, because a new time does not
   * mean a new search.
   */
  timeField?: string;
  /** The path to the rows in the reply, such as "data.list". */
  dataPropsName?: string;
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
  waitsForAll?: boolean;
  /** Keeps requesting pages until one is empty, even after a page that was not full. */
  pastShortPage?: boolean;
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
  onLoadEnd?(reply: ListReply | undefined, rows: readonly Row[]): void;
  /** Called with the platform's reason if it refuses the request. */
  onRefused?(reason: string): void;
};

/** "first" replaces everything, "again" keeps the rows until the new ones have arrived, "more" adds a page. */
type Load = 'first' | 'again' | 'more';

type RowState<Row> = {
  rows: readonly Row[];
  loading: Load | null;
  /** Whether there are no more pages. */
  ended: boolean;
  /** The latest load if it has failed, with the platform's reason if it gave one. */
  failed: { load: Load; reason: string } | null;
};

/** Milliseconds after which a pending request may be dropped for a newer one. */
const patience = 20_000;
/**
 * How many pages are requested at the same time. This number is small, so that the user's next request does not have to
 * wait for many others.
 */
const atOnce = 3;

function rowsIn(reply: ListReply, path: string): unknown[] {
  let found: unknown = reply;
  for (const field of path ? path.split('.') : [])
    found = (found as Record<string, unknown> | null | undefined)?.[field];
  return Array.isArray(found) ? found : [];
}

const isGood = (reply?: ListReply) => Boolean(reply) && reply?.success !== false;

/** The pages of a list. Only the latest load counts: the replies of earlier ones are ignored. */
export class PagedRows<Row> {
  source: RowSource<Row> = {};
  /** The index of the first visible row. */
  inSight = 0;
  private state: RowState<Row>;
  private pages: Row[][] = [];
  private turn = 0;
  private dry = false;
  /** The value of `changeCount()` when the rows were requested: if it is higher now, the rows are outdated. */
  private asked?: number;
  /** When the rows arrived; undefined while they are loading. */
  private answered?: number;
  /** The current load. A refresh that is requested in the meantime waits for it, and then runs. */
  private present?: { work: Promise<void>; begun: number; isWanted: boolean };
  /**
   * `turn` identifies the load that refreshes all loaded rows in the background. `wantsMore` is set if the user has
   * reached the end of the list: the next page loads after the refresh.
   */
  private renewal = { turn: 0, wantsMore: false };
  private listeners = new Set<() => void>();

  constructor(rows: readonly Row[] = []) {
    this.state = { rows, loading: 'first', ended: false, failed: null };
  }

  now = () => this.state;
  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /** Loads the next page if there may be one. */
  more = () => {
    const { loading, ended, failed } = this.state;
    const { isPagination = true, pastShortPage, url } = this.source;
    if (this.renewal.turn === this.turn) return void (this.renewal.wantsMore = true);
    // If the next page has already failed to load, only the user can retry. Otherwise, the list would send requests
    // forever while there is no network.
    if (loading || (failed && failed.load !== 'again') || !isPagination || !url) return;
    if (this.dry || (ended && !pastShortPage)) return;
    return this.load('more');
  };

  retry = () => this.load(this.state.failed?.load ?? 'again');

  /** Ignores the replies that are still pending. */
  drop = () => {
    this.turn++;
    this.present = undefined;
  };

  load = (load: Load) => this.begin(this.bring(load));

  /**
   * Reloads all loaded rows. The list keeps its position and length in the meantime. After a change, the promise
   * resolves as soon as the visible rows have arrived, so that the user doesn't have to wait for the others.
   */
  renew = (): Promise<void> => {
    const { present } = this;
    // If each call dropped the request of the previous call, repeated calls would never get a reply.
    const isNew = this.asked === changeCount() && present && Math.abs(Date.now() - present.begun) < patience;
    if (!isNew) return new Promise((done) => void this.begin(this.bringAgain(done)).then(done));
    present.isWanted = true;
    return present.work;
  };

  /** For `useRenewal`: when the rows were requested and received, whether loading failed, and how to reload them. */
  age = {
    asked: () => this.asked,
    answered: () => this.answered,
    failed: () => Boolean(this.state.failed),
    renew: this.renew,
  };

  private ageAnew() {
    this.asked = changeCount();
    this.answered = undefined;
  }

  private begin(asked: Promise<void>) {
    const work = asked.then(() => {
      if (this.present !== present) return;
      this.present = undefined;
      if (present.isWanted) return this.renew();
    });
    const present = { work, begun: Date.now(), isWanted: false };
    this.present = present;
    return work;
  }

  private async bring(load: Load) {
    const { url, pageNo = 1, dataSource = [] } = this.source;
    const turn = ++this.turn;
    if (load !== 'more') this.ageAnew();
    if (!url) return this.set({ loading: null, ended: true });

    const page = load === 'more' ? pageNo + this.pages.length : pageNo;
    if (load === 'first') this.source.onRestart?.();
    this.set({ loading: load, failed: null, ...(load === 'first' && { rows: this.pages.length ? [] : dataSource }) });
    // Forget the pages from the previous search. Otherwise, if the new rows fail to load, a later refresh could bring
    // the previous rows back.
    if (load === 'first') this.pages = [];
    const reply = await runDetached(() => this.ask(url, page));
    if (turn !== this.turn) return;

    if (load !== 'more') this.answered = Date.now();
    if (reply && isGood(reply)) this.take(reply, load);
    else this.refuse(load, reply);
    this.source.onLoadEnd?.(reply, this.state.rows);
  }

  private async bringAgain(seen: () => void) {
    const { url, pageNo = 1, pageSize = 10 } = this.source;
    const { loading, failed } = this.state;
    if (!url) return;
    if (!this.pages.length || failed?.load === 'first') return runInBackground(() => this.bring('first'));
    if (loading && loading !== 'more') return this.bring(loading);

    const turn = ++this.turn;
    const isChanged = this.asked !== changeCount();
    this.ageAnew();
    this.renewal = { turn, wantsMore: loading === 'more' || failed?.load === 'more' };
    forgetTexts();
    const replies: (ListReply | undefined)[] = [];
    // The visible page comes first, then the pages around it.
    const inSight = Math.floor(this.inSight / pageSize);
    const waiting = [...this.pages.keys()].sort((a, b) => Math.abs(a - inSight) - Math.abs(b - inSight));
    while (waiting.length) {
      const next = waiting.splice(0, atOnce);
      const came = await runInBackground(() => Promise.all(next.map((index) => this.ask(url, pageNo + index))));
      if (turn !== this.turn) return;
      next.forEach((index, place) => (replies[index] = came[place]));
      this.show(replies, waiting.length ? inSight : 0);
      // Check whether the visible rows are up to date. If a page is now empty, the list has become shorter, and the
      // user may be looking at an earlier page that is still outdated.
      const isSeen = replies.every(isGood) && next.every((index) => this.pages[index].length);
      // After a change, let the user continue while the hidden rows are still loading. A retry has to wait for all
      // rows. Otherwise, `useRenewal` would count each failure as a new one, and could retry forever.
      if (isSeen && isChanged && !this.source.waitsForAll) seen();
    }
    const lost = replies.filter((reply) => !isGood(reply));
    if (lost.length) this.set({ failed: { load: 'again', reason: lost[0]?.msg ?? '' } });
    if (isGood(replies[0])) this.source.onDataReached?.(replies[0]!);
    this.renewal.turn = 0;
    this.answered = Date.now();
    this.source.onLoadEnd?.(replies[0], this.state.rows);
    // Not after a failure: loading another page would hide the fact that the rows before it are outdated.
    if (this.renewal.wantsMore && !this.state.failed) void this.more();
  }

  /** Shows the new rows of the pages that have arrived. */
  private show(replies: readonly (ListReply | undefined)[], inSight: number) {
    const { dataPropsName = '', pageSize = 10, isPagination = true } = this.source;
    const news = this.pages.map((page, index) =>
      isGood(replies[index]) ? keptRows(page, rowsIn(replies[index]!, dataPropsName) as Row[]) : undefined,
    );
    const rows = renewedRows(this.pages, news, inSight);
    this.pages = this.pages.map((page, index) => news[index] ?? page);
    const last = this.pages.at(-1)!;
    this.dry = last.length === 0;
    this.set({
      rows: areSame(rows, this.state.rows) ? this.state.rows : rows,
      loading: null,
      ended: !isPagination || last.length < pageSize,
      failed: null,
    });
  }

  private async ask(url: string, pageNo: number): Promise<ListReply | undefined> {
    const { methods, timeField, isPagination = true, pageSize = isPagination ? 10 : undefined } = this.source;
    const params = { ...this.source.params, ...(timeField && { [timeField]: Date.now() }) };
    const fields = pageSize ? { ...params, pageNo, pageSize } : params;
    try {
      return (await (methods === 'GET' ? fetchGet(url, fields) : fetchPost(url, fields))) ?? {};
    } catch {
      // The request layer has already reported the failure.
      return undefined;
    }
  }

  private take(reply: ListReply, load: Load) {
    const { dataPropsName = '', pageSize = 10, isPagination = true, onDataReached } = this.source;
    const came = rowsIn(reply, dataPropsName) as Row[];
    // Some services are not paginated and return the same rows for each page.
    const repeated = load === 'more' && came.length > 0 && isSame(came, this.pages.at(-1));
    const added = repeated ? [] : came;

    this.dry = added.length === 0;
    if (load !== 'more') this.pages = [added];
    else if (!this.dry) this.pages.push(added);
    this.set({
      rows: load === 'more' ? [...this.state.rows, ...added] : added,
      loading: null,
      ended: !isPagination || added.length < pageSize,
      failed: null,
    });
    onDataReached?.(reply);
  }

  private refuse(load: Load, reply: ListReply = {}) {
    const reason = reply.msg ?? '';
    if (reason && !isRedirected(reply)) this.source.onRefused?.(reason);
    this.set({ loading: null, failed: { load, reason } });
  }

  private set(change: Partial<RowState<Row>>) {
    this.state = { ...this.state, ...change };
    this.listeners.forEach((listener) => listener());
  }
}
