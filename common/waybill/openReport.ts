import { api } from '@/app/api';
import { goTo, type RouteName, tip } from '@/app/navigation';

import { owedReports } from './codes';
import type { Waybill } from './waybill';

/** Opens the report that a driver owes next for a waybill, with the platform's guide to it. */
export async function openReport(data: Waybill & { loadingStatus?: number }, routerFrom: RouteName) {
  const { transportNo, loadingStatus = 0 } = data;
  const report = owedReports[loadingStatus];
  if (!report) return;
  const reply = await api.supply.getUploadTick<object | null>({ transportNo });
  if (reply.success && reply.data) goTo(report.screen, { routerFrom, data, transportNo, guideData: reply.data });
  else tip(reply.msg || '请求错误');
}
