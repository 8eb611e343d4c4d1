import { api } from '@/app/api';
import type { ServerReply } from '@/app/request';
import { cache, SyncStorage } from '@/app/storage';

import { lostCode } from '../data/refusal';
import type { ReceiptCard, ReceiptGuide, ReceiptRecord } from '../receipt/records';

/** The id under which a report is due, and what it says. */
type Report = { id?: string; cards: readonly ReceiptCard[] };
/** The platform has a report, still waits for it, or does not say. */
type Fate = ServerReply & { state: 'arrived' | 'open' | 'unknown' };

// Sent without an answer until now, by waybill number. The phone keeps them: it may close the app before their driver looks.
const notes = () => SyncStorage.getItem<Record<string, Report | undefined>>(cache.UNANSWERED_REPORTS) ?? {};
const keep = (transportNo: string, report?: Report) =>
  SyncStorage.setItem(cache.UNANSWERED_REPORTS, { ...notes(), [transportNo]: report });

export const isFilled = ({ annexBusinessRelationList, ...card }: ReceiptCard) =>
  [card.fileUrl, card.boxNo, card.roughWeight, card.tarWeight, card.mileage].some(
    (value) => value && Number(value) !== 0,
  ) || annexBusinessRelationList?.some(({ fileUrl }) => fileUrl);

/** What a report says, in brackets, for who may have corrected it since. */
export function figuresOf({ cards }: Report) {
  const figures = cards.flatMap(({ roughWeight, tarWeight, boxNo }) => [
    roughWeight && `毛重${roughWeight}`,
    tarWeight && `皮重${tarWeight}`,
    boxNo && `箱号${boxNo}`,
  ]);
  return figures.some(Boolean) ? `（${figures.filter(Boolean).join('，')}）` : '';
}

async function fateOf(transportNo: string, { id }: Report): Promise<Fate> {
  // The service that has named this report; another one could know it by another id.
  const due = await api.supply.getUploadTick<ReceiptGuide | null>({ transportNo });
  if (due.success) return { ...due, state: due.data?.id === id ? 'open' : 'arrived' };
  // After the last report it may refuse to name one; but it refuses for passing reasons, too.
  const isRefused = due.code !== lostCode;
  const all =
    isRefused && (await api.supply.getAllTicks<{ receiptList?: ReceiptRecord[] | null } | null>({ transportNo }));
  const stored = all && all.success && all.data?.receiptList?.find((report) => report.id === id);
  return { ...due, state: stored && stored.details?.some(isFilled) ? 'arrived' : 'unknown' };
}

/** Sends a report until the platform has it. One whose answer got lost goes out again only if it is still waited for. */
export async function sendReport(
  transportNo = '',
  report: Report,
  send: () => Promise<ServerReply>,
): Promise<Fate & { sent: Report }> {
  const kept = notes()[transportNo];
  const first = kept?.id === report.id ? kept : undefined;
  const fate = first && (await fateOf(transportNo, first));
  if (fate?.state === 'arrived') keep(transportNo);
  if (fate && fate.state !== 'open') return { ...fate, sent: first };

  keep(transportNo, report);
  const reply = await send();
  // A refusal of a second try says nothing of the first one.
  if (reply.code !== lostCode) keep(transportNo, reply.success ? undefined : first);
  return { ...reply, state: reply.success ? 'arrived' : notes()[transportNo] ? 'unknown' : 'open', sent: report };
}

/** The report that was sent last without an answer, once the platform waits for another one; it is told only once. */
export function takeArrived(transportNo = '', due: ReceiptGuide) {
  const sent = notes()[transportNo];
  if (!sent || sent.id === due.id) return undefined;
  keep(transportNo);
  return sent;
}
