/**
 * Everything that the app needs on a phone, such as permissions, with the reasons. Both native projects are generated
 * from this table, and `npm test` fails if a package or an option adds anything to them.
 */
module.exports = {
  androidPermissions: {
    ACCESS_COARSE_LOCATION: 'Android offers the user to tell only the region',
    ACCESS_FINE_LOCATION: 'stations nearby, places of loading, watermarks of photos',
    ACCESS_NETWORK_STATE: 'what waits for a network is sent when there is one',
    CAMERA: 'QR codes, papers, photos of loading and unloading',
    INTERNET: 'the platform',
    MODIFY_AUDIO_SETTINGS: 'after a recording, sound comes from the loudspeaker again',
    'READ_EXTERNAL_STORAGE up to API 32': 'comes with WRITE_EXTERNAL_STORAGE',
    RECORD_AUDIO: 'spoken feedback, films with sound',
    'WRITE_EXTERNAL_STORAGE up to API 32': 'saving pictures; newer systems ask for nothing',
  },
  /** Permissions that packages add, but that nothing in the app needs. They are removed. */
  androidBlockedPermissions: {
    ACCESS_WIFI_STATE: 'the name of a wireless network is of no use',
    POST_NOTIFICATIONS: 'nothing notifies before the SDK of a push service is added; it needs this one',
    READ_MEDIA_VISUAL_USER_SELECTED: 'pictures are chosen in the picker of the system, which asks for nothing',
    RECEIVE_BOOT_COMPLETED: 'no notification is planned ahead',
    SYSTEM_ALERT_WINDOW: 'debug builds have it on their own, for the messages of the toolkit',
    VIBRATE: 'nothing vibrates',
  },
  /**
   * The texts that iOS shows when it asks the user for a permission. On Android, the app itself shows them, and therefore
   * imports this file.
   */
  iosPermissionTexts: {
    NSCameraUsageDescription: '用于扫描二维码、拍摄证件和装卸货照片',
    NSLocationWhenInUseUsageDescription: '用于显示附近的加油站、装卸货地点和水印照片的位置',
    NSMicrophoneUsageDescription: '用于录制视频和语音反馈',
    // The app never asks for this permission, but expo-location could, so the App Store requires a description.
    NSMotionUsageDescription: '本应用不使用运动与健身数据',
    NSPhotoLibraryAddUsageDescription: '用于保存二维码和照片',
    NSPhotoLibraryUsageDescription: '用于选择证件、单据和头像照片',
  },

  /**
   * URL schemes that the app opens in other apps. If a scheme is not listed here, phones report that its app is
   * missing.
   */
  schemes: {
    tel: 'call keys',
    mailto: 'mail addresses in texts of the platform',
    https: 'the browser',
    androidamap: 'the way to a place, on Android',
    iosamap: 'the same on iOS',
    baidumap: 'the same in the other map app',
    weixin: 'login, payment and sharing by WeChat',
  },

  /**
   * The orientation in which the app starts. For signing a contract, the app itself switches to landscape, so iOS has
   * to allow all orientations.
   */
  androidOrientation: 'portrait',
  /** Backups are off, so that Android doesn't copy the user's photos and documents to the cloud. */
  androidBackup: false,

  /**
   * The data that the app collects, as shown to users in the App Store. All of it is used only for the app's own
   * functions, and is linked to the user.
   */
  iosCollectedData: [
    'Name',
    'PhoneNumber',
    'PhysicalAddress',
    'PreciseLocation',
    'PhotosorVideos', // sic
    'AudioData',
    'PaymentInfo',
    'OtherFinancialInfo',
    'UserID',
    'DeviceID',
    'OtherUserContent',
  ],
  /**
   * The iOS APIs for which the App Store requires a reason, with Apple's codes for the reasons. Packages list the codes
   * that they need in `PrivacyInfo.xcprivacy`.
   */
  iosApiReasons: {
    DiskSpace: ['85F4.1', 'E174.1'],
    FileTimestamp: ['0A2A.1', '3B52.1', 'C617.1'],
    SystemBootTime: ['35F9.1'],
    UserDefaults: ['CA92.1'],
  },
};
