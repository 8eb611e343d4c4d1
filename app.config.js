/** What a build's settings change of app.json. */
module.exports = ({ config }) => {
  const url = process.env.EXPO_PUBLIC_UPDATE_ADDRESS;
  return {
    ...config,
    runtimeVersion: { policy: 'appVersion' },
    // The app asks for updates itself, and decides when a new one starts.
    updates: url ? { url, checkAutomatically: 'NEVER', fallbackToCacheTimeout: 0 } : { enabled: false },
  };
};
