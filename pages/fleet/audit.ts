import { goTo, messageBox, sendEvent, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';

import { type Noticed, noticeOf } from './fleet';

export type AuditListRoute = 'CarManagerDriverReviewList' | 'CarManagerVehicleAuditList';

/** Back to the audits after an approval, which the fleet's own lists hear of; what the platform has to tell about it is read before. */
export function leaveAudit(list: AuditListRoute, reply: ServerReply<Noticed>) {
  sendEvent(list === 'CarManagerVehicleAuditList' ? 'rCarlist' : 'refrashEntDriverList');
  const notice = noticeOf(reply);
  if (notice)
    return messageBox({ title: '提示', text: notice, okText: '确定', isClickBg: false, okFn: () => goTo(list) });
  goTo(list);
  tip('操作成功');
}
