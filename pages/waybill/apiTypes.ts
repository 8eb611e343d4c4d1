import type { Amount } from '@/app/utils';
import type { FreightAddress, FreightAddresses, LossTerms, OilStandardFields } from '@/business/freight';
import type { DispatcherWaybill } from '@/business/waybill';

import type { ReviewDetail } from './parts/review';

/** The receipts with the corrections of the company, and its decision. */
type ReviewDecision = Omit<ReviewDetail, 'receiptState' | 'receiptVerifyRemark'> & {
  /** 3 = refused, 4 = approved. */
  receiptState: number;
  receiptVerifyRemark: string;
};

type WaybillChange = FreightAddresses & {
  transportId: string;
  /** The plate of the trailer. Empty if there is none. */
  trailerCarNo: string;
  remark?: string;
  roadId?: string;
  roadName?: string;
  /** The standard transit time, as the waybill has it. */
  standardTimeInterval?: Amount;
  standardOilConsumption?: Amount;
  /** How the standard fuel consumption was set: see `consumptionInputMethods`. */
  standardFillWay?: number;
};

/** The cargo owner's prices and fees. The fields have the same meaning as in a waybill. */
export type CargoOwnerTerms = LossTerms & {
  transportId: string;
  freightConsignorPer: Amount;
  /** Also changes the unit of the driver's price. */
  freightUnit: string;
  /** An empty string if there never was such a fee. */
  oilCardMoney: Amount;
  goodsCostMoney: Amount;
  messageCost: Amount;
};

/** A waybill with all its details. */
export type WaybillDetail = Omit<DispatcherWaybill, 'isTax' | 'status' | 'roads'> &
  LossTerms & {
    waybillId?: string;
    /** 1 = ordinary, 2 = drop-and-hook: trailers are coupled and dropped on the way. */
    orderMode?: number;
    orderNo?: string;
    /** For combined road and rail transport: 1 = from the door to the station, otherwise from the station to the door. */
    sourceModel?: number;
    /** See `waybillStateCodes`. */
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
    roadId?: string;
    roadName?: string;
    /** How the standard fuel consumption was set. */
    standardFillWay?: OilStandardFields['standardFillWay'];
    standardTimeInterval?: Amount;
    mileage?: Amount;
    /** 1 = the price includes tax. */
    isTax?: number;
    /** 1 = the freight is settled through the driver (司机代结运费). */
    isDaijie?: number;
    freightDriverPer?: Amount;
    oilCardMoney?: Amount;
    goodsCostMoney?: Amount;
    messageCost?: Amount;
  };

declare module '@/app/api/apiTypes' {
  interface Services {
    'dispatch.checkCallBackOrder'(request: ReviewDecision): Reply;
    /** Returns nothing if there are no receipts yet. */
    'dispatch.getCallBackOrder'(request: { transportId: string }): Reply<ReviewDetail>;
    'dispatch.getTransportDetaill'(request: { transportId: string }): Reply<WaybillDetail>;
    'dispatch.getWaybillDetail'(request: { transportId: string }): Reply<WaybillDetail>;
    'dispatch.getWaybillDetailAll'(request: { transportId: string }): Reply<WaybillDetail>;
    'dispatch.updateTransportOrder'(request: WaybillChange): Reply;
    /**
     * Returns whether the standard fuel consumption of these waybills can be changed (`flag`). `alterMessage` is the
     * reason, or a question that the user has to confirm. `scene` and `type` are always 1.
     */
    'supply.checkUpdateRoad'(request: {
      scene: number;
      waybillOrGroupIdList: { id?: string; type: number }[];
    }): Reply<{ flag?: boolean; alterMessage?: string }>;
    'supply.finishWayBillCargOwner'(request: ReviewDecision): Reply;
    /** Returns false if the waybill is settled: then its receipts can't be changed. */
    'supply.isRecipeModified'(request: { transportId: string }): Reply<boolean>;
    'supply.updateloadTick'(request: ReviewDetail): Reply;
    'supply.updateTicksCargOwner'(request: ReviewDetail): Reply;
    'supply.updateWaybillCostInfo'(request: CargoOwnerTerms): Reply;
  }
}
