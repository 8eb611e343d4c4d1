/** What every service answers. `data` is there for sure only when `success` was tested. */
export type ServerReply<Data = unknown> =
  { success: true; code: number; msg: string; data: Data } | { success: false; code: number; msg: string; data?: Data };

/**
 * A request without a reply, as a reply: code 0, and the text that the user has been told already. When the request layer
 * has kept silent, a screen that tells its failures still has something to say.
 */
export const failureOf = (error: unknown): ServerReply<never> => ({
  success: false,
  code: 0,
  msg: (error as { msg?: string } | undefined)?.msg || '网络异常，请稍后重试',
});
