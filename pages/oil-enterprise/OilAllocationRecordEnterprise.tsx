import { lists } from '@/app/api/tables/lists';
import { goTo, openAnew } from '@/app/navigation';

import { TransferRecords } from './parts/TransferRecords';

/** The transfers from the company's PetroChina account to other companies. */
export const OilAllocationRecordEnterprise = () => (
  <TransferRecords
    {...lists.fuel.pageTransfer}
    onAdd={() => openAnew('OilAllocationEnterpriseAdd')}
    onClick={(transferId) => goTo('OilAllocationEnterpriseDetail', { transferId })}
  />
);
