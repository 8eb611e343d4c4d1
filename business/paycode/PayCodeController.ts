import { runInBackground } from '@/app/navigation';

export type PayCode = { text: string; codeNo: string };

/**
 * The state of a code:
 * - `open`: no payment with this code is in progress.
 * - `pending`: a station has requested a payment, which is in progress.
 * - `ended`: the payment has ended.
 * - `replace`: the payment has ended, and the next code is needed immediately.
 */
export type CodeStatus = 'open' | 'pending' | 'ended' | 'replace';

export type PayCodeSource<Payment> = {
  /** Requests a new code from the platform. Returns undefined if there is none. */
  requestCode(): Promise<PayCode | undefined>;
  /**
   * Asks the platform about a payment with this code. Returns null if the reply contains no data, and undefined if no
   * reply arrived.
   */
  fetchPayment(codeNo: string): Promise<Payment | null | undefined>;
  /** Handles a reply from `fetchPayment` and returns the state of the code. Called only while the page is focused. */
  handlePayment(payment: Payment, codeNo: string, isCodeReplaced: boolean): CodeStatus;
  /** Milliseconds between a reply and the next poll. */
  pollDelayMs?: number;
  /**
   * Whether the code stays valid until a payment with it has ended, even if this takes a long time or the user visits
   * another page.
   */
  staysValid?: boolean;
  /** The `codeNo` that all codes share, if the platform does not report which code was used for a payment. */
  sharedCodeNo?: string;
  /** The storage key for a payment in progress. With it, the app can still follow the payment after a restart. */
  storageKey?: string;
};

export type PayCodeState = {
  phase: 'asking' | 'shown' | 'failed' | 'pending' | 'ended';
  /** The content of the code that can be scanned now. Empty unless `phase` is 'shown'. */
  text: string;
  /** Seconds until the code is replaced. */
  seconds: number;
  /** The number of the code with which a payment is in progress. Undefined unless `phase` is 'pending'. */
  pendingCodeNo?: string;
};

const codeLifetimeMs = 60_000;
/**
 * Milliseconds to wait for a reply. On a poor connection, a request can hang for minutes while the driver stands at the
 * pump.
 */
const replyTimeoutMs = 10_000;
/** A code can be scanned at the last moment, so a replaced code is polled until this many more replies have arrived. */
const repliesAfterReplacement = 5;
/**
 * The maximum number of replaced codes that are polled. The oldest ones are dropped, because on a poor connection,
 * replies about them may never arrive.
 */
const maxReplacedCodes = 3;

/** Resolves to undefined if the reply takes too long, as if none had arrived. */
function ignoreLateReply<Reply>(replyPromise: Promise<Reply>): Promise<Reply | undefined> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(resolve, replyTimeoutMs, undefined);
    replyPromise.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}

/** Shows pay codes, one after another, and follows the payments that are made with them. */
export class PayCodeController<Payment> {
  source!: PayCodeSource<Payment>;
  private state: PayCodeState;
  private currentCodeNo?: string;
  /**
   * Replaced codes without a known payment, newest last. Each is stored with the number of further replies after which
   * it is no longer polled.
   */
  private remainingRepliesByCode = new Map<string, number>();
  /** Codes with a payment whose result is not known yet, oldest first. Each of these payments may still succeed. */
  private pendingCodes = new Set<string>();
  private expiresAt = 0;
  private isRunning = false;
  private sequence = 0;
  private countdownTimer?: ReturnType<typeof setInterval>;
  private pollTimer?: ReturnType<typeof setTimeout>;
  private listeners = new Set<() => void>();

  /** If a payment is already in progress, `codeNo` is the number of its code. */
  constructor(codeNo?: string) {
    this.state = { phase: codeNo ? 'pending' : 'asking', text: '', seconds: 0, pendingCodeNo: codeNo };
    if (codeNo) this.pendingCodes.add(codeNo);
  }

