/*
 * Fetches one expense by the id inside `detail` and leaves its display to `CostRecordView`.
 * Editing opens the edit page with the record that the view hands back, and passes on the route's
 * other parameters unchanged.
 */
import { api } from '@/app/api';
import { goTo, type ScreenProps } from '@/app/navigation';
import { useServerData } from '@/common';

import { CostRecordView } from './parts/CostRecordView';

/** Shows an expense that is being reviewed or has been reviewed. */
export function CarManagementExpenseDetail({ route }: ScreenProps<'CarManagementExpenseDetail'>) {
  const { detail, pageType, costTypeParentCodes } = route.params;
  const { costVerifyId } = detail;
  return (
    <CostRecordView
      result={useServerData(api.supply.queryCostVerifyRecordDetatil, { costVerifyId })} // sic
      onEdit={(record) =>
        goTo('CarManagementExpenseEdit', { pageType, costVerifyId, detail: record, costTypeParentCodes })
      }
    />
  );
}
