/** Codes and names of the platform's enumerated values. */
export type Coded<Code = number> = { code?: Code; name?: string };

/** An application as the platform's lists give it; `applyItem` of the detail. */
export type ApplyRecord = {
  id?: string;
  applyNo: string;
  applyTransactionNo?: string;
  applyState?: Coded<string | number> | null;
  createTime?: string;
  plateNumber?: string;
  vehicleNo?: string;
  carType?: Coded | null;
  ownerRefName?: string;
  insuredRefType?: number;
  insuredRefName?: string;
  holdRefType?: number;
  holdRefName?: string;
  insuranceEnterpriseName?: string;
  payOrderNo?: string | null;
  quotationId?: string;
};

export type EnterpriseRef = { customerEnterpriseId?: string; customerEnterpriseName?: string };

/** What the form collects and hands on to the choice of insurance types. */
export type Application = {
  /** The vehicle is not known to the platform yet. */
  isAddNewOne?: boolean;
  /** 1 a vehicle with a plate, 2 a new one. */
  insuranceType: number;
  carType: Coded;
  vinNo: string;
  plateNumber: string;
  ownerType: Coded;
  ownerName: string;
  ownerPhone: string;
  idCardPositiveId: string;
  idCardBackId: string;
  drivingLicensePositiveId: string;
  drivingLicenseBackId: string;
  businessLicenseId: string;
  carCertificate: string;
  carInvoice: string;
  applyTransactionNo: string;
  ownerEnterprise: EnterpriseRef;
  insuredType: Coded;
  insuredName: string;
  insuredPhone: string;
  insuredEnterpriseId: EnterpriseRef; // sic
  engineNo?: string;
  useNature?: string;
  policyHolderType: Coded;
  holderName: string;
  holderPhone: string;
  policyHolder: EnterpriseRef;
};

export type ApplyType = 'add' | 'expireAdd' | 'edit' | 'examine' | 'againInquiry';
/** A policy that runs out, with its vehicle. */
type Renewal = { expireItem?: { vin?: string; vehicleNo?: string; carNo?: string }; vin?: string; entId?: string };
export type ApplyParams = {
  type?: ApplyType;
  /** A renewal is sent without the number of an earlier application. */
  deleteApplyNo?: boolean;
  params?: { applyTransactionNo?: string } & Renewal;
};
export type TypeChoiceParams = ApplyParams & { type: ApplyType; basicsInfo?: Application };
