import type { FullReply, ServerReply } from '@/app/request';

/** Returns `load` with a reply that contains an empty list if the platform sends none. */
export const listFrom =
  <Inputs extends unknown[], Row>(load: (...inputs: Inputs) => Promise<ServerReply<Row[] | null>>) =>
  async (...inputs: Inputs): Promise<FullReply<Row[]>> => {
    const reply = await load(...inputs);
    return reply.success ? { ...reply, data: reply.data ?? [] } : { ...reply, data: undefined };
  };

/** Returns `load` with a reply that contains an empty record if the platform sends none. */
export const recordFrom =
  <Inputs extends unknown[], Fields extends object>(load: (...inputs: Inputs) => Promise<ServerReply<Fields | null>>) =>
  async (...inputs: Inputs): Promise<FullReply<Fields>> => {
    const reply = await load(...inputs);
    return reply.success ? { ...reply, data: reply.data ?? ({} as Fields) } : { ...reply, data: undefined };
  };
