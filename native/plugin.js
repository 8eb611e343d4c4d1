const {
  AndroidConfig,
  CodeGenerator,
  withAndroidManifest,
  withAndroidStyles,
  withEntitlementsPlist,
  withGradleProperties,
  withMainActivity,
} = require('expo/config-plugins');

const { androidOrientation, schemes } = require('./requirements');

const toViewIntent = (scheme) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme } }],
});

/** Options that Expo's templates set to other values, or not at all. */
const gradleProperties = {
  // Off until a release build has been tested on a phone: minifying renames the classes by which
  // app/host/device/picker.tsx recognises a denied permission.
  'android.enableMinifyInReleaseBuilds': 'false',
  // Android 9. On phones with an older version, maps, charts and documents would stay blank, because the preinstalled
  // web view is too old.
  'android.minSdkVersion': '28',
  // Drivers download the app as a single file, over mobile data. Without this option, its libraries would be
  // uncompressed.
  'expo.useLegacyPackaging': 'true',
};
const themeItems = {
  // Some phones darken all apps automatically. A pay code would then be white on black, which no scanner can read.
  'android:forceDarkAllowed': 'false',
  // Android 15 and 16 measure text differently from React Native, which then drops the last word.
  'android:useBoundsForWidth': 'false',
};
/**
 * Configuration changes for which Android must not recreate the window, because everything typed in it would be lost.
 * `navigation` changes when the user connects a keyboard or a scanner.
 */
const handledChanges = ['fontScale', 'layoutDirection', 'locale', 'navigation'];

/**
 * On Android 12 and 13, removes the listener that expo-splash-screen sets. With this listener, the app takes over the
 * splash screen from the system, and may crash if the user leaves the app at that moment.
 */
const splashListenerRemovalCode =
  '    if (Build.VERSION.SDK_INT in 31..33) splashScreen.clearOnExitAnimationListener()';

/**
 * Registers the font that the user has selected on the phone, under the name that app/theme uses for it. Without this
 * line, text with the weights 500 and 600 would be as thin as normal text.
 */
const fontRegistrationCode =
  '    ReactFontManager.getInstance().addCustomFont("sans-serif", TextView(this).paint.typeface)';
const fontClasses = ['android.widget.TextView', 'com.facebook.react.common.assets.ReactFontManager'];

/** Makes the changes to the native projects that Expo has no options for. */
module.exports = (config) => {
  withAndroidManifest(config, (android) => {
    const { manifest } = android.modResults;
    manifest.queries = [{ intent: Object.keys(schemes).map(toViewIntent) }];
    // If a phone is set to Uyghur or Arabic, Android would mirror the app, and a route "A → B" would read "B → A".
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    application.$['android:supportsRtl'] = 'false';
    application.$['tools:replace'] = 'android:supportsRtl'; // no matter what a package's manifest says
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(android.modResults);
    activity.$['android:screenOrientation'] = androidOrientation;
    const changes = activity.$['android:configChanges'].split('|');
    activity.$['android:configChanges'] = [...new Set([...changes, ...handledChanges])].join('|');
    return android;
  });
  withMainActivity(config, (android) => {
    const { contents } = CodeGenerator.mergeContents({
      src: AndroidConfig.CodeMod.addImports(android.modResults.contents, fontClasses, false),
      newSrc: [fontRegistrationCode, splashListenerRemovalCode].join('\n'),
      tag: 'after-start',
      comment: '    //',
      anchor: /super\.onCreate\(null\)/,
      offset: 1,
    });
    android.modResults.contents = contents;
    return android;
  });
  withGradleProperties(config, (android) => {
    const otherProperties = android.modResults.filter(({ key }) => !(key in gradleProperties));
    const ownProperties = Object.entries(gradleProperties).map(([key, value]) => ({ type: 'property', key, value }));
    android.modResults = [...otherProperties, ...ownProperties];
    return android;
  });
  withAndroidStyles(config, (android) => {
    const parent = AndroidConfig.Styles.getAppThemeGroup();
    for (const [name, value] of Object.entries(themeItems)) {
      AndroidConfig.Styles.assignStylesValue(android.modResults, { add: true, parent, name, value });
    }
    return android;
  });
  withEntitlementsPlist(config, (ios) => {
    // Only a push service needs this entitlement, and Apple gives it only to paying developers.
    delete ios.modResults['aps-environment'];
    return ios;
  });
  return config;
};
