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
  OilPlatFormOrgManageRecharge: lazyScreen(load, 'OilPlatFormOrgManageRecharge'),
  OilPlatFormOrgManagerSet: lazyScreen(load, 'OilPlatFormOrgManagerSet'),
  EntOrgAccountList: lazyScreen(load, 'EntOrgAccountList'),
  EntOrgAccountDetail: lazyScreen(load, 'EntOrgAccountDetail'),
  DirverMechanismCardManager: lazyScreen(load, 'DirverMechanismCardManager'),
  DriverOrgAddOilCrad: lazyScreen(load, 'DriverOrgAddOilCrad'),
  DriverOrgAllocator: lazyScreen(load, 'DriverOrgAllocator'),
  DriverOrgTransfer: lazyScreen(load, 'DriverOrgTransfer'),
  DriverOrgSelectCard: lazyScreen(load, 'DriverOrgSelectCard'),
  DirverOrgOilManage: lazyScreen(load, 'DirverOrgOilManage'),
  DirverOrgOilManageDetail: lazyScreen(load, 'DirverOrgOilManageDetail'),
  DirverOrgAccountRecord: lazyScreen(load, 'DirverOrgAccountRecord'),
  DirverOrgSubAccountDetail: lazyScreen(load, 'DirverOrgSubAccountDetail'),
  DriverOrgAccountList: lazyScreen(load, 'DriverOrgAccountList'),
  DriverOrgAccountDetail: lazyScreen(load, 'DriverOrgAccountDetail'),
  DriverOrgWriteoffList: lazyScreen(load, 'DriverOrgWriteoffList'),
  DriverOrgWriteoffDetail: lazyScreen(load, 'DriverOrgWriteoffDetail'),
};
