import type { Amount } from '@/app/utils';
/** The code and name of one of the platform's enum values. */
export type Coded<Code = number> = { code?: Code; name?: string };

/** An application as returned by the platform's lists. The detail page receives it as `applyItem`. */
export type ApplyRecord = {
  id?: string;
  applyNo: string;
  applyTransactionNo?: string;
  applyState?: Coded<string | number> | null;
  createTime?: string;
  plateNumber?: string;
  vehicleNo?: string;
  carType?: Coded | null;
  /** The name of the applicant company. */
  applyRefName?: string;
  ownerRefType?: number;
  ownerRefName?: string;
  ownerRefPhone?: string;
  insuredRefType?: number;
  insuredRefName?: string;
  holdRefType?: number;
  holdRefName?: string;
  insuranceType?: Coded<string> | null;
  insuranceEnterpriseName?: string;
  payOrderNo?: string | null;
  /** The amount to pay. Only set in the list of unpaid applications. */
  totalAmount?: Amount;
  quotationId?: string;
};

/** The vehicle's owner, the insured party or the policy holder. Type 1 is a person, 2 a company. */
export type Party = { type?: Coded; name: string; phone: string; enterpriseId: string };
export type PartyKey = 'owner' | 'insured' | 'holder';

export type PaperKey =
  'licence' | 'licenceSecond' | 'conformity' | 'invoice' | 'idEmblem' | 'idPortrait' | 'businessLicence';
export type Papers = Partial<Record<PaperKey, string>>;

/** The data that the form collects and passes on to the page with the insurance types. */
export type Application = Record<PartyKey, Party> & {
  /** Number of the earlier application that is being edited or resubmitted. */
  applyNo: string;
  /** 1 for a vehicle with a plate, 2 for a new vehicle. */
  kind: 1 | 2;
  /** Whether the platform has no record of the vehicle yet and should create one. */
  isNewVehicle: boolean;
  carType?: Coded;
  plateNumber: string;
  vehicleNo: string;
  engineNo: string;
  useNature: string;
  papers: Papers;
};

export type ApplyType = 'add' | 'expireAdd' | 'edit' | 'examine' | 'againInquiry';
/** An expiring policy with its vehicle. */
type Renewal = {
  /** The plate number is in `carNo` or in `plateNumber`. */
  expireItem?: { vin?: string; vehicleNo?: string; carNo?: string; plateNumber?: string };
  vin?: string;
  entId?: string;
};
export type ApplyParams = {
  type?: ApplyType;
  /** Whether to submit without the earlier application's number. Set for renewals. */
  deleteApplyNo?: boolean;
  params?: { applyTransactionNo?: string } & Renewal;
};
export type TypeChoiceParams = ApplyParams & {
  type: ApplyType;
  basicsInfo?: Application;
  /** The insurance types that the user selected before going back to the form: their amounts, by type id. */
  chosen?: Readonly<Record<string, string>>;
};
