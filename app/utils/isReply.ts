/** Done, session over, certification required. */
const knownCodes = [200, 401, 1001];

/**
 * Whether it is the platform that has answered. A login page, a firewall or a gateway on the way may do so in its
 * place, also with status 200. Some services send bare lists, and some may tell by `code` alone how it went.
 */
export function isReply(body: unknown) {
  const { success, code } = Object(body) as { success?: unknown; code?: number | string };
  return Array.isArray(body) || typeof success === 'boolean' || knownCodes.includes(Number(code));
}
