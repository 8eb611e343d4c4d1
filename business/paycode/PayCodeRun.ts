import { netState } from '@/app/host';
import { runInBackground } from '@/app/navigation';

export type PayCode = { text: string; no: string };

/**
 * The state of a code:
 * - `open`: no payment with this code is in progress.
 * - `booked`: a station has requested a payment, which is in progress.
 * - `ended`: the payment has ended.
 * - `replace`: the payment has ended, and the next code is needed immediately.
 */
export type Standing = 'open' | 'booked' | 'ended' | 'replace';

export type PayCodeSource<WriteOff> = {
  /** Requests a new code from the platform. Returns undefined if there is none. */
  issue(): Promise<PayCode | undefined>;
  /**
   * Asks the platform about a payment with this code. Returns null if the reply contains no data, and undefined if no
   * reply arrived.
   */
  ask(no: string): Promise<WriteOff | null | undefined>;
  /** Handles a reply from `ask` and returns the state of the code. Called only while the page is focused. */
  take(writeOff: WriteOff, no: string, isReplaced: boolean): Standing;
  /** Milliseconds between a reply and the next poll. */
  pause?: number;
  /**
   * Whether the code stays valid until a payment with it has ended, even if this takes a long time or the user visits
   * another page.
   */
  lasts?: boolean;
  /** The `no` that all codes share, if the platform does not report which code was used for a payment. */
  always?: string;
  /** The storage key for a payment in progress. With it, the app can still follow the payment after a restart. */
  keptAs?: string;
};

export type PayCodeState = {
  phase: 'asking' | 'shown' | 'failed' | 'booked' | 'ended';
  /** The content of the code that can be scanned now. Empty unless `phase` is 'shown'. */
  text: string;
  /** Seconds until the code is replaced. */
  seconds: number;
  /** The number of the code with which a payment is in progress. Undefined unless `phase` is 'booked'. */
  no?: string;
};

const life = 60_000;
/**
 * Milliseconds to wait for a reply. On a poor connection, a request can hang for minutes while the driver stands at the
 * pump.
 */
const patience = 10_000;
/** A code can be scanned at the last moment, so a replaced code is polled until this many more replies have arrived. */
const lastAnswers = 5;
/**
 * The maximum number of replaced codes that are polled. The oldest ones are dropped, because on a poor connection,
 * replies about them may never arrive.
 */
const mostFormer = 3;

/** Resolves to undefined if the reply takes too long, as if none had arrived. */
function inTime<Answer>(answer: Promise<Answer>): Promise<Answer | undefined> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(resolve, patience, undefined);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

/** Shows pay codes, one after another, and follows the payments that are made with them. */
export class PayCodeRun<WriteOff> {
  source!: PayCodeSource<WriteOff>;
  private state: PayCodeState;
  private current?: string;
  /**
   * Replaced codes without a known payment, newest last. Each is stored with the number of further replies after which
   * it is no longer polled.
   */
  private former = new Map<string, number>();
  /** Codes with a payment whose result is not known yet, oldest first. Each of these payments may still succeed. */
  private booked = new Set<string>();
  private expires = 0;
  private running = false;
  private turn = 0;
  private clock?: ReturnType<typeof setInterval>;
  private question?: ReturnType<typeof setTimeout>;
  private listeners = new Set<() => void>();

  /** If a payment is already in progress, `no` is the number of its code. */
  constructor(no?: string) {
    this.state = { phase: no ? 'booked' : 'asking', text: '', seconds: 0, no };
    if (no) this.booked.add(no);
  }

  now = () => this.state;
  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /**
   * Called when the page becomes visible. Follows a payment in progress or a code that is still valid; otherwise, shows
   * a new code.
   */
  start = () => {
    if (this.running) return;
    this.running = true;
    void (this.state.no || this.current ? this.follow() : this.renew());
  };

  /**
   * Called when the page is covered or the app is in the background. Stops polling, and removes the code unless it
   * `lasts`.
   */
  rest = () => {
    if (!this.source.lasts) return this.stop();
    this.running = false;
    this.turn++;
    clearTimeout(this.question);
  };

