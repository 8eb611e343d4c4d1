import { isUnattended } from '@/app/navigation';
import { failureOf, fetchGet, fetchPost, type ServerReply } from '@/app/request';

import { filled, kindOf, type Line, type Table } from './line';
import { tables } from './tables';

/** One value for each name in braces. */
type Values<Path extends string> = Path extends `${string}{${string}}${infer Rest}`
  ? [value: string | number, ...Values<Rest>]
  : [];

type Methods<Names extends Table> = {
  readonly [Name in keyof Names]: <Data = unknown>(
    ...given: [...Values<Names[Name]>, record?: object]
  ) => Promise<ServerReply<Data>>;
};

async function call(line: Line, given: unknown[]): Promise<ServerReply> {
  const { verb, address, record } = filled(line, given);
  const options = { isChange: kindOf(line) === 'writes' };
  // Some pages have a contract drawn up as they open. Only the user may repeat that.
  if (options.isChange && isUnattended()) return failureOf(undefined);
  try {
    return await (verb === 'GET' ? fetchGet(address, record, options) : fetchPost(address, record, options));
  } catch (error) {
    return failureOf(error);
  }
}

/** The methods of a table of lines; for services that only one area knows. */
export const methodsOf = <Names extends Table>(table: Names) =>
  Object.fromEntries(
    Object.entries(table).map(([name, line]) => [name, (...given: unknown[]) => call(line, given)]),
  ) as unknown as Methods<Names>;

/** The platform's services: `api.user.getUserInfo<User>()`. A failed request is a reply without `success`. */
export const api = Object.fromEntries(Object.entries(tables).map(([name, table]) => [name, methodsOf(table)])) as {
  readonly [Name in keyof typeof tables]: Methods<(typeof tables)[Name]>;
};
