import type { Amount } from '@/app/utils';
import type { FreightAddress } from '@/business/freight';
import type { DispatcherWaybill } from '@/business/waybill';

/** A waybill in full. */
export type WaybillDetail = Omit<DispatcherWaybill, 'isTax' | 'status' | 'roads'> & {
  waybillId?: string;
  orderNo?: string;
  /** 1 = from the door to the station, on waybills by road and rail. */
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
  /** 2 = an enterprise, anything else a person. */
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

/** The kinds of waybills as their detail names them. */
export const kindNames: Record<number, string | undefined> = {
  1: '普通运单',
  2: '短驳运单',
  3: '货源-普通货运',
  4: '货源-公铁联运',
};
