import { lazyScreen, type NoParams, type RouteName } from '@/app/navigation';
import type { ChangeRecord, OilSubCard } from '@/common/oil';

/** The page of one record: its id, and what the list calls it. */
type Titled<Id extends string> = { title: string } & Record<Id, string>;

declare module '@/app/navigation/routes' {
  /** `cur` is 1 for the region's internal account, 0 for the enterprise's own. */
  interface RouteParams {
    QvyhShellEntMain: { cur?: number };
    QvyhShellEntCardList: { cur?: number };
    QvyhShellEntCardListChengdu: { cur?: number };
    QvyhShellEntRecharge: NoParams;
    QvyhShellEntRechargeRecord: NoParams;
    QvyhShellEntOilTransfer: { card?: OilSubCard; routeFrom: RouteName; oilType: 'one' | 'more'; cur?: number };
    QvyhShellEntChargeShellCard: { cardList?: OilSubCard[]; cur?: number };
    QvyhShellChargeShellCardChengdu: { cardList?: OilSubCard[]; cur?: number };
    QvyhShellEntChargeDriverOil: { userAccountId?: string; item: OilSubCard };
    QvyhShellEntOilTransferRecord: { cur?: number };
    QvyhShellEntRecordDetail: Titled<'userDistributionRecordId'>;
    QvyhShellEntAccountChangeRecord: { driverInfo: OilSubCard };
    QvyhShellEntAccountDetail: Titled<'userAccountChangeId'> & { item?: ChangeRecord };
    QvyhShellEntChangeRecord: { cur?: number };
    QvyhShellEntBalanceChangeDetail: Titled<'enterpriseAccountChangeId'>;
    QvyhShellEntRiteOffRecord: { cur?: number };
    QvyhShellEntWriteOffDetail: { verificationRecordId: string };
    ShellCardOrderDetail: { verificationRecordId: string };
  }
}

const load = () => import('./screens');

export const routes = {
  QvyhShellEntMain: lazyScreen(load, 'QvyhShellEntMain'),
  QvyhShellEntCardList: lazyScreen(load, 'QvyhShellEntCardList'),
  QvyhShellEntCardListChengdu: lazyScreen(load, 'QvyhShellEntCardListChengdu'),
  QvyhShellEntRecharge: lazyScreen(load, 'QvyhShellEntRecharge'),
  QvyhShellEntRechargeRecord: lazyScreen(load, 'QvyhShellEntRechargeRecord'),
  QvyhShellEntOilTransfer: lazyScreen(load, 'QvyhShellEntOilTransfer', ['oilType', 'cur', 'card.userAccountId']),
  QvyhShellEntChargeShellCard: lazyScreen(load, 'QvyhShellEntChargeShellCard'),
  QvyhShellChargeShellCardChengdu: lazyScreen(load, 'QvyhShellChargeShellCardChengdu'),
  QvyhShellEntChargeDriverOil: lazyScreen(load, 'QvyhShellEntChargeDriverOil', ['item.userAccountId']),
  QvyhShellEntOilTransferRecord: lazyScreen(load, 'QvyhShellEntOilTransferRecord'),
  QvyhShellEntRecordDetail: lazyScreen(load, 'QvyhShellEntRecordDetail', ['userDistributionRecordId']),
  QvyhShellEntAccountChangeRecord: lazyScreen(load, 'QvyhShellEntAccountChangeRecord', ['driverInfo.userAccountId']),
  QvyhShellEntAccountDetail: lazyScreen(load, 'QvyhShellEntAccountDetail', ['userAccountChangeId']),
  QvyhShellEntChangeRecord: lazyScreen(load, 'QvyhShellEntChangeRecord'),
  QvyhShellEntBalanceChangeDetail: lazyScreen(load, 'QvyhShellEntBalanceChangeDetail', ['enterpriseAccountChangeId']),
  QvyhShellEntRiteOffRecord: lazyScreen(load, 'QvyhShellEntRiteOffRecord'),
  QvyhShellEntWriteOffDetail: lazyScreen(load, 'QvyhShellEntWriteOffDetail', ['verificationRecordId']),
  ShellCardOrderDetail: lazyScreen(load, 'ShellCardOrderDetail', ['verificationRecordId']),
};
