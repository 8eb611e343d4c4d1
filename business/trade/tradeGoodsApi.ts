/*
 * Builds the trade goods service methods from the `tradeGoods` table.
 */
import { createServiceMethods } from '@/app/api';
import { tradeGoods } from '@/app/api/tables/tradeGoods';

export const tradeGoodsApi = createServiceMethods<typeof tradeGoods, 'tradeGoodsApi'>(tradeGoods);
