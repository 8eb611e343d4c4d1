/*
 * Adds the search for goods types to the typed API services.
 */
import type { GoodsType } from './useGoodsSearch';

declare module '@/app/api/apiTypes' {
  interface Services {
    'supply.listGoodsTypeVoByGoodsName'(request: { goodsName?: string }): Reply<GoodsType[]>;
  }
}
