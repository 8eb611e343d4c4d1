import { goTo } from '@/app/navigation';

import { TransferRecords } from './parts/TransferRecords';

/** Transfers from the account at the oil company. */
export const OilAllocationRecordEnterprise = () => (
  <TransferRecords
    url="fuel-app-api/api/v1/entTransfer/pageTransfer"
    onAdd={() => goTo('OilAllocationEnterpriseAdd')}
    onClick={(transferId) => goTo('OilAllocationEnterpriseDetail', { transferId })}
  />
);
