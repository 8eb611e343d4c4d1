import type { EnumValue } from '@/app/utils';
import type { DateRange } from '@/common';

import type { WholesaleAddress } from './addresses';
import type { ContractApplication } from './application';
import type { BrandPrices } from './parts/PriceCard';
import type { TransferInfo } from './payment';
import type { Pickup } from './pickups';
import type { Brand, DictionaryEntry, SaleOrder } from './sales';
import type { WholesaleCar } from './vehicles';

type PreparedPayment = { jumpData?: { sign: string } | null; jumpUrl?: string };
export type Quote = { rangeDTO?: { rangeName?: string } | null; priceDTOList?: BrandPrices[] | null };
export type OrderDetail = SaleOrder & Pick<Pickup, 'businessType' | 'businessDetailVO'>;
type Admin = { userId: string; mobile: string };
export type Inquiry = Pick<
  SaleOrder,
  | 'id'
  | 'createTime'
  | 'brandName'
  | 'oilType'
  | 'saleCount'
  | 'province'
  | 'city'
  | 'district'
  | 'address'
  | 'takeType'
  | 'state'
> & {
  /** Yuan per ton: the expected price until a price has been agreed, then the agreed one. */
  guidancePrice?: number | null;
};
export type Contract = {
  id: string;
  contractId?: string;
  contractName: string;
  updateTime?: string;
  /** 1 = waiting for the platform's signature. */
  state?: EnumValue;
};

/** A vehicle to save. Without an id, it is a new one. */
export type SavedCar = {
  id: string;
  carNo: string;
  /** Codes from the dictionaries `TonnageEnum` and `CompartmentEnum`. */
  tonnage?: number | string;
  compartment?: number | string;
  /** 1 = with a pump, 2 = without one. */
  isPump?: number | string;
  driverName?: string;
  driverMobile?: string;
  idCard?: string;
};
/** An address to save. Without an id, it is a new one. */
type SavedAddress = Omit<WholesaleAddress, 'isDefault' | 'longitude' | 'latitude'> & {
  /** 1 = the default address, 2 = another one. */
  isDefault: number;
};
/** The fuel that the customer wants to buy, and the place of delivery. */
export type PurchaseTerms = Partial<
  Pick<
    WholesaleAddress,
    'provinceId' | 'province' | 'cityId' | 'city' | 'districtId' | 'district' | 'address' | 'addressAlias'
  >
> & {
  brandId?: string;
  /** A code from the dictionary `OilTypeEnum`. */
  oilType?: number | string;
  /** See `SaleOrder`. */
  takeType: number;
  /** Tons. */
  saleCount: string;
  /** The position of the phone, not of the address. Empty if it is unknown. */
  lat: number | string;
  lgt: number | string;
};
/** The fields of the order from which fuel is picked up, and how much of it, when and by which vehicle. */
export type PickupRequest = Pick<
  SaleOrder,
  | 'address'
  | 'city'
  | 'cityId'
  | 'district'
  | 'districtId'
  | 'province'
  | 'provinceId'
  | 'customerId'
  | 'saleCount'
  | 'salePrice'
  | 'takeType'
  | 'managerId'
  | 'brandId'
  | 'oilType'
> & {
  /** The id and the number of the order. */
  businessId: string;
  businessNo: string;
  /** Tons that are still in the depot. */
  canTakeCount: number;
  /** Tons to pick up. */
  takeCount: string;
  deliveryTime: string;
  transportDriverId?: string;
  remark: string;
};

/** A filter for vehicles. The codes are from the dictionaries "TonnageEnum" and "CompartmentEnum". */
type CarFilter = {
  /** A plate, or the driver's name or mobile number. */
  name?: string;
  tonnages?: string | number;
  compartments?: string | number;
  /** Whether the vehicle has a pump: see `pumpOptions`. */
  isPumps?: string | number;
};
type SaleFilter = Partial<DateRange> & {
  /** The name of the depot. */
  name?: string;
  /** The id of a brand, or empty. */
  brandIds?: string | number;
  /** Codes from `orderStateOptions`, joined by commas. */
  state?: string;
};
type PickupFilter = Partial<DateRange> & {
  /** The name of the depot, or the number of the pick-up. */
  depotOrTakeNo?: string;
  brandIds?: string | number;
  oilTypes?: string | number;
  /** Codes from `pickupStateOptions`, joined by commas. */
  appState?: string;
};
/** `state`: codes from `inquiryStateOptions`, joined by commas. */
type InquiryFilter = { brandIds?: string | number; oilTypes?: string | number; state?: string };

declare module '@/app/api/apiTypes' {
  interface Services {
    'user.queryEnterpriseAdmin'(enterpriseId: string): Reply<Admin>;
    'wholesale.addTake'(request: PickupRequest): Reply;
    'wholesale.atOncePay'(request: { sign: string; channelCode: string }): Reply<{ tradeTransactionNo: string }>;
    'wholesale.cancelOrder'(request: { id: string }): Reply;
    'wholesale.cancelSale'(id: string): Reply;
    'wholesale.cancelTake'(id: string): Reply;
    /** Refused if the company may not sign a contract. */
    'wholesale.checkAuthorize'(enterpriseId: string, type: number): Reply;
    'wholesale.contractList'(): Reply<Contract[]>;
    'wholesale.createInquiry'(request: PurchaseTerms & { amount: number }): Reply;
    'wholesale.createSaleOrder'(request: PurchaseTerms & { amount: number }): Reply;
    'wholesale.deleteAddress'(id: string): Reply;
    'wholesale.editCustomerAddress'(request: SavedAddress): Reply;
    'wholesale.editTransportDriver'(request: SavedCar): Reply;
    'wholesale.getDictByClassName'(className: string): Reply<DictionaryEntry[]>;
    'wholesale.getTake'(id: string): Reply<Pickup>;
    'wholesale.queryBrandList'(): Reply<Brand[]>;
    'wholesale.queryGuidancePrice'(request: PurchaseTerms): Reply<{ guidancePrice?: number | null }>;
    'wholesale.queryOilTypeList'(request: { brandId: string }): Reply<{ oilType: DictionaryEntry }[]>;
    'wholesale.queryQuotedPrice'(request: {
      lat?: number;
      lgt?: number;
      province?: string;
      city?: string;
    }): Reply<Quote>;
    'wholesale.queryScanPayInfoByBusinessOrderNo'(businessOrderNo: string): Reply<TransferInfo>;
    'wholesale.saleDetail'(id: string): Reply<OrderDetail>;
    'wholesale.sendSmsMessage'(request: { mobileNo: string; tradeTransactionNo: string }): Reply;
    'wholesale.submitSignInfo'(request: ContractApplication & { enterpriseId?: string }): Reply;
    'wholesale.toPay'(request: { id: string; jumpBackUrl: string }): Reply<PreparedPayment>;
    'wholesale.updateContractState'(request: { id: string }): Reply;
  }
  interface ListServices {
    'wholesale.contractList'(): Contract[];
    'wholesale.listTransportDriver'(params: CarFilter): WholesaleCar[];
    'wholesale.pageCustomerAddress'(params: { address?: string }): WholesaleAddress[];
    'wholesale.pageInquiry'(params: InquiryFilter): Inquiry[];
    'wholesale.pageSale'(params: SaleFilter): SaleOrder[];
    'wholesale.pageTake'(params: PickupFilter): Pickup[];
  }
}
