import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { requireData, successReply } from '@/app/request';
import { store } from '@/app/stores';

import { type AuditRecord, AuditRecordCard } from './parts/AuditRecordCard';
import { allRecords, AuditRecords } from './parts/AuditRecords';
import type { DriverPapers } from './routes';

type DriverRecord = AuditRecord & { nickName?: string };

/**
 * Opens a rejected application, so that the driver can submit it again. For an approved application, opens the driver's
 * documents.
 */
async function open({ id, auditingState, auditingReason }: DriverRecord) {
  const code = auditingState?.code;
  if (code !== 2 && code !== 3) return;
  const reply = await requireData(api.supply.getCertLogInfo<DriverPapers>({ id }));
  if (!reply.success) return tip(reply.msg);
  if (code === 3) goTo('DriverCer', { data: reply.data, auditingReason });
  else goTo('DriverInfo');
}

async function load() {
  const entId = store.userStore.enterpriseInfo.enterpriseId;
  if (!entId) return successReply(null);
  return api.supply.getCertLogs<{ list?: DriverRecord[] } | null>({ ...allRecords, entId });
}

/** Lists a driver's certification applications at their company. */
export const DriverCerList = () => (
  <AuditRecords<DriverRecord>
    load={load}
    renderRow={(record) => (
      <AuditRecordCard
        record={record}
        head={record.enterpriseName}
        title={record.nickName}
        reasonLabel="拒绝原因："
        onClick={() => open(record)}
      />
    )}
  />
);
