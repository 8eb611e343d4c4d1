import { lazyScreen, type NoParams } from '@/app/navigation';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    CommonUser: NoParams;
    DriverUser: NoParams;
    Setting: NoParams;
    SettingAboutApp: NoParams;
    AccountCenter: NoParams;
    UserFeedback: NoParams;
    /** "jsz" is a driving licence. The picture comes back as "certiCameraMsg". */
    CommonCertiCamera: { cameraType?: string };
    /** What was scanned comes back as "getScanContent". */
    QrScanPage: NoParams;
    FeedbackWebPage: NoParams;
  }
}

/** The feature's screens come together, with the parts that they share. */
const load = () => import('./screens');

export const routes = {
  CommonUser: lazyScreen(load, 'UserCenterTab'),
  DriverUser: lazyScreen(load, 'UserCenterTab'),
  Setting: lazyScreen(load, 'Setting', '设置'),
  SettingAboutApp: lazyScreen(load, 'SettingAboutApp', '关于'),
  AccountCenter: lazyScreen(load, 'AccountCenter', '账号安全'),
  UserFeedback: lazyScreen(load, 'UserFeedback', '意见反馈'),
  CommonCertiCamera: lazyScreen(load, 'CommonCertiCamera'),
  QrScanPage: lazyScreen(load, 'QrScanPage'),
  FeedbackWebPage: lazyScreen(load, 'FeedbackWebPage', '帮助与反馈'),
};
