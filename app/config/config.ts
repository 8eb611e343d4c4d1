import { settings } from './settings';

/**
 * Build settings, and values that the platform sends when the app starts. Read each field only at the moment you use
 * it: earlier, it may still be empty.
 */
export const config = {
  envApi: settings.versionConfigAddress,
  envActive: settings.environment,
  /** Base URL of the services, with a trailing slash. Empty until `getbaseUrl` has loaded it. */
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
  /** Phone brands for which some pages leave more space at the top. */
  androidBrand: ['OPPO', 'samsung'],
  tecentTuXiaoChao: settings.feedbackPage, // sic
  OnepassKey: {
    ios: settings.onePassKeyIos,
    android: settings.onePassKeyAndroid,
    androidRelease: settings.onePassKeyAndroidRelease,
  },
};
