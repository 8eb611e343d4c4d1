import { isBackgroundTask } from '@/app/navigation';
import { createLostReply, fetchGet, fetchPost, type ServerReply } from '@/app/request';

import type { Services } from './apiTypes';
import { buildRequest, effectOf, type Endpoint, type ServiceTable } from './endpoint';
import { endpoints } from './tables';

/** One argument for each placeholder in the path, in the same order. */
type PathValues<Path extends string> = Path extends `${string}{${string}}${infer Rest}`
  ? [value: string | number, ...PathValues<Rest>]
  : [];

type Arguments<Path extends string> = [...PathValues<Path>, request?: object];

type IsSame<A, B> = (<T>() => T extends A ? 1 : 2) extends <T>() => T extends B ? 1 : 2 ? true : false;

/** Whether two files declare the same service differently: TypeScript takes this for an overloaded function. */
export type IsOverloaded<Declaration> = Declaration extends {
  (...args: infer FirstArgs): infer FirstReply;
  (...args: infer LastArgs): infer LastReply;
}
  ? IsSame<[FirstArgs, FirstReply], [LastArgs, LastReply]> extends true
    ? false
    : true
  : false;

/** A method of a service, as its apiTypes.ts declares it. */
type Method<Key extends string, Path extends string> = Key extends keyof Services
  ? IsOverloaded<Services[Key]> extends true
    ? { error: 'Two files declare this service. Delete one of the declarations' }
    : Services[Key] extends (...args: infer Args extends Arguments<Path>) => Promise<unknown>
      ? Services[Key]
      : { error: 'The declaration of this service lacks a value for the URL, or has too many' }
  : { error: 'Declare this service in an apiTypes.ts' };

type Methods<Table extends ServiceTable, Namespace extends string> = {
  readonly [Name in keyof Table]: Method<`${Namespace}.${Name & string}`, Table[Name]>;
};

async function call(endpoint: Endpoint, args: unknown[]): Promise<ServerReply> {
  const { verb, url, data } = buildRequest(endpoint, args);
  const options = { changesData: effectOf(endpoint) === 'writes' };
  // Some pages make the platform create a contract when they open. A reload in the background must not create another
  // one.
  if (options.changesData && isBackgroundTask()) return createLostReply();
  try {
    return await (verb === 'GET' ? fetchGet(url, data, options) : fetchPost(url, data, options));
  } catch (error) {
    return createLostReply(error);
  }
}

/**
 * Returns the methods of a service table. Features call this for services that only they use. `Namespace` is the name
 * under which they declare these services.
 */
export const createServiceMethods = <Table extends ServiceTable, Namespace extends string>(table: Table) =>
  Object.fromEntries(
    Object.entries(table).map(([name, endpoint]) => [name, (...args: unknown[]) => call(endpoint, args)]),
  ) as unknown as Methods<Table, Namespace>;

/**
 * The platform's services, such as `api.user.getUserInfo()`. What a service accepts and returns is declared in an
 * apiTypes.ts: search for its name, such as `user.getUserInfo`. A failed request returns a reply whose `success` is
 * false. If no reply has arrived, its `isLost` is true.
 */
export const api = Object.fromEntries(
  Object.entries(endpoints).map(([name, table]) => [name, createServiceMethods(table)]),
) as {
  readonly [Name in keyof typeof endpoints]: Methods<(typeof endpoints)[Name], Name>;
};
