/*
 * Declares the params of the Shell screens and registers the screens under the same names. The
 * declaration extends the app's shared `RouteParams` and exists at compile time only, while
 * `lazyScreens` receives a dynamic import, so the screens' code can load on demand. A new screen
 * therefore needs an entry in both places.
 */
import { lazyScreens, type NoParams, type RouteName } from '@/app/navigation';
import type { BalanceChange, OilSubCard } from '@/business/oil';

/** Params for a record's detail page: the record's id, and its title in the list. */
type DetailParams<IdField extends string> = { title: string } & Record<IdField, string>;

declare module '@/app/navigation/routes' {
  /** `cur` is 1 for the company's separate Shell account for Chengdu, and 0 for its normal one. */
  interface RouteParams {
    /**
     * A missing `cur` counts as the normal account, because `isInternalAccount` accepts nothing
     * but 1.
     */
    QvyhShellEntMain: { cur?: number };
    QvyhShellEntCardList: { cur?: number };
    QvyhShellEntCardListChengdu: { cur?: number };
    QvyhShellEntRecharge: NoParams;
    QvyhShellEntRechargeRecord: NoParams;
    /**
     * With 'one', `card` is the card to allocate to. With 'more', it can be absent, and the cards
     * arrive later through the device event 'oilCardList'.
     */
    QvyhShellEntOilTransfer: { card?: OilSubCard; routeFrom: RouteName; oilType: 'one' | 'more'; cur?: number };
    QvyhShellEntChargeShellCard: { cardList?: OilSubCard[]; cur?: number };
    QvyhShellChargeShellCardChengdu: { cardList?: OilSubCard[]; cur?: number };
    QvyhShellEntChargeDriverOil: { userAccountId?: string; item: OilSubCard };
    QvyhShellEntOilTransferRecord: { cur?: number };
    QvyhShellEntRecordDetail: DetailParams<'userDistributionRecordId'>;
    QvyhShellEntAccountChangeRecord: { driverInfo: OilSubCard };
    QvyhShellEntAccountDetail: DetailParams<'userAccountChangeId'> & { item?: BalanceChange };
    QvyhShellEntChangeRecord: { cur?: number };
    QvyhShellEntBalanceChangeDetail: DetailParams<'enterpriseAccountChangeId'>;
    QvyhShellEntRiteOffRecord: { cur?: number };
    /**
     * This page and the next pass their params object to the detail request as it is, so a param
     * added here would also reach that request.
     */
    QvyhShellEntWriteOffDetail: { verificationRecordId: string };
    ShellCardOrderDetail: { verificationRecordId: string };
  }
}

/**
 * An entry in `idParams` can be a path into a nested param, such as 'card.userAccountId'. Renaming
 * a param or a field of it means changing the path too, as it is a plain string.
 */
export const routes = lazyScreens(() => import('./screens'), {
  QvyhShellEntMain: {},
  QvyhShellEntCardList: {},
  QvyhShellEntCardListChengdu: {},
  QvyhShellEntRecharge: {},
  QvyhShellEntRechargeRecord: {},
  QvyhShellEntOilTransfer: { idParams: ['oilType', 'cur', 'card.userAccountId'] },
  QvyhShellEntChargeShellCard: {},
  QvyhShellChargeShellCardChengdu: {},
  QvyhShellEntChargeDriverOil: { idParams: ['item.userAccountId'] },
  QvyhShellEntOilTransferRecord: {},
  QvyhShellEntRecordDetail: { idParams: ['userDistributionRecordId'] },
  QvyhShellEntAccountChangeRecord: { idParams: ['driverInfo.userAccountId'] },
  QvyhShellEntAccountDetail: { idParams: ['userAccountChangeId'] },
  QvyhShellEntChangeRecord: {},
  QvyhShellEntBalanceChangeDetail: { idParams: ['enterpriseAccountChangeId'] },
  QvyhShellEntRiteOffRecord: {},
  QvyhShellEntWriteOffDetail: { idParams: ['verificationRecordId'] },
  ShellCardOrderDetail: { idParams: ['verificationRecordId'] },
});
