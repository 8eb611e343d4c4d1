/** What the `code` of a reply means: done, the session has expired, or the user must get certified first. */
export const replyCodes = { done: 200, expired: 401, uncertified: 1001 } as const;

/** Any kind of reply. A lost reply has no `code`, so it requires nothing. */
type AnyReply = { isLost?: boolean; code?: number };

/** Whether the session has expired, so the user must log in first. */
export const requiresLogin = ({ code }: AnyReply) => code === replyCodes.expired;
/** Whether the user must get certified first. */
export const requiresCertification = ({ code }: AnyReply) => code === replyCodes.uncertified;
/** Whether the user must log in or get certified first. After a tap, the request layer leads them there. */
export const requiresLoginOrCertification = (reply: AnyReply) => requiresLogin(reply) || requiresCertification(reply);

/** Fills in what services leave out: some report only through `code` whether they have done what was requested. */
export function completeReply(reply: { success?: boolean; isLost: boolean; code?: number }) {
  reply.success ??= reply.code === replyCodes.done;
  reply.isLost = false;
}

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

/** Says for the log why `isPlatformReply` rejects a response, without its content, which may be personal data. */
export const describeForeignResponse = ({ status, data }: { status: number; data: unknown }) =>
  `HTTP status ${status} without ${typeof data === 'object' ? 'a boolean `success`' : 'JSON'}`;
