import { lazyScreens, type NoParams } from '@/app/navigation';
import type { Enterprise } from '@/app/stores';
import type { SourceRecord } from '@/business/source';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** `isTab` is set by the home page that shows the hall as a tab. */
    DriverSourceMain: { isTab?: boolean };
    /** If the page is opened from a message, only `id` is set. */
    DriverSourceDetail: { id?: string; item?: SourceRecord };
    SubmitCar: { itemSource: SourceRecord; startAddress: string; endAddress: string };
    SwitchCompany: NoParams;
  }
}

declare module '@/app/events' {
  interface DeviceEvents {
    /** The company whose sources the driver wants to see, or undefined if the list only has to reload. */
    refrashDriverSourceList: Enterprise | undefined;
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  DriverSourceMain: {},
  DriverSourceDetail: { title: '货源详情', idParams: ['id'] },
  SubmitCar: { title: '抢单报名', idParams: ['itemSource.id'] },
  SwitchCompany: {},
});
