import { goTo, pushPage, sendDeviceEvent, showMessageBox, tip } from '@/app/navigation';
import type { ServerReply } from '@/app/request';
import { showFailure } from '@/common';

import { type ChangeResult, noticeOf } from './fleet';

export type AuditListRoute = 'CarManagerDriverReviewList' | 'CarManagerVehicleAuditList';

/**
 * Shows why the review of an application failed. If no reply arrived, offers to open the list, which shows whether the
 * application has been reviewed.
 */
export const showAuditFailure = (
  listRoute: AuditListRoute,
  reply: ServerReply,
  showMessage?: (text: string) => unknown,
) => showFailure(reply, () => pushPage(listRoute), showMessage, '申请可能已经审核');

/**
 * Returns to the list of applications after an approval; if the platform sends a notice, the user reads it first. Also
 * reloads the fleet's own lists.
 */
export function showSuccessAndReturn(listRoute: AuditListRoute, reply: ServerReply<ChangeResult>) {
  sendDeviceEvent(listRoute === 'CarManagerVehicleAuditList' ? 'rCarlist' : 'refrashEntDriverList');
  const notice = noticeOf(reply);
  if (notice)
    return showMessageBox({
      title: '提示',
      text: notice,
      okText: '确定',
      isClickBg: false,
      okFn: () => goTo(listRoute),
    });
  goTo(listRoute);
  tip('操作成功');
}
