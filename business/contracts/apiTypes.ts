import type { Amount, EnumValue } from '@/app/utils';
import type { ShipmentContact } from '@/business/customers';
import type { LossTerms } from '@/business/freight';
import type { DateRange, regionFields } from '@/common';

type RouteEndpoint = 'From' | 'To';

/** One of the parties that sign a contract. */
export type Party = {
  id: string;
  contaratId: string; // sic
  signId: string;
  createTime: string;
  signerName?: string;
  /** 甲, 乙 and so on. */
  signerType: string;
  signSquare: string;
  signType?: string;
  signerListType?: string;
};

/**
 * An agreement with a customer about the route, the goods, the quantity and the price. The places have the fields
 * `provinceFrom`, `provinceTo` and so on.
 */
export type TransportContract = Partial<
  Record<
    `${(typeof regionFields)[number] | 'addressDetails'}${RouteEndpoint}` | `addressDetails${RouteEndpoint}Alias`,
    string
  >
> &
  Partial<Record<`lat${RouteEndpoint}` | `lgt${RouteEndpoint}`, number | string>> &
  LossTerms & {
    id?: string;
    contractNo?: string;
    contractName?: string;
    /** 1 = in progress, 2 = completed. */
    contractState?: number;
    createUserName?: string;
    createTime?: string;
    custId?: string;
    custName?: string;
    /** 1 = a person, 2 = a company. A stored contract has it in `custType`, and one from the form in `ownerType`. */
    custType?: number | '';
    ownerType?: number | '';
    cargoOwnerVO?: {
      businessName?: string;
      businessMobile?: string;
      followerVOList?: ShipmentContact[] | null;
    } | null;
    goodsName?: string;
    goodsTypeId?: string;
    /** 1 = a fixed total, 2 = no limit. */
    totalWeightWay?: number;
    weightTotal?: Amount;
    weightTotalUnit?: string;
    totalWeightAlready?: Amount;
    weightAlreadyUnit?: string;
    /** For example "35%", or only "%" if there is no figure. */
    completePercent?: string;
    transportStartTime?: string;
    transportEndTime?: string;
    /** The price for each `amountPerUnit`. */
    amountPer?: Amount;
    amountPerUnit?: string;
    remark?: string | null;
    /** Comma-separated file ids. */
    originFileId?: string;
    signerList?: Party[] | null;
  };

/** A contract to which an order can be linked. */
export type LinkableContract = Omit<TransportContract, 'weightTotalUnit'> & {
  weightTotalUnit?: EnumValue<string> | string | null;
  /** Contracts of the `contractOffline` service store their customer in `ownerId`, `cargoOwnerName` and `ownerType`. */
  ownerId?: string;
  cargoOwnerName?: string;
};

/** A contract of the platform's `contractOffline` service. */
export type LogisticsContract = TransportContract & {
  /** The id for `salesman.queryContractById` and `salesman.findPdf`. */
  contractId: string;
  ownerId?: string;
  cargoOwnerName?: string;
  enterpriseName?: string;
  /** 1 = with an invoice, 2 = without, 3 = the invoice is still to be issued. */
  invoiceState?: number;
  pdfUrl?: string;
};
export type LogisticsContractRow = {
  id: string;
  /** The id for `salesman.queryContractDetails`. */
  contractOfflineId: string;
  contractNo?: string;
  contractName?: string;
  cargoOwnerName?: string;
  /** The progress, such as "35%". */
  speed?: string;
};

/** A price adjustment letter, which changes the freight price of a contract from a given date. */
export type PriceLetter = {
  id: string;
  createUserName?: string;
  createTime?: string;
  /** 1 = in force. */
  adjustPriceState?: EnumValue | null;
  amountPer?: Amount;
  amountPerUnit?: string;
  carryTime?: string;
  name?: string;
  remark?: string;
  originFileId?: string;
};
type NewPriceLetter = {
  /** The contract's id. */
  id?: string;
  /** The new price for each `amountPerUnit`. */
  amountPer: string;
  amountPerUnit: string;
  /** The first day with the new price. */
  carryTime: string;
  remark: string;
  /** Comma-separated file ids. */
  originFileId: string;
};

type ContractFilter = Partial<DateRange> & {
  contractName?: string;
  goodsName?: string;
  /** "1" = only the user's own contracts, "2" = all. */
  selectType?: string | number;
};
type LogisticsContractFilter = {
  enterpriseId: string | undefined;
  /** The name or number of the contract, or the name of the cargo owner. */
  parm?: string; // sic
};

declare module '@/app/api/apiTypes' {
  interface Services {
    'contract.breakContract'(request: { id: string }): Reply;
    'contract.contractDetail'(request: { contractNo: string }): Reply<TransportContract>;
    /** `contractState`: 1 = in progress, 2 = completed. */
    'contract.contractList'(request: { contractState: number; contractName?: string }): Reply<LinkableContract[]>;
    'contract.uploadAdjust'(request: NewPriceLetter): Reply;
    /** Adds or changes a contract. `signer` contains the same parties as `signerList`. */
    'contract.uploadContract'(request: TransportContract & { signer?: Party[] | null }): Reply;
    /** Returns the URL of the PDF. */
    'salesman.findPdf'(request: { id: string }): Reply<string>;
    'salesman.listLogisticsContract'(): Reply<LinkableContract[]>;
    'salesman.queryContractById'(request: { id: string }): Reply<TransportContract>;
    'salesman.queryContractDetails'(request: { id: string }): Reply<LogisticsContract>;
  }
  interface ListServices {
    'contract.listDepartmentEnableList'(): { enterpriseId?: string; enterpriseName?: string }[];
    'contract.pageContract'(params: ContractFilter): (TransportContract & { id: string; contractNo: string })[];
    'contract.pageLogistics'(params: LogisticsContractFilter): LogisticsContractRow[];
    'contract.queryAdjustPriceList'(params: { contractNo: string }): PriceLetter[];
  }
}
