import type { Amount } from '@/app/utils';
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
  /** Who applies. */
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
  /** What is to be paid, in the list of payments. */
  totalAmount?: Amount;
  quotationId?: string;
};

/** The owner, the insured or the holder of a policy: type 1 a person, 2 a company. */
export type Party = { type?: Coded; name: string; phone: string; enterpriseId: string };
export type PartyKey = 'owner' | 'insured' | 'holder';

export type PaperKey =
  'licence' | 'licenceSecond' | 'conformity' | 'invoice' | 'idEmblem' | 'idPortrait' | 'businessLicence';
export type Papers = Partial<Record<PaperKey, string>>;

/** What the form collects and hands on to the choice of insurance types. */
export type Application = Record<PartyKey, Party> & {
  /** Number of the application that is handed in again or changed. */
  applyNo: string;
  /** 1 a vehicle with a plate, 2 a new one. */
  kind: 1 | 2;
  /** The platform does not know the vehicle yet. */
  isNewVehicle: boolean;
  carType?: Coded;
  plateNumber: string;
  vehicleNo: string;
  engineNo: string;
  useNature: string;
  papers: Papers;
};

export type ApplyType = 'add' | 'expireAdd' | 'edit' | 'examine' | 'againInquiry';
/** A policy that runs out, with its vehicle. */
type Renewal = {
  /** The plate comes under either of two names. */
  expireItem?: { vin?: string; vehicleNo?: string; carNo?: string; plateNumber?: string };
  vin?: string;
  entId?: string;
};
export type ApplyParams = {
  type?: ApplyType;
  /** A renewal is sent without the number of an earlier application. */
  deleteApplyNo?: boolean;
  params?: { applyTransactionNo?: string } & Renewal;
};
export type TypeChoiceParams = ApplyParams & {
  type: ApplyType;
  basicsInfo?: Application;
  /** The amounts that were chosen in this step before, by the id of their type. */
  chosen?: Readonly<Record<string, string>>;
};
