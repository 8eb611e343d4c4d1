import type { Amount } from '@/app/utils';
import type { WaybillDetails } from '@/business/waybill/waybillDetails';
import type { DateRange } from '@/common';

import type { CapacityCar } from './parts/CapacityCarCard';
import type { Period, Series } from './periods';
import type { RankingRow } from './ranking';
import type { SharedCargoWaybill } from './sharedCargoWaybill';

/** A range of days: the first second of the first day, and the last second of the last one. Empty for all days. */
type DayRange = { time1: string; time2: string };
/** `groupType` is one of the `rankingKinds`. */
export type RankingRequest = DayRange & { groupType: number };
/** Empty fields match everything. */
export type FullRankingRequest = DayRange & {
  startAddress: string;
  endAddress: string;
  goodsTypeName: string;
  pageNo: number;
  pageSize: number;
};
export type FullRanking = {
  /** The total number of vehicles, and the total weight in tons. */
  cyWaybillNumCount?: number;
  weightCount?: number;
  pageInfo?: { list?: RankingRow[] | null } | null;
};
type SourceStatisticsRequest = Period & { orderSourceId: string };
/** The vehicles that have signed up for a source: all, not loaded yet, on the road, and delivered. */
type VehicleCounts = { total?: number; waitingNum?: number; transportNum?: number; confirmNum?: number };
/** The cargo of a source in tons: all, loaded, delivered, and not delivered yet. */
type CargoAmounts = { totalCargo?: number; shippedCargo?: number; arrivedCargo?: number; waitingCargo?: number };

/** The refund of a driver's deposit. */
export type RefundDetail = {
  /** The amount that the driver has paid. */
  deposit?: Amount;
  refundAmount?: Amount;
  /** When the refund was requested, and when the driver got the money. */
  createTime?: string;
  finalSuccessTime?: string;
  businessOrderNo?: string;
  /** The numbers of the payment and the refund at the payment provider. */
  channelOrderNo?: string;
  channelTransactionNo?: string;
};

type CapacityFilter = {
  enterpriseId: string;
  /** A part of the plate, or the driver's name or mobile number. */
  carNo?: string;
  /** The ids of types of trailers, joined by commas. */
  trailerType?: string;
  /** How the vehicles belong to the company: see `cooperationLabels`. */
  coos?: (string | number)[];
};
type SharedWaybillFilter = Partial<DateRange> & {
  /** A part of the plate, or the driver's name. */
  carNo?: string;
  /** Values of `waybillStateCodes`. Several are joined by commas. */
  status?: string | number;
  /** One of `receiptReviewCodes`. */
  receiptState?: string | number;
};
/** The dates are those on which the waybills were created. */
type SourceWaybillFilter = SharedWaybillFilter & {
  /** Only the waybills of this source, and only those of this order if there is one. */
  sourceId: string;
  orderId: string;
  /** The name of the carrier. */
  enterpriseName?: string;
};
/** The dates are those on which the sources were published. */
type PublishedWaybillFilter = SharedWaybillFilter & {
  /** The name of the user who has published the source. */
  createrName?: string; // sic
  /** The name of the carrier. */
  carrierEnterpriseName?: string;
};

declare module '@/app/api/apiTypes' {
  interface Services {
    /** `applyId` is from the waybill. */
    'supply.depositRefund'(request: { applyId?: string }): Reply;
    /** Returns the URL of a web page about a waybill. The app tells the user that it is valid for 48 hours. */
    'supply.getShareTransportUrl'(request: { transportId: string }): Reply<string>;
    'supply.getTransportDetaill'(request: { transportId?: string }): Reply<WaybillDetails>; // sic
    // For these statistics, "Ty" means the publisher of the cargo, and "Cy" its carrier.
    'supply.listCyOrderSourceStatistics'(request: RankingRequest): Reply<RankingRow[]>;
    'supply.listTyOrderSourceStatistics'(request: RankingRequest): Reply<RankingRow[]>;
    'supply.pageCyOrderSourceStatistics'(request: FullRankingRequest): Reply<FullRanking>;
    'supply.pageTyOrderSourceStatistics'(request: FullRankingRequest): Reply<FullRanking>;
    'supply.queryDepositBackDetail'(request: { transportId: string }): Reply<RefundDetail>;
    'supply.queryTrailerType'(request?: NoFields): Reply<{ id: string; name: string }[]>;
    'supply.statisticsForCargoTotal'(request: SourceStatisticsRequest): Reply<CargoAmounts>;
    'supply.statisticsForCarNumCy'(request: SourceStatisticsRequest): Reply<Series>;
    'supply.statisticsForCarNumCyTotal'(request: SourceStatisticsRequest): Reply<VehicleCounts>;
    /** The freight that a publisher owes. */
    'supply.statisticsForEnterpriseWaybillFreight'(request: Period): Reply<Series>;
    /** The freight that a carrier earns. */
    'supply.statisticsForFreightPayee'(request: Period): Reply<Series>;
    'supply.statisticsForService'(request: Period): Reply<Series>;
    /** Returns a text about the vehicles that transport a source's cargo. */
    'supply.waybillDataCopy'(request: { id: string }): Reply<string>;
  }
  interface ListServices {
    'fleet.pageEntCarTrans'(params: CapacityFilter): CapacityCar[];
    'supply.pageSourceOrderWaybill'(params: SourceWaybillFilter): SharedCargoWaybill[];
    /** Returns the waybills of all sources that the user's company has published. */
    'supply.pageSourceOrderWaybillByPublishEnterprise'(params: PublishedWaybillFilter): SharedCargoWaybill[];
  }
}
