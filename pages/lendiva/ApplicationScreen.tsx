import type { ScreenProps } from '@/app/navigation';

import { LoanPlan } from './parts/LoanPlan';

/** Shows a loan and its repayments, with the state passed by the previous page. */
export const ApplicationScreen = ({ route }: ScreenProps<'ApplicationScreen'>) => (
  <LoanPlan applyNo={route.params.driverdata.applyNo} state={route.params.driverdata.repayStatusName} />
);
