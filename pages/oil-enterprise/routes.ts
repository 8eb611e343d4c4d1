/*
 * Registers the screens of the company's fuel section, for the type checker as well as at run
 * time. The first augmentation types the params of each route, and the second one types the
 * payloads of two events. The routes object then names the same screens for lazyScreens, with an
 * import that runs only when it is called. A new screen therefore needs an entry in both
 * RouteParams and routes.
 */
import { lazyScreens, type NoParams, type RouteName } from '@/app/navigation';
import type { Amount } from '@/app/utils';
import type { BalanceChange, OilSubCard } from '@/business/oil';

import type { Receiver } from './apiTypes';
import type { OwnStationAccount, RealUser } from './platformStationCards';

/** Params for a record's detail page: the record's id, and its title in the list. */
type DetailParams<IdField extends string> = { title: string } & Record<IdField, string>;

/**
 * Merges with the interface in the navigation module. This works only while this file has a
 * top-level import or export, since otherwise the block would declare a new module instead.
 */
declare module '@/app/navigation/routes' {
  interface RouteParams {
    OilPlatformQVYHMain: NoParams;
    OilQvyhMiddle: { cur: 0 | 1 };
    OilPlatformQvyhAppllyFeedBack: { isOpen: boolean };
    OilPlatformOilTransferManage: NoParams;
    ChargeDriverOil: { userAccountId?: string; item: OilSubCard };
    /**
     * The card may be absent, in which case its id is undefined and oilType is the only id param
     * with a value.
     */
    OilPlatformOilTransfer: { card?: OilSubCard; routeFrom: RouteName; oilType: 'one' | 'more' };
    ChargeDriver: { cardList?: OilSubCard[] };
    OilPlatformOilTransferRecordEnterprise: NoParams;
    /**
     * Expands to { title: string; userDistributionRecordId: string }, so both fields are required
     * when the page is opened.
     */
    OilPlatformOilTransferRecordEnterpriseDetail: DetailParams<'userDistributionRecordId'>;
    BalanceChangeRecord: NoParams;
    BalanceChangeRecordQvyz: NoParams;
    BalanceChangeDetail: DetailParams<'enterpriseAccountChangeId'>;
    DriverAccountChangeRecord: { driverInfo: OilSubCard };
    /**
     * Adds an optional copy of the change to the required id and title.
     */
    DriverAccountDetail: DetailParams<'userAccountChangeId'> & { item?: BalanceChange };
    OilPlatformTransactionRecord: { enterpriseId?: string; userAccountId?: string };
    OilPlatformWriteOffRecordEnterprise: NoParams;
    OilPlatformWriteOffRecordEnterpriseQvyz: NoParams;
    /**
     * Takes only the id, without a title from the list.
     */
    OilPlatformWriteOffRecordEnterpriseDetail: { verificationRecordId: string };
    RechargeRecord: NoParams;
    OilPlatformOilRecharge: { rebate?: Amount };
    OilPlatformOilRechargeFeedback: { rechargeMoney: string };
    OilPlatformOilTransferManageQvyz: NoParams;
    /**
     * The id is a param of its own, so the page can be opened without the account record.
     */
    DriverAccountChangeRecordQvyz: { accountCarownerId: string; item?: OwnStationAccount };
    OilPlatformBalanceChangeDetailQvyz: DetailParams<'transactionId'>;
    BalanceTransferQvyz: { item: OwnStationAccount };
    /**
     * Holds a single driver, despite the name.
     */
    ChargeDriverQvyz: { sDriverList?: RealUser };
    OilTransferQvyz: { card?: OwnStationAccount; routeFrom: RouteName };
    OilDisplacementRecordQvyh: NoParams;
    OilTransferDetailsQvyz: DetailParams<'id'>;
    OilAllocationRecordEnterprise: NoParams;
    OilAllocationEnterpriseAdd: NoParams;
    OilAllocationEnterpriseDetail: { transferId: string };
    QvyhShellEntAllocationRecord: { cur?: number };
    QvyhShellEntAllocationAdd: { cur?: number };
    QvyhShellEntRechargeEnterprise: { item?: Receiver };
    QvyhShellEntAllocationDetail: { transferId: string };
  }
}

declare module '@/app/events' {
  interface DeviceEvents {
    getEnterpriseInfo: Receiver;
    /**
     * Convert an OwnStationAccount with toDriver before sending it. The compiler would accept an
     * account as it is, because all fields of RealUser are optional and the two types share carNo
     * and ownerBalance, but the name and the customer id would be missing.
     */
    selectedDriver: RealUser;
  }
}

/**
 * The idParams are paths into a route's params, and a dot leads into a nested record:
 * 'item.userAccountId' is the userAccountId of the card in item. They must follow any change to
 * the field names in RouteParams, and routes whose params hold no such id have an empty entry.
 */
export const routes = lazyScreens(() => import('./screens'), {
  OilPlatformQVYHMain: {},
  OilQvyhMiddle: {},
  OilPlatformQvyhAppllyFeedBack: {},
  OilPlatformOilTransferManage: {},
  ChargeDriverOil: { idParams: ['item.userAccountId'] },
  OilPlatformOilTransfer: { idParams: ['oilType', 'card.userAccountId'] },
  ChargeDriver: {},
  OilPlatformOilTransferRecordEnterprise: {},
  OilPlatformOilTransferRecordEnterpriseDetail: { idParams: ['userDistributionRecordId'] },
  BalanceChangeRecord: {},
  BalanceChangeRecordQvyz: {},
  BalanceChangeDetail: { idParams: ['enterpriseAccountChangeId'] },
  DriverAccountChangeRecord: { idParams: ['driverInfo.userAccountId'] },
  DriverAccountDetail: { idParams: ['userAccountChangeId'] },
  OilPlatformTransactionRecord: { idParams: ['userAccountId'] },
  OilPlatformWriteOffRecordEnterprise: {},
  OilPlatformWriteOffRecordEnterpriseQvyz: {},
  OilPlatformWriteOffRecordEnterpriseDetail: { idParams: ['verificationRecordId'] },
  RechargeRecord: {},
  OilPlatformOilRecharge: {},
  OilPlatformOilRechargeFeedback: {},
  OilPlatformOilTransferManageQvyz: {},
  DriverAccountChangeRecordQvyz: { idParams: ['accountCarownerId'] },
  OilPlatformBalanceChangeDetailQvyz: { idParams: ['transactionId'] },
  BalanceTransferQvyz: { idParams: ['item.id'] },
  ChargeDriverQvyz: {},
  OilTransferQvyz: { idParams: ['card.id'] },
  OilDisplacementRecordQvyh: {},
  OilTransferDetailsQvyz: { idParams: ['id'] },
  OilAllocationRecordEnterprise: {},
  OilAllocationEnterpriseAdd: {},
  OilAllocationEnterpriseDetail: { idParams: ['transferId'] },
  QvyhShellEntAllocationRecord: {},
  QvyhShellEntAllocationAdd: {},
  QvyhShellEntRechargeEnterprise: {},
  QvyhShellEntAllocationDetail: { idParams: ['transferId'] },
});
