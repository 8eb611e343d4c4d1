const { AndroidConfig, withAndroidManifest, withEntitlementsPlist } = require('expo/config-plugins');

const { androidOrientation, schemes } = require('./asks');

const opens = (scheme) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme } }],
});

/** What the toolkit has no option for. */
module.exports = (config) =>
  withEntitlementsPlist(
    withAndroidManifest(config, (android) => {
      const { manifest } = android.modResults;
      manifest.queries = [{ intent: Object.keys(schemes).map(opens) }];
      const activity = AndroidConfig.Manifest.getMainActivityOrThrow(android.modResults);
      activity.$['android:screenOrientation'] = androidOrientation;
      return android;
    }),
    (ios) => {
      // Without a push service nothing needs it, and Apple gives it to paying developers only.
      delete ios.modResults['aps-environment'];
      return ios;
    },
  );
