import type { LastLoanApplication } from '@/app/stores/lendivaStore';
import type { Amount } from '@/app/utils';
import type { DictionaryEntry } from '@/business/loan';
import type { PayParam } from '@/cashier-desk';
import type { DateRange } from '@/common';

import type { OwnApplication } from './driverRecords';

/** An option to repay the amount in a number of monthly instalments. */
export type InstalmentOption = { factoringTypeId: string; period?: number; periodPrincipalAmount?: Amount };

/** The parameters of a request for a repayment estimate. `payUse` is a code. */
export type EstimateRequest = { applyAmount: string; enterpriseId: string; factoringTypeId: string; payUse: string };
/** An account that can receive a company's loan. Its code is FACTORING or SUPERVISE. */
export type ReceivingAccount = { accountMode?: { code: string; text: string }; receiveAccountNo?: string };
/** The platform's reply to a request for a repayment estimate. */
export type LoanEstimate = {
  applyAmount: Amount;
  factoringTypeId: string;
  period?: number;
  payUse?: DictionaryEntry;
  accountModeDTOS?: ReceivingAccount[];
  agencyApplyNo?: string;
};
/** A company's application for a loan. `payUse` and `accountMode` are codes. */
type LoanRequest = {
  enterpriseId: string;
  factoringTypeId: string;
  factoryTypeCode: string;
  payUse: string;
  totalAmount: Amount;
  accountMode: string;
};

/** One instalment in the repayment plan of an application. */
export type PlannedInstalment = {
  repayDateStart?: string;
  periodRepayTotalAmount?: Amount;
  currentPeriod?: number;
  periodRepayPrincipalAmount?: Amount;
  periodInterestManageAmount?: Amount;
};
/** The repayments in one calendar year. */
export type PlannedYear = {
  year?: number | string;
  totalRepayAmount?: Amount;
  totalRepayPrincipalAmount?: Amount;
  totalInterestManageAmount?: Amount;
  repayDetail?: PlannedInstalment[];
};

type Applicant = { citizenIdNumber?: string; validEndDate?: string; name?: string };
type DriverLoanRequest = {
  borrowMoney?: Amount;
  logisticsEnterpriseId: string;
  factoringTypeId: string;
  applyVideoFileId?: string;
  driverAccountName?: string;
  driverBankName: string;
  driverCardNo: string;
  driverOpenBankName: string;
};
/** A driver's loan application, as the driver and the company both receive it. */
export type DriverApplication = {
  id: string;
  agencyApplyNo?: string;
  applyNo?: string;
  borrowMoney?: Amount;
  period?: number;
  factoringTypeId?: string;
  createTime?: string;
  applyCustName?: string;
  applyCustPhone?: string;
  applyVideoFileId?: string;
  /** The state that is shown to the user: BE_AUDIT, LOGISTICS_APPROVE, REJECT, BE_LOAN, COMPLETE or CANCEL. */
  appState?: DictionaryEntry;
  /**
   * The current step of the review: BE_LOGISTICS_AUDIT, LOGISTICS_APPROVE, LOGISTICS_REJECT, BE_AGENCY_AUDIT,
   * AGENCY_REJECT, BE_LOAN or COMPLETE.
   */
  state?: { code: string };
};
/** The driver's identity and bank account, and why the company has rejected the application. */
type DriverApplicationDetails = {
  driverBaseInfo?: {
    driverName?: string;
    driverPhone?: string;
    driverIdNo?: string;
    driverIdEndTime?: string;
    driverAccountName?: string;
    driverCardNo?: string;
    driverBankName?: string;
    driverOpenBankName?: string;
  };
  applyInfo?: { logisticsOpinion?: string };
};
/** A company's decision on a driver's application. `opinion` is the reason for a rejection. */
export type ApplicationDecision = {
  driverApplyId: string;
  applyState: 'LOGISTICS_APPROVE' | 'LOGISTICS_REJECT';
  enterpriseId: string;
  opinion?: string;
};

/** A loan application that was sent to the lender. */
export type FactoringApplication = {
  applyId: string;
  applyNo?: string;
  totalAmount?: Amount;
  repayPeriod?: number;
  createTime?: string;
  stateName?: string;
};
type FactoringApplicationDetails = {
  id?: string;
  applyNo?: string;
  /** 1 = in review, 2 = to be paid out, 3 = rejected, 4 = completed. */
  state?: number;
  totalAmount?: Amount;
  /** DRIVER for a driver's application. */
  applyType?: { code: string };
  driverDTO?: { driverName?: string; driverPhone?: string };
  repayPeriod?: number;
  createTime?: string;
  updateTime?: string;
  /** The reason for a rejection. */
  note?: string;
};

