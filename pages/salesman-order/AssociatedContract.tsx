import { api } from '@/app/api';
import { sendDeviceEvent } from '@/app/navigation';

import { RecordPicker } from './parts/RecordPicker';

/** Lets the user select a logistics contract for an order. */
export const AssociatedContract = () => (
  <RecordPicker
    load={() => api.salesman.listLogisticsContract()}
    textOf={({ contractNo = '', contractName }) => [contractNo, contractName].filter(Boolean).join('  ')}
    placeholder="输入合同编号"
    onSelect={(contract) => sendDeviceEvent('associatedContract', contract)}
  />
);
