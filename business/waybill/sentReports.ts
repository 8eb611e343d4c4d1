import { api } from '@/app/api';
import type { ServerReply } from '@/app/request';
import { cache, SyncStorage } from '@/app/storage';
import { noReplyCode } from '@/common/data/showFailure';

import type { ReceiptCard, ReceiptGuide, ReceiptRecord } from '../receipt/records';

/** The content of a report, and the id that the platform uses for it. */
type Report = { id?: string; cards: readonly ReceiptCard[] };
/** Whether the platform has a report, is still waiting for it, or does not say. */
type SendResult = ServerReply & { state: 'arrived' | 'open' | 'unknown' };

// Reports that have no reply yet, keyed by waybill number. They are stored, because the phone may kill the app before
// the driver opens the waybill again.
const notes = () => SyncStorage.getItem<Record<string, Report | undefined>>(cache.UNANSWERED_REPORTS) ?? {};
const keep = (transportNo: string, report?: Report) =>
  SyncStorage.setItem(cache.UNANSWERED_REPORTS, { ...notes(), [transportNo]: report });

export const hasContent = ({ annexBusinessRelationList, ...card }: ReceiptCard) =>
  [card.fileUrl, card.boxNo, card.roughWeight, card.tarWeight, card.mileage].some(
    (value) => value && Number(value) !== 0,
  ) || annexBusinessRelationList?.some(({ fileUrl, value }) => fileUrl || value);

/**
 * Returns the figures of a sent report in brackets, to show the user what was sent. The user may have changed the form
 * since then.
 */
export function formatReportNumbers({ cards }: Report) {
  const figures = cards.flatMap(({ roughWeight, tarWeight, boxNo }) => [
    roughWeight && `毛重${roughWeight}`,
    tarWeight && `皮重${tarWeight}`,
    boxNo && `箱号${boxNo}`,
  ]);
  return figures.some(Boolean) ? `（${figures.filter(Boolean).join('，')}）` : '';
}

/**
 * Returns the `details` that the platform has stored for a report. Returns undefined if there are none, or if all of
 * them are empty.
 */
async function storedCards(transportNo: string, { id }: Report) {
  const all = await api.supply.getAllTicks<{ receiptList?: ReceiptRecord[] | null } | null>({ transportNo });
  const stored = all.success && all.data?.receiptList?.find((report) => report.id === id);
  return stored && stored.details?.some(hasContent) ? stored.details : undefined;
}

const figures = ['roughWeight', 'tarWeight', 'mileage', 'boxNo'] as const;
/**
 * Returns a report with the figures that the platform has. They may differ from those that were sent, because an
 * earlier attempt or somebody else's report may have arrived instead.
 */
function asStored(report: Report, stored: readonly ReceiptCard[] = []): Report {
  const cards = report.cards.map((card, i) => {
    const there = stored[i] ?? {};
    const others = figures.filter((name) => Number(there[name] ?? card[name] ?? 0) !== Number(card[name] ?? 0));
    return { ...card, ...Object.fromEntries(others.map((name) => [name, there[name]])) };
  });
  return { ...report, cards };
}

async function fateOf(transportNo: string, sentReport: Report): Promise<SendResult & { sentReport: Report }> {
  // Ask the service that the report's id came from, because other services could use a different id for the same
  // report.
  const due = await api.supply.getUploadTick<ReceiptGuide | null>({ transportNo });
  if (due.success && due.data?.id === sentReport.id) return { ...due, state: 'open', sentReport };
  if (due.code === noReplyCode) return { ...due, state: 'unknown', sentReport };
  const stored = await storedCards(transportNo, sentReport);
  // The platform may refuse `getUploadTick` because no further report is due, but also for a temporary reason. So after
  // a refusal, the sent report counts as arrived only if the platform has stored it.
  return { ...due, state: due.success || stored ? 'arrived' : 'unknown', sentReport: asStored(sentReport, stored) };
}

/**
 * Sends a report. If an earlier attempt got no reply, the report is sent again only if the platform is still waiting
 * for it.
 */
export async function sendReport(
  transportNo = '',
  report: Report,
  send: () => Promise<ServerReply>,
): Promise<SendResult & { sentReport: Report }> {
  const kept = notes()[transportNo];
  const first = kept?.id === report.id ? kept : undefined;
  const fate = first && (await fateOf(transportNo, first));
  if (fate?.state === 'arrived') keep(transportNo);
  if (fate && fate.state !== 'open') return fate;

  keep(transportNo, report);
  const reply = await send();
  // A refusal of the second attempt says nothing about the first one, so the first one stays stored.
  if (reply.code !== noReplyCode) keep(transportNo, reply.success ? undefined : first);
  return { ...reply, state: reply.success ? 'arrived' : notes()[transportNo] ? 'unknown' : 'open', sentReport: report };
}

/**
 * Returns a report that got no reply but has arrived: the platform is now waiting for a different one. Each report is
 * returned only once.
 */
export async function popArrivedReport(transportNo = '', due: ReceiptGuide) {
  const sentReport = notes()[transportNo];
  if (!sentReport || sentReport.id === due.id) return undefined;
  const arrived = asStored(sentReport, await storedCards(transportNo, sentReport));
  keep(transportNo);
  return arrived;
}
