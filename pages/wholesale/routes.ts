import { lazyScreen, type NoParams } from '@/app/navigation';
import type { PointAddress } from '@/common/places';
import type { SignRequest } from '@/common/signing/ContractSignWebPage';

import type { ChangedAddress, WholesaleAddress } from './addresses';
import type { BusinessContact, CorporateAccount, Invoicing, Quantities } from './application';
import type { TransferInfo } from './payment';
import type { OilType, SaleOrder } from './sales';
import type { CarForm, WholesaleCar } from './vehicles';

/** A form that adds a record, or changes the one that it gets. */
type AddOrEdit<Item> = { type: 'add'; item?: undefined } | { type: 'edit'; item: Item };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    QvyhWholesaleMain: NoParams;
    /** The brand and oil whose price was tapped. */
    OilPurchase: { brandId?: string; brandName?: string; oilType?: OilType };
    InquiryProgress: NoParams;
    BuyOilRecord: NoParams;
    /** With `routeFrom` the tapped address goes back to that screen. */
    WholesaleAddressList: { title?: string; routeFrom?: string };
    WholesaleAddresAddEdit: AddOrEdit<WholesaleAddress>; // sic
    WholesaleAddressMap: NoParams;
    /** With `routeFrom` the tapped vehicle goes back to that screen. */
    WholesaleMyCarList: { routeFrom?: string };
    WholesaleCarAddEdit: AddOrEdit<WholesaleCar>;
    WholesaleContractList: NoParams;
    WholesaleContractAdd: NoParams;
    WholesaleInvoicing: Invoicing;
    WholesaleCorporateAccountg: { accountList: CorporateAccount[] }; // sic
    WholesaleContractSalesman: { salesmanList: BusinessContact[] };
    WholesaleContractOilInfo: Quantities;
    WholesaleContractSign: { signRequisiteData: SignRequest & { id: string } };
    WholesaleBuyOilDetail: { item: Pick<SaleOrder, 'id'> };
    WholesaleBuyPayInfo: { resultData: TransferInfo; tradeTransactionNo: string; id: string };
    WholesaleSendPayInfo: { tradeTransactionNo: string };
    QvyhOilExtraction: NoParams;
    WholesaleAddTakeOil: { item: Pick<SaleOrder, 'id'> };
    WholesaleOilExtractionRecord: NoParams;
    WholesaleOilExtractionDetail: { id: string };
  }
}

declare module '@/app/events' {
  interface DeviceEvents {
    refrashWhoAddressList: ChangedAddress;
    refrashWhoCarList: CarForm;
    getWholesaleAddress: { info: WholesaleAddress; routeFrom?: string };
    getWholesaleCar: WholesaleCar;
    WholesaleAddOrEdit: PointAddress;
    /** `type` is the number of the form in the application, `params` what it holds. */
    getContractSubmitInfo: { type: number; params: unknown };
    /** The same while it is being typed. */
    contractTyped: { type: number; params: unknown };
  }
}

const load = () => import('./screens');

export const routes = {
  QvyhWholesaleMain: lazyScreen(load, 'QvyhWholesaleMain'),
  OilPurchase: lazyScreen(load, 'OilPurchase', '我要购油', ['brandId']),
  InquiryProgress: lazyScreen(load, 'InquiryProgress'),
  BuyOilRecord: lazyScreen(load, 'BuyOilRecord'),
  WholesaleAddressList: lazyScreen(load, 'WholesaleAddressList'),
  WholesaleAddresAddEdit: lazyScreen(load, 'WholesaleAddresAddEdit', ['type', 'item.id']),
  WholesaleAddressMap: lazyScreen(load, 'WholesaleAddressMap'),
  WholesaleMyCarList: lazyScreen(load, 'WholesaleMyCarList', '我的车辆'),
  WholesaleCarAddEdit: lazyScreen(load, 'WholesaleCarAddEdit', '登记车辆信息', ['type', 'item.id']),
  WholesaleContractList: lazyScreen(load, 'WholesaleContractList', '我的合同'),
  WholesaleContractAdd: lazyScreen(load, 'WholesaleContractAdd', '提交签署信息'),
  WholesaleInvoicing: lazyScreen(load, 'WholesaleInvoicing', '开票信息'),
  WholesaleCorporateAccountg: lazyScreen(load, 'WholesaleCorporateAccountg', '对公账户信息'),
  WholesaleContractSalesman: lazyScreen(load, 'WholesaleContractSalesman', '业务员信息'),
  WholesaleContractOilInfo: lazyScreen(load, 'WholesaleContractOilInfo', '购油信息'),
  WholesaleContractSign: lazyScreen(load, 'WholesaleContractSign', ['signRequisiteData.id']),
  WholesaleBuyOilDetail: lazyScreen(load, 'WholesaleBuyOilDetail', ['item.id']),
  WholesaleBuyPayInfo: lazyScreen(load, 'WholesaleBuyPayInfo', '支付信息', ['id']),
  WholesaleSendPayInfo: lazyScreen(load, 'WholesaleSendPayInfo', '发送至手机', ['tradeTransactionNo']),
  QvyhOilExtraction: lazyScreen(load, 'QvyhOilExtraction'),
  WholesaleAddTakeOil: lazyScreen(load, 'WholesaleAddTakeOil', '申请提油', ['item.id']),
  WholesaleOilExtractionRecord: lazyScreen(load, 'WholesaleOilExtractionRecord', '提油记录'),
  WholesaleOilExtractionDetail: lazyScreen(load, 'WholesaleOilExtractionDetail', ['id']),
};
