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
  news?: 'isNewDriverSource' | 'isNewEntSource';
};

const icons = {
  home: ['iconHomeCommonBlue', 'iconHomeCommonGray'],
  hall: ['iconWaybillCommonBlue', 'iconWaybillCommonGray'],
  waybills: ['iconOrderTabBlue', 'iconOrderTabGray'],
  ship: ['iconShipBlue', 'iconShipGray'],
  statistics: ['iconStatisticsBlue', 'iconStatisticsGray'],
  trucks: ['iconTruckCommonBlue', 'iconTruckCommonGray'],
  user: ['iconUserCommonBlue', 'iconUserCommonGray'],
} satisfies Record<string, Tab['icons']>;

const tab = (name: RouteName, title: string, icon: keyof typeof icons, more?: Partial<Tab>): Tab => ({
  name,
  title,
  icons: icons[icon],
  ...more,
});
const mine = tab('CommonUser', '我的', 'user');
const gated = { needsLogin: true };

/** The tabs of every home page, in order. Each tab shows the page whose route has the same name. */
export const tabTable: Record<TabHomeName, Tab[]> = {
  DriverTab: [
    tab('DriverMain', '首页', 'home'),
    tab('DriverWayOrder', '运单', 'waybills'),
    tab('DriverUser', '我的', 'user'),
  ],
  CommonPersonTab: [
    tab('DriverMain', '首页', 'home'),
    tab('DriverSourceMain', '货源大厅', 'hall', { ...gated, news: 'isNewDriverSource' }),
    tab('DriverWayOrder', '运单', 'waybills', gated),
    mine,
  ],
  CommonEnterpriseTab: [tab('CommonMainEnterprise', '首页', 'home'), mine],
  GoodsOwnerTab: [tab('SupplySharingMyPublish', '发货', 'ship'), mine],
  CarManagerTab: [tab('CarManagerMain', '车辆', 'home'), tab('CarMonitorTab', '查车管车', 'trucks', gated), mine],
  SalesmanTab: [tab('TransportContractList', '主页', 'home'), tab('SalesmanTransport', '运输', 'waybills'), mine],
  CarOwnerTab: [
    tab('CarOwnerMain', '主页', 'home'),
    tab('CarOwnerWayOrder', '运单', 'waybills'),
    tab('CarOwnerUser', '我的', 'user'),
  ],
  SupplySharingTab: [
    tab('SupplySharingMain', '货源大厅', 'hall', { ...gated, news: 'isNewEntSource' }),
    tab('SupplySharingMyPublish', '发货', 'ship'),
    tab('SupplySharingPublishSourceSummary', '统计', 'statistics', gated),
    tab('SupplySharingLiveTransportTab', '运输实况', 'trucks', gated),
    tab('SupplySharingSourceWaybillOrder', '运单', 'waybills', gated),
    mine,
  ],
  CarDispatchMain: [tab('DispatchHomeTab', '主页', 'home'), mine],
};

/**
 * Returns the tabs of a home page. Partner companies have a different home page, which consists only of menu sections.
 */
export function tabsOf(home: TabHomeName, modCode: string): Tab[] {
  if (home !== 'CommonEnterpriseTab' || modCode !== 'businessPlat') return tabTable[home];
  return [tab('CommonMainEnterpriseYW', '首页', 'home'), mine];
}
