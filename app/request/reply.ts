import { noReplyText } from '@/app/utils/noReply';

type Success<Data> = { success: true; code: number; msg: string; data: Data };
type Failure<Data> = { success: false; code: number; msg: string; data?: Data };

/** A reply from any service. A successful reply may have no data. */
export type ServerReply<Data = unknown> = Success<Data | null> | Failure<Data>;
/** A reply that always has data if the request succeeded. */
export type FullReply<Data> = Success<Data> | Failure<Data>;

/** Builds a success reply from data that is already known. */
export const createSuccessReply = <Data>(data: Data): Success<Data> => ({ success: true, code: 200, msg: '', data });

/** Turns a failed request into a reply with code 0 and the error message that the user has already seen. */
export const toFailureReply = (error: unknown): FullReply<never> => ({
  success: false,
  code: 0,
  msg: (error as { msg?: string } | undefined)?.msg || noReplyText,
});

/**
 * Returns a failure for the first of these requests that got no reply, or undefined if all of them got one. A refusal
 * counts as a reply.
 */
export function findLostReply(...replies: readonly (ServerReply | undefined)[]) {
  const lostReply = replies.find((reply) => reply && !reply.success && !reply.code);
  return lostReply && toFailureReply(lostReply);
}

/**
 * For callers that can't continue without data: turns a success without data into a failure, as if no reply had
 * arrived.
 */
export async function requireData<Data>(request: Promise<ServerReply<Data>>): Promise<FullReply<Data>> {
  const reply = await request;
  if (!reply.success) return reply;
  const { data } = reply;
  return data === null || data === undefined ? toFailureReply({ msg: '未获取到数据，请稍后重试' }) : { ...reply, data };
}
