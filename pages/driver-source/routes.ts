import { lazyScreen, type NoParams } from '@/app/navigation';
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

const load = () => import('./screens');

export const routes = {
  DriverSourceMain: lazyScreen(load, 'DriverSourceMain'),
  DriverSourceDetail: lazyScreen(load, 'DriverSourceDetail', '货源详情'),
  SubmitCar: lazyScreen(load, 'SubmitCar', '抢单报名'),
  SwitchCompany: lazyScreen(load, 'SwitchCompany'),
};