  /** Removes the code and stops polling. */
  stop = () => {
    this.running = false;
    this.withdraw();
  };

  /** Replaces the code, unless a payment with it is in progress. */
  renew = async () => {
    if (!this.running || this.state.no) return;
    this.withdraw();
    const { turn } = this;
    const code = await inTime(this.source.issue());
    if (turn !== this.turn) return;
    if (code) {
      this.current = code.no;
      this.former.delete(code.no);
      this.booked.delete(code.no);
      this.expires = Date.now() + life;
      if (!this.source.lasts) this.clock = setInterval(this.tick, 1000);
      this.set({ phase: 'shown', text: code.text, seconds: life / 1000 - 1 });
    } else this.set({ phase: 'failed' });
    void this.follow();
  };

  private set(change: Partial<PayCodeState>) {
    this.state = { ...this.state, ...change };
    this.listeners.forEach((listener) => listener());
  }

  private withdraw() {
    this.turn++;
    clearInterval(this.clock);
    clearTimeout(this.question);
    if (this.current && !this.state.no) this.former.set(this.current, lastAnswers);
    const [oldest] = this.former.keys();
    if (this.former.size > mostFormer) this.former.delete(oldest);
    this.current = undefined;
    this.set({ phase: this.state.no ? 'booked' : 'asking', text: '' });
  }

  private tick = () => {
    // Read the clock instead of counting, because a phone that was asleep must not continue with an old code.
    const left = Math.ceil((this.expires - Date.now()) / 1000);
    // If more than the full time is left, the clock was set back.
    if (left > 0 && left <= life / 1000) this.set({ seconds: left - 1 });
    else void this.renew();
  };

  private followed() {
    if (this.state.no) return [...this.booked];
    // Even without a current code, the driver may still have to confirm a payment with an earlier one.
    const { current = this.source.always } = this;
    return [...new Set([...this.booked, current, ...this.former.keys()])].filter((no) => no !== undefined);
  }

  private async ask(no: string) {
    const { isConnected } = await netState();
    // Without a network, the request would only cause an error message that covers the code.
    if (isConnected === false) return undefined;
    // Poll with low priority, so that the driver's decision to pay or refuse does not have to wait for this request if
    // the network hangs.
    return runInBackground(() => this.source.ask(no));
  }

  /** Counts a reply about a replaced code. After `lastAnswers` replies, the code is no longer polled. */
  private count(no: string) {
    const wanted = this.former.get(no) ?? 0;
    if (wanted > 1) this.former.set(no, wanted - 1);
    else this.former.delete(no);
  }

  private follow = async () => {
    const { turn } = this;
    const followed = this.followed();
    for (const no of followed) {
      const writeOff = await inTime(this.ask(no));
      if (turn !== this.turn) return;
      if (writeOff !== undefined) this.count(no);
      const isPaid = no === this.state.no;
      const isReplaced = no !== (this.state.no ?? this.current);
      const standing = writeOff ? this.source.take(writeOff, no, isReplaced) : isPaid ? 'booked' : 'open';
      // If the payment with a replaced code has ended, keep the current code.
      if (standing === 'replace' && isReplaced) {
        this.former.delete(no);
        this.booked.delete(no);
      } else if (standing !== 'open' || isPaid) return this.settle(no, standing);
    }
    if (followed.length) this.question = setTimeout(this.follow, this.source.pause ?? 2000);
  };

  private settle(no: string, standing: Standing) {
    this.former.clear();
    if (standing === 'booked') {
      this.booked.add(no);
      clearInterval(this.clock);
      this.set({ phase: 'booked', text: '', no });
      this.question = setTimeout(this.follow, this.source.pause ?? 2000);
      return;
    }
    if (standing !== 'open') this.booked.delete(no);
    this.current = undefined;
    this.set({ no: undefined });
    this.withdraw();
    if (standing === 'ended') this.set({ phase: 'ended' });
    else void this.renew();
  }
}
