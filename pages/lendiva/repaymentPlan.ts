import type { Amount } from '@/app/utils';

/** One instalment of the plan that comes with an application. */
export type PlannedPeriod = {
  repayDateStart?: string;
  periodRepayTotalAmount?: Amount;
  currentPeriod?: number;
  periodRepayPrincipalAmount?: Amount;
  periodInterestManageAmount?: Amount;
};

/** What is paid back in one calendar year. */
export type PlannedYear = {
  year?: number | string;
  totalRepayAmount?: Amount;
  totalRepayPrincipalAmount?: Amount;
  totalInterestManageAmount?: Amount;
  repayDetail?: PlannedPeriod[];
};
