import type { Road } from '@/business/freight';

import type { GoodsSource, GoodsSourceRow } from './goodsSource';

type PageGoodsSourceParams = {
  enterpriseId?: string;
  userId?: string;
  status?: string | number;
  parm?: string;
  contractNo?: string;
  custMobile?: string;
  custName?: string;
  enterpriseName?: string;
  orderNo?: string;
};

/** Two points on a route line, with the fields `provinceFrom`, `addressTo` and so on. */
export type RoadPoints = Partial<Record<`${'province' | 'city' | 'district' | 'address'}${'From' | 'To'}`, string>> &
  Pick<Road, 'standardTime'> & { id: string };

declare module '@/app/api/apiTypes' {
  interface Services {
    /** Also changes a source, if it has an `id`. */
    'salesman.createGoodsSource'(request: Partial<GoodsSource>): Reply;
    'salesman.getSourceDetail'(sourceId: string): Reply<GoodsSource>;
    'salesman.listGoodsSource'(): Reply<GoodsSource[]>;
    'salesman.listRoadLinePointByRoadId'(request: { roadId?: string }): Reply<RoadPoints[]>;
  }
  interface ListServices {
    'salesman.pageGoodsSource'(params: PageGoodsSourceParams): GoodsSourceRow[];
  }
}