/**
 * The state of an instalment or of a monthly bill. Code: WAIT_REPAY = due, PAYED = paid, OVERDUE = overdue,
 * PAYED_OVERDUE = paid late. The label is in `name` or in `text`.
 */
type RepayStatus = { code: string; name?: string; text?: string };
/** Code Y: something is overdue. Otherwise, the platform sends an empty string. */
export type OverdueFlag = '' | { code: string };

/** A loan that was paid out. */
type LoanDetails = {
  surplusTotalAmount?: Amount;
  totalShouldRepayAmount?: Amount;
  totalAmount?: Amount;
  createTime?: string;
  lineDTOS?: {
    lineId: string;
    currentPeriod?: number;
    repayDateStart?: string;
    shouldRepayAmount?: Amount;
    repayStatus?: RepayStatus;
  }[];
};
/** A loan with its instalments, as the pages about bills show it. */
type RepaymentPlan = {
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
    repayStatus?: RepayStatus;
  }[];
};
/** A driver's loan in a list. */
export type Loan = {
  applyNo: string;
  applyTime?: string;
  /** Missing in the list of repaid loans. */
  repayStatusName?: string;
  applyPrincipalAmount?: Amount;
  totalPeriod?: number;
  totalPayedAmount?: Amount;
  startTime?: string;
  endTime?: string;
};

/** A driver's debts. Amounts have two decimals, such as "0.00". */
export type DriverBill = {
  currentBeRepayAmount?: Amount;
  canPayAmount?: Amount;
  descriptionForCurrent?: string;
  hasOverdue?: OverdueFlag;
  allBeRepayAmount?: Amount;
  allBeRepayPrincipalAmount?: Amount;
  allBeRepayInterestAmount?: Amount;
};
/** A driver's repayment for one loan in this month. */
export type DriverMonthlyBill = {
  applyNo: string;
  currentPeriodEndTime?: string;
  currentMonthAmount?: Amount;
  applyTime?: string;
  applyPrincipalAmount?: Amount;
  totalRemainAmount?: Amount;
  currentMonthPeriod?: number;
  totalPeriod?: number;
  startTime?: string;
  endTime?: string;
  description?: string;
};

/** The debts of a company and its drivers. */
type BillOverview = {
  currentMonthBeRepayAmount?: Amount;
  currentMonthDescription?: string;
  currentMonthHasOverdue?: OverdueFlag;
  allBeRepayAmount?: Amount;
};
/** The repayment for one loan of the company or of a driver in one month. */
export type LoanBill = {
  applyNo: string;
  /** DRIVER or LOGISTICS (the company). */
  applyType?: string;
  repayStatus?: RepayStatus;
  totalAmount?: Amount;
  principalAmount?: Amount;
  interestAmount?: Amount;
  defaultAmount?: Amount;
  repayDateEnd?: string;
  applyTime?: string;
  driverName?: string;
  driverPhone?: string;
  applyAmount?: Amount;
  totalPeriod?: number;
  currentPeriod?: number;
  payTime?: string;
  overdueDays?: number;
};
/** The totals of a month, which the platform sends with its bills (`lendiva.queryLogisticsBillList`). */
export type MonthTotals = { remainBeRepayAmount?: Amount; payedAmount?: Amount };
/** A driver who has applied for loans, and what they owe. */
export type Driver = {
  driverCustId: string;
  driverName?: string;
  driverPhone?: string;
  currentMonthRemainRepayAmount?: Amount;
  allRemainRepayAmount?: Amount;
};
/** The repayments that a company and its drivers have made in one month. */
export type MonthlyRepayment = { monthStr: string; payedTotalAmount?: Amount }; // sic
type Repayment = { repayUserName?: string; repayPhone?: string; repayTime?: string; payedTotalAmount?: Amount };

/** A filter for drivers' loan applications. `appState` is a code from the dictionary "DriverApplyAppStateEnum". */
type ApplicationFilter = Partial<DateRange> & { appState?: string };
/** A filter for companies' loan applications. Here, `appState` is a code from the dictionary "AppApplyStateEnums". */
type FactoringApplicationFilter = ApplicationFilter & {
  enterpriseId: string;
  /** The lender's code for loans to companies. */
  factoryTypeCode: string; // sic
  /** This field and the two below always have the same values. Nobody has told us what they mean. */
  repayStatus: number;
  states: number[];
  type: number;
};
type LoanBillFilter = {
  enterpriseId: string;
  /** "YYYY-MM". */
  monthStr: string;
  /** Who has applied for the loan: "DRIVER" or "LOGISTICS". */
  applyType?: string;
  /** A code from the dictionary "RepayStatusEnum". */
  repayStatus?: string;
};

