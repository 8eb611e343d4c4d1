import type { Contract, ContractField } from './contracts';
import type { Person } from './people';
import type { OwnedVehicle } from './vehicles';
import type { CarOwnerWaybill, WaybillDetail } from './waybills';

export type ContractListItem = Contract & {
  /** 2 = waiting for the user's signature, 3 = signed. */
  contractStatus?: number;
  createTime?: string;
};

/** A driver employed by the owner. */
export type EmployedDriver = {
  driverId: string;
  driverName: string;
  driverMobile: string;
  /** 1 = working, 2 = on leave, 3 = banned. */
  state?: number;
};

/** A vehicle with its drivers. */
export type VehicleDetail = {
  id?: string;
  carNo?: string;
  createTime?: string;
  age?: number | null;
  carType?: string;
  vehicleLength?: string;
  vehicleTonnage?: string | number | null;
  legalName?: string;
  vehicleCoopType?: string;
  /** 1 = online; 0, null or undefined = no device; any other number = offline. */
  obdStatus?: number | null;
  obdInfo?: string | null;
  ownerDriverName?: string;
  ownerDriverMobile?: string;
  /** 3 = banned. `secondDriverStatus` is the same for the second driver. */
  ownerDriverStatus?: number;
  secondDriverName?: string;
  secondDrivermobile?: string; // sic
  secondDriverStatus?: number;
};

// There are two ways to sign a contract: with its `contractNo`, or with its id in the signer's account (`instId`).
declare module '@/app/api/apiTypes' {
  interface Services {
    /** Accepts the terms of the contract, and its vehicle. Nobody has told us the names of their fields. */
    'contract.appCreateCarContract'(request: object): Reply<Contract>;
    /** `legalCustId` is the company's id. */
    'contract.createConfidentialityContract'(request: { legalCustId?: string }): Reply<Contract>;
    'contract.findByContractNo'(contractNo: string): Reply<Contract>;
    /** Returns the mobile number that receives the code for signing. */
    'contract.findMessagePersonPhone'(): Reply<string>;
    /**
     * Fills in a vehicle's contract. `state`: 1 = the user can sign it, 2 = the company has to fill in its part first.
     */
    'contract.perfectCarAppContractClause'(request: {
      bizId?: string;
      list: ContractField[];
    }): Reply<Contract & { state?: number }>;
    'contract.sendCfcaAccountAuthSms'(request: { contractNo?: string }): Reply;
    'contract.sendCode'(request: { instId?: string }): Reply;
    'contract.signContract'(request: { contractNo?: string; signatureFileId: string }): Reply<Contract>;
    'contract.signPersonContract'(request: { instId?: string; signatureFileId: string }): Reply<Contract>;
    'contract.verify'(request: { instId?: string; code: string }): Reply;
    'contract.verifyCfcaAccountAuthSms'(request: { contractNo?: string; code: string }): Reply;
    /** Returns the URL of the contract's text. */
    'contract.viewContract'(contractNo: string): Reply<string>;
    'supply.addCustDriver'(request: { mobile: string }): Reply;
    /** Returns the cargo owner of a waybill. */
    'supply.consignorDetail'(request: { custId?: string; orderId?: string }): Reply<Person>;
    'supply.driverInfo'(request: { driverId: string }): Reply<Person>;
    'supply.getCarinfo'(request: { id?: string }): Reply<VehicleDetail>;
    'supply.getCarList'(): Reply<OwnedVehicle[]>;
    'supply.getCarNew'(): Reply<{ carNo: string }[]>;
    /** `parm` is a part of the driver's name or mobile number, or empty. */
    'supply.getCustDriverList'(request: { parm: string }): Reply<EmployedDriver[]>;
    /**
     * Returns the number of finished waybills. `carNo` is empty for all vehicles. `time`: 1 = this year, 2 = this
     * month, 3 = this week.
     */
    'supply.getWaybillAmountNew'(request: { carNo: string; time: number }): Reply<{ amount: number }>;
    /** `businessNo` is the waybill's number. `plat` is who views it: 1 = the carrier, 2 = the owner of the vehicle. */
    'supply.info'(request: { businessNo: string; plat: number }): Reply<WaybillDetail>;
    /** `type`: 1 = the main driver, 2 = the second driver. */
    'supply.setDriver'(request: { carId?: string; driverId: string; type: number }): Reply;
  }
  interface ListServices {
    /** `state`: 4 = waiting for the user's signature, 6 = signed. The rows have other codes for these states. */
    'contract.pageFindMyContracts'(params: { state?: number }): ContractListItem[];
    /** `status`: 1 = not completed yet, 2 = completed, -1 = all. `identity`: 2 = the user owns the vehicles. */
    'supply.pageCarOwnerWaybillDriver'(params: { status: number; identity: number; carNo?: string }): CarOwnerWaybill[];
  }
}
