/**
 * What the app asks of a phone, and why. Both native projects are written from this table, and `npm test` fails when a
 * package or an option adds anything to them.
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
  /** Permissions that packages bring along and nothing here needs: they are taken out. */
  androidBlocked: {
    ACCESS_WIFI_STATE: 'the name of a wireless network is of no use',
    POST_NOTIFICATIONS: 'nothing notifies before the SDK of a push service is added; it needs this one',
    READ_MEDIA_VISUAL_USER_SELECTED: 'pictures are chosen in the picker of the system, which asks for nothing',
    RECEIVE_BOOT_COMPLETED: 'no notification is planned ahead',
    SYSTEM_ALERT_WINDOW: 'debug builds have it on their own, for the messages of the toolkit',
    VIBRATE: 'nothing vibrates',
  },
  /** What iOS tells the user when it asks him. */
  iosTexts: {
    NSCameraUsageDescription: '用于扫描二维码、拍摄证件和装卸货照片',
    NSLocationWhenInUseUsageDescription: '用于显示附近的加油站、装卸货地点和水印照片的位置',
    NSMicrophoneUsageDescription: '用于录制视频和语音反馈',
    // Nobody is asked for it; but expo-location could, and then the App Store wants a text.
    NSMotionUsageDescription: '本应用不使用运动与健身数据',
    NSPhotoLibraryAddUsageDescription: '用于保存二维码和照片',
    NSPhotoLibraryUsageDescription: '用于选择证件、单据和头像照片',
  },

  /** Addresses that other apps open. A phone denies that there is such an app unless its scheme stands here. */
  schemes: {
    tel: 'call keys',
    mailto: 'mail addresses in texts of the platform',
    https: 'the browser',
    androidamap: 'the way to a place, on Android',
    iosamap: 'the same on iOS',
    baidumap: 'the same in the other map app',
    weixin: 'login, payment and sharing by WeChat',
  },

  /** How the app starts; it turns to landscape by itself where a contract is signed, so iOS has to allow all sides. */
  androidOrientation: 'portrait',
  /** Photos and papers of a user stay on his phone. */
  androidBackup: false,

  /** What the App Store tells its users: all of it serves the app alone, and belongs to a known user. */
  iosCollects: [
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
  /** Functions of iOS for whose use the App Store wants a reason by its own codes; the packages name theirs. */
  iosReasons: {
    DiskSpace: ['85F4.1', 'E174.1'],
    FileTimestamp: ['0A2A.1', '3B52.1', 'C617.1'],
    SystemBootTime: ['35F9.1'],
    UserDefaults: ['CA92.1'],
  },
};
