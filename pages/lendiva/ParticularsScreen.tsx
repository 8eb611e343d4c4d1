import type { ScreenProps } from '@/app/navigation';
import { lendivaDriverApi } from '@/common/loan';

import { LoadedPage } from './parts/LoadedPage';
import { RepayPlanView } from './parts/RepayPlanView';

type Amount = number | string;
/** A loan as it is being paid back. */
export type RepayPlan = {
  statusName?: string;
  totalBeRepayAmount?: Amount;
  applyTime?: string;
  borrowPrincipalAmount?: Amount;
  lines?: {
    id: string;
    currentPeriod?: number;
    currentPeriodName?: string;
    repayTime?: string;
    amount?: Amount;
    repayStatus?: { code: string; name?: string; text?: string };
  }[];
};

/** One loan with all its instalments. */
export const ParticularsScreen = ({ route }: ScreenProps<'ParticularsScreen'>) => (
  <LoadedPage load={() => lendivaDriverApi.queryLendivaRepayPlanDetail<RepayPlan>(route.params.applyNo ?? '')}>
    {({ lines = [], ...plan }) => (
      <RepayPlanView
        isOpen={plan.statusName === '待还清'}
        state={plan.statusName}
        amount={plan.totalBeRepayAmount}
        time={plan.applyTime}
        loan={plan.borrowPrincipalAmount}
        lines={lines.map(({ id, currentPeriod, repayTime, amount, repayStatus }) => ({
          key: id,
          title: `${currentPeriod}/${lines.length}期`,
          date: repayTime,
          amount,
          status: repayStatus,
        }))}
      />
    )}
  </LoadedPage>
);
