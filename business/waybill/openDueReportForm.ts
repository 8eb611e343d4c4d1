import { api } from '@/app/api';
import { goTo, showMessageBox, tip } from '@/app/navigation';
import { markDataOutdated } from '@/app/request';

import { loadingStatusOf, reportKindsByLoadingStatus } from './codes';
import type { OpenerRoute } from './openers';
import { formatTypedValues, popSubmittedReport } from './sentReports';
import type { Waybill } from './waybill';

/** Opens the form for the report that is due next for a waybill. The platform says what the report has to contain. */
export async function openDueReportForm(waybill: Waybill & { loadingStatus?: number }, routerFrom: OpenerRoute) {
  const { transportNo, loadingStatus } = waybill;
  const expectedStatus = loadingStatusOf(waybill);
  const reply = await api.supply.getUploadTick({
    transportNo,
  });
  if (!reply.success || !reply.data) {
    // Somebody else may have reported everything since the list was loaded. Reload it, so that it offers the next step.
    if (!reply.isLost) markDataOutdated();
    // A reply without data is a failure, even though its own message would say that the request has succeeded.
    return tip((!reply.success && reply.msg) || '请求错误');
  }
  // Somebody else may have reported since the list was loaded, so the reply decides which report is due.
  const platformStatus = reply.data.loadingStatus ?? 0;
  const dueStatus = platformStatus in reportKindsByLoadingStatus ? platformStatus : expectedStatus;
  const nextReport = reportKindsByLoadingStatus[dueStatus]!;
  const params = { routerFrom, data: { ...waybill, loadingStatus: dueStatus }, transportNo, guideData: reply.data };
  const openForm = () => goTo(nextReport.screen, params);
  // If the row does not say which report is due, `expectedStatus` is only a guess. A different `dueStatus` then does
  // not mean that somebody has reported in the meantime.
  const isReported = expectedStatus === loadingStatus && dueStatus !== expectedStatus;
  // `isReported` misses a report if the next one is of the same kind, for example because the waybill has two loading
  // places. So also check whether a report that got no reply has reached the platform.
  const submittedReport = await popSubmittedReport(transportNo, reply.data);
  if (!isReported && !submittedReport) return openForm();
  // A user who got no reply to the previous report would think that the next form is for the same report, and fill it
  // in again.
  markDataOutdated();
  showMessageBox({
    title: '提示',
    text: `上一份报备已提交${submittedReport ? formatTypedValues(submittedReport) : ''}，现在填写下一份（${nextReport.name}）吗？`,
    okText: '填写',
    cancelText: '取消',
    isClickBg: false,
    okFn: openForm,
  });
}
