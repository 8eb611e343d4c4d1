import type { ScreenProps } from '@/app/navigation';

import { LoanPlan } from './parts/LoanPlan';

/** Shows a driver's loan with all its instalments. */
export const ParticularsScreen = ({ route }: ScreenProps<'ParticularsScreen'>) => (
  <LoanPlan applyNo={route.params.applyNo} />
);
