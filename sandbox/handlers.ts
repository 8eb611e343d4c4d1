import type { Endpoint, ListSource, ServiceTable } from '../app/api/endpoint';
import { endpoints } from '../app/api/tables';

import { type Data, type Enterprise, type Person, type Session } from './data';

/** What a handler receives: the request, the caller and the sandbox's data. */
export type Call = {
  /** The values of the query, the path and the JSON body, as strings. */
  params: Partial<Record<string, string>>;
  /** The JSON body as it was sent, for bodies that are lists or contain records. */
  body: unknown;
  /** The address at which the caller reached the sandbox, without a trailing slash. */
  sandboxUrl: string;
  data: Data;
  /** If a handler reads `session` or `caller` without a valid session, the reply has code 401. */
  readonly session: Session;
  readonly caller: Person;
  /** The company that the request names, whether or not the caller belongs to it. */
  enterpriseId?: string;
  /** The company that the caller acts for. If there is none, reading this property refuses the request. */
  readonly enterprise: Enterprise;
};

export type Handler = (call: Call) => unknown;
/**
 * Handlers by route. A route is an HTTP method and a path, as in the app's API tables. Parts of the path can be
 * placeholders, such as "{id}".
 */
export type Handlers = Record<string, Handler>;

type Route = `${string} ${string}`;

/** Returns the route that identifies the handler for one of the app's API methods or lists. */
export const routeOf = (endpoint: Endpoint | ListSource) =>
  (typeof endpoint === 'string' ? endpoint : `${endpoint.methods} ${endpoint.url}`)
    .split(' ', 2)
    .join(' ')
    .split('?')[0] as Route;

const registeredRoutes = new Set<string>();

/**
 * Returns `methods` with routes as keys instead of the names of API methods. Keys that are already routes stay as they
 * are.
 */
export const handlersForTable = <Table extends ServiceTable>(
  table: Table,
  methods: { [method in keyof Table | Route]?: Handler },
): Handlers =>
  Object.fromEntries(
    Object.entries(methods as Handlers).map(([name, handler]) => {
      const route = routeOf(table[name] ?? name);
      // Otherwise the second handler would silently replace the first one.
      if (registeredRoutes.has(route)) throw new Error(`There are two handlers for ${route}`);
      registeredRoutes.add(route);
      return [route, handler];
    }),
  );

/** Like `handlersForTable`, but for a namespace of the app's `api`. */
export const handlersFor = <Name extends keyof typeof endpoints>(
  namespace: Name,
  methods: { [method in keyof (typeof endpoints)[Name] | Route]?: Handler },
) => handlersForTable<ServiceTable>(endpoints[namespace], methods);

export class Refusal extends Error {
  constructor(
    message: string,
    readonly code: number,
    readonly data: unknown = null,
  ) {
    super(message);
  }
}

/** Ends the handler with a refusal: `success` is false, and `msg` is shown to the user. */
export function refuse(msg: string, code = 500, data?: unknown): never {
  throw new Refusal(msg, code, data);
}

/** A reply that is sent as it is, without the platform's usual envelope. */
export class RawReply {
  constructor(
    readonly body: string,
    readonly type: string,
  ) {}
}

/** Whether a field contains the search text. Without a search text, every field matches. */
export const containsText = (value: unknown, text = '') => String(value ?? '').includes(text.trim());

/** Returns one page of rows, in the format that most of the platform's lists use. */
export function paginate<T>(rows: T[], { pageNo = '1', pageSize = '10' }: Call['params']) {
  const size = Math.max(1, Number(pageSize) || 10);
  const start = (Math.max(1, Number(pageNo) || 1) - 1) * size;
  const list = rows.slice(start, start + size);
  return { list, total: rows.length, pages: Math.ceil(rows.length / size) };
}

/** Returns one page of rows for the services that call them `records`. */
export function paginateAsRecords<T>(rows: T[], params: Call['params']) {
  const { list: records, ...rest } = paginate(rows, params);
  return { records, ...rest };
}
