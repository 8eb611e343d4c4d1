import { api } from '@/app/api';
import { type ScreenProps, sendDeviceEvent } from '@/app/navigation';

import { RecordPicker } from './parts/RecordPicker';

/** Lets the user select a cargo source for an order. */
export const AssociatedSource = ({ route: { params } }: ScreenProps<'AssociatedSource'>) => (
  <RecordPicker
    load={() => api.salesman.listGoodsSource()}
    textOf={({ sourceCode = '', ownerName }) => [sourceCode, ownerName].filter(Boolean).join('  ')}
    placeholder="输入货源编号"
    onSelect={(item) => sendDeviceEvent('sourceAddOrEdit', { item, index: params.index, type: params.type })}
  />
);
