import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';

import { owedReports } from './codes';
import type { Opener } from './openers';
import type { Waybill } from './waybill';

/** Opens the report that a driver owes next for a waybill, with the platform's guide to it. */
export async function openReport(waybill: Waybill & { loadingStatus?: number }, routerFrom: Opener) {
  const { transportNo, loadingStatus = 0 } = waybill;
  if (!owedReports[loadingStatus]) return;
  const reply = await api.supply.getUploadTick<{ id?: string; loadingStatus?: number } | null>({ transportNo });
  if (!reply.success || !reply.data) return tip(reply.msg || '请求错误');
  // Somebody else may have reported since the list was loaded; the guide knows better what is due.
  const stated = reply.data.loadingStatus ?? 0;
  const due = stated in owedReports ? stated : loadingStatus;
  const data = { ...waybill, loadingStatus: due };
  goTo(owedReports[due]!.screen, { routerFrom, data, transportNo, guideData: reply.data });
}
