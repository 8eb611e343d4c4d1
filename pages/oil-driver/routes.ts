/*
 * Adds the fuel pages to the app's navigation: the parameters that each page takes, the payloads
 * of two events, and the table that loads the screens. The page names in `RouteParams` are also
 * the keys of the table, so a page is added, renamed or removed in both places. The neighbouring
 * modules are imported for their types alone. Such imports vanish at run time, so evaluating the
 * table doesn't load them.
 */
import type { Place } from '@/app/host';
import { type AnyParams, lazyScreens, type NoParams } from '@/app/navigation';
import type { ShareableCard } from '@/business/cards';

import type { TopUpOrder } from './orders';
import type { PayCard, PayCardType } from './payCards';
import type { CardKind, PetroChinaAccount } from './records';
import type { ShellCard, ShellStation } from './shell';
import type { Station } from './stations';

/**
 * Merges these entries into the interface that the navigation module declares, instead of
 * replacing it. The unusual spellings are part of the page names and must stay the same here, in
 * the table below and in callers.
 */
declare module '@/app/navigation/routes' {
  interface RouteParams {
    OilPlatformQVAddOil: NoParams;
    OilPlatformQVAddOilDriver: { current?: CardKind };
    OilPlatformQVAddOilFeedBack: { serialNo: string };
    OilPlatformEnterpriseSelect: { current: CardKind; currentEnterprise?: PetroChinaAccount | null };
    OilPlatformQVYHMainLeaflet: NoParams;

    OilPlatformStationNavigation: { current: CardKind; latelyOilStation?: Station };
    OilPlatformMoreStation: { current: CardKind };
    /** Used by all station maps; the selected place is returned as an event. */
    StationMapSearchAdress: { current?: CardKind }; // sic

    OilCardPlatform: NoParams;
    OliCardDetails: { cardData: PayCard; oilCardType: PayCardType }; // sic
    OilCardRecharge: { cardData: PayCard };
    OilCardShareRecord: { cardData: ShareableCard };
    AddOilAuthorize: { cardData: ShareableCard };

    OliCardTransactionsRecord: { cardData: PayCard; oilCardType: PayCardType };
    OliCardTransactionsRecordPro: { enterpriseId?: string };
    DirverTransactionDetails: { id: string; backRouteName?: string }; // sic
    EntTransactionDetails: { id: string };
    /**
     * If the driver's pay code was scanned just now, `scannedAt` is the time of the scan, and the page waits for the
     * payment.
     */
    WriteOffDetails: { pumpOilNo: string; backRouteName?: string; scannedAt?: number };

    /**
     * With `cardType` 1, lists the card top-ups that the driver has ordered. Otherwise, lists companies' allocations of
     * money to the driver's cards.
     */
    Order: { cardType?: number | string };
    OilOrderDetail: { orderNo?: string; toDetail?: number; allianceMemId?: string };
    /**
     * Needs only the `id`, so a caller that knows no more than that can open the page without a
     * whole card.
     */
    FictitiousOilCardOrderDetail: { cardData: { id: string } };
    /** `amountNeed` is the full value of the order, including the part that is paid in points. */
    PayOrder: {
      data: TopUpOrder & { goodsName?: string; amountNeed: string };
      /**
       * A literal type: a caller that passes another origin fails to compile until the type is
       * widened.
       */
      routerFrom: 'oilCard';
      allianceMemId?: string;
    };

    QvyhSriverShellMain: NoParams;
    QvyhSriverShellOrder: NoParams;
    OilDriverShell: { curStation: ShellStation };
    OilDriverShellCard: NoParams;
    OilDriverShellFeedback: { data: { success: boolean; msg?: string } & AnyParams };
    /**
     * `Partial` allows a card without `userAccountId`, the field that the table names in this
     * page's `idParams`.
     */
    OilDriverShellCardRecord: { driverInfo: Partial<ShellCard> };
  }
}

declare module '@/app/events' {
  interface BusEvents {
    currentEnterpriseSelect: { userAccountId: string };
  }
  // Carries the place chosen on `StationMapSearchAdress`, which answers by event and not through
  // page parameters.
  interface DeviceEvents {
    getSearchName: Place;
  }
}

/**
 * The import sits in a function, so the screens load when that function is called. `idParams`
 * holds dotted paths into a page's parameters: 'cardData.id' stands for the `id` inside
 * `cardData`. When a field is renamed in `RouteParams`, its path here must follow. Shared cards
 * need two paths, `accountCarownerId` and `legalCustId`.
 */
export const routes = lazyScreens(() => import('./screens'), {
  AddOilAuthorize: { title: '共享授权', idParams: ['cardData.accountCarownerId', 'cardData.legalCustId'] },
  DirverTransactionDetails: { idParams: ['id'] },
  EntTransactionDetails: { idParams: ['id'] },
  FictitiousOilCardOrderDetail: { idParams: ['cardData.id'] },
  OilCardPlatform: {},
  OilCardRecharge: { idParams: ['cardData.id'] },
  OilCardShareRecord: { title: '授权记录', idParams: ['cardData.accountCarownerId', 'cardData.legalCustId'] },
  OilDriverShell: { title: '加油', idParams: ['curStation.stationCode'] },
  OilDriverShellCard: { title: '我的油卡' },
  OilDriverShellCardRecord: { title: '油卡明细', idParams: ['driverInfo.userAccountId'] },
  OilDriverShellFeedback: {},
  OilOrderDetail: { idParams: ['orderNo'] },
  OilPlatformEnterpriseSelect: {},
  OilPlatformMoreStation: { title: '更多油站' },
  OilPlatformQVAddOil: {},
  OilPlatformQVAddOilDriver: {},
  OilPlatformQVAddOilFeedBack: { idParams: ['serialNo'] },
  OilPlatformQVYHMainLeaflet: {},
  OilPlatformStationNavigation: { idParams: ['current', 'latelyOilStation.stationName'] },
  OliCardDetails: { title: '出示二维码', idParams: ['cardData.id'] },
  OliCardTransactionsRecord: { idParams: ['cardData.id'] },
  OliCardTransactionsRecordPro: { idParams: ['enterpriseId'] },
  Order: {},
  PayOrder: { idParams: ['data.orderNo'] },
  QvyhSriverShellMain: {},
  QvyhSriverShellOrder: {},
  StationMapSearchAdress: {},
  WriteOffDetails: { idParams: ['pumpOilNo'] },
});
