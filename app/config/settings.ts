import { computer } from '@/app/host/device/computer';

/** A server beside the one of the scripts, as a phone in the same network finds it. */
const reachable = (address: string) => (__DEV__ ? address.replace('//localhost:', `//${computer()}:`) : address);

/**
 * Every setting of a release. The bundler puts a variable's value in only where its whole name stands, hence one line
 * each. All of them can be read from the finished app: no secret that matters belongs here.
 */
export const settings = {
  /** Service that tells the base address of the platform; without it a browser asks the server of the page. */
  versionConfigAddress: reachable(
    process.env.EXPO_PUBLIC_VERSION_CONFIG_ADDRESS ?? '/setting/versionConfig/getVersionConfig',
  ),
  /** Name of the environment, by which that service chooses the address. */
  environment: process.env.EXPO_PUBLIC_ENVIRONMENT ?? 'online',
  /** Code by which the platform knows this kind of app; "android" or "ios" when empty. */
  platformCode: process.env.EXPO_PUBLIC_PLATFORM_CODE ?? '',

  /** Id of the app at the WeChat open platform, and the link by which WeChat comes back to the app on iOS. */
  wechatAppId: process.env.EXPO_PUBLIC_WECHAT_APP_ID ?? '',
  wechatUniversalLink: process.env.EXPO_PUBLIC_WECHAT_UNIVERSAL_LINK ?? '',
  /** Keys of the carriers' one-click login. */
  onePassIos: process.env.EXPO_PUBLIC_ONE_PASS_IOS ?? '',
  onePassAndroid: process.env.EXPO_PUBLIC_ONE_PASS_ANDROID ?? '',
  onePassAndroidRelease: process.env.EXPO_PUBLIC_ONE_PASS_ANDROID_RELEASE ?? '',
  /** Key of the push service. */
  pushKey: process.env.EXPO_PUBLIC_PUSH_KEY ?? '',

  /** Server of the updates between store versions, and the app's key there for each system. */
  updateAddress: process.env.EXPO_PUBLIC_UPDATE_ADDRESS ?? '',
  updateKeyAndroid: process.env.EXPO_PUBLIC_UPDATE_KEY_ANDROID ?? '',
  updateKeyIos: process.env.EXPO_PUBLIC_UPDATE_KEY_IOS ?? '',
  /** The app's page in the App Store, where a new version is fetched on iOS. */
  storePage: process.env.EXPO_PUBLIC_STORE_PAGE ?? '',
  /** Page to download the app from, shown as a QR code. */
  downloadPage: process.env.EXPO_PUBLIC_DOWNLOAD_PAGE ?? '',

  /**
   * Service that finds places by name and by position: https://restapi.amap.com with a key for "Web服务", or one that
   * answers "/v3/place/text" and "/v3/geocode/regeo" below its address as that does. Browsers and many phones know no
   * places without.
   */
  placeService: {
    address: reachable(process.env.EXPO_PUBLIC_PLACE_ADDRESS ?? ''),
    key: process.env.EXPO_PUBLIC_PLACE_KEY ?? '',
  },
  /**
   * Pictures of the map, with {z}, {x} and {y}, and their datum, "gcj02" or "wgs84". A key in the address has to serve
   * apps as well as web sites: phones ask for the pictures without naming a site.
   */
  mapTiles: {
    address: process.env.EXPO_PUBLIC_TILE_ADDRESS ?? '',
    datum: process.env.EXPO_PUBLIC_TILE_DATUM ?? 'gcj02',
    /** What the service of the pictures wants to be read on the map, such as its name and approval number. */
    credit: process.env.EXPO_PUBLIC_TILE_CREDIT ?? '',
  },
  /** Web maps that show a route where no map app is installed, and our name for the second of them. */
  webMaps: {
    gaode: process.env.EXPO_PUBLIC_WEB_MAP_GAODE ?? 'https://uri.amap.com',
    baidu: process.env.EXPO_PUBLIC_WEB_MAP_BAIDU ?? 'https://api.map.baidu.com',
    source: process.env.EXPO_PUBLIC_WEB_MAP_SOURCE ?? 'tarnvik',
  },
  /** Host in links of the app's own scheme. */
  linkHost: process.env.EXPO_PUBLIC_LINK_HOST ?? '',

  /** Page for feedback, and the number of the operating guide there. */
  feedbackPage: process.env.EXPO_PUBLIC_FEEDBACK_PAGE ?? '',
  feedbackGuide: process.env.EXPO_PUBLIC_FEEDBACK_GUIDE ?? '',
  /** Foot of the about page: the operator's site registration, and its notice of rights in two lines. */
  aboutLines: [
    process.env.EXPO_PUBLIC_SITE_REGISTRATION ?? '',
    process.env.EXPO_PUBLIC_RIGHTS_NOTICE ?? 'Copyright © Tarnvik',
    process.env.EXPO_PUBLIC_RIGHTS_NOTICE_END ?? '版权所有 保留一切权利',
  ],
  /** Console of the platform for computers. */
  consoleAddress: process.env.EXPO_PUBLIC_CONSOLE_ADDRESS ?? '',
  /** Page on which contracts are signed, or its path at the platform; the session is given to its origin only. */
  contractPage: process.env.EXPO_PUBLIC_CONTRACT_PAGE ?? '',
  /** Page by which an insurance application is shared. */
  insuranceSharePage: process.env.EXPO_PUBLIC_INSURANCE_SHARE_PAGE ?? '',

  /** What a shared cargo source shows: mini-program, page for those without it, thumbnail. */
  shareMiniProgram: process.env.EXPO_PUBLIC_SHARE_MINI_PROGRAM ?? '',
  sharePage: process.env.EXPO_PUBLIC_SHARE_PAGE ?? '',
  sharePicture: process.env.EXPO_PUBLIC_SHARE_PICTURE ?? '',
  /** Sound for a new cargo source. */
  newSourceSound: process.env.EXPO_PUBLIC_NEW_SOURCE_SOUND ?? '',

  /** Photos that show how each page of a certificate is to be taken, "{page}" for its name; the app draws them without. */
  certificateExamples: process.env.EXPO_PUBLIC_CERTIFICATE_EXAMPLES ?? '',

  /** Telephone numbers: questions about personal information, and the loan service. */
  privacyPhone: process.env.EXPO_PUBLIC_PRIVACY_PHONE ?? '',
  loanPhone: process.env.EXPO_PUBLIC_LOAN_PHONE ?? '',
  /** Enterprise that has the regional Shell cards. */
  regionalShellEnterprise: process.env.EXPO_PUBLIC_REGIONAL_SHELL_ENTERPRISE ?? '',
  /** Enterprise whose drivers give the odometer with an oil expense. */
  odometerEnterprise: process.env.EXPO_PUBLIC_ODOMETER_ENTERPRISE ?? '4028faae74106e210174431d4b430000',
};
