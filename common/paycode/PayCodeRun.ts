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
  /** Asks the platform what has been booked on a code; nothing when it did not answer. */
  ask(no: string): Promise<WriteOff | undefined>;
  /** Acts on that answer. Only called while the page is in front. */
  take(writeOff: WriteOff, no: string, isReplaced: boolean): Standing;
  /** Milliseconds from one answer to the next question. */
  pause?: number;
  /** A code is good until a payment on it has ended: neither time nor a look at another page replaces it. */
  lasts?: boolean;
};

export type PayCodeState = {
  phase: 'asking' | 'shown' | 'failed' | 'booked' | 'ended';
  /** What may be scanned now; only in the phase "shown". */
  text: string;
  /** Until the code is replaced. */
  seconds: number;
};

const life = 60_000;
/** On a bad network a request can hang for minutes, while the driver stands at the pump. */
const patience = 10_000;
/** A code can be scanned in its last moment: it is asked about so many times more after it was replaced. */
const lastQuestions = 5;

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
  private state: PayCodeState = { phase: 'asking', text: '', seconds: 0 };
  private current?: string;
  /** Codes that were replaced, each with how often it is still asked about. */
  private former = new Map<string, number>();
  private expires = 0;
  private running = false;
  private turn = 0;
  private clock?: ReturnType<typeof setInterval>;
  private question?: ReturnType<typeof setTimeout>;
  private listeners = new Set<() => void>();

  /** `booked` is the number of a code on which a station has booked before. */
  constructor(private booked?: string) {}

  now = () => this.state;
  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /** The page is in front: a payment under way is followed, else a new code is shown. */
  start = () => {
    if (this.running) return;
    this.running = true;
    if (!this.booked && !this.current) return void this.renew();
    if (this.booked) this.set({ phase: 'booked', text: '' });
    void this.follow();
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
    if (!this.running || this.booked) return;
    this.withdraw();
    const { turn } = this;
    const code = await inTime(this.source.issue());
    if (turn !== this.turn) return;
    if (code) {
      this.current = code.no;
      this.former.delete(code.no);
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
    if (this.current && !this.booked) this.former.set(this.current, lastQuestions);
    this.current = undefined;
    this.set({ phase: this.booked ? 'booked' : 'asking', text: '' });
  }

  private tick = () => {
    // By the clock: a phone that slept in between must not go on with an old code, nor one whose clock was set back.
    const left = Math.ceil((this.expires - Date.now()) / 1000);
    if (left > 0 && left <= life / 1000) this.set({ seconds: left - 1 });
    else void this.renew();
  };

  private followed() {
    if (this.booked) return [this.booked];
    return [this.current, ...this.former.keys()].filter((no) => no !== undefined);
  }

  private async ask(no: string) {
    const { isConnected } = await netState();
    // Without a network the question would only bring a notice, which covers the code.
    if (isConnected === false) return undefined;
    const questions = this.former.get(no) ?? 0;
    if (questions > 1) this.former.set(no, questions - 1);
    else this.former.delete(no);
    // Where the network hangs, the driver's word on a payment would wait behind these.
    return quietly(() => this.source.ask(no));
  }

  private follow = async () => {
    const { turn } = this;
    const followed = this.followed();
    for (const no of followed) {
      const writeOff = await inTime(this.ask(no));
      if (turn !== this.turn) return;
      const isReplaced = no !== this.current && !this.booked;
      const standing = writeOff ? this.source.take(writeOff, no, isReplaced) : this.booked ? 'booked' : 'open';
      // How a former code ended is no reason to replace the one that is shown.
      if (standing === 'replace' && isReplaced) this.former.delete(no);
      else if (standing !== 'open' || this.booked) return this.settle(no, standing);
    }
    if (followed.length) this.question = setTimeout(this.follow, this.source.pause ?? 2000);
  };

  private settle(no: string, standing: Standing) {
    this.former.clear();
    if (standing === 'booked') {
      this.booked = no;
      clearInterval(this.clock);
      this.set({ phase: 'booked', text: '' });
      this.question = setTimeout(this.follow, this.source.pause ?? 2000);
      return;
    }
    this.booked = this.current = undefined;
    this.withdraw();
    if (standing === 'ended') this.set({ phase: 'ended' });
    else void this.renew();
  }
}
