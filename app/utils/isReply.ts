/** What the platform says by `code`: done, the session is over, the user has to be certified first. */
export const replyCodes = { done: 200, expired: 401, uncertified: 1001 } as const;

/** Whether the user has been sent somewhere: to the login, or to be certified. It is for him to go on. */
export const isRedirected = ({ code }: { code?: number }) =>
  code === replyCodes.expired || code === replyCodes.uncertified;

/**
 * Whether it is the platform that has answered. A login page, a firewall or a gateway on the way may do so in its
 * place, also with status 200. Some services send bare lists, and some may tell by `code` alone how it went.
 */
export function isReply(body: unknown) {
  const { success, code } = Object(body) as { success?: unknown; code?: number | string };
  return (
    Array.isArray(body) || typeof success === 'boolean' || Object.values<number>(replyCodes).includes(Number(code))
  );
}
