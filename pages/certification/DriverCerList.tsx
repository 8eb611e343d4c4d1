import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { createSuccessReply, requireData } from '@/app/request';
import { store } from '@/app/stores';
import { useServerData } from '@/common';

import type { DriverAuditRecord } from './apiTypes';
import { AuditRecordCard } from './parts/AuditRecordCard';
import { allRecordsParams, AuditRecords } from './parts/AuditRecords';

/**
 * Opens a rejected application, so that the driver can submit it again. For an approved application, opens the driver's
 * documents.
 */
async function openRecord({ id, auditingState, auditingReason }: DriverAuditRecord) {
  const code = auditingState?.code;
  if (code !== 2 && code !== 3) return;
  const reply = await requireData(api.supply.getCertLogInfo({ id }));
  if (!reply.success) return tip(reply.msg);
  if (code === 3) goTo('DriverCer', { data: reply.data, auditingReason });
  else goTo('DriverInfo');
}

async function loadRecords() {
  const entId = store.userStore.enterpriseInfo.enterpriseId;
  if (!entId) return createSuccessReply(null);
  return api.supply.getCertLogs({ ...allRecordsParams, entId });
}

/** Lists a driver's certification applications at their company. */
export const DriverCerList = () => (
  <AuditRecords
    result={useServerData(loadRecords)}
    renderRow={(record) => (
      <AuditRecordCard
        record={record}
        header={record.enterpriseName}
        title={record.nickName}
        reasonLabel="拒绝原因："
        onClick={() => openRecord(record)}
      />
    )}
  />
);