declare module '@/app/api/apiTypes' {
  interface Services {
    'custLegalApi.queryCustInfoByMobile'(request: { mobile?: string }): Reply<Applicant>;
    'lendivaApi.calculateDetail'(request: {
      applyNo?: string;
      applyAmount: Amount;
      factoringTypeId: string;
    }): Reply<PlannedYear[]>;
    'lendivaApi.findApplyDetail'(request: { applyId: string }): Reply<FactoringApplicationDetails>;
    /** Returns how much the company can borrow. */
    'lendivaApi.getLVQQuota'(): Reply<number>;
    'lendivaApi.lendivaBillDetail'(applyNo: string): Reply<LoanDetails>;
    'lendivaApi.listAllLendivaRepayRecordDetail'(request: {
      enterpriseId: string;
      monthStr: string;
    }): Reply<Repayment[]>;
    'lendivaApi.logisticsDriverManageBillList'(request: {
      enterpriseId: string;
      driverCustId: string;
    }): Reply<{ list?: Loan[] }>;
    'lendivaApi.periodList'(enterpriseId: string, amount: string): Reply<InstalmentOption[]>;
    'lendivaApi.queryLendivaRepayRecordForMonth'(request: {
      enterpriseId: string;
    }): Reply<{ list?: MonthlyRepayment[] }>;
    'lendivaApi.queryLogisticsBillManageGenera'(enterpriseId: string): Reply<BillOverview>;
    /** Returns what the company has to repay this month. */
    'lendivaApi.queryLogisticsCurrentBePayAmount'(enterpriseId: string): Reply<number>;
    'lendivaApi.queryLogisticsDriverLendivaApplyDetail'(id: string): Reply<DriverApplicationDetails>;
    /** Returns whether the company has never applied for a loan. */
    'lendivaApi.queryLogisticsIsFirstApply'(enterpriseId: string): Reply<boolean>;
    'lendivaApi.queryLogisticsManageDriver'(enterpriseId: string): Reply<{ list?: Driver[] }>;
    /** Returns the number of the contract that the company has to sign. */
    'lendivaApi.submitAgency'(request: LoanRequest): Reply<string>;
    'lendivaApi.submitCalculate'(request: EstimateRequest): Reply<LoanEstimate>;
    'lendivaDriverApi.atOnceRepayJumpToPay'(request: { enterpriseId: string }): Reply<{ jumpData: PayParam }>;
    'lendivaDriverApi.driverCancelApply'(id: string): Reply;
    'lendivaDriverApi.driverPeriodList'(amount: string): Reply<InstalmentOption[]>;
    'lendivaDriverApi.driverSubmitApply'(request: DriverLoanRequest): Reply;
    'lendivaDriverApi.findMyLastLendivaApply'(): Reply<LastLoanApplication>;
    /** Returns how much the driver can borrow. */
    'lendivaDriverApi.getPersonLVQQuota'(): Reply<number | string>;
    /** Returns the number of the contract that the company has to sign if it has approved the application. */
    'lendivaDriverApi.logisticsAuditDriverApply'(request: ApplicationDecision): Reply<string>;
    'lendivaDriverApi.ocrFace'(request: { imageBase64: string; userId: string }): Reply;
    'lendivaDriverApi.queryDriverBeRepayBill'(request: { enterpriseId: string }): Reply<DriverBill>;
    'lendivaDriverApi.queryLendivaRepayPlanDetail'(applyNo: string): Reply<RepaymentPlan>;
    /** Returns no data until the driver has passed a face check. */
    'lendivaDriverApi.queryOcrFaceLog'(): Reply;
    /** Returns the number of the contract that the company has to sign. */
    'lendivaDriverApi.resubmitDriverApplyAgency'(id: string): Reply<string>;
  }
  interface ListServices {
    'lendiva.pageDriverApplyList'(params: ApplicationFilter & { logisticsEnterpriseId: string }): DriverApplication[];
    'lendiva.pageLendivaApplyRepay'(params: FactoringApplicationFilter): FactoringApplication[];
    'lendiva.pageMyLendivaApply'(params: ApplicationFilter): OwnApplication[];
    'lendiva.queryDriverCurrentBeRepayBillList'(params: { enterpriseId: string }): DriverMonthlyBill[];
    'lendiva.queryDriverPayedBillList'(params: { enterpriseId: string }): Loan[];
    'lendiva.queryLogisticsBillList'(params: LoanBillFilter): LoanBill[];
  }
}
