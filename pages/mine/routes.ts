import { lazyScreens, type NoParams } from '@/app/navigation';

declare module '@/app/navigation/routes' {
  interface RouteParams {
    CommonUser: NoParams;
    DriverUser: NoParams;
    Setting: NoParams;
    SettingAboutApp: NoParams;
    AccountCenter: NoParams;
    UserFeedback: NoParams;
    /** For `cameraType`, "jsz" means a driving licence. The page sends the photo back in a "certiCameraMsg" event. */
    CommonCertiCamera: { cameraType?: string };
    /** The page sends the scanned text back in a "getScanContent" event. */
    QrScanPage: NoParams;
    FeedbackWebPage: NoParams;
  }
}

export const routes = lazyScreens(() => import('./screens'), {
  CommonUser: {},
  DriverUser: {},
  Setting: { title: '设置' },
  SettingAboutApp: { title: '关于' },
  AccountCenter: { title: '账号安全' },
  UserFeedback: { title: '意见反馈' },
  CommonCertiCamera: {},
  QrScanPage: {},
  FeedbackWebPage: { title: '帮助与反馈' },
});
