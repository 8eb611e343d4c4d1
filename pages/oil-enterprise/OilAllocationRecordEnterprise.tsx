import { lists } from '@/app/api/tables/lists';
import { closeOlderAndOpen, goTo } from '@/app/navigation';

import { TransferRecords } from './parts/TransferRecords';

/** The transfers from the company's PetroChina account to other companies. */
export const OilAllocationRecordEnterprise = () => (
  <TransferRecords
    {...lists.fuel.pageTransfer}
    onAdd={() => closeOlderAndOpen('OilAllocationEnterpriseAdd')}
    onClick={(transferId) => goTo('OilAllocationEnterpriseDetail', { transferId })}
  />
);
