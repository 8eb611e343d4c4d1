import { lazyScreen, type NoParams } from '@/app/navigation';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** `cur` 1 starts with the to-dos. */
    MessageCenter: { cur?: number };
    MessageCenterList: { groupCode: string };
    ToDoCenterList: { groupCode: string };
    ToDoCenterProblemList: NoParams;
    ToDoCenterProblemDetail: { id: string };
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  MessageCenter: lazyScreen(load, 'MessageCenter', '消息中心'),
  MessageCenterList: lazyScreen(load, 'MessageCenterList'),
  ToDoCenterList: lazyScreen(load, 'ToDoCenterList'),
  ToDoCenterProblemList: lazyScreen(load, 'ToDoCenterProblemList'),
  ToDoCenterProblemDetail: lazyScreen(load, 'ToDoCenterProblemDetail', '异常详情', ['id']),
};
