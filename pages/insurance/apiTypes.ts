import type { EnumValue } from '@/app/utils';
import type { DateRange } from '@/common';

import type { DictionaryEntry, PlateStatus, VehicleData } from './application';
import type { Coverage, PolicyData, QuotationPayload, SubmittedQuotation } from './quotation';

/** One of the user's applications in a list. The meaning of `auditState` is in states.ts. */
export type ApplicationRecord = {
  applyTransactionNo: string;
  plateNumber?: string;
  vehicleNo?: string;
  createTime?: string;
  auditState?: EnumValue;
};
export type ApplicationDetail = {
  platNumber?: string; // sic
  createTime?: string;
  auditState?: EnumValue;
  /** The reason for a rejection. */
  opinion?: string;
  vehicleNo?: string;
  carType?: EnumValue;
  applyUserName?: string;
  applyUserPhone?: string;
  enterpriseName?: string;
  ownerType?: EnumValue;
  ownerUserName?: string;
};

/** A user's application for insurance. Fields that end in `File` or `FileId` contain file ids. */
export type InsuranceRequest = {
  /** The company that the vehicle belongs to. */
  enterpriseId?: string;
  vehicleInfo: {
    oldOrNew: PlateStatus;
    plateNumber?: string;
    carType: number;
    vehicleNo: string;
    engineNo?: string;
    useNature?: string;
    vehicleFrontFile?: string;
    vehicleOtherFile?: string;
    carCertificateFile?: string;
    vehicleInvoiceFileId?: string;
    /** 1 = a person, 2 = a company. */
    ownerType?: number;
    ownerUserName: string;
    ownerUserPhone: string;
    ownerCertNo?: string;
    /** The portrait side of a person's ID card, or a company's business licence. */
    ownerCertFrontFile: string;
    ownerCertOtherFile: string;
  };
};

/** An application in the lists of an insurance provider. The meaning of `auditState` is in states.ts. */
export type QuotationRecord = {
  applyTransactionNo: string;
  quotationNo?: string;
  plateNumber?: string;
  auditState?: EnumValue;
  /** 1 = a person, 2 = a company. */
  holderType?: EnumValue;
  holderName?: string;
  holderEnterpriseName?: string;
  insuranceType?: EnumValue<string | number>;
  createTime?: string;
};

type QuotationFilter = Partial<DateRange> & {
  /** The user's company, which is the insurance provider. */
  insuranceEnterpriseId: string | undefined;
  /** 1 = applications that the provider still has to handle, 2 = the others. */
  status: number;
  /** See `quotationStateOptions`. */
  auditState?: string;
};

declare module '@/app/api/apiTypes' {
  interface Services {
    'common.getDictByClassName'(className: string): Reply<DictionaryEntry[]>;
    'insurance.applicationInsuranceDetail'(applyTransactionNo: string): Reply<ApplicationDetail>;
    'insurance.applyInsurance'(request: InsuranceRequest): Reply;
    /** `status`: 1 = for a quotation, 2 = for issuing the policies. */
    'insurance.appQuotationDetail'(
      applyTransactionNo: string,
      insuranceEnterpriseId: string,
      status: 1 | 2,
    ): Reply<QuotationPayload>;
    'insurance.companyAtOnceQuotation'(request: SubmittedQuotation): Reply;
    'insurance.companyAtOnceTakePolicy'(request: QuotationPayload): Reply;
    'insurance.companyOcrPdfPolicy'(request: { fileId: string }): Reply<Partial<PolicyData>>;
    'insurance.companyOcrPdfPolicyPdf'(request: { fileId: string }): Reply<Partial<PolicyData>>;
    'insurance.queryByPlateNo'(request: { plateNo: string }): Reply<VehicleData>;
    'insurance.querySelectedInsurance'(applyTransactionNo: string): Reply<Coverage>;
  }
  interface ListServices {
    'insurance.applicationsToInsure'(params: QuotationFilter): QuotationRecord[];
    'insurance.applicationsToQuote'(params: QuotationFilter): QuotationRecord[];
    'insurance.insuredApplications'(params: QuotationFilter): QuotationRecord[];
    'insurance.pageApply'(): ApplicationRecord[];
    'insurance.quotationsDone'(params: QuotationFilter): QuotationRecord[];
  }
}
