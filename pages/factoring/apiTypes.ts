import type { Amount, EnumValue } from '@/app/utils';
import type { DocumentFile } from '@/business/insurance';
import type { PayParam } from '@/cashier-desk';

import type { RegisteredCompany } from './activation';
import type { ApplicationDetails, CoverageItem } from './applicationDetails';
import type { BillPeriod } from './bills';
import type { VehicleRecord } from './draft';
import type { InsuranceItem } from './insuranceTypes';
import type { PayOrder, UnpaidApplication } from './payOrders';

/** An application as returned by the platform's lists. The detail page receives it as `applyItem`. */
export type ApplicationRecord = {
  id?: string;
  applyNo: string;
  applyTransactionNo?: string;
  /** Some codes are texts, such as TO_BE_QUOTATION, others are numbers. Their meaning is in applyStates.ts. */
  applyState?: EnumValue<string | number>;
  createTime?: string;
  plateNumber?: string;
  vehicleNo?: string;
  carType?: EnumValue;
  /** The name of the applicant company. */
  applyRefName?: string;
  /** The type of each party: 1 = a person, 2 = a company. */
  ownerRefType?: number;
  ownerRefId?: string;
  ownerRefName?: string;
  ownerRefPhone?: string;
  insuredRefType?: number;
  insuredRefId?: string;
  insuredRefName?: string;
  insuredRefPhone?: string;
  holdRefType?: number;
  holdRefId?: string;
  holdRefName?: string;
  holdRefPhone?: string;
  insuranceType?: EnumValue<string>;
  insuranceEnterpriseName?: string;
  payOrderNo?: string;
  /** The amount to pay. Only set in the list of unpaid applications. */
  totalAmount?: Amount;
  quotationId?: string;
};

export type InsuredType = { insuranceTypeId: string; insuredAmount?: string };
/** An application in the format in which the company submits it. */
export type ApplicationSubmission = {
  /** The company that applies. */
  applyRefId?: string;
  applyRefName?: string;
  applyRefType?: number;
  applySource: 'LOGISTICS_APPLY';
  /** The type of each party: 1 = a person, 2 = a company. */
  holdRefType?: number;
  holdRefId: string;
  holdRefName: string;
  holdRefPhone: string;
  insuredRefType?: number;
  insuredRefId: string;
  insuredRefName: string;
  insuredRefPhone: string;
  ownerRefType?: number;
  ownerRefId: string;
  ownerRefName: string;
  ownerRefPhone: string;
  /** The groups of the insurance types, such as MANDATORY_APPEND. */
  insuranceType: string;
  insuranceDTOS: InsuredType[];
  vehicleDTO: {
    carType?: number;
    /** Whether the platform has no record of the vehicle yet and should create one. */
    createVehicleFlag: boolean;
    plateNumber: string;
    vehicleNo: string;
    vehicleFrontFileId?: string;
    vehicleBackFileId?: string;
    carCertificateFile?: string;
    vehicleInvoiceFileId?: string;
  };
};
/** A company's decision on an application. An approval also contains the application. */
type ApplicationReview = Partial<ApplicationSubmission> & {
  applyTransactionNo: string;
  /** 2 = approved, 3 = rejected. */
  auditState: number;
};

type DocumentToRead = { fileId: string; type: 1 };
/**
 * The fields that the platform can read from a document. The vehicle licence has `vin`, `engineNo` and `useCharacter`,
 * the certificate of conformity `vehicleNo` and `plateNumber`.
 */
type RecognisedFields = {
  vin?: string;
  engineNo?: string;
  useCharacter?: string;
  vehicleNo?: string;
  plateNumber?: string;
};

/** A company that can be the vehicle's owner, the insured party or the policy holder. */
export type Company = {
  enterpriseId: string;
  entName: string;
  /** File id of the business licence. */
  license?: string;
};
type Insurer = { enterpriseId: string; enterpriseName: string };
/** A company's application to activate factoring, with its bank account. */
export type ActivationRequest = {
  contact?: string;
  contactMobile?: string;
  entName?: string;
  enterpriseId?: string;
  superviseAccount?: string;
  superviseAccountNumber?: string;
  superviseBank?: string;
  superviseBranch?: string;
};
export type Statistics = { todayApplyCount?: number; agencyApplyAmount?: Amount };

/** The order that the payment page needs. */
export type JumpToPayData = { jumpData: PayParam };
type JumpToPayRequest = { clientType: 'APP'; payOrderNo: string };
/** One of the applications that a payment order pays for. */
type OrderedApplication = {
  quotationId: string;
  applyNo?: string;
  createTime?: string;
  plateNumber?: string;
  /** 1 = a person, 2 = a company. */
  holdRefType?: number;
  holdRefName?: string;
  insuranceEnterpriseName?: string;
  totalAmount?: Amount;
  businessAmount?: Amount;
  forceAmount?: Amount;
  appendAmount?: Amount;
  vesselTax?: Amount;
  vehicleVesselTax?: Amount;
};
type PayOrderSearch = { enterpriseId?: string; filterApplyStates: string; pageNo: number; pageSize: number };

