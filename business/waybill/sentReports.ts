import { api } from '@/app/api';
import type { ServerReply } from '@/app/request';
import { cache, SyncStorage } from '@/app/storage';
import { lostCode } from '@/common/data/refusal';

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
  ) || annexBusinessRelationList?.some(({ fileUrl, value }) => fileUrl || value);

/** What a report says, in brackets, for who may have corrected it since. */
export function figuresOf({ cards }: Report) {
  const figures = cards.flatMap(({ roughWeight, tarWeight, boxNo }) => [
    roughWeight && `毛重${roughWeight}`,
    tarWeight && `皮重${tarWeight}`,
    boxNo && `箱号${boxNo}`,
  ]);
  return figures.some(Boolean) ? `（${figures.filter(Boolean).join('，')}）` : '';
}

/** What the platform has of a report, as far as it says. */
async function storedCards(transportNo: string, { id }: Report) {
  const all = await api.supply.getAllTicks<{ receiptList?: ReceiptRecord[] | null } | null>({ transportNo });
  const stored = all.success && all.data?.receiptList?.find((report) => report.id === id);
  return stored && stored.details?.some(isFilled) ? stored.details : undefined;
}

const figures = ['roughWeight', 'tarWeight', 'mileage', 'boxNo'] as const;
/** A report with the figures that the platform has: an earlier try can have arrived in its place, or somebody else's. */
function asStored(report: Report, stored: readonly ReceiptCard[] = []): Report {
  const cards = report.cards.map((card, i) => {
    const there = stored[i] ?? {};
    const others = figures.filter((name) => Number(there[name] ?? card[name] ?? 0) !== Number(card[name] ?? 0));
    return { ...card, ...Object.fromEntries(others.map((name) => [name, there[name]])) };
  });
  return { ...report, cards };
}

async function fateOf(transportNo: string, sent: Report): Promise<Fate & { sent: Report }> {
  // The service that has named this report; another one could know it by another id.
  const due = await api.supply.getUploadTick<ReceiptGuide | null>({ transportNo });
  if (due.success && due.data?.id === sent.id) return { ...due, state: 'open', sent };
  if (due.code === lostCode) return { ...due, state: 'unknown', sent };
  const stored = await storedCards(transportNo, sent);
  // After the last report it may refuse to name one; but it refuses for passing reasons, too.
  return { ...due, state: due.success || stored ? 'arrived' : 'unknown', sent: asStored(sent, stored) };
}

/** Sends a report. One whose answer got lost goes out again only if the platform still waits for it. */
export async function sendReport(
  transportNo = '',
  report: Report,
  send: () => Promise<ServerReply>,
): Promise<Fate & { sent: Report }> {
  const kept = notes()[transportNo];
  const first = kept?.id === report.id ? kept : undefined;
  const fate = first && (await fateOf(transportNo, first));
  if (fate?.state === 'arrived') keep(transportNo);
  if (fate && fate.state !== 'open') return fate;

  keep(transportNo, report);
  const reply = await send();
  // A refusal of a second try says nothing of the first one.
  if (reply.code !== lostCode) keep(transportNo, reply.success ? undefined : first);
  return { ...reply, state: reply.success ? 'arrived' : notes()[transportNo] ? 'unknown' : 'open', sent: report };
}

/** The report that was sent last without an answer, once the platform waits for another one; it is told only once. */
export async function takeArrived(transportNo = '', due: ReceiptGuide) {
  const sent = notes()[transportNo];
  if (!sent || sent.id === due.id) return undefined;
  const arrived = asStored(sent, await storedCards(transportNo, sent));
  keep(transportNo);
  return arrived;
}
