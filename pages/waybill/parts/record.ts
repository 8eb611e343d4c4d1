import type { Amount } from '@/app/utils';
import type { FreightAddress } from '@/business/freight';
import type { DispatcherWaybill } from '@/business/waybill';

/** A waybill with all its details. */
export type WaybillDetail = Omit<DispatcherWaybill, 'isTax' | 'status' | 'roads'> & {
  waybillId?: string;
  orderNo?: string;
  /** For combined road and rail transport: 1 = from the door to the station, otherwise from the station to the door. */
  sourceModel?: number;
  statusNew?: number;
  roads?: FreightAddress[] | null;
  loadingEndTime?: string | null;
  remark?: string | null;
  ticks?: { fileUrl?: string | null }[] | null;
  trailerCarNo?: string;
  trailerCarType?: string;
  trailercarLength?: string; // sic
  copilotName?: string;
  copilotMobile?: string;
  custId?: string;
  custName?: string;
  /** 2 = a company, anything else a person. */
  custType?: number;
  businessName?: string;
  businessMobile?: string;
  roadName?: string;
  standardTimeInterval?: Amount;
  mileage?: Amount;
  /** 1 = the price includes tax. */
  isTax?: number;
  isDaijie?: number;
  oilCardMoney?: Amount;
  goodsCostMoney?: Amount;
  messageCost?: Amount;
  deductibleMode?: number;
  deductibleNum?: Amount;
  deductibleUnit?: string;
  lossesAmount?: Amount;
  lossesUnit?: string;
};

/** The names of the waybill types on the details page. */
export const waybillTypeNames: Record<number, string | undefined> = {
  1: '普通运单',
  2: '短驳运单',
  3: '货源-普通货运',
  4: '货源-公铁联运',
};
