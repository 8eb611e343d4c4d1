import type { Amount } from '@/app/utils';

/** One instalment in the repayment plan of an application. */
export type PlannedInstalment = {
  repayDateStart?: string;
  periodRepayTotalAmount?: Amount;
  currentPeriod?: number;
  periodRepayPrincipalAmount?: Amount;
  periodInterestManageAmount?: Amount;
};

/** What has to be repaid in one calendar year. */
export type PlannedYear = {
  year?: number | string;
  totalRepayAmount?: Amount;
  totalRepayPrincipalAmount?: Amount;
  totalInterestManageAmount?: Amount;
  repayDetail?: PlannedInstalment[];
};
