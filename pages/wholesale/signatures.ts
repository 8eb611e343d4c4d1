import { api } from '@/app/api';
import { runInBackground, sendDeviceEvent } from '@/app/navigation';
import { cache, SyncStorage } from '@/app/storage';

const loadUnreportedIds = () => SyncStorage.getItem<string[]>(cache.UNREPORTED_SIGNATURES) ?? [];

/**
 * Whether the signing of a contract still has to be reported to the platform. The phone stores this per user and
 * company, so nobody else can report it.
 */
export const isUnreported = (id: string) => loadUnreportedIds().includes(id);

/**
 * Reports to the platform that a contract was signed. The phone remembers this until the platform has accepted the
 * report.
 */
export async function reportSignature(id: string) {
  const getOtherIds = () => loadUnreportedIds().filter((unreportedId) => unreportedId !== id);
  SyncStorage.setItem(cache.UNREPORTED_SIGNATURES, [...getOtherIds(), id]);
  const reply = await api.wholesale.updateContractState({ id });
  if (reply.success) SyncStorage.setItem(cache.UNREPORTED_SIGNATURES, getOtherIds());
  return reply;
}

/**
 * Repeats the reports that failed. A refusal is not shown, because the platform may already know about the signature.
 */
export async function retrySignatureReports() {
  const replies = await Promise.all(loadUnreportedIds().map((id) => runInBackground(() => reportSignature(id))));
  if (replies.some(({ success }) => success)) sendDeviceEvent('refrasWholesaleContractList');
}
