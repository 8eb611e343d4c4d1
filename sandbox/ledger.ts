import { refuse } from './answers';
import { now, type Row } from './data';

/** What an account gets by a movement, or gives (below zero), and what that is called there. */
type Side = {
  account: string;
  amount: number;
  kind: Row;
  /** What is said when the account holds less. */
  short?: string;
};
export type Booking = {
  /** Of the first side's change, from which the others count on; a sample that is looked up by it keeps its own. */
  id?: number;
  time?: string;
  sides: Side[];
  detail?: Row;
};

/** A movement as the account shows it: what came or went, and what was left. */
export type Change = { id: string; time: string; kind: Row; amount: number; balance: number; detail: Row };
type Entry = { id: string; account: string; kind: Row; cents: number; left: number };

const centsOf = (yuan: number) => Math.sign(yuan) * Math.round(Math.abs(yuan) * 100);

/**
 * The money of everybody: fuel and repair cards, the accounts behind them, bank cards. No account keeps a balance of its
 * own, so that a card, its total and its list say the same to whoever looks.
 */
export class Ledger {
  private readonly movements: { time: string; detail: Row; entries: Entry[] }[] = [];
  private readonly opening = new Map<string, number>();
  private held = new Map<string, number>();
  private nextId = 700001;

  /** Accounts that hold so much after what has happened; what they held before follows. */
  constructor(balances: Record<string, number>, history: Booking[]) {
    for (const [account, balance] of Object.entries(balances)) {
      const moved = history.flatMap(({ sides }) => sides).filter((one) => one.account === account);
      this.open(account, balance - moved.reduce((sum, { amount }) => sum + centsOf(amount), 0) / 100);
    }
    for (const one of history.toSorted((a, b) => a.time!.localeCompare(b.time!))) this.book(one);
  }

  /** A new account starts with nothing, unless it comes from elsewhere. */
  open(account: string, balance = 0) {
    if (this.held.has(account)) return;
    this.opening.set(account, centsOf(balance));
    this.held.set(account, centsOf(balance));
  }

  /** The only way in which money moves: all sides of it, or none. Gives the id of the first side's change. */
  book({ id = this.nextId, sides, detail = {}, time = now() }: Booking): string {
    const held = new Map(this.held);
    const entries = sides.map(({ account, amount, kind, short = '余额不足' }, index) => {
      const cents = centsOf(amount);
      const left = (held.get(account) ?? 0) + cents;
      if (!Number.isFinite(left)) refuse('金额不正确');
      if (cents < 0 && left < 0) refuse(short);
      held.set(account, left);
      return { id: String(id + index), account, kind, cents, left };
    });
    this.held = held;
    this.nextId += sides.length;
    this.movements.push({ time, detail, entries });
    return entries[0].id;
  }

  /** What the accounts hold together. */
  balance(...accounts: string[]) {
    return accounts.reduce((sum, account) => sum + (this.held.get(account) ?? 0), 0) / 100;
  }

  /** What came onto these accounts together and went from them, the newest first. */
  changes(...accounts: string[]): Change[] {
    const held = new Map(accounts.map((account) => [account, this.opening.get(account) ?? 0]));
    return this.movements
      .flatMap(({ time, detail, entries }): Change[] => {
        const own = entries.filter(({ account }) => held.has(account));
        for (const { account, left } of own) held.set(account, left);
        if (!own.length) return [];
        const [{ id, kind }] = own;
        const amount = own.reduce((sum, { cents }) => sum + cents, 0) / 100;
        const balance = [...held.values()].reduce((sum, left) => sum + left, 0) / 100;
        return [{ id, time, kind, amount, balance, detail }];
      })
      .reverse();
  }

  /** One change, as its account shows it. */
  change(id?: string): Change {
    for (const { time, detail, entries } of this.movements) {
      const found = entries.find((one) => one.id === id);
      if (found)
        return { id: found.id, time, kind: found.kind, amount: found.cents / 100, balance: found.left / 100, detail };
    }
    return refuse('没有这条明细');
  }
}
