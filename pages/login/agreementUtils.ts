import { api } from '@/app/api';
import type { AcceptedAgreement } from '@/app/api/apiTypes';
import { config } from '@/app/config';
import { tip } from '@/app/navigation';
import type { Agreement } from '@/app/stores';

/** Returns what the platform records when a user accepts these agreements. */
export const toAcceptedAgreements = (agreements: (Agreement | null)[]) =>
  agreements
    .filter((article) => article !== null)
    .map(({ code, title, content, versionNum }): AcceptedAgreement => ({
      dealCode: code,
      dealContent: content,
      versionNum,
      dealTitle: title,
      terminalCode: config.terminalCode,
    }));

/**
 * Checks whether the user has signed a different version of one of these agreements, and passes the result to
 * `onResult`.
 */
export async function checkUserAgreement(
  mobile: string,
  currentAgreements: Agreement[],
  onResult?: (hasChanged: boolean) => void,
) {
  const dealCode = currentAgreements.map(({ code }) => code);
  const reply = await api.user.checkUserDeal({
    mobile,
    dealCode,
    terminalCode: config.terminalCode,
  });
  if (reply.success && reply.data?.length) compareDealVersion(reply.data, currentAgreements, onResult);
  else tip(reply.isLost ? '网络异常!!' : reply.msg || '网络异常!');
}

/** Any difference counts as a change, even if the signed version is newer. */
export function compareDealVersion(
  acceptedAgreements: AcceptedAgreement[],
  currentAgreements: Agreement[],
  onResult?: (hasChanged: boolean) => void,
) {
  const hasChanged = acceptedAgreements.some((agreement) =>
    currentAgreements.some(
      (article) =>
        agreement.dealCode === (article.code ?? article.contentCode) &&
        versionStringCompare(agreement.versionNum, article.versionNum) !== 0,
    ),
  );
  onResult?.(hasChanged);
}

const partToNumber = (part = '0') => (Number.isNaN(Number(part)) ? part.charCodeAt(0) : Number(part));

/**
 * Compares dotted versions part by part and returns -1, 0 or 1. If a part is not a number, uses the character code of
 * its first character.
 */
export function versionStringCompare(a = '', b = ''): -1 | 0 | 1 {
  const [partsOfA, partsOfB] = [a.split('.'), b.split('.')];
  for (let i = 0; i < Math.max(partsOfA.length, partsOfB.length); i++) {
    const [x, y] = [partToNumber(partsOfA[i]), partToNumber(partsOfB[i])];
    if (x !== y) return x < y ? -1 : 1;
  }
  return 0;
}
