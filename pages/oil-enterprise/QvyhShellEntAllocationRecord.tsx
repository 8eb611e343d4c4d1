import { lists } from '@/app/api/tables/lists';
import { goTo, openAnew } from '@/app/navigation';

import { TransferRecords } from './parts/TransferRecords';

/** The transfers from the Shell account to other companies. */
export const QvyhShellEntAllocationRecord = () => (
  <TransferRecords
    {...lists.shell.pageTransfer}
    onAdd={() => openAnew('QvyhShellEntAllocationAdd')}
    onClick={(transferId) => goTo('QvyhShellEntAllocationDetail', { transferId })}
  />
);
