import { lists } from '@/app/api/tables/lists';
import { goTo, openAnew } from '@/app/navigation';

import { TransferRecords } from './parts/TransferRecords';

/** Transfers from the account at the oil company. */
export const OilAllocationRecordEnterprise = () => (
  <TransferRecords
    {...lists.fuel.pageTransfer}
    onAdd={() => openAnew('OilAllocationEnterpriseAdd')}
    onClick={(transferId) => goTo('OilAllocationEnterpriseDetail', { transferId })}
  />
);
