/*
 * Shows a driver's vehicle applications as cards. A card can be tapped only if its state code is
 * 3; the tap fetches that application's photos and opens `Carcer` with them and the reason for the
 * rejection.
 */
import { api } from '@/app/api';
import { goTo, tip } from '@/app/navigation';
import { requireData } from '@/app/request';
import { useServerData } from '@/common';

import type { VehicleAuditRecord } from './apiTypes';
import { AuditRecordCard } from './parts/AuditRecordCard';
import { allRecordsParams, AuditRecords } from './parts/AuditRecords';

/**
 * Also used by `CarAuthRecordList`, so a change to the parameters affects both lists.
 */
export const loadCarAuditRecords = () => api.supply.getCarAuditingLogs(allRecordsParams);

async function openRejectedRecord({ id, auditingReason }: VehicleAuditRecord) {
  const reply = await requireData(api.supply.getCarAuditingPicture({ carId: id }));
  if (!reply.success) return tip(reply.msg);
  // `Carcer` shows the reason only if `imgData` is present as well.
  goTo('Carcer', { imgData: reply.data, reson: auditingReason }); // sic
}

/** Lists the vehicles whose documents a driver has submitted. Rejected documents can be submitted again. */
export const CarCerRecordList = () => (
  <AuditRecords
    result={useServerData(loadCarAuditRecords)}
    renderRow={(record) => (
      <AuditRecordCard
        record={record}
        header={record.enterpriseName}
        title={`${record.carNo ?? ''} / 挂车：${record.trailerCarNo || '无'}`}
        onClick={record.auditingState?.code === 3 ? () => openRejectedRecord(record) : undefined}
      />
    )}
  />
);
