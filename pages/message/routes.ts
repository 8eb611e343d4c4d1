/*
 * Registers the message screens and adds the types of their parameters to the app-wide
 * `RouteParams`. Names must match in both places. The screens are imported inside a function, so
 * loading this module doesn't load them.
 */
import { lazyScreens, type NoParams } from '@/app/navigation';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    /** If `cur` is 1, the page opens on the to-do tab. */
    MessageCenter: { cur?: number };
    MessageCenterList: { groupCode: string };
    ToDoCenterList: { groupCode: string };
    ToDoCenterProblemList: NoParams;
    ToDoCenterProblemDetail: { id: string };
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  MessageCenter: { title: '消息中心' },
  MessageCenterList: {},
  ToDoCenterList: {},
  ToDoCenterProblemList: {},
  ToDoCenterProblemDetail: { title: '异常详情', idParams: ['id'] },
});
