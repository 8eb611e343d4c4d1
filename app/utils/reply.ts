import { noReplyText } from './noReply';

// To find out what a `code` means, use the functions in isPlatformReply.ts, such as `requiresLogin(reply)`.
type Success<Data> = { success: true; isLost: false; code?: number; msg: string; data: Data };
type Refusal<Data> = { success: false; isLost: false; code?: number; msg: string; data?: Data };
/** The result of a request that got no reply, or was not sent. If it was a change, it may have been made. */
type LostReply = { success: false; isLost: true; msg: string; data?: undefined };

/** A reply that has arrived. */
export type PlatformReply<Data = unknown> = Success<Data | null> | Refusal<Data>;

/**
 * The result of a request to any service: a success, which may have no data, a refusal, or a lost reply.
 *
 *     if (reply.isLost) … // no reply has arrived
 *     else if (!reply.success) … // the platform has refused
 */
export type ServerReply<Data = unknown> = PlatformReply<Data> | LostReply;
/** A reply that always has data if the request succeeded. */
export type FullReply<Data> = Success<Data> | Refusal<Data> | LostReply;

/** Builds a success reply from data that is already known. */
export const createSuccessReply = <Data>(data: Data): Success<Data> => ({
  success: true,
  isLost: false,
  msg: '',
  data,
});

/** Builds the reply to a request that was refused. `msg` is the reason. */
export const createRefusal = (msg: string, code?: number): Refusal<never> => ({
  success: false,
  isLost: false,
  code,
  msg,
});

/** Builds the reply to a request that got none. `error` contains the error message that the user has already seen. */
export const createLostReply = (error?: unknown): LostReply => ({
  success: false,
  isLost: true,
  msg: (error as { msg?: string } | undefined)?.msg || noReplyText,
});

/**
 * Returns the first of these replies that is lost, or undefined if all of them have arrived. A refusal counts as a
 * reply.
 */
export const findLostReply = (...replies: readonly (ServerReply | undefined)[]) =>
  replies.find((reply) => reply?.isLost === true);

/**
 * For callers that can't continue without data: turns a success without data into a failure, as if no reply had
 * arrived.
 */
export async function requireData<Data>(request: Promise<ServerReply<Data>>): Promise<FullReply<Data>> {
  const reply = await request;
  if (!reply.success) return reply;
  const { data } = reply;
  return data === null || data === undefined
    ? createLostReply({ msg: '未获取到数据，请稍后重试' })
    : { ...reply, data };
}
