import { lazyScreens, type NoParams, type RouteName } from '@/app/navigation';
import type { ChangeRecord, OilSubCard } from '@/business/oil';

/** Params for a record's detail page: the record's id, and its title in the list. */
type Titled<Id extends string> = { title: string } & Record<Id, string>;

declare module '@/app/navigation/routes' {
  /** `cur` is 1 for the company's separate Shell account for Chengdu, and 0 for its normal one. */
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

export const routes = lazyScreens(() => import('./screens'), {
  QvyhShellEntMain: {},
  QvyhShellEntCardList: {},
  QvyhShellEntCardListChengdu: {},
  QvyhShellEntRecharge: {},
  QvyhShellEntRechargeRecord: {},
  QvyhShellEntOilTransfer: { about: ['oilType', 'cur', 'card.userAccountId'] },
  QvyhShellEntChargeShellCard: {},
  QvyhShellChargeShellCardChengdu: {},
  QvyhShellEntChargeDriverOil: { about: ['item.userAccountId'] },
  QvyhShellEntOilTransferRecord: {},
  QvyhShellEntRecordDetail: { about: ['userDistributionRecordId'] },
  QvyhShellEntAccountChangeRecord: { about: ['driverInfo.userAccountId'] },
  QvyhShellEntAccountDetail: { about: ['userAccountChangeId'] },
  QvyhShellEntChangeRecord: {},
  QvyhShellEntBalanceChangeDetail: { about: ['enterpriseAccountChangeId'] },
  QvyhShellEntRiteOffRecord: {},
  QvyhShellEntWriteOffDetail: { about: ['verificationRecordId'] },
  ShellCardOrderDetail: { about: ['verificationRecordId'] },
});
