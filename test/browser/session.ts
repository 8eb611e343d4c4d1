/*
 * Logs in to a sandbox over HTTP, without a page, and returns the values that the app expects in
 * its storage. The order of the requests matters: the login yields a token, which goes into the
 * headers that all requests share, and the identity and user requests are sent with it. A refused
 * request throws, so no partial session is returned.
 */
import { endpoints } from '../../app/api/tables';
import { cache } from '../../app/storage/keys';
import { convertTypesByName } from '../../app/utils/convertTypesByName';
import { removeNulls } from '../../app/utils/removeNulls';
import { type AccountName, accounts, smsCode } from '../../sandbox/accounts';

type Reply<Data> = { success: boolean; msg: string; data: Data };
type Identity = { type: string; platform: string; enterpriseInfo: { enterpriseId?: string } };

/** Logs in to a sandbox with a sample account. Returns what the app stores for a session, by storage key. */
export async function createSession(sandboxUrl: string, account: AccountName): Promise<Record<string, unknown>> {
  const headers: Record<string, string> = { 'Content-Type': 'application/json' };
  async function sendRequest<Data>(endpoint: string, params: object = {}) {
    // An endpoint such as "POST a/b" gives the method "POST" and the path "a/b". For other
    // methods, params are not sent.
    const [method, path] = endpoint.split(' ');
    const body = method === 'POST' ? JSON.stringify(params) : undefined;
    const reply = (await (await fetch(`${sandboxUrl}/${path}`, { method, headers, body })).json()) as Reply<Data>;
    removeNulls(reply);
    convertTypesByName(reply);
    if (!reply.success) throw new Error(`The account ${account} could not log in: ${reply.msg}`);
    return reply.data;
  }

  const token = await sendRequest<string>(endpoints.user.smsLogin, { mobile: accounts[account].mobile, code: smsCode });
  // sendRequest reads this object on each call, so the requests from here on carry the token.
  headers['X-Auth-Token'] = token;
  const identity = await sendRequest<Identity>(endpoints.passport.listModSysByUserId, { choose: true });
  return {
    [cache.TOKEN_ID]: token,
    [cache.USER_INFO]: await sendRequest(endpoints.user.getUserInfo),
    [cache.ROLE]: identity.type,
    [cache.MOD_CODE]: identity.platform,
    [cache.ENTERPRISE_INFO]: identity.enterpriseInfo,
  };
}
