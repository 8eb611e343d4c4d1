import { lazyScreen, type NoParams, type RouteName } from '@/app/navigation';
import type { ChangeRecord, OilSubCard } from '@/common/oil';

import type { OwnStationAccount, RealUser } from './ownCards';
import type { Receiver } from './parts/EnterpriseChoice';

/** The page of one record: its id, and what the list calls it. */
type Titled<Id extends string> = { title: string } & Record<Id, string>;

declare module '@/app/navigation/routes' {
  interface RouteParams {
    OilPlatformQVYHMain: NoParams;
    OilQvyhMiddle: { cur: 0 | 1 };
    OilPlatformQvyhAppllyFeedBack: { isOpen: boolean };
    OilPlatformOilTransferManage: NoParams;
    ChargeDriverOil: { userAccountId?: string; item: OilSubCard };
    OilPlatformOilTransfer: { card?: OilSubCard; routeFrom: RouteName; oilType: 'one' | 'more' };
    ChargeDriver: { cardList?: OilSubCard[] };
    OilPlatformOilTransferRecordEnterprise: NoParams;
    OilPlatformOilTransferRecordEnterpriseDetail: Titled<'userDistributionRecordId'>;
    BalanceChangeRecord: NoParams;
    BalanceChangeRecordQvyz: NoParams;
    BalanceChangeDetail: Titled<'enterpriseAccountChangeId'>;
    DriverAccountChangeRecord: { driverInfo: OilSubCard };
    DriverAccountDetail: Titled<'userAccountChangeId'> & { item?: ChangeRecord };
    OilPlatformTransactionRecord: { enterpriseId?: string; userAccountId?: string };
    OilPlatformWriteOffRecordEnterprise: NoParams;
    OilPlatformWriteOffRecordEnterpriseQvyz: NoParams;
    OilPlatformWriteOffRecordEnterpriseDetail: { verificationRecordId: string };
    RechargeRecord: NoParams;
    OilPlatformOilRecharge: { rebate?: number | string };
    OilPlatformOilRechargeFeedback: { rechargeMoney: string };
    OilPlatformOilTransferManageQvyz: NoParams;
    DriverAccountChangeRecordQvyz: { accountCarownerId: string; item?: OwnStationAccount };
    OilPlatformBalanceChangeDetailQvyz: Titled<'transactionId'>;
    BalanceTransferQvyz: { item: OwnStationAccount };
    ChargeDriverQvyz: { sDriverList?: RealUser };
    OilTransferQvyz: { card?: OwnStationAccount; routeFrom: RouteName };
    OilDisplacementRecordQvyh: NoParams;
    OilTransferDetailsQvyz: Titled<'id'>;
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
    selectedDriver: RealUser;
  }
}

const load = () => import('./screens');

export const routes = {
  OilPlatformQVYHMain: lazyScreen(load, 'OilPlatformQVYHMain'),
  OilQvyhMiddle: lazyScreen(load, 'OilQvyhMiddle'),
  OilPlatformQvyhAppllyFeedBack: lazyScreen(load, 'OilPlatformQvyhAppllyFeedBack'),
  OilPlatformOilTransferManage: lazyScreen(load, 'OilPlatformOilTransferManage'),
  ChargeDriverOil: lazyScreen(load, 'ChargeDriverOil', ['item.userAccountId']),
  OilPlatformOilTransfer: lazyScreen(load, 'OilPlatformOilTransfer', ['oilType', 'card.userAccountId']),
  ChargeDriver: lazyScreen(load, 'ChargeDriver'),
  OilPlatformOilTransferRecordEnterprise: lazyScreen(load, 'OilPlatformOilTransferRecordEnterprise'),
  OilPlatformOilTransferRecordEnterpriseDetail: lazyScreen(load, 'OilPlatformOilTransferRecordEnterpriseDetail', [
    'userDistributionRecordId',
  ]),
  BalanceChangeRecord: lazyScreen(load, 'BalanceChangeRecord'),
  BalanceChangeRecordQvyz: lazyScreen(load, 'BalanceChangeRecordQvyz'),
  BalanceChangeDetail: lazyScreen(load, 'BalanceChangeDetail', ['enterpriseAccountChangeId']),
  DriverAccountChangeRecord: lazyScreen(load, 'DriverAccountChangeRecord', ['driverInfo.userAccountId']),
  DriverAccountDetail: lazyScreen(load, 'DriverAccountDetail', ['userAccountChangeId']),
  OilPlatformTransactionRecord: lazyScreen(load, 'OilPlatformTransactionRecord', ['userAccountId']),
  OilPlatformWriteOffRecordEnterprise: lazyScreen(load, 'OilPlatformWriteOffRecordEnterprise'),
  OilPlatformWriteOffRecordEnterpriseQvyz: lazyScreen(load, 'OilPlatformWriteOffRecordEnterpriseQvyz'),
  OilPlatformWriteOffRecordEnterpriseDetail: lazyScreen(load, 'OilPlatformWriteOffRecordEnterpriseDetail', [
    'verificationRecordId',
  ]),
  RechargeRecord: lazyScreen(load, 'RechargeRecord'),
  OilPlatformOilRecharge: lazyScreen(load, 'OilPlatformOilRecharge'),
  OilPlatformOilRechargeFeedback: lazyScreen(load, 'OilPlatformOilRechargeFeedback'),
  OilPlatformOilTransferManageQvyz: lazyScreen(load, 'OilPlatformOilTransferManageQvyz'),
  DriverAccountChangeRecordQvyz: lazyScreen(load, 'DriverAccountChangeRecordQvyz', ['accountCarownerId']),
  OilPlatformBalanceChangeDetailQvyz: lazyScreen(load, 'OilPlatformBalanceChangeDetailQvyz', ['transactionId']),
  BalanceTransferQvyz: lazyScreen(load, 'BalanceTransferQvyz', ['item.id']),
  ChargeDriverQvyz: lazyScreen(load, 'ChargeDriverQvyz'),
  OilTransferQvyz: lazyScreen(load, 'OilTransferQvyz', ['card.id']),
  OilDisplacementRecordQvyh: lazyScreen(load, 'OilDisplacementRecordQvyh'),
  OilTransferDetailsQvyz: lazyScreen(load, 'OilTransferDetailsQvyz', ['id']),
  OilAllocationRecordEnterprise: lazyScreen(load, 'OilAllocationRecordEnterprise'),
  OilAllocationEnterpriseAdd: lazyScreen(load, 'OilAllocationEnterpriseAdd'),
  OilAllocationEnterpriseDetail: lazyScreen(load, 'OilAllocationEnterpriseDetail', ['transferId']),
  QvyhShellEntAllocationRecord: lazyScreen(load, 'QvyhShellEntAllocationRecord'),
  QvyhShellEntAllocationAdd: lazyScreen(load, 'QvyhShellEntAllocationAdd'),
  QvyhShellEntRechargeEnterprise: lazyScreen(load, 'QvyhShellEntRechargeEnterprise'),
  QvyhShellEntAllocationDetail: lazyScreen(load, 'QvyhShellEntAllocationDetail', ['transferId']),
};
