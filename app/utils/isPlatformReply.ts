/** What the `code` of a reply means: done, the session has expired, or the user must get certified first. */
export const replyCodes = { done: 200, expired: 401, uncertified: 1001 } as const;

/** Whether the user must log in or get certified first. After a tap, the request layer leads them there. */
export const requiresLoginOrCertification = ({ code }: { code?: number }) =>
  code === replyCodes.expired || code === replyCodes.uncertified;

/** Whether the platform has done what was requested. Some services report this only through `code`. */
export const hasSucceeded = ({ success, code }: { success?: boolean; code?: number }) =>
  success ?? code === replyCodes.done;

/**
 * Whether a reply comes from the platform. A firewall or a login page in between may reply instead, even with status
 * 200.
 */
export function isPlatformReply(body: unknown) {
  const { success, code } = Object(body) as { success?: unknown; code?: number | string };
  // Some services send plain lists, and some may report success only through `code`.
  return (
    Array.isArray(body) || typeof success === 'boolean' || Object.values<number>(replyCodes).includes(Number(code))
  );
}
