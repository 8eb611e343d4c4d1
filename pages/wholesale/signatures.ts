import { api } from '@/app/api';
import { quietly, sendEvent } from '@/app/navigation';
import { cache, SyncStorage } from '@/app/storage';

const unreported = () => SyncStorage.getItem<string[]>(cache.UNREPORTED_SIGNATURES) ?? [];

/** Only who has signed it, and for the same enterprise, may report it again. */
export const isUnreported = (id: string) => unreported().includes(id);

/** Tells the platform that a contract was signed; the phone keeps it until the platform has taken it. */
export async function reportSignature(id: string) {
  const others = () => unreported().filter((other) => other !== id);
  SyncStorage.setItem(cache.UNREPORTED_SIGNATURES, [...others(), id]);
  const reply = await api.wholesale.updateContractState({ id });
  if (reply.success) SyncStorage.setItem(cache.UNREPORTED_SIGNATURES, others());
  return reply;
}

/** A refusal is not told: the platform may have known of the signature all along. */
export async function reportAgain() {
  const replies = await Promise.all(unreported().map((id) => quietly(() => reportSignature(id))));
  if (replies.some(({ success }) => success)) sendEvent('refrasWholesaleContractList');
}
