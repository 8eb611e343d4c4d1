import { api } from '@/app/api';
import type { ServerReply } from '@/app/request';
import { cache, SyncStorage } from '@/app/storage';

import { cardFieldLabelOf, cardFieldsWith, type ReceiptCardData, type ReceiptRequirements } from '../receipt/records';

/** The content of a report, and the id that the platform uses for it. */
type Report = { id?: string; cards: readonly ReceiptCardData[] };
/** Whether the platform has a report, is still waiting for it, or does not say. */
type SendResult = ServerReply & { state: 'arrived' | 'open' | 'unknown' };

// Reports that have no reply yet, keyed by waybill number. They are stored, because the phone may kill the app before
// the driver opens the waybill again.
const getUnansweredReports = () =>
  SyncStorage.getItem<Record<string, Report | undefined>>(cache.UNANSWERED_REPORTS) ?? {};
const replaceUnansweredReport = (transportNo: string, report?: Report) =>
  SyncStorage.setItem(cache.UNANSWERED_REPORTS, { ...getUnansweredReports(), [transportNo]: report });

/** Whether a card contains anything that a driver fills in. */
export const hasContent = (card: ReceiptCardData) =>
  cardFieldsWith('number', 'text', 'files', 'items').some((name) => {
    const content = card[name];
    return Array.isArray(content)
      ? content.some(({ fileUrl, value }) => fileUrl || value)
      : content && Number(content) !== 0;
  });

/**
 * Returns the weights and other typed values of a sent report in brackets, to show the user what was sent. The user may
 * have changed the form since then.
 */
export function formatTypedValues({ cards }: Report) {
  const parts = cards.flatMap((card) =>
    cardFieldsWith('number', 'text').map((name) => card[name] && `${cardFieldLabelOf(name)}${String(card[name])}`),
  );
  return parts.some(Boolean) ? `（${parts.filter(Boolean).join('，')}）` : '';
}

/**
 * Returns the `details` that the platform has stored for a report. Returns undefined if there are none, or if all of
 * them are empty.
 */
async function loadStoredReportDetails(transportNo: string, { id }: Report) {
  const reply = await api.supply.getAllTicks({ transportNo });
  const platformReport = reply.success && reply.data?.receiptList?.find((report) => report.id === id);
  return platformReport && platformReport.details?.some(hasContent) ? platformReport.details : undefined;
}

/**
 * Returns a report with the numbers that the platform has. They may differ from those that were sent, because an
 * earlier attempt or somebody else's report may have arrived instead.
 */
function withPlatformNumbers(report: Report, storedDetails: readonly ReceiptCardData[] = []): Report {
  const cards = report.cards.map((card, i) => {
    const platformCard = storedDetails[i] ?? {};
    const differingFields = cardFieldsWith('number', 'text').filter((name) => {
      const platformValue = platformCard[name] ?? card[name];
      return platformValue !== card[name] && Number(platformValue ?? 0) !== Number(card[name] ?? 0);
    });
    return { ...card, ...Object.fromEntries(differingFields.map((name) => [name, platformCard[name]])) };
  });
  return { ...report, cards };
}

async function checkSentReport(transportNo: string, sentReport: Report): Promise<SendResult & { sentReport: Report }> {
  // Ask the service that the report's id came from, because other services could use a different id for the same
  // report.
  const reply = await api.supply.getUploadTick({ transportNo });
  if (reply.success && reply.data?.id === sentReport.id) return { ...reply, state: 'open', sentReport };
  if (reply.isLost) return { ...reply, state: 'unknown', sentReport };
  const storedDetails = await loadStoredReportDetails(transportNo, sentReport);
  // The platform may refuse `getUploadTick` because no further report is due, but also for a temporary reason. So after
  // a refusal, the sent report counts as arrived only if the platform has stored it.
  return {
    ...reply,
    state: reply.success || storedDetails ? 'arrived' : 'unknown',
    sentReport: withPlatformNumbers(sentReport, storedDetails),
  };
}

/**
 * Sends a report. If an earlier attempt got no reply, the report is sent again only if the platform is still waiting
 * for it.
 */
export async function sendReportOnce(
  transportNo = '',
  report: Report,
  send: () => Promise<ServerReply>,
): Promise<SendResult & { sentReport: Report }> {
  const unansweredReport = getUnansweredReports()[transportNo];
  const earlierAttempt = unansweredReport?.id === report.id ? unansweredReport : undefined;
  const result = earlierAttempt && (await checkSentReport(transportNo, earlierAttempt));
  if (result?.state === 'arrived') replaceUnansweredReport(transportNo);
  if (result && result.state !== 'open') return result;

  replaceUnansweredReport(transportNo, report);
  const reply = await send();
  // A refusal of this attempt says nothing about the earlier one, so the earlier one stays stored.
  if (!reply.isLost) replaceUnansweredReport(transportNo, reply.success ? undefined : earlierAttempt);
  return {
    ...reply,
    state: reply.success ? 'arrived' : getUnansweredReports()[transportNo] ? 'unknown' : 'open',
    sentReport: report,
  };
}

/**
 * Returns a report that got no reply but has arrived: the platform is now waiting for a different one. Each report is
 * returned only once.
 */
export async function popSubmittedReport(transportNo = '', dueReport: ReceiptRequirements) {
  const sentReport = getUnansweredReports()[transportNo];
  if (!sentReport || sentReport.id === dueReport.id) return undefined;
  const submittedReport = withPlatformNumbers(sentReport, await loadStoredReportDetails(transportNo, sentReport));
  replaceUnansweredReport(transportNo);
  return submittedReport;
}
