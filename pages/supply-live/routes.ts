import { lazyScreens } from '@/app/navigation';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** A tab. If the page is opened from elsewhere, it has a back button and can initially show a single source. */
    SupplySharingLiveTransportTab: { isTab?: boolean; orderSourceId?: string };
    SupplySharingSourceTransportTrajectory: { carNo: string; transportId?: string; enterpriseId?: string };
    SupplySharingMapViewLine: { transportId: string };
    SupplySharingSourceTransportMapSearch: NoParams;
    CarVrplayer: { carNo?: string; deviceInfo?: object };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  SupplySharingLiveTransportTab: {},
  SupplySharingSourceTransportTrajectory: { idParams: ['carNo', 'transportId'] },
  SupplySharingMapViewLine: { idParams: ['transportId'] },
  SupplySharingSourceTransportMapSearch: {},
  CarVrplayer: { idParams: ['carNo'] },
});
