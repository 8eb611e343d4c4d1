import { isInBackground } from '@/app/navigation';
import { failureOf, fetchGet, fetchPost, type ServerReply } from '@/app/request';

import { buildRequest, effectOf, type Endpoint, type ServiceTable } from './line';
import { tables } from './tables';

/** One argument for each placeholder in the path, in the same order. */
type Values<Path extends string> = Path extends `${string}{${string}}${infer Rest}`
  ? [value: string | number, ...Values<Rest>]
  : [];

type Methods<Names extends ServiceTable> = {
  readonly [Name in keyof Names]: <Data = unknown>(
    ...given: [...Values<Names[Name]>, record?: object]
  ) => Promise<ServerReply<Data>>;
};

async function call(line: Endpoint, given: unknown[]): Promise<ServerReply> {
  const { verb, url, data } = buildRequest(line, given);
  const options = { isChange: effectOf(line) === 'writes' };
  // Some pages make the platform create a contract when they open. A reload in the background must not create another
  // one.
  if (options.isChange && isInBackground()) return failureOf(undefined);
  try {
    return await (verb === 'GET' ? fetchGet(url, data, options) : fetchPost(url, data, options));
  } catch (error) {
    return failureOf(error);
  }
}

/** Returns the methods of a service table. Features call this for services that only they use. */
export const methodsOf = <Names extends ServiceTable>(table: Names) =>
  Object.fromEntries(
    Object.entries(table).map(([name, line]) => [name, (...given: unknown[]) => call(line, given)]),
  ) as unknown as Methods<Names>;

/**
 * The platform's services, such as `api.user.getUserInfo<User>()`. The type of each field in a reply depends on its
 * name: see `convertTypesByName` before you write a type such as `User`. A failed request returns a reply whose
 * `success` is false.
 */
export const api = Object.fromEntries(Object.entries(tables).map(([name, table]) => [name, methodsOf(table)])) as {
  readonly [Name in keyof typeof tables]: Methods<(typeof tables)[Name]>;
};
