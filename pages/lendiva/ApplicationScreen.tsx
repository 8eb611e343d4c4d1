import type { ScreenProps } from '@/app/navigation';
import { lendivaDriverApi } from '@/common/loan';

import type { RepayPlan } from './ParticularsScreen';
import { LoadedPage } from './parts/LoadedPage';
import { RepayPlanView } from './parts/RepayPlanView';

/** The repayments of one loan, under the state that its opener knows. */
export function ApplicationScreen({ route }: ScreenProps<'ApplicationScreen'>) {
  const { applyNo, repayStatusName } = route.params.driverdata;
  return (
    <LoadedPage load={() => lendivaDriverApi.queryLendivaRepayPlanDetail<RepayPlan>(applyNo)}>
      {({ lines = [], ...plan }) => (
        <RepayPlanView
          isOpen={repayStatusName === '待还清'}
          state={repayStatusName}
          amount={plan.totalBeRepayAmount}
          time={plan.applyTime}
          loan={plan.borrowPrincipalAmount}
          lines={lines.map((line) => ({
            key: line.id,
            title: `(${line.currentPeriodName ?? ''})`,
            date: line.repayTime,
            amount: line.amount,
            status: line.repayStatus,
          }))}
        />
      )}
    </LoadedPage>
  );
}
