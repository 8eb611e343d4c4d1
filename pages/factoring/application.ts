import type { EnumValue } from '@/app/utils';

/** The vehicle's owner, the insured party or the policy holder. Type 1 is a person, 2 a company. */
export type InsuranceParty = { type?: EnumValue; name: string; phone: string; enterpriseId: string };
export type PartyKey = 'owner' | 'insured' | 'holder';

export type DocumentKey =
  'licence' | 'licenceSecond' | 'conformity' | 'invoice' | 'idEmblem' | 'idPortrait' | 'businessLicence';
export type DocumentFileIds = Partial<Record<DocumentKey, string>>;

/** The data that the form collects and passes on to the page with the insurance types. */
export type Application = Record<PartyKey, InsuranceParty> & {
  /** Number of the earlier application that is being edited or resubmitted. */
  applyNo: string;
  /** 1 for a vehicle with a plate, 2 for a new vehicle. */
  kind: 1 | 2;
  /** Whether the platform has no record of the vehicle yet and should create one. */
  createsVehicle: boolean;
  carType?: EnumValue;
  plateNumber: string;
  vehicleNo: string;
  engineNo: string;
  useNature: string;
  documentFileIds: DocumentFileIds;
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
export type TypeSelectionParams = ApplyParams & {
  type: ApplyType;
  basicsInfo?: Application;
  /** The insurance types that the user selected before going back to the form: their amounts, by type id. */
  selectedAmounts?: Readonly<Record<string, string>>;
};
