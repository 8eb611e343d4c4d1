import type { StatisticsKind } from './statistics';

export type OwnerStatisticsRequest = {
  /** The customer's id. */
  ownerId: string;
  status: StatisticsKind;
  /** The first and the last second of the period, such as "2026-01-31 23:59:59". */
  time1: string;
  time2: string;
  /** Whether all goods are listed. */
  isDetail: boolean;
  /** The sort direction, shown as an arrow: 1 = up, 2 = down. */
  order: 1 | 2;
  /** The sort column: 1 = vehicles, 2 = tons. */
  orderBy: 1 | 2;
};

/** The number of vehicles that have transported a customer's goods, and the weight in tons. */
export type OwnerStatistics = {
  totalTrip?: number | null;
  totalWeight?: number | null;
  orderInfoVoS?: GoodsStatistics[] | null;
};

export type GoodsStatistics = { goodsName: string; trip: number; weight: number };

declare module '@/app/api/apiTypes' {
  interface Services {
    'supply.getOwnerStatistics'(request: OwnerStatisticsRequest): Reply<OwnerStatistics>;
  }
}
