import { lazyScreens, type NoParams, type RouteName } from '@/app/navigation';
import type { Coded, OilSubCard, Person } from '@/business/oil';

import type { Organisation, OwnOrganisation } from './organisations';

type OfOrganisation = { currentEnterprise: OwnOrganisation };
/** Params for the detail page of a balance change: its id, and its title in the list. */
type OneChange = { title: string; userAccountChangeId: string };

declare module '@/app/navigation/routes' {
  interface RouteParams {
    OilPlatFormOrgManageList: NoParams;
    OilPlatFormOrgManageAdd: NoParams;
    OilPlatFormOrgManageRecharge: { orgInfo: Organisation };
    OilPlatFormOrgManagerSet: { orgInfo: Organisation };
    EntOrgAccountList: { item: Organisation };
    EntOrgAccountDetail: OneChange;
    DirverMechanismCardManager: OfOrganisation;
    DriverOrgAddOilCrad: OfOrganisation & { routeFrom: RouteName; type: 'driver' };
    DriverOrgAllocator: ({ type: 'add' } & OfOrganisation) | { type: 'edit'; item: OilSubCard };
    DriverOrgTransfer: OfOrganisation & { card?: OilSubCard; routeFrom: RouteName; oilType: 'one' | 'more' };
    DriverOrgSelectCard: OfOrganisation & { cardList?: OilSubCard[] };
    DirverOrgOilManage: OfOrganisation;
    DirverOrgOilManageDetail: { title: string; userDistributionRecordId: string };
    DirverOrgAccountRecord: { cardInfo: OilSubCard };
    DirverOrgSubAccountDetail: OneChange;
    DriverOrgAccountList: OfOrganisation;
    DriverOrgAccountDetail: OneChange;
    DriverOrgWriteoffList: OfOrganisation;
    DriverOrgWriteoffDetail: { title: string; verificationRecordId: string; status?: Coded };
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
  OilPlatFormOrgManageRecharge: { about: ['orgInfo.organizationId'] },
  OilPlatFormOrgManagerSet: { about: ['orgInfo.organizationId'] },
  EntOrgAccountList: { about: ['item.organizationId'] },
  EntOrgAccountDetail: { about: ['userAccountChangeId'] },
  // Don't add `about`. With it, the app would return to the newest open card list, not to the first one. A form that
  // got no reply may be open between these lists, and the user could go back to it and submit it again.
  DirverMechanismCardManager: {},
  DriverOrgAddOilCrad: { about: ['currentEnterprise.organizationId'] },
  DriverOrgAllocator: { about: ['type', 'item.userAccountId'] },
  DriverOrgTransfer: { about: ['oilType', 'currentEnterprise.organizationId', 'card.userAccountId'] },
  DriverOrgSelectCard: {},
  DirverOrgOilManage: {},
  DirverOrgOilManageDetail: { about: ['userDistributionRecordId'] },
  DirverOrgAccountRecord: { about: ['cardInfo.userAccountId'] },
  DirverOrgSubAccountDetail: { about: ['userAccountChangeId'] },
  DriverOrgAccountList: { about: ['currentEnterprise.organizationId'] },
  DriverOrgAccountDetail: { about: ['userAccountChangeId'] },
  DriverOrgWriteoffList: { about: ['currentEnterprise.organizationId'] },
  DriverOrgWriteoffDetail: { about: ['verificationRecordId'] },
});
