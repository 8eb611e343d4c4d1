import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';
import { RecordDetailPage } from '@/common/oil';

import { type OwnAllocation, ownAllocationView } from './allocationViews';

/** One allocation to a driver, for the platform's own stations. */
export function OilTransferDetailsQvyz({ route }: ScreenProps<'OilTransferDetailsQvyz'>) {
  const { id, title } = route.params;
  return (
    <RecordDetailPage
      title={`${title}详情`}
      id={id}
      load={() => api.energy.queryPumpOilDetail<OwnAllocation>({ id })}
      view={(record) => ownAllocationView(record, title)}
    />
  );
}
