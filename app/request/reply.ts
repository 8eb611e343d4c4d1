import { noReply } from '@/app/utils/noReply';

type Success<Data> = { success: true; code: number; msg: string; data: Data };
type Failure<Data> = { success: false; code: number; msg: string; data?: Data };

/** What every service answers; a success may bring nothing. */
export type ServerReply<Data = unknown> = Success<Data | null> | Failure<Data>;
/** A reply whose success is sure to bring its data. */
export type FullReply<Data> = Success<Data> | Failure<Data>;

/** What is known without asking, as a reply. */
export const successReply = <Data>(data: Data): Success<Data> => ({ success: true, code: 200, msg: '', data });

/** A request without a reply, as a reply: code 0, and the text that the user has been told already. */
export const failureOf = (error: unknown): FullReply<never> => ({
  success: false,
  code: 0,
  msg: (error as { msg?: string } | undefined)?.msg || noReply,
});

/** The first of several questions that got no reply, as a failure; a refusal is a reply. */
export function findLostReply(...replies: readonly (ServerReply | undefined)[]) {
  const lost = replies.find((reply) => reply && !reply.success && !reply.code);
  return lost && failureOf(lost);
}

/** For what cannot go on without data: a success that brings none is as good as no reply. */
export async function requireData<Data>(request: Promise<ServerReply<Data>>): Promise<FullReply<Data>> {
  const reply = await request;
  if (!reply.success) return reply;
  const { data } = reply;
  return data === null || data === undefined ? failureOf({ msg: '未获取到数据，请稍后重试' }) : { ...reply, data };
}
