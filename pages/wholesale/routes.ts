import { lazyScreens, type NoParams } from '@/app/navigation';
import type { PointAddress } from '@/business/places';
import type { SignRequest } from '@/business/signing/ContractSignWebPage';

import type { ChangedAddress, WholesaleAddress } from './addresses';
import type { BusinessContact, CorporateAccount, InvoicingDetails, Quantities } from './application';
import type { TransferInfo } from './payment';
import type { DictionaryEntry, ListedOrder } from './sales';
import type { CarForm, WholesaleCar } from './vehicles';

/** The params of a form that adds a record or edits the given one. */
type AddOrEditParams<Item> = { type: 'add'; item?: undefined } | { type: 'edit'; item: Item };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    QvyhWholesaleMain: NoParams;
    /** The brand and fuel type whose price was tapped. */
    OilPurchase: { brandId?: string; brandName?: string; oilType?: DictionaryEntry };
    InquiryProgress: NoParams;
    BuyOilRecord: NoParams;
    /** With `routeFrom`, a tap selects an address for that page. */
    WholesaleAddressList: { title?: string; routeFrom?: string };
    WholesaleAddresAddEdit: AddOrEditParams<WholesaleAddress>; // sic
    WholesaleAddressMap: NoParams;
    /** With `routeFrom`, a tap selects a vehicle for that page. */
    WholesaleMyCarList: { routeFrom?: string };
    WholesaleCarAddEdit: AddOrEditParams<WholesaleCar>;
    WholesaleContractList: NoParams;
    WholesaleContractAdd: NoParams;
    WholesaleInvoicing: InvoicingDetails;
    WholesaleCorporateAccountg: { accountList: CorporateAccount[] }; // sic
    WholesaleContractSalesman: { salesmanList: BusinessContact[] };
    WholesaleContractOilInfo: Quantities;
    WholesaleContractSign: { signRequisiteData: SignRequest & { id: string } };
    WholesaleBuyOilDetail: { item: ListedOrder };
    WholesaleBuyPayInfo: { resultData: TransferInfo; tradeTransactionNo: string; id: string };
    WholesaleSendPayInfo: { tradeTransactionNo: string };
    QvyhOilExtraction: NoParams;
    WholesaleAddTakeOil: { item: ListedOrder };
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
    /**
     * `type` is the number of the form in the application for a contract, and `params` is what the user has filled in.
     */
    getContractSubmitInfo: { type: number; params: unknown };
    /** Sent while the user is typing, with the same fields as `getContractSubmitInfo`. */
    contractDraftChanged: { type: number; params: unknown };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  QvyhWholesaleMain: {},
  OilPurchase: { title: '我要购油', idParams: ['brandId'] },
  InquiryProgress: {},
  BuyOilRecord: {},
  WholesaleAddressList: {},
  WholesaleAddresAddEdit: { idParams: ['type', 'item.id'] },
  WholesaleAddressMap: {},
  WholesaleMyCarList: { title: '我的车辆' },
  WholesaleCarAddEdit: { title: '登记车辆信息', idParams: ['type', 'item.id'] },
  WholesaleContractList: { title: '我的合同' },
  WholesaleContractAdd: { title: '提交签署信息' },
  WholesaleInvoicing: { title: '开票信息' },
  WholesaleCorporateAccountg: { title: '对公账户信息' },
  WholesaleContractSalesman: { title: '业务员信息' },
  WholesaleContractOilInfo: { title: '购油信息' },
  WholesaleContractSign: { idParams: ['signRequisiteData.id'] },
  WholesaleBuyOilDetail: { idParams: ['item.id'] },
  WholesaleBuyPayInfo: { title: '支付信息', idParams: ['id'] },
  WholesaleSendPayInfo: { title: '发送至手机', idParams: ['tradeTransactionNo'] },
  QvyhOilExtraction: {},
  WholesaleAddTakeOil: { title: '申请提油', idParams: ['item.id'] },
  WholesaleOilExtractionRecord: { title: '提油记录' },
  WholesaleOilExtractionDetail: { idParams: ['id'] },
});
