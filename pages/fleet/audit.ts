import { goTo, messageBox, openAbove, sendEvent, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { showFailure } from '@/common';

import { type Noticed, noticeOf } from './fleet';

export type AuditListRoute = 'CarManagerDriverReviewList' | 'CarManagerVehicleAuditList';

/** The audits tell what became of one without a reply. */
export const tellUnaudited = (list: AuditListRoute, reply: ServerReply, tell?: (text: string) => unknown) =>
  showFailure(reply, () => openAbove(list), tell, '申请可能已经审核');

/** Back to the audits after an approval, once the platform's notice is read; the fleet's own lists hear of it, too. */
export function leaveAudit(list: AuditListRoute, reply: ServerReply<Noticed>) {
  sendEvent(list === 'CarManagerVehicleAuditList' ? 'rCarlist' : 'refrashEntDriverList');
  const notice = noticeOf(reply);
  if (notice)
    return messageBox({ title: '提示', text: notice, okText: '确定', isClickBg: false, okFn: () => goTo(list) });
  goTo(list);
  tip('操作成功');
}
