import { apart } from '@/app/navigation';
import { changesSoFar, fetchGet, fetchPost, quietly } from '@/app/request';

/** What a list's path answers; some services leave the frame away and send bare lists. */
export type ListReply = { success?: boolean; code?: number; msg?: string; data?: unknown };

export type RowSource<Row> = {
  /** Service path below the base address; an empty one asks nothing and shows `dataSource`. */
  url?: string;
  /** "GET" sends the fields in the query, anything else in the body. */
  methods?: string;
  params?: object;
  /** Dotted path of the rows in the reply, such as "data.list". */
  dataPropsName?: string;
  pageNo?: number;
  pageSize?: number;
  isPagination?: boolean;
  dataSource?: readonly Row[];
  /** Asks for the next page even after one that was not full, until an empty one comes. */
  pastShortPage?: boolean;
  /** The list begins anew, with other fields: what was told of the former rows is over. */
  onRestart?(): void;
  /** After each page that came, when its rows are already in the list. */
  onDataReached?(reply: ListReply): void;
  /** After each load, whatever its outcome; without a reply when none came. */
  onLoadEnd?(reply?: ListReply): void;
  /** Told what the platform gave as its reason to refuse. */
  onRefused?(reason: string): void;
};

/** "first" replaces everything, "again" keeps the rows until the new ones are there, "more" adds a page. */
type Load = 'first' | 'again' | 'more';

export type RowState<Row> = {
  rows: readonly Row[];
  loading: Load | null;
  /** No further page comes. */
  ended: boolean;
  /** The load that did not succeed last, and why as far as the platform said. */
  failed: { load: Load; reason: string } | null;
};

function rowsIn(reply: ListReply, path: string): unknown[] {
  let found: unknown = reply;
  for (const field of path ? path.split('.') : [])
    found = (found as Record<string, unknown> | null | undefined)?.[field];
  return Array.isArray(found) ? found : [];
}

const sameRows = (a: unknown, b: unknown) => JSON.stringify(a) === JSON.stringify(b);

/** The pages of one list: one request at a time, and only the newest counts. */
export class PagedRows<Row> {
  source: RowSource<Row> = {};
  private state: RowState<Row>;
  private page = 0;
  private lastPage: unknown[] = [];
  private turn = 0;
  private dry = false;
  /** `changesSoFar()` when the rows were asked for. */
  private asked?: number;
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
    if (this.renewal.turn === this.turn) this.renewal.wantsMore = true;
    if (this.renewal.turn === this.turn || loading || (failed && failed.load !== 'again') || !isPagination || !url)
      return;
    if (this.dry || (ended && !pastShortPage)) return;
    return this.load('more');
  };

  /** Asks once more for what failed. */
  retry = () => this.load(this.state.failed?.load ?? 'again');

  /** What is still on its way is not wanted any more. */
  drop = () => void this.turn++;

  async load(load: Load) {
    const { url, pageNo = 1, dataSource = [] } = this.source;
    const turn = ++this.turn;
    if (load !== 'more') this.asked = changesSoFar();
    if (!url) return this.set({ loading: null, ended: true });

    const page = load === 'more' ? this.page + 1 : pageNo;
    if (load === 'first') this.source.onRestart?.();
    this.set({ loading: load, failed: null, ...(load === 'first' && { rows: this.page ? [] : dataSource }) });
    const reply = await apart(() => this.ask(url, page));
    if (turn !== this.turn) return;

    if (reply && reply.success !== false) this.take(reply, load, page);
    else this.refuse(load, reply);
    this.source.onLoadEnd?.(reply);
  }

  /** Asks anew for all that is shown, which keeps its place and length meanwhile. */
  renew = async () => {
    const { url, pageNo = 1 } = this.source;
    const { loading, failed } = this.state;
    if (!url) return;
    if (!this.page || failed?.load === 'first') return this.load('first');
    if (loading && loading !== 'more') return this.load(loading);

    const turn = ++this.turn;
    this.asked = changesSoFar();
    this.renewal = { turn, wantsMore: loading === 'more' || failed?.load === 'more' };
    const shown = Array.from({ length: this.page - pageNo + 1 }, (_, index) => pageNo + index);
    const replies = await quietly(() => Promise.all(shown.map((page) => this.ask(url, page))));
    if (turn !== this.turn) return;

    this.renewal.turn = 0;
    const lost = replies.filter((reply) => !reply || reply.success === false);
    if (lost.length > 0) this.set({ loading: null, failed: { load: 'again', reason: lost[0]?.msg ?? '' } });
    else this.replace(replies as ListReply[]);
    this.source.onLoadEnd?.(replies[0]);
    if (this.renewal.wantsMore) void this.more();
  };

  /** How new the rows are, for `useRenewal`. */
  age = { asked: () => this.asked, failed: () => Boolean(this.state.failed), renew: this.renew };

  private replace(replies: ListReply[]) {
    const { dataPropsName = '', pageSize = 10, isPagination = true, onDataReached } = this.source;
    const pages = replies.map((reply) => rowsIn(reply, dataPropsName));
    const rows = pages.flat() as Row[];
    this.lastPage = pages[pages.length - 1];
    this.dry = this.lastPage.length === 0;
    this.set({
      rows: sameRows(rows, this.state.rows) ? this.state.rows : rows,
      loading: null,
      ended: !isPagination || this.lastPage.length < pageSize,
      failed: null,
    });
    onDataReached?.(replies[0]);
  }

  private async ask(url: string, pageNo: number): Promise<ListReply | undefined> {
    const { methods, params, pageSize = 10 } = this.source;
    const fields = { ...params, pageNo, pageSize };
    try {
      return (await (methods === 'GET' ? fetchGet(url, fields) : fetchPost(url, fields))) ?? {};
    } catch {
      // The request layer has told of it.
      return undefined;
    }
  }

  private take(reply: ListReply, load: Load, page: number) {
    const { dataPropsName = '', pageSize = 10, isPagination = true, onDataReached } = this.source;
    const came = rowsIn(reply, dataPropsName);
    // Some services know no pages and send the same rows for each.
    const repeated = load === 'more' && came.length > 0 && sameRows(came, this.lastPage);
    const added = (repeated ? [] : came) as Row[];

    this.dry = added.length === 0;
    if (load !== 'more' || !this.dry) this.page = page;
    this.lastPage = came;
    this.set({
      rows: load === 'more' ? [...this.state.rows, ...added] : added,
      loading: null,
      ended: !isPagination || added.length < pageSize,
      failed: null,
    });
    onDataReached?.(reply);
  }

  private refuse(load: Load, reply?: ListReply) {
    const reason = reply?.msg ?? '';
    // On these two the request layer leads the user on itself.
    if (reason && reply?.code !== 401 && reply?.code !== 1001) this.source.onRefused?.(reason);
    this.set({ loading: null, failed: { load, reason } });
  }

  private set(change: Partial<RowState<Row>>) {
    this.state = { ...this.state, ...change };
    this.listeners.forEach((listener) => listener());
  }
}
