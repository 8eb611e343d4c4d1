const requirements = require('./native/requirements');

const collected = (type) => ({
  NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
  NSPrivacyCollectedDataTypeLinked: true,
  NSPrivacyCollectedDataTypeTracking: false,
  NSPrivacyCollectedDataTypePurposes: ['NSPrivacyCollectedDataTypePurposeAppFunctionality'],
});
const reasons = ([api, codes]) => ({
  NSPrivacyAccessedAPIType: `NSPrivacyAccessedAPICategory${api}`,
  NSPrivacyAccessedAPITypeReasons: codes,
});

/** What app.json does not say itself: what the app asks of a phone, and the settings of a build. */
module.exports = ({ config }) => {
  const url = process.env.EXPO_PUBLIC_UPDATE_ADDRESS;
  return {
    ...config,
    android: {
      ...config.android,
      allowBackup: requirements.androidBackup,
      blockedPermissions: Object.keys(requirements.androidBlocked),
    },
    ios: {
      ...config.ios,
      infoPlist: {
        ...config.ios.infoPlist,
        ...requirements.iosTexts,
        LSApplicationQueriesSchemes: Object.keys(requirements.schemes),
      },
      privacyManifests: {
        NSPrivacyTracking: false,
        NSPrivacyTrackingDomains: [],
        NSPrivacyCollectedDataTypes: requirements.iosCollects.map(collected),
        NSPrivacyAccessedAPITypes: Object.entries(requirements.iosReasons).map(reasons),
      },
    },
    // A hot update has to fit the native code, so a build only takes those that were published for it.
    runtimeVersion: { policy: 'nativeVersion' },
    // The app asks for updates itself, and decides when a new one starts.
    updates: url ? { url, checkAutomatically: 'NEVER', fallbackToCacheTimeout: 0 } : { enabled: false },
  };
};
