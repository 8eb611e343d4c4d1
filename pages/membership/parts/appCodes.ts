/** What the app's own QR codes say: a link of the app's scheme with the action as its host. */
export type AppCode =
  { action: 'join'; enterpriseId: string; entName: string; memberType: number } | { action: 'login'; code: string };

const scheme = 'qvor://';

// Chinese stays as it is: as "%E8…" a long name makes a code that cheap cameras cannot read.
const plain = (text: string) => text.replace(/[%&+#=?]/g, encodeURIComponent);

/** The text of the code that invites into an enterprise; member type 1 is a driver, 2 a staff member. */
export const joinCode = (enterpriseId: string, entName: string, memberType: number) =>
  `${scheme}join?enterpriseId=${plain(enterpriseId)}&entName=${plain(entName)}&memberType=${memberType}`;

/** Reads a scanned text; a code of somebody else gives nothing. */
export function readAppCode(text: string): AppCode | undefined {
  if (!text.startsWith(scheme)) return;
  const [action, query = ''] = text.slice(scheme.length).split('?');
  const values = new URLSearchParams(query);
  const value = (name: string) => values.get(name) ?? '';
  if (action === 'login' && value('code')) return { action, code: value('code') };
  if (action !== 'join' || !value('enterpriseId')) return;
  return {
    action,
    enterpriseId: value('enterpriseId'),
    entName: value('entName'),
    memberType: Number(value('memberType')),
  };
}
