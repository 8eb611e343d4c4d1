import { now, type Row } from './data';
import { refuse } from './handlers';

/**
 * The part of a transaction that concerns one account. `amount` is negative if money leaves the account. `kind` names
 * the transaction in the account's list.
 */
type Posting = {
  accountId: string;
  amount: number;
  kind: Row;
  /** The refusal text if the account's balance is too low. */
  lowBalanceMessage?: string;
};
export type LedgerTransaction = {
  /**
   * Only set for samples that are looked up by id: the id of the first posting's entry. The others get the numbers
   * after it.
   */
  id?: number;
  time?: string;
  postings: Posting[];
  detail?: Row;
};

/** A transaction as it appears in an account statement: the amount received or paid, and the balance afterwards. */
export type BalanceChange = { id: string; time: string; kind: Row; amount: number; balance: number; detail: Row };
type Entry = { id: string; accountId: string; kind: Row; amountCents: number; balanceCents: number };

const toCents = (yuan: number) => Math.sign(yuan) * Math.round(Math.abs(yuan) * 100);

/**
 * Everybody's money: fuel and repair cards, the accounts behind them, and bank cards. The balances are stored only
 * here, so all users see the same amounts.
 */
export class Ledger {
  private readonly transactions: { time: string; detail: Row; entries: Entry[] }[] = [];
  private readonly openingBalancesInCents = new Map<string, number>();
  private balancesInCents = new Map<string, number>();
  private nextId = 700001;

  /**
   * `closingBalances` contains the balances after all `transactions`. The opening balances are calculated from both.
   */
  constructor(closingBalances: Record<string, number>, transactions: LedgerTransaction[]) {
    for (const [accountId, balance] of Object.entries(closingBalances)) {
      const accountPostings = transactions
        .flatMap(({ postings }) => postings)
        .filter((posting) => posting.accountId === accountId);
      this.openAccount(
        accountId,
        balance - accountPostings.reduce((sum, { amount }) => sum + toCents(amount), 0) / 100,
      );
    }
    for (const transaction of transactions.toSorted((a, b) => a.time!.localeCompare(b.time!)))
      this.addTransaction(transaction);
  }

  /** Opens an account if it doesn't exist yet. `balance` is money that comes from outside the ledger. */
  openAccount(accountId: string, balance = 0) {
    if (this.balancesInCents.has(accountId)) return;
    this.openingBalancesInCents.set(accountId, toCents(balance));
    this.balancesInCents.set(accountId, toCents(balance));
  }

  /** The only way to move money: adds all postings of a transaction, or none. Returns the id of the first entry. */
  addTransaction({ id = this.nextId, postings, detail = {}, time = now() }: LedgerTransaction): string {
    const balancesInCents = new Map(this.balancesInCents);
    const entries = postings.map(({ accountId, amount, kind, lowBalanceMessage = '余额不足' }, index) => {
      const amountCents = toCents(amount);
      const balanceCents = (balancesInCents.get(accountId) ?? 0) + amountCents;
      if (!Number.isFinite(balanceCents)) refuse('金额不正确');
      if (amountCents < 0 && balanceCents < 0) refuse(lowBalanceMessage);
      balancesInCents.set(accountId, balanceCents);
      return { id: String(id + index), accountId, kind, amountCents, balanceCents };
    });
    this.balancesInCents = balancesInCents;
    this.nextId += postings.length;
    this.transactions.push({ time, detail, entries });
    return entries[0].id;
  }

  /** Returns the total balance of these accounts. */
  getBalance(...accountIds: string[]) {
    return accountIds.reduce((sum, accountId) => sum + (this.balancesInCents.get(accountId) ?? 0), 0) / 100;
  }

  /** Returns the deposits and withdrawals of these accounts together, newest first. */
  getChanges(...accountIds: string[]): BalanceChange[] {
    const balancesInCents = new Map(
      accountIds.map((accountId) => [accountId, this.openingBalancesInCents.get(accountId) ?? 0]),
    );
    return this.transactions
      .flatMap(({ time, detail, entries }): BalanceChange[] => {
        const ownEntries = entries.filter(({ accountId }) => balancesInCents.has(accountId));
        for (const { accountId, balanceCents } of ownEntries) balancesInCents.set(accountId, balanceCents);
        if (!ownEntries.length) return [];
        const [{ id, kind }] = ownEntries;
        const amount = ownEntries.reduce((sum, { amountCents }) => sum + amountCents, 0) / 100;
        const balance = [...balancesInCents.values()].reduce((sum, balanceCents) => sum + balanceCents, 0) / 100;
        return [{ id, time, kind, amount, balance, detail }];
      })
      .reverse();
  }

  /** Returns one change as it appears in its account. */
  findChange(id?: string): BalanceChange {
    for (const { time, detail, entries } of this.transactions) {
      const match = entries.find((entry) => entry.id === id);
      if (match)
        return {
          id: match.id,
          time,
          kind: match.kind,
          amount: match.amountCents / 100,
          balance: match.balanceCents / 100,
          detail,
        };
    }
    return refuse('没有这条明细');
  }
}
