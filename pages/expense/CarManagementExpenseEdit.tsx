import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';

import type { CostRecord } from './costs';
import { AuditForm } from './parts/AuditForm';

/** An expense is reviewed, or corrected after its review. */
export function CarManagementExpenseEdit({ route }: ScreenProps<'CarManagementExpenseEdit'>) {
  const { costVerifyId, costTypeParentCodes } = route.params;
  return (
    <AuditForm
      id={costVerifyId}
      load={() => api.supply.queryCostVerifyRecordDetatil<CostRecord>({ costVerifyId })} // sic
      kinds={costTypeParentCodes ? [costTypeParentCodes] : undefined}
    />
  );
}
