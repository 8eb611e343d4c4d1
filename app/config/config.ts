import { settings } from './settings';

/**
 * Settings of the build, and values that arrive from the platform when the app starts. Read a field only when you need
 * it, because it may still be empty earlier.
 */
export const config = {
  envApi: settings.versionConfigAddress,
  envActive: settings.environment,
  /** Base URL of the services, with a slash at the end. Empty until `getbaseUrl` has loaded it. */
  host: '',
  /** Append a file's id to get the URL of the file. */
  fileUrl: '',
  wechatObj: {
    scope: 'snsapi_userinfo',
    state: 'wechat_sdk_demo',
    appid: settings.wechatAppId,
  },
  terminalCode: 'qvapp',
  authCode: 'logistics_publisher',
  /** Brands of phones on which some pages leave more space at the top. */
  androidBrand: ['OPPO', 'samsung'],
  tecentTuXiaoChao: settings.feedbackPage, // sic
  OnepassKey: {
    ios: settings.onePassIos,
    android: settings.onePassAndroid,
    androidRelease: settings.onePassAndroidRelease,
  },
};
