import type { FullReply, ServerReply } from '@/app/request';

/** A list that the platform leaves out of its reply is an empty one. */
export async function listOrEmpty<Row>(request: Promise<ServerReply<Row[] | null>>): Promise<FullReply<Row[]>> {
  const reply = await request;
  return reply.success ? { ...reply, data: reply.data ?? [] } : { ...reply, data: undefined };
}

/** A record that the platform leaves out of its reply has nothing in it. */
export async function recordOrEmpty<Fields extends object>(
  request: Promise<ServerReply<Fields | null>>,
): Promise<FullReply<Fields>> {
  const reply = await request;
  return reply.success ? { ...reply, data: reply.data ?? ({} as Fields) } : { ...reply, data: undefined };
}
