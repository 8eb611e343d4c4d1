import type { Road } from '@/business/freight';

import type { GoodsSource, GoodsSourceRow } from './goodsSource';

/** Two points on a route line, with the fields `provinceFrom`, `addressTo` and so on. */
export type RoadPoints = Partial<Record<`${'province' | 'city' | 'district' | 'address'}${'From' | 'To'}`, string>> &
  Pick<Road, 'standardTime'> & { id: string };

type GoodsSourceFilter = {
  enterpriseId: string | undefined;
  /** Only the sources that this user has created. */
  userId?: string;
  /** The number of the source, or the customer's name or mobile number. */
  appSource?: string;
  /** 1 = confirmed, 2 = not confirmed yet. */
  status?: string | number;
  goodsTypeName?: string | number;
  startAddress?: string;
  endAddress?: string;
  /** The period in which the sources were created. */
  time1?: string | null;
  time2?: string | null;
  /** This field and those below are always empty, because `appSource` finds the same sources. */
  ownerName?: string;
  ownerMobile?: string;
  sourceCode?: string;
};

declare module '@/app/api/apiTypes' {
  interface Services {
    /** Also changes a source, if it has an `id`. */
    'salesman.createGoodsSource'(request: Partial<GoodsSource>): Reply;
    'salesman.getSourceDetail'(sourceId: string): Reply<GoodsSource>;
    'salesman.listGoodsSource'(): Reply<GoodsSource[]>;
    'salesman.listRoadLinePointByRoadId'(request: { roadId?: string }): Reply<RoadPoints[]>;
  }
  interface ListServices {
    'salesman.pageGoodsSource'(params: GoodsSourceFilter): GoodsSourceRow[];
  }
}
