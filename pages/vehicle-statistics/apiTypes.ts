import type { Amount } from '@/app/utils';

import type { Cost, Trip, VehicleStatistics } from './trips';

export type Fleet = { fleetId: string; name: string };
export type FleetGroup = Fleet & { fleetTreeRespons?: Fleet[] | null };
export type VehicleStatisticsTotals = {
  /** The number of vehicles. */
  carNumTotal?: Amount;
  incomeTotal?: Amount;
  expenditureTotal?: Amount;
  grossProfitTotal?: Amount;
};
type Profit = {
  income?: Amount;
  expenditure?: Amount;
  /** `total` is the number of trips. */
  pageInfo?: { total?: Amount; list?: Trip[] | null } | null;
};

/** The first and the last second of a period, such as "2026-01-31 23:59:59", or empty. */
type TimeRange = { time1: string; time2: string };
/** A field that is empty or null does not filter the vehicles. */
type VehicleFilter = TimeRange & {
  /** A part of the plate. */
  carNo: string;
  /** Business types. 1 = the company's own vehicles, 3 = franchised ones. */
  coos: number[];
  /** 1 = in operation, 2 = no longer in operation. */
  isDelete: number | null;
  fleetId: string;
};
type TripsRequest = TimeRange & { carNo: string; pageSize: number };

declare module '@/app/api/apiTypes' {
  interface Services {
    'fleet.getFleetSelect'(request: { carNo: string }): Reply<FleetGroup[]>;
    /** In this service and the next one, `parentCode` is the kind of cost: see `costKinds`. */
    'fleet.listGroupOilDetails'(request: {
      parentCode: string;
      costWaybillGroupId?: string;
    }): Reply<{ list?: Cost[] | null }[]>;
    'fleet.listWayBillCostOilRecord'(request: {
      parentCode: string;
      transportNo?: string;
    }): Reply<{ detailList?: Cost[] | null }>;
    'fleet.queryFleetCarStaticsTotal'(request: VehicleFilter): Reply<VehicleStatisticsTotals>;
    'fleet.queryGroupAndWaybillOilConsume'(request: TripsRequest): Reply<{ list?: Trip[] | null }>;
    'fleet.queryGroupAndWaybillProfit'(request: TripsRequest): Reply<Profit>;
  }
  interface ListServices {
    'fleet.pageFleetCarStatics'(params: TimeRange & Partial<VehicleFilter>): VehicleStatistics[];
  }
}
