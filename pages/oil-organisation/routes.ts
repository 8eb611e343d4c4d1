import { lazyScreen, type NoParams, type RouteName } from '@/app/navigation';
import type { Coded, OilSubCard, Person } from '@/common/oil';

import type { Organisation, OwnOrganisation } from './organisations';

type OfOrganisation = { currentEnterprise: OwnOrganisation };
/** The page of one change: its id, and what the list calls it. */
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
    /** Nobody, when the card is to have no user. */
    setOrgPerson: Person | undefined;
  }
}

const load = () => import('./screens');

// The names are fixed by the platform, misspelt ones too.
export const routes = {
  OilPlatFormOrgManageList: lazyScreen(load, 'OilPlatFormOrgManageList'),
  OilPlatFormOrgManageAdd: lazyScreen(load, 'OilPlatFormOrgManageAdd'),
  OilPlatFormOrgManageRecharge: lazyScreen(load, 'OilPlatFormOrgManageRecharge', ['orgInfo.organizationId']),
  OilPlatFormOrgManagerSet: lazyScreen(load, 'OilPlatFormOrgManagerSet', ['orgInfo.organizationId']),
  EntOrgAccountList: lazyScreen(load, 'EntOrgAccountList', ['item.organizationId']),
  EntOrgAccountDetail: lazyScreen(load, 'EntOrgAccountDetail', ['userAccountChangeId']),
  // A list names no thing: who has sent a form from one above another form comes back to the lowest, with neither below it.
  DirverMechanismCardManager: lazyScreen(load, 'DirverMechanismCardManager'),
  DriverOrgAddOilCrad: lazyScreen(load, 'DriverOrgAddOilCrad', ['currentEnterprise.organizationId']),
  DriverOrgAllocator: lazyScreen(load, 'DriverOrgAllocator', ['type', 'item.userAccountId']),
  DriverOrgTransfer: lazyScreen(load, 'DriverOrgTransfer', [
    'oilType',
    'currentEnterprise.organizationId',
    'card.userAccountId',
  ]),
  DriverOrgSelectCard: lazyScreen(load, 'DriverOrgSelectCard'),
  DirverOrgOilManage: lazyScreen(load, 'DirverOrgOilManage'),
  DirverOrgOilManageDetail: lazyScreen(load, 'DirverOrgOilManageDetail', ['userDistributionRecordId']),
  DirverOrgAccountRecord: lazyScreen(load, 'DirverOrgAccountRecord', ['cardInfo.userAccountId']),
  DirverOrgSubAccountDetail: lazyScreen(load, 'DirverOrgSubAccountDetail', ['userAccountChangeId']),
  DriverOrgAccountList: lazyScreen(load, 'DriverOrgAccountList', ['currentEnterprise.organizationId']),
  DriverOrgAccountDetail: lazyScreen(load, 'DriverOrgAccountDetail', ['userAccountChangeId']),
  DriverOrgWriteoffList: lazyScreen(load, 'DriverOrgWriteoffList', ['currentEnterprise.organizationId']),
  DriverOrgWriteoffDetail: lazyScreen(load, 'DriverOrgWriteoffDetail', ['verificationRecordId']),
};
