import type { FullReply, ServerReply } from '@/app/request';

/** Treats a list that is missing from a successful reply as an empty list. */
export async function toListReply<Row>(request: Promise<ServerReply<Row[] | null>>): Promise<FullReply<Row[]>> {
  const reply = await request;
  return reply.success ? { ...reply, data: reply.data ?? [] } : { ...reply, data: undefined };
}

/** Treats a record that is missing from a successful reply as an empty record. */
export async function toRecordReply<Fields extends object>(
  request: Promise<ServerReply<Fields | null>>,
): Promise<FullReply<Fields>> {
  const reply = await request;
  return reply.success ? { ...reply, data: reply.data ?? ({} as Fields) } : { ...reply, data: undefined };
}
