/**
 * Everything that the app needs on a phone, such as permissions, with the reasons. Both native projects are generated
 * from this table, and `npm test` fails if a package or an option adds anything to them.
 */
module.exports = {
  androidPermissions: {
    ACCESS_COARSE_LOCATION: 'users can choose to share only their approximate location',
    ACCESS_FINE_LOCATION: 'showing nearby stations and loading places, and the location in photo watermarks',
    ACCESS_NETWORK_STATE: 'detecting that the network is back, to upload waiting photos',
    CAMERA: 'scanning QR codes, and taking photos of documents and of loading and unloading',
    INTERNET: 'sending requests to the platform',
    MODIFY_AUDIO_SETTINGS: 'switching sound back to the loudspeaker after a recording',
    'READ_EXTERNAL_STORAGE up to API 32': 'Android grants it together with WRITE_EXTERNAL_STORAGE',
    RECORD_AUDIO: 'recording voice feedback, and videos with sound',
    'WRITE_EXTERNAL_STORAGE up to API 32': 'saving pictures; newer versions of Android need no permission for this',
  },
  /** Permissions that packages add, but that nothing in the app needs. They are removed. */
  androidBlockedPermissions: {
    ACCESS_WIFI_STATE: 'the app does not use the name of the Wi-Fi network',
    POST_NOTIFICATIONS: 'the app shows no notifications; a push service would need this permission',
    READ_MEDIA_VISUAL_USER_SELECTED: "users select pictures in the system's photo picker, which needs no permission",
    RECEIVE_BOOT_COMPLETED: 'the app schedules no notifications',
    SYSTEM_ALERT_WINDOW: "only React Native's error messages need it; debug builds add it themselves",
    VIBRATE: 'the app never makes the phone vibrate',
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
    tel: 'buttons that call a phone number',
    mailto: 'email addresses in texts from the platform',
    https: 'links that open in the browser',
    androidamap: 'directions in a map app, on Android',
    iosamap: 'directions in the same map app, on iOS',
    baidumap: 'directions in another map app',
    weixin: 'login, payment and sharing with WeChat',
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
