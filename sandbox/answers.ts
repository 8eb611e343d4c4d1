import type { Line, ListSource, Table } from '../app/api/line';
import { tables } from '../app/api/tables';

import { type Data, type Enterprise, type Person, type Session } from './data';

/** What an answer gets to know about the request. */
export type Call = {
  /** The values of the query, of the path and of the JSON body, as texts. */
  params: Partial<Record<string, string>>;
  /** The JSON body as it was sent, for bodies that are lists or hold records. */
  body: unknown;
  /** Address under which the caller reached the sandbox, without a slash at the end. */
  origin: string;
  data: Data;
  /** Reading any of these without a valid session answers code 401. */
  readonly session: Session;
  readonly me: Person;
  /** The enterprise that the request names, whether or not the caller belongs to it. */
  enterpriseId?: string;
  /** The enterprise in which the caller acts; reading it without one answers a refusal. */
  readonly enterprise: Enterprise;
};

export type Answer = (call: Call) => unknown;
/** Answers by the app's own lines: verb and path, where parts of the path may be a "{name}". */
export type Answers = Record<string, Answer>;

type Route = `${string} ${string}`;

/** What the sandbox answers: the verb and path of one of the app's lines, or of what a list asks. */
export const routeOf = (asked: Line | ListSource) =>
  (typeof asked === 'string' ? asked : `${asked.methods} ${asked.url}`).split(' ', 2).join(' ').split('?')[0] as Route;

const known = new Set<string>();

/** Answers by the names that one table of the app has for its methods; what lists ask stands as `[routeOf(lists.…)]`. */
export const answersOf = <Lines extends Table>(
  table: Lines,
  methods: { [method in keyof Lines | Route]?: Answer },
): Answers =>
  Object.fromEntries(
    Object.entries(methods as Answers).map(([name, answer]) => {
      const line = routeOf(table[name] ?? name);
      // The later one would hide the other.
      if (known.has(line)) throw new Error(`There are two answers to ${line}`);
      known.add(line);
      return [line, answer];
    }),
  );

/** The same for a namespace of the app's `api`. */
export const answers = <Name extends keyof typeof tables>(
  namespace: Name,
  methods: { [method in keyof (typeof tables)[Name] | Route]?: Answer },
) => answersOf<Table>(tables[namespace], methods);

export class Refusal extends Error {
  constructor(
    message: string,
    readonly code: number,
    readonly data: unknown = null,
  ) {
    super(message);
  }
}

/** Ends an answer with `success` false and a text for the user. */
export function refuse(msg: string, code = 500, data?: unknown): never {
  throw new Refusal(msg, code, data);
}

/** A reply that goes out as it is, without the platform's usual envelope. */
export class Raw {
  constructor(
    readonly body: string,
    readonly type: string,
  ) {}
}

/** Whether a field holds the text that was searched for; no text fits all. */
export const containsText = (value: unknown, text = '') => String(value ?? '').includes(text.trim());

/** One page of rows, as most of the platform's lists give it. */
export function page<T>(rows: T[], { pageNo = '1', pageSize = '10' }: Call['params']) {
  const size = Math.max(1, Number(pageSize) || 10);
  const start = (Math.max(1, Number(pageNo) || 1) - 1) * size;
  const list = rows.slice(start, start + size);
  return { list, total: rows.length, pages: Math.ceil(rows.length / size) };
}

/** The same for the services that name their rows otherwise. */
export function pageOfRecords<T>(rows: T[], params: Call['params']) {
  const { list: records, ...rest } = page(rows, params);
  return { records, ...rest };
}
