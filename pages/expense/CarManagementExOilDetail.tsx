import { api } from '@/app/api';
import { goTo, type ScreenProps } from '@/app/navigation';
import { useServerData } from '@/common';

import { CostRecordView } from './parts/CostRecordView';

/** Shows a fuel or urea cost that is being reviewed or has been reviewed. */
export function CarManagementExOilDetail({ route }: ScreenProps<'CarManagementExOilDetail'>) {
  const { costOilId } = route.params;
  return (
    <CostRecordView
      isFuelOrUrea
      result={useServerData(api.expense.queryCostOilRecordDetail, { costOilId })}
      onEdit={() => goTo('CarManagementOilEdit', { pageType: 2, costOilId })}
    />
  );
}
