import { methodsOf } from '@/app/api';
import { tradeGoods } from '@/app/api/tables/tradeGoods';

export const tradeGoodsApi = methodsOf(tradeGoods);
