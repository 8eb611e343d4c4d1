import type { Place } from '@/app/host';
import { type AnyParams, lazyScreen, type NoParams } from '@/app/navigation';
import type { SharedCard } from '@/common/cards';

import type { GoodsOrder } from './orders';
import type { PayCard, PayCardType } from './payCards';
import type { CardKind, PetroAccount } from './records';
import type { ShellCard, ShellStation } from './shell';
import type { Station } from './stations';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    OilPlatformQVAddOil: NoParams;
    OilPlatformQVAddOilDriver: { current?: CardKind };
    OilPlatformQVAddOilFeedBack: { serialNo: string };
    OilPlatformEnterpriseSelect: { current: CardKind; currentEnterprise?: PetroAccount | null };
    OilPlatformQVYHMainLeaflet: NoParams;

    OilPlatformStationNavigation: { current: CardKind; latelyOilStation?: Station };
    OilPlatformMoreStation: { current: CardKind };
    /** For every station map; the place comes back as an event. */
    StationMapSearchAdress: { current?: CardKind }; // sic

    OilCardPlatform: NoParams;
    OliCardDetails: { cardData: PayCard; oilCardType: PayCardType }; // sic
    OilCardRecharge: { cardData: PayCard };
    OilCardShareRecord: { cardData: SharedCard };
    AddOilAuthorize: { cardData: SharedCard };

    OliCardTransactionsRecord: { cardData: PayCard; oilCardType: PayCardType };
    OliCardTransactionsRecordPro: { enterpriseId?: string };
    DirverTransactionDetails: { id: string; backRouteName?: string }; // sic
    EntTransactionDetails: { id: string };
    /** The page waits for the payment of a refuel that was scanned just now, at `scannedAt`. */
    WriteOffDetails: { pumpOilNo: string; backRouteName?: string; scannedAt?: number };

    /** `cardType` 1 shows what the driver buys himself. */
    Order: { cardType?: number | string };
    OilOrderDetail: { orderNo?: string; toDetail?: number; allianceMemId?: string };
    FictitiousOilCardOrderDetail: { cardData: { id: string } };
    /** `amountNeed` is what the order is worth, with the part paid in points. */
    PayOrder: {
      data: GoodsOrder & { goodsName?: string; amountNeed: string };
      routerFrom: 'oilCard';
      allianceMemId?: string;
    };

    QvyhSriverShellMain: NoParams;
    QvyhSriverShellOrder: NoParams;
    OilDriverShell: { curStation: ShellStation };
    OilDriverShellCard: NoParams;
    OilDriverShellFeedback: { data: { success: boolean; msg?: string } & AnyParams };
    OilDriverShellCardRecord: { driverInfo: Partial<ShellCard> };
  }
}

declare module '@/app/events' {
  interface BusEvents {
    currentEnterpriseSelect: { userAccountId: string };
  }
  interface DeviceEvents {
    getSearchName: Place;
  }
}

const load = () => import('./screens');

export const routes = {
  AddOilAuthorize: lazyScreen(load, 'AddOilAuthorize', '共享授权', [
    'cardData.accountCarownerId',
    'cardData.legalCustId',
  ]),
  DirverTransactionDetails: lazyScreen(load, 'DirverTransactionDetails', ['id']),
  EntTransactionDetails: lazyScreen(load, 'EntTransactionDetails', ['id']),
  FictitiousOilCardOrderDetail: lazyScreen(load, 'FictitiousOilCardOrderDetail', ['cardData.id']),
  OilCardPlatform: lazyScreen(load, 'OilCardPlatform'),
  OilCardRecharge: lazyScreen(load, 'OilCardRecharge', ['cardData.id']),
  OilCardShareRecord: lazyScreen(load, 'OilCardShareRecord', '共享记录', [
    'cardData.accountCarownerId',
    'cardData.legalCustId',
  ]),
  OilDriverShell: lazyScreen(load, 'OilDriverShell', '加油', ['curStation.stationCode']),
  OilDriverShellCard: lazyScreen(load, 'OilDriverShellCard', '我的油卡'),
  OilDriverShellCardRecord: lazyScreen(load, 'OilDriverShellCardRecord', '油卡明细', ['driverInfo.userAccountId']),
  OilDriverShellFeedback: lazyScreen(load, 'OilDriverShellFeedback'),
  OilOrderDetail: lazyScreen(load, 'OilOrderDetail', ['orderNo']),
  OilPlatformEnterpriseSelect: lazyScreen(load, 'OilPlatformEnterpriseSelect'),
  OilPlatformMoreStation: lazyScreen(load, 'OilPlatformMoreStation', '更多油站'),
  OilPlatformQVAddOil: lazyScreen(load, 'OilPlatformQVAddOil'),
  OilPlatformQVAddOilDriver: lazyScreen(load, 'OilPlatformQVAddOilDriver'),
  OilPlatformQVAddOilFeedBack: lazyScreen(load, 'OilPlatformQVAddOilFeedBack', ['serialNo']),
  OilPlatformQVYHMainLeaflet: lazyScreen(load, 'OilPlatformQVYHMainLeaflet'),
  OilPlatformStationNavigation: lazyScreen(load, 'OilPlatformStationNavigation', [
    'current',
    'latelyOilStation.stationName',
  ]),
  OliCardDetails: lazyScreen(load, 'OliCardDetails', '出示二维码', ['cardData.id']),
  OliCardTransactionsRecord: lazyScreen(load, 'OliCardTransactionsRecord', ['cardData.id']),
  OliCardTransactionsRecordPro: lazyScreen(load, 'OliCardTransactionsRecordPro', ['enterpriseId']),
  Order: lazyScreen(load, 'Order'),
  PayOrder: lazyScreen(load, 'PayOrder', ['data.orderNo']),
  QvyhSriverShellMain: lazyScreen(load, 'QvyhSriverShellMain'),
  QvyhSriverShellOrder: lazyScreen(load, 'QvyhSriverShellOrder'),
  StationMapSearchAdress: lazyScreen(load, 'StationMapSearchAdress'),
  WriteOffDetails: lazyScreen(load, 'WriteOffDetails', ['pumpOilNo']),
};
