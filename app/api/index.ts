import { isBackgroundTask } from '@/app/navigation';
import { fetchGet, fetchPost, type ServerReply, toFailureReply } from '@/app/request';

import { buildRequest, effectOf, type Endpoint, type ServiceTable } from './endpoint';
import { endpoints } from './tables';

/** One argument for each placeholder in the path, in the same order. */
type PathValues<Path extends string> = Path extends `${string}{${string}}${infer Rest}`
  ? [value: string | number, ...PathValues<Rest>]
  : [];

type Methods<Table extends ServiceTable> = {
  readonly [Name in keyof Table]: <Data = unknown>(
    ...args: [...PathValues<Table[Name]>, record?: object]
  ) => Promise<ServerReply<Data>>;
};

async function call(endpoint: Endpoint, args: unknown[]): Promise<ServerReply> {
  const { verb, url, data } = buildRequest(endpoint, args);
  const options = { changesData: effectOf(endpoint) === 'writes' };
  // Some pages make the platform create a contract when they open. A reload in the background must not create another
  // one.
  if (options.changesData && isBackgroundTask()) return toFailureReply(undefined);
  try {
    return await (verb === 'GET' ? fetchGet(url, data, options) : fetchPost(url, data, options));
  } catch (error) {
    return toFailureReply(error);
  }
}

/** Returns the methods of a service table. Features call this for services that only they use. */
export const createServiceMethods = <Table extends ServiceTable>(table: Table) =>
  Object.fromEntries(
    Object.entries(table).map(([name, endpoint]) => [name, (...args: unknown[]) => call(endpoint, args)]),
  ) as unknown as Methods<Table>;

/**
 * The platform's services, such as `api.user.getUserInfo<User>()`. The type of each field in a reply depends on its
 * name: see `convertTypesByName` before you write a type such as `User`. A failed request returns a reply whose
 * `success` is false.
 */
export const api = Object.fromEntries(
  Object.entries(endpoints).map(([name, table]) => [name, createServiceMethods(table)]),
) as {
  readonly [Name in keyof typeof endpoints]: Methods<(typeof endpoints)[Name]>;
};