  getState = () => this.state;
  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  };

  /**
   * Called when the page becomes visible. Follows a payment in progress or a code that is still valid; otherwise, shows
   * a new code.
   */
  start = () => {
    if (this.isRunning) return;
    this.isRunning = true;
    void (this.state.pendingCodeNo || this.currentCodeNo ? this.poll() : this.replaceCode());
  };

  /**
   * Called when the page is covered or the app is in the background. Stops polling, and removes the code unless it
   * `staysValid`.
   */
  suspend = () => {
    if (!this.source.staysValid) return this.stop();
    this.isRunning = false;
    this.sequence++;
    clearTimeout(this.pollTimer);
  };

  /** Removes the code and stops polling. */
  stop = () => {
    this.isRunning = false;
    this.removeCode();
  };

  /** Replaces the code, unless a payment with it is in progress. */
  replaceCode = async () => {
    if (!this.isRunning || this.state.pendingCodeNo) return;
    this.removeCode();
    const { sequence } = this;
    const code = await ignoreLateReply(this.source.requestCode());
    if (sequence !== this.sequence) return;
    if (code) {
      this.currentCodeNo = code.codeNo;
      this.remainingRepliesByCode.delete(code.codeNo);
      this.pendingCodes.delete(code.codeNo);
      this.expiresAt = Date.now() + codeLifetimeMs;
      if (!this.source.staysValid) this.countdownTimer = setInterval(this.tick, 1000);
      this.updateState({ phase: 'shown', text: code.text, seconds: codeLifetimeMs / 1000 - 1 });
    } else this.updateState({ phase: 'failed' });
    void this.poll();
  };

  private updateState(change: Partial<PayCodeState>) {
    this.state = { ...this.state, ...change };
    this.listeners.forEach((listener) => listener());
  }

  private removeCode() {
    this.sequence++;
    clearInterval(this.countdownTimer);
    clearTimeout(this.pollTimer);
    if (this.currentCodeNo && !this.state.pendingCodeNo)
      this.remainingRepliesByCode.set(this.currentCodeNo, repliesAfterReplacement);
    const [oldestCodeNo] = this.remainingRepliesByCode.keys();
    if (this.remainingRepliesByCode.size > maxReplacedCodes) this.remainingRepliesByCode.delete(oldestCodeNo);
    this.currentCodeNo = undefined;
    this.updateState({ phase: this.state.pendingCodeNo ? 'pending' : 'asking', text: '' });
  }

  private tick = () => {
    // Read the clock instead of counting, because a phone that was asleep must not continue with an old code.
    const secondsLeft = Math.ceil((this.expiresAt - Date.now()) / 1000);
    // If more than the full time is left, the clock was set back.
    if (secondsLeft > 0 && secondsLeft <= codeLifetimeMs / 1000) this.updateState({ seconds: secondsLeft - 1 });
    else void this.replaceCode();
  };

  private getCodesToPoll() {
    if (this.state.pendingCodeNo) return [...this.pendingCodes];
    // Even without a current code, the driver may still have to confirm a payment with an earlier one.
    const { currentCodeNo = this.source.sharedCodeNo } = this;
    return [...new Set([...this.pendingCodes, currentCodeNo, ...this.remainingRepliesByCode.keys()])].filter(
      (codeNo) => codeNo !== undefined,
    );
  }

  private fetchPayment(codeNo: string) {
    // Poll with low priority, so that the driver's decision to pay or refuse does not have to wait for this request if
    // the network hangs. Don't check the network before that: some browsers always report that they are offline.
    return runInBackground(() => this.source.fetchPayment(codeNo));
  }

  /** Counts a reply about a replaced code. After `repliesAfterReplacement` replies, the code is no longer polled. */
  private countReply(codeNo: string) {
    const remainingReplies = this.remainingRepliesByCode.get(codeNo) ?? 0;
    if (remainingReplies > 1) this.remainingRepliesByCode.set(codeNo, remainingReplies - 1);
    else this.remainingRepliesByCode.delete(codeNo);
  }

  private poll = async () => {
    const { sequence } = this;
    const codesToPoll = this.getCodesToPoll();
    for (const codeNo of codesToPoll) {
      const payment = await ignoreLateReply(this.fetchPayment(codeNo));
      if (sequence !== this.sequence) return;
      if (payment !== undefined) this.countReply(codeNo);
      const isPending = codeNo === this.state.pendingCodeNo;
      const isCodeReplaced = codeNo !== (this.state.pendingCodeNo ?? this.currentCodeNo);
      const status = payment
        ? this.source.handlePayment(payment, codeNo, isCodeReplaced)
        : isPending
          ? 'pending'
          : 'open';
      // If the payment with a replaced code has ended, keep the current code.
      if (status === 'replace' && isCodeReplaced) {
        this.remainingRepliesByCode.delete(codeNo);
        this.pendingCodes.delete(codeNo);
      } else if (status !== 'open' || isPending) return this.applyStatus(codeNo, status);
    }
    if (codesToPoll.length) this.pollTimer = setTimeout(this.poll, this.source.pollDelayMs ?? 2000);
  };

  private applyStatus(codeNo: string, status: CodeStatus) {
    this.remainingRepliesByCode.clear();
    if (status === 'pending') {
      this.pendingCodes.add(codeNo);
      clearInterval(this.countdownTimer);
      this.updateState({ phase: 'pending', text: '', pendingCodeNo: codeNo });
      this.pollTimer = setTimeout(this.poll, this.source.pollDelayMs ?? 2000);
      return;
    }
    if (status !== 'open') this.pendingCodes.delete(codeNo);
    this.currentCodeNo = undefined;
    this.updateState({ pendingCodeNo: undefined });
    this.removeCode();
    if (status === 'ended') this.updateState({ phase: 'ended' });
    else void this.replaceCode();
  }
}
