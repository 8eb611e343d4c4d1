import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';

import { AuditForm } from './parts/AuditForm';

/** A form to review an expense, or to correct it after the review. */
export function CarManagementExpenseEdit({ route }: ScreenProps<'CarManagementExpenseEdit'>) {
  const { costVerifyId, costTypeParentCodes } = route.params;
  return (
    <AuditForm
      id={costVerifyId}
      load={() => api.supply.queryCostVerifyRecordDetatil({ costVerifyId })} // sic
      kinds={costTypeParentCodes ? [costTypeParentCodes] : undefined}
    />
  );
}
