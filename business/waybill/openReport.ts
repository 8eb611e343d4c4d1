import { api } from '@/app/api';
import { goTo, messageBox, tip } from '@/app/navigation';
import { noteChange } from '@/app/request';

import type { ReceiptGuide } from '../receipt/records';

import { loadingStatusOf, owedReports } from './codes';
import type { Opener } from './openers';
import { figuresOf, takeArrived } from './sentReports';
import type { Waybill } from './waybill';

/** Opens the report that is due next for a waybill, with the platform's guide to it. */
export async function openReport(waybill: Waybill & { loadingStatus?: number }, routerFrom: Opener) {
  const { transportNo, loadingStatus } = waybill;
  const owed = loadingStatusOf(waybill);
  const reply = await api.supply.getUploadTick<(ReceiptGuide & { loadingStatus?: number }) | null>({ transportNo });
  if (!reply.success) return tip(reply.msg || '请求错误');
  // Its words would tell of success.
  if (!reply.data) return tip('请求错误');
  // Somebody else may have reported since the list was loaded; the guide knows better what is due.
  const stated = reply.data.loadingStatus ?? 0;
  const due = stated in owedReports ? stated : owed;
  const next = owedReports[due]!;
  const params = { routerFrom, data: { ...waybill, loadingStatus: due }, transportNo, guideData: reply.data };
  const open = () => goTo(next.screen, params);
  // Where the row does not say which one is due, `owed` is only a guess.
  const isReported = owed === loadingStatus && due !== owed;
  // The next one can bear the same name: that of another place.
  const sent = await takeArrived(transportNo, reply.data);
  if (!isReported && !sent) return open();
  // Whoever has not seen the answer to his report would fill the next one in for it.
  noteChange();
  messageBox({
    title: '提示',
    text: `上一份报备已提交${sent ? figuresOf(sent) : ''}，现在填写下一份（${next.name}）吗？`,
    okText: '填写',
    cancelText: '取消',
    isClickBg: false,
    okFn: open,
  });
}
