/** The content of the app's own QR codes. Each is a link with the app's scheme, and the action as its host. */
export type AppQrCode =
  { action: 'join'; enterpriseId: string; entName: string; memberType: number } | { action: 'login'; code: string };

const scheme = 'qvor://';

// Leaves Chinese characters unencoded: with "%E8…", a long name would produce a QR code that cheap cameras can't read.
const encodeReservedCharacters = (text: string) => text.replace(/[%&+#=?]/g, encodeURIComponent);

/** Returns the text of a QR code for joining a company. Member type 1 is a driver, 2 a staff member. */
export const createJoinCode = (enterpriseId: string, entName: string, memberType: number) =>
  `${scheme}join?enterpriseId=${encodeReservedCharacters(enterpriseId)}&entName=${encodeReservedCharacters(entName)}&memberType=${memberType}`;

/** Parses scanned text. Returns undefined if it is not one of the app's own codes. */
export function parseAppQrCode(text: string): AppQrCode | undefined {
  if (!text.startsWith(scheme)) return;
  const [action, query = ''] = text.slice(scheme.length).split('?');
  const params = new URLSearchParams(query);
  const getParam = (name: string) => params.get(name) ?? '';
  if (action === 'login' && getParam('code')) return { action, code: getParam('code') };
  if (action !== 'join' || !getParam('enterpriseId')) return;
  return {
    action,
    enterpriseId: getParam('enterpriseId'),
    entName: getParam('entName'),
    memberType: Number(getParam('memberType')),
  };
}