export type Contract = {
  contractName?: string;
  contractNo: string;
  /** Both states: BE_SIGN = waiting for a signature, SIGNING or COMPLETED. */
  contractSignState?: string;
  /** The state of the company's own signature. */
  meSignState?: string;
  createTime?: string;
  signerDTOS?: { signerName?: string; signerType?: number }[];
};

/** A completed payment of a company. */
export type Transaction = {
  id: string;
  costType?: string;
  tradeAmount?: Amount;
  createTime?: string;
  channelName?: string;
  businessMerchantName?: string;
  businessOrderNo?: string;
  tradeTransactionNo?: string;
};
export type TransactionSearch = {
  /** The user's company, or empty if the user has none. */
  customerId: string;
  /** "PROCESS_SUCCESS" = only completed payments. */
  tradeState: string;
  startTime?: string;
  endTime?: string;
  /** One of the names that `logisticsInsuranceApi.getCostType` returns. */
  costType?: string | number;
};
export type CostShare = { costType?: string; typeAllAmount?: Amount; proportion?: string };
export type CostSummary = { allAmount?: Amount; costTypeAmounts?: CostShare[] };

/** A company's repayments in this month and in the next one. The codes of `repayStatus` are in bills.ts. */
export type BillOverview = {
  thisBill?: {
    repayStatus?: string;
    month?: string;
    totalAllAmount?: Amount;
    payedAllAmount?: Amount;
    liquidatedDamages?: Amount;
  };
  nextBill?: { repayStatus?: string; month?: string; totalAllAmount?: Amount };
};
/** One month's repayment for a financed premium. */
export type MonthlyBill = {
  id: string;
  billId?: string;
  repayStatus?: EnumValue<string>;
  thisTimeTotalAmount?: Amount;
  repayDateEnd?: string;
  name?: string;
  /** The type of factoring. */
  code?: EnumValue<string>;
};

/** An insurance policy in a list. */
export type PolicyRecord = {
  policyNo: string;
  plateNumber?: string;
  vehicleNo?: string;
  insuranceEnterpriseName?: string;
  holdRefName?: string;
  policyState?: EnumValue;
  activeStart?: string;
  activeEnd?: string;
};
/** The number of policies in each state. The platform sends this with the list of policies (`factoring.pagePolicy`). */
export type PolicyCounts = { overdue?: number; guaranteeIng?: number; unValid?: number }; // sic
/** One insurance of a policy. */
export type Insurance = {
  insuranceType?: EnumValue<string | number>;
  policyState?: EnumValue;
  totalAmount?: Amount;
  sumInsuranceAmount?: Amount;
  policyNo?: string;
  activeStart?: string;
  activeEnd?: string;
  policyCreateTime?: string;
  fileDTOS?: DocumentFile[];
  eachInsurancePriceDTOS?: CoverageItem[];
};
type PolicyDetails = {
  applyResponse?: Partial<ApplicationRecord>;
  policyDetailDTO?: { fileDTOS?: DocumentFile[] };
  mandatoryInsurance?: Insurance;
  businessInsurance?: Insurance;
  appendInsurance?: Insurance;
};

type ApplicationFilter = {
  /** The company that has applied: the user's, or empty if the user has none. */
  applyRefId: string;
  /** Codes of `applyState`, joined by commas. */
  applyStates: string;
  startTime?: string;
  endTime?: string;
};
type ContractFilter = {
  enterpriseId: string;
  /** See `meSignState` of `Contract`. */
  meSignState: string;
  /** Types of contracts, joined by commas. */
  contractTypeCode: string;
};
type PolicyFilter = {
  /** The company that has applied for the insurance: the user's, or empty if the user has none. */
  applyRefId: string;
  /** The insurer. */
  insuranceEnterpriseId?: string;
  /** The name of the policy holder. */
  holdRefName?: string;
  plateNumber?: string;
  /** 1 = only policies that expire soon. */
  isExpire?: number;
};
/** `insuranceEnterpriseId` is the insurer, `holdRefName` the policy holder. Both can be empty. */
type PremiumFilter = { enterpriseId: string; insuranceEnterpriseId?: string; holdRefName?: string };
type BillFilter = {
  enterpriseId: string | undefined;
  /** "YYYY-MM", or empty for all months. */
  month?: string;
  /** The type of factoring: a code from the dictionary "FincialEnums" (sic). */
  code?: string;
  /** The state of the bill: a code from the dictionary "RepayStatusEnum". */
  repayStatus?: string;
};
/** `allStateFlag` is always "ALL". */
type BillPeriodFilter = { billId: string; allStateFlag: string };

