import { lists } from '@/app/api/tables/lists';
import { goTo } from '@/app/navigation';

import { TransferRecords } from './parts/TransferRecords';

/** Transfers from the Shell account. */
export const QvyhShellEntAllocationRecord = () => (
  <TransferRecords
    {...lists.shell.pageTransfer}
    onAdd={() => goTo('QvyhShellEntAllocationAdd')}
    onClick={(transferId) => goTo('QvyhShellEntAllocationDetail', { transferId })}
  />
);
