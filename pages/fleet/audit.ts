import { goTo, messageBox, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';

import { type Noticed, noticeOf } from './fleet';

export type AuditListRoute = 'CarManagerDriverReviewList' | 'CarManagerVehicleAuditList';

/** Back to the list after an approval; what the platform has to tell about it is read before. */
export function leaveAudit(list: AuditListRoute, reply: ServerReply<Noticed>) {
  const notice = noticeOf(reply);
  if (notice) return messageBox({ title: '提示', text: notice, okText: '确定', okFn: () => goTo(list) });
  goTo(list);
  tip('操作成功');
}
