import type { StatisticsKind } from './statistics';

export type OwnerStatisticsRequest = {
  ownerId: string;
  status: StatisticsKind;
  time1: string;
  time2: string;
  isDetail: boolean;
  order: 1 | 2;
  orderBy: 1 | 2;
};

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
