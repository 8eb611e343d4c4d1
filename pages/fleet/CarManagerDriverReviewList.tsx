import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';

import { AuditList } from './parts/AuditList';

/** Lists the drivers who have applied to join the company. */
export const CarManagerDriverReviewList = () => (
  <AuditList
    placeholder="搜索姓名或手机号"
    {...lists.fleet.pageDriverAuditing}
    searchField="driverInfo"
    event="refrashEntDriverList"
    toCardContent={(row) => ({
      state: row.auditingState,
      title: `${row.name ?? ''}/${row.mobile ?? ''}`,
      lines: [`提交时间：${row.createTime ?? ''}`],
      auditor: row.auditingUserName,
      reason: row.auditingReason,
    })}
    onAudit={({ id }) => goTo('CarManagerDriverReviewDetail', { id })}
  />
);
