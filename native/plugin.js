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

const opens = (scheme) => ({
  action: [{ $: { 'android:name': 'android.intent.action.VIEW' } }],
  data: [{ $: { 'android:scheme': scheme } }],
});

/** Options that the templates of the toolkit set otherwise, or not at all. */
const gradle = {
  // Until a release build has run on a phone: it renames the classes by which app/host/device/picker.tsx knows a refusal.
  'android.enableMinifyInReleaseBuilds': 'false',
  // Android 9: maps, charts and documents stay blank in the web views that older systems came with.
  'android.minSdkVersion': '28',
  // Drivers download the app as one file, by mobile data: its libraries would lie there unpacked.
  'expo.useLegacyPackaging': 'true',
};
const theme = {
  // Phones that darken all apps by themselves would turn a pay code white on black, which no scanner reads.
  'android:forceDarkAllowed': 'false',
  // Android 15 and 16 measure a text otherwise than the toolkit does, which then loses its last word.
  'android:useBoundsForWidth': 'false',
};
/** At these changes the window would be made anew, and what was typed in it lost; the last comes with a keyboard or scanner. */
const outlived = ['fontScale', 'layoutDirection', 'locale', 'navigation'];

/**
 * Android 12 and 13 may end an app that is left in the moment in which it takes over the launch picture, as expo-splash-screen
 * lets it do. Without that the system removes the picture by itself.
 */
const leavePicture = '    if (Build.VERSION.SDK_INT in 31..33) splashScreen.clearOnExitAnimationListener()';

/**
 * Registers the font that the phone's owner has selected under the name that app/theme uses for it. Without this line, texts of
 * weight 500 and 600 would be as thin as any other.
 */
const registerFont = '    ReactFontManager.getInstance().addCustomFont("sans-serif", TextView(this).paint.typeface)';
const fontClasses = ['android.widget.TextView', 'com.facebook.react.common.assets.ReactFontManager'];

/** What the toolkit has no option for. */
module.exports = (config) => {
  withAndroidManifest(config, (android) => {
    const { manifest } = android.modResults;
    manifest.queries = [{ intent: Object.keys(schemes).map(opens) }];
    // On phones set to Uyghur or Arabic, Android would mirror the app: a route "A → B" would read "B → A".
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(android.modResults);
    application.$['android:supportsRtl'] = 'false';
    application.$['tools:replace'] = 'android:supportsRtl'; // whatever a package's manifest says
    const activity = AndroidConfig.Manifest.getMainActivityOrThrow(android.modResults);
    activity.$['android:screenOrientation'] = androidOrientation;
    const changes = activity.$['android:configChanges'].split('|');
    activity.$['android:configChanges'] = [...new Set([...changes, ...outlived])].join('|');
    return android;
  });
  withMainActivity(config, (android) => {
    const { contents } = CodeGenerator.mergeContents({
      src: AndroidConfig.CodeMod.addImports(android.modResults.contents, fontClasses, false),
      newSrc: [registerFont, leavePicture].join('\n'),
      tag: 'after-start',
      comment: '    //',
      anchor: /super\.onCreate\(null\)/,
      offset: 1,
    });
    android.modResults.contents = contents;
    return android;
  });
  withGradleProperties(config, (android) => {
    const others = android.modResults.filter(({ key }) => !(key in gradle));
    const own = Object.entries(gradle).map(([key, value]) => ({ type: 'property', key, value }));
    android.modResults = [...others, ...own];
    return android;
  });
  withAndroidStyles(config, (android) => {
    const parent = AndroidConfig.Styles.getAppThemeGroup();
    for (const [name, value] of Object.entries(theme)) {
      AndroidConfig.Styles.assignStylesValue(android.modResults, { add: true, parent, name, value });
    }
    return android;
  });
  withEntitlementsPlist(config, (ios) => {
    // Without a push service nothing needs it, and Apple gives it to paying developers only.
    delete ios.modResults['aps-environment'];
    return ios;
  });
  return config;
};
