import { lazyScreens, type NoParams, type RouteName } from '@/app/navigation';
import type { EnumValue } from '@/app/utils';
import type { OilSubCard, Person } from '@/business/oil';

import type { Organisation, OwnOrganisation } from './organisations';

type OrganisationParams = { currentEnterprise: OwnOrganisation };
/** Params for the detail page of a balance change: its id, and its title in the list. */
type BalanceChangeParams = { title: string; userAccountChangeId: string };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    OilPlatFormOrgManageList: NoParams;
    OilPlatFormOrgManageAdd: NoParams;
    OilPlatFormOrgManageRecharge: { orgInfo: Organisation };
    OilPlatFormOrgManagerSet: { orgInfo: Organisation };
    EntOrgAccountList: { item: Organisation };
    EntOrgAccountDetail: BalanceChangeParams;
    DirverMechanismCardManager: OrganisationParams;
    DriverOrgAddOilCrad: OrganisationParams & { routeFrom: RouteName; type: 'driver' };
    DriverOrgAllocator: ({ type: 'add' } & OrganisationParams) | { type: 'edit'; item: OilSubCard };
    DriverOrgTransfer: OrganisationParams & { card?: OilSubCard; routeFrom: RouteName; oilType: 'one' | 'more' };
    DriverOrgSelectCard: OrganisationParams & { cardList?: OilSubCard[] };
    DirverOrgOilManage: OrganisationParams;
    DirverOrgOilManageDetail: { title: string; userDistributionRecordId: string };
    DirverOrgAccountRecord: { cardInfo: OilSubCard };
    DirverOrgSubAccountDetail: BalanceChangeParams;
    DriverOrgAccountList: OrganisationParams;
    DriverOrgAccountDetail: BalanceChangeParams;
    DriverOrgWriteoffList: OrganisationParams;
    DriverOrgWriteoffDetail: { title: string; verificationRecordId: string; status?: EnumValue };
  }
}

declare module '@/app/events' {
  interface DeviceEvents {
    /** Undefined if the card should have no user. */
    setOrgPerson: Person | undefined;
  }
}

// The platform defines these names, including the misspelt ones.
export const routes = lazyScreens(() => import('./screens'), {
  OilPlatFormOrgManageList: {},
  OilPlatFormOrgManageAdd: {},
  OilPlatFormOrgManageRecharge: { idParams: ['orgInfo.organizationId'] },
  OilPlatFormOrgManagerSet: { idParams: ['orgInfo.organizationId'] },
  EntOrgAccountList: { idParams: ['item.organizationId'] },
  EntOrgAccountDetail: { idParams: ['userAccountChangeId'] },
  // Don't add `idParams`. With it, the app would return to the newest open card list, not to the first one. A form that
  // got no reply may be open between these lists, and the user could go back to it and submit it again.
  DirverMechanismCardManager: {},
  DriverOrgAddOilCrad: { idParams: ['currentEnterprise.organizationId'] },
  DriverOrgAllocator: { idParams: ['type', 'item.userAccountId'] },
  DriverOrgTransfer: { idParams: ['oilType', 'currentEnterprise.organizationId', 'card.userAccountId'] },
  DriverOrgSelectCard: {},
  DirverOrgOilManage: {},
  DirverOrgOilManageDetail: { idParams: ['userDistributionRecordId'] },
  DirverOrgAccountRecord: { idParams: ['cardInfo.userAccountId'] },
  DirverOrgSubAccountDetail: { idParams: ['userAccountChangeId'] },
  DriverOrgAccountList: { idParams: ['currentEnterprise.organizationId'] },
  DriverOrgAccountDetail: { idParams: ['userAccountChangeId'] },
  DriverOrgWriteoffList: { idParams: ['currentEnterprise.organizationId'] },
  DriverOrgWriteoffDetail: { idParams: ['verificationRecordId'] },
});
