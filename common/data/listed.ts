import type { ServerReply } from '@/app/request';

/** A list that the platform leaves out of its reply is an empty one. */
export async function listed<Row>(request: Promise<ServerReply<Row[] | null>>): Promise<ServerReply<Row[]>> {
  const reply = await request;
  return reply.success ? { ...reply, data: reply.data ?? [] } : { ...reply, data: undefined };
}
