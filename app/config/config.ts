import { settings } from './settings';

/** What the build sets and what the platform tells at the start; read a field when it is needed. */
export const config = {
  envApi: settings.versionConfigAddress,
  envActive: settings.environment,
  /** Base address of the services, with a slash at its end; empty until `getbaseUrl` has it. */
  host: '',
  /** A file's id put after it gives the file's address. */
  fileUrl: '',
  wechatObj: {
    scope: 'snsapi_userinfo',
    state: 'wechat_sdk_demo',
    appid: settings.wechatAppId,
  },
  terminalCode: 'qvapp',
  authCode: 'logistics_publisher',
  /** Phones on which some screens leave more room at the top. */
  androidBrand: ['OPPO', 'samsung'],
  tecentTuXiaoChao: settings.feedbackPage, // sic
  OnepassKey: {
    ios: settings.onePassIos,
    android: settings.onePassAndroid,
    androidRelease: settings.onePassAndroidRelease,
  },
};
