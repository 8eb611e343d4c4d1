import { getDevServerUrl } from '@/app/host/device/getDevServerUrl';

/** In development, a path leads to the server of the app. Phones need the full URL. */
const toFullUrl = (url: string) => (__DEV__ && url.startsWith('/') ? getDevServerUrl() + url : url);

/**
 * All settings of a release. The bundler only inlines an environment variable where its full name is written, so each
 * variable has its own line. Anyone can read these values in the released app, so don't put secrets here.
 */
export const settings = {
  /**
   * The service that returns the base URL of the platform. By default, browsers call it on the server that served the
   * page.
   */
  versionConfigAddress: toFullUrl(
    process.env.EXPO_PUBLIC_VERSION_CONFIG_ADDRESS ?? '/setting/versionConfig/getVersionConfig',
  ),
  /** The name of the environment. The service at `versionConfigAddress` uses it to choose the base URL. */
  environment: process.env.EXPO_PUBLIC_ENVIRONMENT ?? 'online',
  /**
   * The client type that the app reports to the platform, as `appPlatform` or `clientType`. By default, it is the
   * operating system: "android" or "ios".
   */
  appType: process.env.EXPO_PUBLIC_PLATFORM_CODE ?? '',

  /** The app's id on the WeChat open platform, and the link that WeChat opens to return to the app on iOS. */
  wechatAppId: process.env.EXPO_PUBLIC_WECHAT_APP_ID ?? '',
  wechatUniversalLink: process.env.EXPO_PUBLIC_WECHAT_UNIVERSAL_LINK ?? '',
  /** Keys for the mobile operators' one-click login. */
  onePassKeyIos: process.env.EXPO_PUBLIC_ONE_PASS_IOS ?? '',
  onePassKeyAndroid: process.env.EXPO_PUBLIC_ONE_PASS_ANDROID ?? '',
  onePassKeyAndroidRelease: process.env.EXPO_PUBLIC_ONE_PASS_ANDROID_RELEASE ?? '',
  /** The key for the push service. Unused until the service's SDK is added. */
  pushKey: process.env.EXPO_PUBLIC_PUSH_KEY ?? '',

  /** The server for over-the-air updates ("hot updates"). The two keys have no effect: `hotUpdate` ignores them. */
  updateAddress: process.env.EXPO_PUBLIC_UPDATE_ADDRESS ?? '',
  updateKeyAndroid: process.env.EXPO_PUBLIC_UPDATE_KEY_ANDROID ?? '',
  updateKeyIos: process.env.EXPO_PUBLIC_UPDATE_KEY_IOS ?? '',
  /** The app's page in the App Store, where iPhone users get a new version. */
  appStorePage: process.env.EXPO_PUBLIC_STORE_PAGE ?? '',
  /** The page for downloading the app, shown as a QR code. */
  downloadPage: process.env.EXPO_PUBLIC_DOWNLOAD_PAGE ?? '',

  /**
   * The service that finds places by name or coordinates. Without it, browsers and many phones can't find places. Use
   * https://restapi.amap.com with a key for "Web服务", or another service with the endpoints "/v3/place/text" and
   * "/v3/geocode/regeo".
   */
  placeService: {
    url: toFullUrl(process.env.EXPO_PUBLIC_PLACE_ADDRESS ?? ''),
    key: process.env.EXPO_PUBLIC_PLACE_KEY ?? '',
  },
  mapTiles: {
    /**
     * The URL template of the map tiles, with {z}, {x} and {y}. If it contains a key, the key must be valid for both
     * websites and apps.
     */
    url: process.env.EXPO_PUBLIC_TILE_ADDRESS ?? '',
    /** The datum of the map tiles: "gcj02" or "wgs84". */
    datum: process.env.EXPO_PUBLIC_TILE_DATUM ?? 'gcj02',
    /** Attribution that the tile service requires on the map, such as its name and approval number. */
    attribution: process.env.EXPO_PUBLIC_TILE_CREDIT ?? '',
  },
  /**
   * Web maps that show a route if no map app is installed. `source` is the name by which Baidu's map knows this app.
   */
  webMaps: {
    gaode: process.env.EXPO_PUBLIC_WEB_MAP_GAODE ?? 'https://uri.amap.com',
    baidu: process.env.EXPO_PUBLIC_WEB_MAP_BAIDU ?? 'https://api.map.baidu.com',
    source: process.env.EXPO_PUBLIC_WEB_MAP_SOURCE ?? 'tarnvik',
  },
  /** The host in links with the app's own scheme. */
  linkHost: process.env.EXPO_PUBLIC_LINK_HOST ?? '',

  /** The page for help and feedback, and the number of its article on how to edit a vehicle's insurance. */
  feedbackPage: process.env.EXPO_PUBLIC_FEEDBACK_PAGE ?? '',
  insuranceGuideId: process.env.EXPO_PUBLIC_FEEDBACK_GUIDE ?? '',
  /** The footer of the about page: the operator's website registration, and the copyright notice in two lines. */
  aboutLines: [
    process.env.EXPO_PUBLIC_SITE_REGISTRATION ?? '',
    process.env.EXPO_PUBLIC_RIGHTS_NOTICE ?? 'Copyright © Tarnvik',
    process.env.EXPO_PUBLIC_RIGHTS_NOTICE_END ?? '版权所有 保留一切权利',
  ],
  /** The platform's web console, which users open on a computer. */
  consoleAddress: process.env.EXPO_PUBLIC_CONSOLE_ADDRESS ?? '',
  /**
   * The page for signing contracts: a full URL, or a path on the platform. The app passes the user's session to this
   * page, so it must be on a server that you trust.
   */
  contractPage: process.env.EXPO_PUBLIC_CONTRACT_PAGE ?? '',
  /** The web page that insurance providers link to when they share a customer's application for insurance. */
  insuranceSharePage: process.env.EXPO_PUBLIC_INSURANCE_SHARE_PAGE ?? '',

  /** The id of the WeChat mini-program that shows customers their shipments. Users can send them a link to it. */
  shareMiniProgramId: process.env.EXPO_PUBLIC_SHARE_MINI_PROGRAM ?? '',
  /** The web page for customers who can't open the mini-program. If empty, users can't send the link. */
  sharePage: process.env.EXPO_PUBLIC_SHARE_PAGE ?? '',
  /** The file id of the link's thumbnail. */
  sharePictureId: process.env.EXPO_PUBLIC_SHARE_PICTURE ?? '',
  /** The URL of the sound that announces a new cargo source. If empty, no sound is played. */
  newSourceSoundUrl: process.env.EXPO_PUBLIC_NEW_SOURCE_SOUND ?? '',

  /**
   * The URL of the sample photos that show how to photograph a document. The app replaces "{page}" with the name of the
   * sample, such as "idcard1" for the portrait side of an ID card. The URL must contain a "?", because the app appends
   * further parameters. If empty, the app draws the samples itself.
   */
  certificateExampleUrlTemplate: process.env.EXPO_PUBLIC_CERTIFICATE_EXAMPLES ?? '',

  /** The phone numbers for questions about personal data and about loans. */
  privacyPhone: process.env.EXPO_PUBLIC_PRIVACY_PHONE ?? '',
  loanPhone: process.env.EXPO_PUBLIC_LOAN_PHONE ?? '',
  /** The id of the company that has the regional Shell cards. */
  regionalShellEnterpriseId: process.env.EXPO_PUBLIC_REGIONAL_SHELL_ENTERPRISE ?? '',
  /** The id of the company whose drivers enter the odometer reading with a fuel expense. */
  odometerEnterpriseId: process.env.EXPO_PUBLIC_ODOMETER_ENTERPRISE ?? '4028faae74106e210174431d4b430000',
};
