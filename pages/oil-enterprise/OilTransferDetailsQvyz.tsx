import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/business/oil';

import { type OwnStationAllocation, toOwnStationAllocationDetails } from './ownStationAllocationDetails';

/** Details of an allocation to a driver for the platform's own stations. */
export function OilTransferDetailsQvyz({ route }: ScreenProps<'OilTransferDetailsQvyz'>) {
  const { id, title } = route.params;
  const stateOf = (record?: OwnStationAllocation) => record?.status?.name || title;
  return (
    <RecordDetailPage
      title={(record) => `${stateOf(record)}详情`}
      id={id}
      load={() => api.energy.queryPumpOilDetail<OwnStationAllocation>({ id })}
      toDetails={(record) => toOwnStationAllocationDetails(record, stateOf(record))}
    />
  );
}
