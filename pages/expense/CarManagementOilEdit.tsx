import { api } from '@/app/api';
import type { ScreenProps } from '@/app/navigation';

import { AuditForm } from './parts/AuditForm';

const kinds = ['ureaCost', 'oilCost'];

const loadCost = (costOilId?: string) => api.expense.queryCostOilRecordDetail({ costOilId });

/** A form to review a fuel or urea cost, or to correct it after the review. */
export function CarManagementOilEdit({ route }: ScreenProps<'CarManagementOilEdit'>) {
  const { costOilId } = route.params;
  return <AuditForm isFuelOrUrea id={costOilId} load={loadCost} kinds={kinds} />;
}
