import { lazyScreen, type NoParams } from '@/app/navigation';
import type { Enterprise } from '@/app/stores';
import type { SourceRecord } from '@/common/source';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** `isTab` comes from the home that shows it. */
    DriverSourceMain: { isTab?: boolean };
    /** A message knows the id alone. */
    DriverSourceDetail: { id?: string; item?: SourceRecord };
    SubmitCar: { itemSource: SourceRecord; startAddress: string; endAddress: string };
    SwitchCompany: NoParams;
  }
}

declare module '@/app/events' {
  interface DeviceEvents {
    /** The enterprise whose sources are wanted; nothing when only the list is old. */
    refrashDriverSourceList: Enterprise | undefined;
  }
}

const load = () => import('./screens');

export const routes = {
  DriverSourceMain: lazyScreen(load, 'DriverSourceMain'),
  DriverSourceDetail: lazyScreen(load, 'DriverSourceDetail', '货源详情', ['id']),
  SubmitCar: lazyScreen(load, 'SubmitCar', '抢单报名', ['itemSource.id']),
  SwitchCompany: lazyScreen(load, 'SwitchCompany'),
};
