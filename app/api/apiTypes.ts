import type { ServerReply } from '@/app/request';

/** What a service returns. Without a type, nobody reads the data. */
export type Reply<Data = unknown> = Promise<ServerReply<Data>>;
/** The request of a service that needs no fields, if its calls send an empty object. */
export type NoFields = Record<string, never>;

/**
 * What each service accepts and returns: its method in `api`, with the values for the placeholders in its URL, then the
 * request. Each feature declares its services in its own apiTypes.ts.
 */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- features add their services
export interface Services {}

/** The rows that the services in `lists` return. */
// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- features add their lists
export interface ListRows {}
