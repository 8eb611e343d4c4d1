import type { Amount, CodeField, EnumValue } from '@/app/utils';
import type { FreightAddress } from '@/business/freight/addresses';

/** All details of a waybill, for its driver and for the companies that publish and transport its cargo. */
export type WaybillDetails = {
  waybillNo?: string;
  transportId: string;
  transportNo?: string;
  transports?: { transportNo?: string }[] | null;
  /** One of `waybillStateCodes`. */
  status?: number;
  /** With code 4, the receipts are complete. */
  receiptState?: EnumValue | null;
  createTime?: string;
  creteTime?: string; // sic
  /** 4 = combined road and rail transport. */
  waybillType?: number;
  /** Only for combined transport: 1 = from door to station. */
  sourceModel?: number;
  goodsName?: string;
  goodsTypeName?: string;
  packageName?: string;
  weight?: Amount;
  netWeight?: Amount;
  weightUnit?: CodeField<string>;
  carNo?: string;
  trailerCarNo?: string;
  trailerCarType?: string;
  trailercarLength?: string; // sic
  driverName?: string;
  driverMobile?: string;
  copilotName?: string;
  copilotMobile?: string;
  roads?: FreightAddress[] | null;
  loadingBeginTime?: string;
  loadingEndTime?: string;
  /** 1 = a fixed price per unit, 2 = agreed by phone. */
  pricingType?: number;
  /** 1 = the price includes tax. */
  isTax?: CodeField;
  freightDriverPer?: Amount;
  freightUnit?: CodeField<string>;
  totalFeightFee?: Amount; // sic
  oilCardAmount?: Amount;
  /** 1 = an amount in yuan, 2 = a percentage of the freight. */
  oilCardAmountType?: EnumValue | null;
  deposit?: Amount;
  depositStatus?: { name?: string } | null;
  serviceCostType?: string;
  servicePercentStr?: string;
  /** 1 = the publisher, 2 = the carrier. */
  servicefeePayer?: EnumValue | null;
  remark?: string;
  ticks?: { type?: number; fileUrl?: string | null; addr?: string }[] | null;
};
