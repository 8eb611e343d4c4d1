export { AccountCenter } from './AccountCenter';
export { CommonCertiCamera } from './CommonCertiCamera';
export { FeedbackWebPage } from './FeedbackWebPage';
export { QrScanPage } from './QrScanPage';
export { Setting } from './Setting';
export { SettingAboutApp } from './SettingAboutApp';
export { UserCenterTab as CommonUser, UserCenterTab as DriverUser } from './UserCenterTab';
export { UserFeedback } from './UserFeedback';
