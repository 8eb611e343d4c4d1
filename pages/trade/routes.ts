import { lazyScreens, type NoParams } from '@/app/navigation';

import type { SelectedMerchant } from './allianceOrders';
import type { PickUpOrder } from './pickUps';
import type { ShopKind } from './shops';

/** The fields that the details page of a truck in the mall needs. */
type TruckParams = { id: string; categoryId?: string };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    // Used trucks. The platform defines the misspelt names.
    DirverTruckHelpSale: NoParams;
    /** If `fromType` is 1, lists the seller's own trucks, otherwise the trucks that companies can buy. */
    DirverTruckSaleList: { fromType?: number };
    DirverTruckSaleDetail: { fromType: number; id: string };

    // The truck mall and shops
    TruckMall: NoParams;
    /** `otherParam` is the name of the zone. */
    TruckZone: { otherParam?: string };
    TruckZoneEnergy: { otherParam?: string };
    TruckDetail: { data: TruckParams };
    ContactUs: { goodsId: string; otherParam?: string };
    ServiceShopList: { kind?: ShopKind };
    ServiceShopDetail: { id: string };

    // Merchants
    GoodsCavInput: { verificationCode?: string; allianceData?: SelectedMerchant; routerFrom?: string };
    GoodsCavScan: NoParams;
    GoodsCavDetail: { data: PickUpOrder; routerFrom?: string };
    BusinessRefundVerif: NoParams;
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  BusinessRefundVerif: {},
  ContactUs: { idParams: ['goodsId'] },
  DirverTruckHelpSale: {},
  DirverTruckSaleDetail: { idParams: ['id'] },
  DirverTruckSaleList: {},
  GoodsCavDetail: { idParams: ['data.id'] },
  GoodsCavInput: {},
  GoodsCavScan: {},
  ServiceShopDetail: { idParams: ['id'] },
  ServiceShopList: {},
  TruckDetail: { title: '车辆详情', idParams: ['data.id'] },
  TruckMall: { title: '卡车商城' },
  TruckZone: {},
  TruckZoneEnergy: {},
});
