import { goTo } from '@/app/navigation';

import { TransferRecords } from './parts/TransferRecords';

/** Transfers from the Shell account. */
export const QvyhShellEntAllocationRecord = () => (
  <TransferRecords
    url="energy-oil-app/api/v1/entTransfer/pageTransfer"
    onAdd={() => goTo('QvyhShellEntAllocationAdd')}
    onClick={(transferId) => goTo('QvyhShellEntAllocationDetail', { transferId })}
  />
);
