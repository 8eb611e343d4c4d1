import { detached, quietly } from '@/app/navigation';
import { changesSoFar, fetchGet, fetchPost } from '@/app/request';
import { isRedirected } from '@/app/utils/isReply';

import { isSame } from '../data/isSame';

import { areSame, forgetTexts, keptRows, renewedRows } from './renewedRows';

/** What a list's path answers; some services leave the frame away and send bare lists. */
export type ListReply = { success?: boolean; code?: number; msg?: string; data?: unknown };

export type RowSource<Row> = {
  /** Service path below the base address; an empty one asks nothing and shows `dataSource`. */
  url?: string;
  /** "GET" sends the fields in the query, anything else in the body. */
  methods?: string;
  params?: object;
  /** The field in which the service gets the time of the question; no part of `params`, for it makes no other query. */
  timeField?: string;
  /** Dotted path of the rows in the reply, such as "data.list". */
  dataPropsName?: string;
  pageNo?: number;
  pageSize?: number;
  /** `false` asks once. Without a `pageSize` no page is named then: the service has none, and might cut its rows short. */
  isPagination?: boolean;
  dataSource?: readonly Row[];
  /** After a change the page waits for all rows, not just for those in sight: it works with them, as with marked ones. */
  waitsForAll?: boolean;
  /** Asks for the next page even after one that was not full, until an empty one comes. */
  pastShortPage?: boolean;
  /** The list begins anew, with other fields: what was told of the former rows is over. */
  onRestart?(): void;
  /** After each page that came, when its rows are already in the list. */
  onDataReached?(reply: ListReply): void;
  /** After each load, whatever its outcome, with the rows that are in the list by then; without a reply when none came. */
  onLoadEnd?(reply: ListReply | undefined, rows: readonly Row[]): void;
  /** Told what the platform gave as its reason to refuse. */
  onRefused?(reason: string): void;
};

/** "first" replaces everything, "again" keeps the rows until the new ones are there, "more" adds a page. */
type Load = 'first' | 'again' | 'more';

type RowState<Row> = {
  rows: readonly Row[];
  loading: Load | null;
  /** No further page comes. */
  ended: boolean;
  /** The load that did not succeed last, and why as far as the platform said. */
  failed: { load: Load; reason: string } | null;
};

/** Milliseconds after which a question may be given up for a newer one. */
const patience = 20_000;
/** How many pages are asked for at once; what the user does next must not wait behind them. */
const atOnce = 3;

function rowsIn(reply: ListReply, path: string): unknown[] {
  let found: unknown = reply;
  for (const field of path ? path.split('.') : [])
    found = (found as Record<string, unknown> | null | undefined)?.[field];
  return Array.isArray(found) ? found : [];
}

const isGood = (reply?: ListReply) => Boolean(reply) && reply?.success !== false;

/** The pages of one list: one request at a time, and only the newest counts. */
export class PagedRows<Row> {
  source: RowSource<Row> = {};
  /** The row that is in sight. */
  inSight = 0;
  private state: RowState<Row>;
  private pages: Row[][] = [];
  private turn = 0;
  private dry = false;
  /** `changesSoFar()` when the rows were asked for. */
  private asked?: number;
  /** When they came; nothing while they are on their way. */
  private answered?: number;
  /** What is being asked. Who wants the rows renewed meanwhile gets that, and after it what he wants. */
  private present?: { work: Promise<void>; begun: number; isWanted: boolean };
  /** The turn in which all that is shown is asked for anew, unseen; who comes to the end meanwhile gets more after it. */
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

  /**
   * Asks for the next page when one may come. When that failed only the user does, else a dead network is asked for ever;
   * rows that did not reload still have their next page.
   */
  more = () => {
    const { loading, ended, failed } = this.state;
    const { isPagination = true, pastShortPage, url } = this.source;
    if (this.renewal.turn === this.turn) return void (this.renewal.wantsMore = true);
    if (loading || (failed && failed.load !== 'again') || !isPagination || !url) return;
    if (this.dry || (ended && !pastShortPage)) return;
    return this.load('more');
  };

  /** Asks once more for what failed. */
  retry = () => this.load(this.state.failed?.load ?? 'again');

  /** What is still on its way is not wanted any more. */
  drop = () => {
    this.turn++;
    this.present = undefined;
  };

  load = (load: Load) => this.begin(this.bring(load));

  /**
   * Asks anew for all that is shown, which keeps its place and length meanwhile. After a change it is done when the rows in
   * sight have come: nobody waits for those of a long list that he does not see, unless the page says so.
   */
  renew = (): Promise<void> => {
    const { present } = this;
    // A question that is dropped for the next one, again and again, would never be answered.
    const isNew = this.asked === changesSoFar() && present && Math.abs(Date.now() - present.begun) < patience;
    if (!isNew) return new Promise((done) => void this.begin(this.bringAgain(done)).then(done));
    present.isWanted = true;
    return present.work;
  };

  /** How new the rows are, for `useRenewal`. */
  age = {
    asked: () => this.asked,
    answered: () => this.answered,
    failed: () => Boolean(this.state.failed),
    renew: this.renew,
  };

  private ageAnew() {
    this.asked = changesSoFar();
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
    // The next load may fail, too, and what is renewed after it are the pages.
    if (load === 'first') this.pages = [];
    const reply = await detached(() => this.ask(url, page));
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
    if (!this.pages.length || failed?.load === 'first') return quietly(() => this.bring('first'));
    if (loading && loading !== 'more') return this.bring(loading);

    const turn = ++this.turn;
    // Who asks again for what got lost has to hear how it ended, or he would ask a dead network for ever.
    const isChanged = this.asked !== changesSoFar();
    this.ageAnew();
    this.renewal = { turn, wantsMore: loading === 'more' || failed?.load === 'more' };
    forgetTexts();
    const replies: (ListReply | undefined)[] = [];
    // What is in sight comes first, then what lies around it.
    const inSight = Math.floor(this.inSight / pageSize);
    const waiting = [...this.pages.keys()].sort((a, b) => Math.abs(a - inSight) - Math.abs(b - inSight));
    while (waiting.length) {
      const next = waiting.splice(0, atOnce);
      const came = await quietly(() => Promise.all(next.map((index) => this.ask(url, pageNo + index))));
      if (turn !== this.turn) return;
      next.forEach((index, place) => (replies[index] = came[place]));
      this.show(replies, waiting.length ? inSight : 0);
      // When a page has become empty, rows that are still old have moved into sight.
      const isSeen = replies.every(isGood) && next.every((index) => this.pages[index].length);
      if (isSeen && isChanged && !this.source.waitsForAll) seen();
    }
    const lost = replies.filter((reply) => !isGood(reply));
    if (lost.length) this.set({ failed: { load: 'again', reason: lost[0]?.msg ?? '' } });
    if (isGood(replies[0])) this.source.onDataReached?.(replies[0]!);
    this.renewal.turn = 0;
    this.answered = Date.now();
    this.source.onLoadEnd?.(replies[0], this.state.rows);
    // A further page would hide that those before it are old.
    if (this.renewal.wantsMore && !this.state.failed) void this.more();
  }

  /** Puts the pages that have come into their place. */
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
      // The request layer has told of it.
      return undefined;
    }
  }

  private take(reply: ListReply, load: Load) {
    const { dataPropsName = '', pageSize = 10, isPagination = true, onDataReached } = this.source;
    const came = rowsIn(reply, dataPropsName) as Row[];
    // Some services know no pages and send the same rows for each.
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
