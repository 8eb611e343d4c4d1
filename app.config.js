const requirements = require('./native/requirements');

const toCollectedData = (type) => ({
  NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
  NSPrivacyCollectedDataTypeLinked: true,
  NSPrivacyCollectedDataTypeTracking: false,
  NSPrivacyCollectedDataTypePurposes: ['NSPrivacyCollectedDataTypePurposeAppFunctionality'],
});
const toApiReasons = ([api, codes]) => ({
  NSPrivacyAccessedAPIType: `NSPrivacyAccessedAPICategory${api}`,
  NSPrivacyAccessedAPITypeReasons: codes,
});

/**
 * Extends app.json with build settings, most of them from native/requirements.js, which lists everything that the app
 * needs on a phone.
 */
module.exports = ({ config }) => {
  const updateUrl = process.env.EXPO_PUBLIC_UPDATE_ADDRESS;
  return {
    ...config,
    android: {
      ...config.android,
      allowBackup: requirements.androidBackup,
      blockedPermissions: Object.keys(requirements.androidBlockedPermissions),
    },
    ios: {
      ...config.ios,
      infoPlist: {
        ...config.ios.infoPlist,
        ...requirements.iosPermissionTexts,
        LSApplicationQueriesSchemes: Object.keys(requirements.schemes),
      },
      privacyManifests: {
        NSPrivacyTracking: false,
        NSPrivacyTrackingDomains: [],
        NSPrivacyCollectedDataTypes: requirements.iosCollectedData.map(toCollectedData),
        NSPrivacyAccessedAPITypes: Object.entries(requirements.iosApiReasons).map(toApiReasons),
      },
    },
    // An over-the-air update ("hot update") must match the native code, so a build only accepts updates that were
    // published for its native version.
    runtimeVersion: { policy: 'nativeVersion' },
    // The app itself checks for updates, and decides when a new version starts.
    updates: updateUrl
      ? { url: updateUrl, checkAutomatically: 'NEVER', fallbackToCacheTimeout: 0 }
      : { enabled: false },
  };
};