declare module '@/app/api/apiTypes' {
  interface Services {
    'logisticsInsuranceApi.appCustomerBill'(request: { enterpriseId?: string }): Reply<BillOverview>;
    'logisticsInsuranceApi.appPageTradeTransaction'(request: TransactionSearch): Reply<CostSummary>;
    'logisticsInsuranceApi.cancelApply'(applyTransactionNo: string): Reply;
    'logisticsInsuranceApi.cancelApplyPay'(payOrderNo: string): Reply;
    'logisticsInsuranceApi.certificate'(request: DocumentToRead): Reply<RecognisedFields>;
    'logisticsInsuranceApi.createCustomerByApp'(request: ActivationRequest): Reply;
    'logisticsInsuranceApi.enterpriseDetail'(request: { enterpriseId?: string }): Reply<RegisteredCompany>;
    'logisticsInsuranceApi.getAppStatics'(enterpriseId: string): Reply<Statistics>;
    /** Whether a company can use factoring: 0 or no code = never applied, 1 = in review, 2 = active, 3 = rejected. */
    'logisticsInsuranceApi.getBxCustomerByEnterpriseId'(request: { enterpriseId?: string }): Reply<EnumValue>;
    /** Returns the names of the cost types. */
    'logisticsInsuranceApi.getCostType'(): Reply<string[]>;
    /** Returns the names of the company's policy holders. */
    'logisticsInsuranceApi.getHoldName'(request: { enterpriseId: string }): Reply<string[]>;
    'logisticsInsuranceApi.jumpToPay'(request: JumpToPayRequest): Reply<JumpToPayData>;
    'logisticsInsuranceApi.listInsuranceTypes'(): Reply<InsuranceItem[]>;
    'logisticsInsuranceApi.logisticsEnterpriseApprovalApply'(request: ApplicationReview): Reply;
    'logisticsInsuranceApi.modifyInsuranceAndResetQuotation'(
      request: ApplicationSubmission & { applyTransactionNo: string },
    ): Reply;
    'logisticsInsuranceApi.newQueryByVehicleNo'(vehicleNo: string): Reply<VehicleRecord[]>;
    'logisticsInsuranceApi.ocrCar'(request: DocumentToRead): Reply<RecognisedFields>;
    'logisticsInsuranceApi.PaymentVoucher'(request: { payOrderNo?: string; payVouchers: readonly string[] }): Reply;
    'logisticsInsuranceApi.policyDetailByPolicyNo'(policyNo: string): Reply<PolicyDetails>;
    'logisticsInsuranceApi.queryAllInsuranceCompany'(): Reply<Insurer[]>;
    'logisticsInsuranceApi.queryAppApplyDetail'(applyNo: string): Reply<ApplicationDetails>;
    'logisticsInsuranceApi.queryByPlatNo'(plateNumber: string): Reply<VehicleRecord[]>;
    'logisticsInsuranceApi.queryCancelPay'(payOrderNo: string): Reply;
    'logisticsInsuranceApi.queryCommonData'(className: string): Reply<Required<EnumValue<string | number>>[]>;
    'logisticsInsuranceApi.queryJumpToPay'(request: JumpToPayRequest): Reply<JumpToPayData>;
    'logisticsInsuranceApi.queryPaymentApplyNos'(request: PayOrderSearch): Reply<{ list?: PayOrder[] }>;
    'logisticsInsuranceApi.queryPaymentDetail'(payOrderNo: string): Reply<OrderedApplication[]>;
    /** Creates a payment order and returns its number. */
    'logisticsInsuranceApi.querySubmitPay'(request: {
      clientType: 'APP';
      enterpriseId: string;
      applyNos: readonly string[];
    }): Reply<string>;
    /** A new application has the earlier one's number in `applyTransactionNo`, a changed one has its own in `applyNo`. */
    'logisticsInsuranceApi.submitApply'(
      request: ApplicationSubmission & { applyTransactionNo?: string; applyNo?: string },
    ): Reply;
    /** Creates a payment order and returns its number. */
    'logisticsInsuranceApi.submitPay'(request: {
      clientType: 'APP';
      enterpriseId: string;
      quotationIds: readonly ApplicationRecord['quotationId'][];
    }): Reply<string>;
  }
  interface ListServices {
    'factoring.allEnterprise'(params: { entName?: string }): Company[];
    'factoring.appPageCustomerBill'(params: BillFilter): MonthlyBill[];
    'factoring.appPageTradeTransaction'(params: TransactionSearch): Transaction[];
    /** Returns the periods of a bill that has been paid. */
    'factoring.historyDetail'(params: BillPeriodFilter): BillPeriod[];
    'factoring.pageApplyRecord'(params: ApplicationFilter): ApplicationRecord[];
    'factoring.pageBeSignContract'(params: ContractFilter): Contract[];
    'factoring.pagePolicy'(params: PolicyFilter): PolicyRecord[];
    /** Returns the periods of a bill that has not been paid completely. */
    'factoring.queryBillDetailThisTime'(params: BillPeriodFilter): BillPeriod[];
    /** `filterApplyStates`: the states of the orders to leave out, joined by commas. */
    'factoring.queryPaymentApplyNos'(params: PremiumFilter & { filterApplyStates: string }): PayOrder[];
    'factoring.queryToBePayApply'(params: PremiumFilter): UnpaidApplication[];
  }
}
