import { lendivaDriverApi } from '@/business/loan';
import { useServerData } from '@/common';

import { DataPage, withFallbackMessage } from './DataPage';
import { RepayPlanView } from './RepayPlanView';

/** Shows a loan with all its instalments. `state` replaces the loan's own state. */
export const LoanPlan = ({ applyNo = '', state }: { applyNo?: string; state?: string }) => (
  <DataPage result={useServerData(withFallbackMessage(lendivaDriverApi.queryLendivaRepayPlanDetail), applyNo)}>
    {({ lines, statusName, ...plan }) => (
      <RepayPlanView
        isOutstanding={(state ?? statusName) === '待还清'}
        state={state ?? statusName}
        amount={plan.totalBeRepayAmount}
        time={plan.applyTime}
        loanAmount={plan.borrowPrincipalAmount}
        instalments={(lines ?? []).map(
          ({ id, currentPeriod, currentPeriodName, ...instalment }, index, { length }) => ({
            key: id,
            title: (!currentPeriod && currentPeriodName) || `${currentPeriod || index + 1}/${length}期`,
            date: instalment.repayTime,
            amount: instalment.amount,
            status: instalment.repayStatus,
          }),
        )}
      />
    )}
  </DataPage>
);
