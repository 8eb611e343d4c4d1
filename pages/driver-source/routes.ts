import { lazyScreens, type NoParams } from '@/app/navigation';
import type { Enterprise } from '@/app/stores';
import type { SourceRecord } from '@/business/source';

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

export const routes = lazyScreens(() => import('./screens'), {
  DriverSourceMain: {},
  DriverSourceDetail: { title: '货源详情', about: ['id'] },
  SubmitCar: { title: '抢单报名', about: ['itemSource.id'] },
  SwitchCompany: {},
});
