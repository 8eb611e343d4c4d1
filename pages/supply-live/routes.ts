import { lazyScreen } from '@/app/navigation';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** A tab; opened from elsewhere it has a way back, and may begin with one source. */
    SupplySharingLiveTransportTab: { isTab?: boolean; orderSourceId?: string };
    SupplySharingSourceTransportTrajectory: { carNo: string; transportId?: string; enterpriseId?: string };
    SupplySharingMapViewLine: { transportId: string };
    SupplySharingSourceTransportMapSearch: NoParams;
    CarVrplayer: { carNo?: string; deviceInfo?: object };
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  SupplySharingLiveTransportTab: lazyScreen(load, 'SupplySharingLiveTransportTab'),
  SupplySharingSourceTransportTrajectory: lazyScreen(load, 'SupplySharingSourceTransportTrajectory', [
    'carNo',
    'transportId',
  ]),
  SupplySharingMapViewLine: lazyScreen(load, 'SupplySharingMapViewLine', ['transportId']),
  SupplySharingSourceTransportMapSearch: lazyScreen(load, 'SupplySharingSourceTransportMapSearch'),
  CarVrplayer: lazyScreen(load, 'CarVrplayer', ['carNo']),
};
