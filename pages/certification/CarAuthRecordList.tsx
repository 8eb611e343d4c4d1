import { useServerData } from '@/common';

import { loadCarAuditRecords } from './CarCerRecordList';
import { AuditRecordCard } from './parts/AuditRecordCard';
import { AuditRecords } from './parts/AuditRecords';

/** Lists the same applications as `CarCerRecordList`, but for a vehicle owner, who can only view them. */
export const CarAuthRecordList = () => (
  <AuditRecords
    result={useServerData(loadCarAuditRecords)}
    renderRow={(record) => (
      <AuditRecordCard record={record} title={record.carNo} lines={[`挂车：${record.trailerCarNo || '无'}`]} />
    )}
  />
);
