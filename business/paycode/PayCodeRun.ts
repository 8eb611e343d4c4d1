import { netState } from '@/app/host';
import { quietly } from '@/app/navigation';

export type PayCode = { text: string; no: string };

/**
 * How a code stands: nothing is booked on it; a station has booked and the payment runs; it has ended; or it has ended
 * and the next code is wanted at once.
 */
export type Standing = 'open' | 'booked' | 'ended' | 'replace';

export type PayCodeSource<WriteOff> = {
  /** Asks the platform for a new code; nothing when it gave none. */
  issue(): Promise<PayCode | undefined>;
  /** Asks the platform what has been booked on a code; null when it does not say, nothing when it did not answer. */
  ask(no: string): Promise<WriteOff | null | undefined>;
  /** Acts on that answer. Only called while the page is in front. */
  take(writeOff: WriteOff, no: string, isReplaced: boolean): Standing;
  /** Milliseconds from one answer to the next question. */
  pause?: number;
  /** A code is good until a payment on it has ended: neither time nor a look at another page replaces it. */
  lasts?: boolean;
  /** The number under which the platform answers for the driver himself: it is asked about also while he has no code. */
  always?: string;
  /** The phone's entry for what is booked while the page is open: should the app end, the next start follows it. */
  keptAs?: string;
};

export type PayCodeState = {
  phase: 'asking' | 'shown' | 'failed' | 'booked' | 'ended';
  /** What may be scanned now; only in the phase "shown". */
  text: string;
  /** Until the code is replaced. */
  seconds: number;
  /** The number of the code that is being paid; only in the phase "booked". */
  no?: string;
};

const life = 60_000;
/** On a bad network a request can hang for minutes, while the driver stands at the pump. */
const patience = 10_000;
/** A code can be scanned in its last moment: it is asked about until so many answers have come after it was replaced. */
const lastAnswers = 5;
/** So many of them are asked about, the newest ones: on a bad network the answers may never come. */
const mostFormer = 3;

/** An answer that takes too long counts as none. */
function inTime<Answer>(answer: Promise<Answer>): Promise<Answer | undefined> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(resolve, patience, undefined);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

/** Shows pay codes, one after the other, and follows what a station books on them. */
export class PayCodeRun<WriteOff> {
  source!: PayCodeSource<WriteOff>;
  private state: PayCodeState;
  private current?: string;
  /** Codes that were replaced with nothing booked on them, the newest one last, each with how many answers are still wanted. */
  private former = new Map<string, number>();
  /** Codes on which a station has booked, the first one first: each may be paid until the platform says how it has ended. */
  private booked = new Set<string>();
  private expires = 0;
  private running = false;
  private turn = 0;
  private clock?: ReturnType<typeof setInterval>;
  private question?: ReturnType<typeof setTimeout>;
  private listeners = new Set<() => void>();

  /** `no` is the number of a code on which a station has booked before. */
  constructor(no?: string) {
    this.state = { phase: no ? 'booked' : 'asking', text: '', seconds: 0, no };
    if (no) this.booked.add(no);
  }

  now = () => this.state;
  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /** The page is in front: a payment under way is followed, else a new code is shown. */
  start = () => {
    if (this.running) return;
    this.running = true;
    void (this.state.no || this.current ? this.follow() : this.renew());
  };

  /** The page is covered: nothing is asked any more, and only a code that lasts is still there afterwards. */
  rest = () => {
    if (!this.source.lasts) return this.stop();
    this.running = false;
    this.turn++;
    clearTimeout(this.question);
  };

  /** The page is left: no code is shown and nothing is asked any more. */
  stop = () => {
    this.running = false;
    this.withdraw();
  };

  /** Replaces the code; one that is being paid stays until that has ended. */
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
    // By the clock: a phone that slept in between must not go on with an old code, nor one whose clock was set back.
    const left = Math.ceil((this.expires - Date.now()) / 1000);
    if (left > 0 && left <= life / 1000) this.set({ seconds: left - 1 });
    else void this.renew();
  };

  private followed() {
    if (this.state.no) return [...this.booked];
    const { current = this.source.always } = this;
    return [...new Set([...this.booked, current, ...this.former.keys()])].filter((no) => no !== undefined);
  }

  private async ask(no: string) {
    const { isConnected } = await netState();
    // Without a network the question would only bring a notice, which covers the code.
    if (isConnected === false) return undefined;
    // Where the network hangs, the driver's word on a payment would wait behind these.
    return quietly(() => this.source.ask(no));
  }

  /** An answer about a code has come. */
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
      // How a former code ended is no reason to replace the one that is shown.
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
