/*
 * Loads one allocation for the platform's own stations by its id and shows it through the shared
 * detail page.
 */
import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/business/oil';
import type { PlatformStationAllocation } from '@/business/oil/apiTypes';
import { useServerData } from '@/common';

import { toPlatformStationAllocationDetails } from './platformStationAllocationDetails';

/** Details of an allocation to a driver for the platform's own stations. */
export function OilTransferDetailsQvyz({ route }: ScreenProps<'OilTransferDetailsQvyz'>) {
  const { id, title } = route.params;
  // Used for both the title and the details. The title from the route fills in until the record
  // has a status name.
  const stateNameOf = (record?: PlatformStationAllocation) => record?.status?.name || title;
  return (
    <RecordDetailPage
      title={(record) => `${stateNameOf(record)}详情`}
      result={useServerData(api.energy.queryPumpOilDetail, { id })}
      toDetails={(record) => toPlatformStationAllocationDetails(record, stateNameOf(record))}
    />
  );
}
