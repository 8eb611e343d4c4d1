import type { RouteName } from '@/app/navigation';
import type { PictureName } from '@/images';

import type { TabHomeName } from './routes';

export type Tab = {
  /** Also the route name of the page that the tab shows. */
  name: RouteName;
  title: string;
  /** The tab's icons when it is selected and when it is not. */
  icons: [PictureName, PictureName];
  /** Without a session, a tap opens the login page. */
  needsLogin?: boolean;
  /** The tab shows a red dot while this field of the message store is true. */
  badgeField?: 'isNewDriverSource' | 'isNewEntSource';
};

const tabIcons = {
  home: ['iconHomeCommonBlue', 'iconHomeCommonGray'],
  hall: ['iconWaybillCommonBlue', 'iconWaybillCommonGray'],
  waybills: ['iconOrderTabBlue', 'iconOrderTabGray'],
  ship: ['iconShipBlue', 'iconShipGray'],
  statistics: ['iconStatisticsBlue', 'iconStatisticsGray'],
  trucks: ['iconTruckCommonBlue', 'iconTruckCommonGray'],
  user: ['iconUserCommonBlue', 'iconUserCommonGray'],
} satisfies Record<string, Tab['icons']>;

const createTab = (name: RouteName, title: string, icon: keyof typeof tabIcons, options?: Partial<Tab>): Tab => ({
  name,
  title,
  icons: tabIcons[icon],
  ...options,
});
const userTab = createTab('CommonUser', '我的', 'user');
const loginRequiredOptions = { needsLogin: true };

/** The tabs of every home page, in order. Each tab shows the page whose route has the same name. */
export const tabTable: Record<TabHomeName, Tab[]> = {
  DriverTab: [
    createTab('DriverMain', '首页', 'home'),
    createTab('DriverWayOrder', '运单', 'waybills'),
    createTab('DriverUser', '我的', 'user'),
  ],
  CommonPersonTab: [
    createTab('DriverMain', '首页', 'home'),
    createTab('DriverSourceMain', '货源大厅', 'hall', { ...loginRequiredOptions, badgeField: 'isNewDriverSource' }),
    createTab('DriverWayOrder', '运单', 'waybills', loginRequiredOptions),
    userTab,
  ],
  CommonEnterpriseTab: [createTab('CommonMainEnterprise', '首页', 'home'), userTab],
  GoodsOwnerTab: [createTab('SupplySharingMyPublish', '发货', 'ship'), userTab],
  CarManagerTab: [
    createTab('CarManagerMain', '车辆', 'home'),
    createTab('CarMonitorTab', '查车管车', 'trucks', loginRequiredOptions),
    userTab,
  ],
  SalesmanTab: [
    createTab('TransportContractList', '主页', 'home'),
    createTab('SalesmanTransport', '运输', 'waybills'),
    userTab,
  ],
  CarOwnerTab: [
    createTab('CarOwnerMain', '主页', 'home'),
    createTab('CarOwnerWayOrder', '运单', 'waybills'),
    createTab('CarOwnerUser', '我的', 'user'),
  ],
  SupplySharingTab: [
    createTab('SupplySharingMain', '货源大厅', 'hall', { ...loginRequiredOptions, badgeField: 'isNewEntSource' }),
    createTab('SupplySharingMyPublish', '发货', 'ship'),
    createTab('SupplySharingPublishSourceSummary', '统计', 'statistics', loginRequiredOptions),
    createTab('SupplySharingLiveTransportTab', '运输实况', 'trucks', loginRequiredOptions),
    createTab('SupplySharingSourceWaybillOrder', '运单', 'waybills', loginRequiredOptions),
    userTab,
  ],
  CarDispatchMain: [createTab('DispatchHomeTab', '主页', 'home'), userTab],
};

/**
 * Returns the tabs of a home page. Partner companies have a different home page, which consists only of menu sections.
 */
export function tabsOf(home: TabHomeName, modCode: string): Tab[] {
  if (home !== 'CommonEnterpriseTab' || modCode !== 'businessPlat') return tabTable[home];
  return [createTab('CommonMainEnterpriseYW', '首页', 'home'), userTab];
}
