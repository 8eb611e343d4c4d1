import type { AllianceOrder } from './allianceOrders';
import type { Album, MallTruck, ParameterGroup } from './mallTrucks';
import type { BrandBanner } from './parts/BrandBannerSwiper';
import type { PickUpOrder } from './pickUps';
import type { BrandNode } from './saleForm';
import type { Shop } from './shops';
import type { DictEntry, UsedTruck } from './usedTrucks';

export type Merchant = { id: string; merchantName?: string };
type PickUpPoint = { id: string; selfAddressName: string };
export type RefundDecision = {
  businessNo: string;
  /** `terminalCode` in app/config. */
  clientType?: string;
  /** If the goods were returned: 1 = they can be sold again, 2 = not. */
  auditGoodsState?: number;
};
/** `orderType` is "6" for users who want to be called about a truck. */
type TruckOrder = { orderType: string; truckData: { goodsId: string } };
type TruckOrderWithContact = {
  orderType: string;
  /** Always "0". */
  integral: string;
  /** Always empty. */
  addressId: string;
  truckData: { goodsId: string; name: string; mobile: string };
};
export type TruckForSale = {
  /** A code from the dictionary `CarTypeEnum`. */
  carType?: DictEntry['code'];
  /** The selection from the tree of brands, series and years, and its level (1 to 3, 0 = nothing selected). */
  brandModelId?: string | number;
  modelName?: string;
  modelDepth: number;
  /** Selected or typed. */
  brandName: string;
  seriesName: string;
  yearName: string;
  /** "YYYY-MM-DD" */
  licensingTime: string;
  /** In units of 10,000 km. */
  mileage: string;
  /** File ids. */
  headPicture: string;
  bodyPicture: string;
  mileagePicture: string;
};

/** A seller's own trucks (`userId`), or the trucks that a company can buy (`enterpriseId` and `booleanEnum` 1). */
type UsedTruckFilter = {
  userId: string | undefined;
  enterpriseId: string | undefined;
  booleanEnum?: number;
  /** The brand or model. */
  name?: string;
};
type AllianceOrderFilter = {
  /** The merchant. */
  allianceId: string;
  /** See `orderStateOptions`. */
  status?: string | number;
  /** The pick-up point, or empty. */
  selfAddressId?: string | number;
  /** Always 2, probably because the customers pick up the goods. */
  transportType: number;
};

declare module '@/app/api/apiTypes' {
  interface Services {
    /** Accepts the return of the goods. The buyer gets the money later, with `realApproveRefund`. */
    'allianceOrderApi.approveRefund'(businessNo: string): Reply;
    /** Returns the id of the merchant that the user has selected last. */
    'allianceOrderApi.chooseAlliance'(): Reply<string | number>;
    'allianceOrderApi.getAllianceList'(request: { userId?: string }): Reply<Merchant[]>;
    /** Returns the pick-up points of the selected merchant. */
    'allianceOrderApi.getCurrentAddress'(request: {
      pageNo: number;
      pageSize: number;
    }): Reply<{ result?: PickUpPoint[] | null }>;
    'allianceOrderApi.realApproveRefund'(request: RefundDecision): Reply;
    'allianceOrderApi.rejectRefund'(request: RefundDecision & { auditOpinion?: string }): Reply;
    'allianceOrderApi.setAlliance'(merchantId: string): Reply;
    'consignment.brandModelTree'(request?: NoFields): Reply<BrandNode[]>;
    /** `money` is in units of 10,000 yuan. */
    'consignment.evaluation'(request: { id: string; money: string; enterpriseId?: string }): Reply;
    'consignment.getConsignmentDetails'(id: string): Reply<UsedTruck>;
    /** Returns a truck with the valuation of this company only. */
    'consignment.getConsignmentEnt'(request: { id: string; enterpriseId?: string }): Reply<UsedTruck>;
    'consignment.getDictByClassName'(className: string): Reply<DictEntry[]>;
    /** `reason` is a code from the dictionary `OutShelfEnum`. */
    'consignment.outConsignment'(request: { id: string; reason: DictEntry['code'] }): Reply;
    'consignment.putConsignment'(request: TruckForSale): Reply;
    /** Returns a description of the dealer, as HTML. */
    'home.getMemberContent'(request: { allianceId?: string }): Reply<{ content?: string | null }>;
    'home.queryConfirmWriteOffWithOrderID'(request: { orderId: string }): Reply;
    'home.queryValidCodeInfoWithQRCode'(request: { verificationCode: string }): Reply<PickUpOrder>;
    'tradeGoodsApi.featchGoodsDetail'(request: { id: string }): Reply<MallTruck>; // sic
    'truck.confirmOrder'(request: TruckOrder): Reply;
    'truck.featchCarDetailImg'(request: { goodsId: string }): Reply<Album>; // sic
    /** `zoneType`: 1 = 燃油卡车, 2 = 新能源. */
    'truck.getGoodsBrand'(request: { zoneType: number }): Reply<BrandBanner[]>;
    'truck.getGoodsCarInfo'(request: {
      goodsId: string;
    }): Reply<Pick<MallTruck, 'name' | 'details' | 'picFileId' | 'originalPrice'>>;
    'truck.getImageByShopId'(shopId: string): Reply<{ imageList?: { imageId: string }[] | null }>;
    'truck.getParameter'(request: {
      categoryId?: string;
      goodsId: string;
    }): Reply<{ categoryParameterVO?: ParameterGroup[] | null }>;
    'truck.getShopInfoDetail'(shopId: string): Reply<Shop>;
    'truck.submitOrder'(request: TruckOrderWithContact): Reply;
  }
  interface ListServices {
    'trade.getAllianceOrders'(params: AllianceOrderFilter): AllianceOrder[];
    'trade.getGoodsCar'(params: { brandId: string; categoryId: string }): MallTruck[];
    'trade.pageConsignment'(params: UsedTruckFilter): UsedTruck[];
    /** `serviceType`: see `shopKinds`. */
    'trade.pageShopInfo'(params: { serviceType: number }): Shop[];
  }
}
