import { api } from '@/app/api';
import { goTo, messageBox, tip } from '@/app/navigation';
import { noteChange } from '@/app/request';
import { cache, SyncStorage } from '@/app/storage';

import type { ReceiptCard } from '../receipt/records';

import { loadingStatusOf, owedReports } from './codes';
import type { Opener } from './openers';
import type { Waybill } from './waybill';

type SentReport = { id?: string; cards: readonly ReceiptCard[] };

const kept = () => SyncStorage.getItem<Record<string, SentReport | undefined>>(cache.UNANSWERED_REPORTS);
const keep = (transportNo = '', report?: SentReport) =>
  SyncStorage.setItem(cache.UNANSWERED_REPORTS, { ...kept(), [transportNo]: report });

/**
 * Reports that were sent without an answer until now, each with the id under which it was due, by waybill number. The phone
 * keeps them: it may close the app before their driver looks again.
 */
export const unansweredReports = {
  get: (transportNo = '') => kept()?.[transportNo],
  set: keep,
  delete: (transportNo?: string) => keep(transportNo),
};

const figures = ({ roughWeight, tarWeight, boxNo }: ReceiptCard) => [
  roughWeight && `毛重${roughWeight}`,
  tarWeight && `皮重${tarWeight}`,
  boxNo && `箱号${boxNo}`,
];
/** What has arrived, in brackets, for who may have corrected it since. */
export function figuresOf({ cards }: SentReport) {
  const known = cards.flatMap(figures).filter(Boolean);
  return known.length ? `（${known.join('，')}）` : '';
}

/** Opens the report that is due next for a waybill, with the platform's guide to it. */
export async function openReport(waybill: Waybill & { loadingStatus?: number }, routerFrom: Opener) {
  const { transportNo, loadingStatus } = waybill;
  const owed = loadingStatusOf(waybill);
  const reply = await api.supply.getUploadTick<{ id?: string; loadingStatus?: number } | null>({ transportNo });
  if (!reply.success || !reply.data) return tip(reply.msg || '请求错误');
  // Somebody else may have reported since the list was loaded; the guide knows better what is due.
  const stated = reply.data.loadingStatus ?? 0;
  const due = stated in owedReports ? stated : owed;
  const next = owedReports[due]!;
  const params = { routerFrom, data: { ...waybill, loadingStatus: due }, transportNo, guideData: reply.data };
  const open = () => goTo(next.screen, params);
  // Where the row does not say which one is due, `owed` is only a guess.
  const isReported = owed === loadingStatus && due !== owed;
  // The next one can bear the same name: that of another place.
  const sent = unansweredReports.get(transportNo);
  const arrived = sent && sent.id !== reply.data.id ? figuresOf(sent) : undefined;
  if (!isReported && arrived === undefined) return open();
  // Whoever has not seen the answer to his report would fill the next one in for it.
  unansweredReports.delete(transportNo);
  noteChange();
  messageBox({
    title: '提示',
    text: `上一份报备已提交${arrived ?? ''}，现在填写下一份（${next.name}）吗？`,
    okText: '填写',
    cancelText: '取消',
    isClickBg: false,
    okFn: open,
  });
}
