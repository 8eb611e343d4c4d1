import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';

import { AuditForm } from './parts/AuditForm';

const loadCost = (costVerifyId?: string) => api.supply.queryCostVerifyRecordDetatil({ costVerifyId }); // sic

/** A form to review an expense, or to correct it after the review. */
export function CarManagementExpenseEdit({ route }: ScreenProps<'CarManagementExpenseEdit'>) {
  const { costVerifyId, costTypeParentCodes } = route.params;
  return (
    <AuditForm id={costVerifyId} load={loadCost} kinds={costTypeParentCodes ? [costTypeParentCodes] : undefined} />
  );
}
