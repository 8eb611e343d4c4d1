import { lists } from '@/app/api/tables/lists';
import { closeOlderAndOpen, goTo } from '@/app/navigation';

import { TransferRecords } from './parts/TransferRecords';

/** The transfers from the Shell account to other companies. */
export const QvyhShellEntAllocationRecord = () => (
  <TransferRecords
    {...lists.shell.pageTransfer}
    onAdd={() => closeOlderAndOpen('QvyhShellEntAllocationAdd')}
    onClick={(transferId) => goTo('QvyhShellEntAllocationDetail', { transferId })}
  />
);
