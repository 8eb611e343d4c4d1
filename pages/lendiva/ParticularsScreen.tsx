import type { ScreenProps } from '@/app/navigation';

import { LoanPlan } from './parts/LoanPlan';

/** One loan of a driver with all its instalments. */
export const ParticularsScreen = ({ route }: ScreenProps<'ParticularsScreen'>) => (
  <LoanPlan applyNo={route.params.applyNo} />
);
