// Generates both native projects the way a build does. Fails if what they need on a phone, such as permissions, differs
// from native/requirements.js.
import { spawnSync } from 'node:child_process';
import { cpSync, existsSync, mkdirSync, readFileSync, rmSync } from 'node:fs';

import { expo } from '../app.json';
import requirements from '../native/requirements.js';

/**
 * Run this from the project's root, because the lock file and the folders to copy are read by
 * relative paths.
 */
const root = process.cwd();
const projectFolder = `${root}/.cache/native`;

function writeProjects() {
  // Start from an empty folder, so that no value of an earlier run can end up in the comparison.
  rmSync(projectFolder, { recursive: true, force: true });
  mkdirSync(projectFolder, { recursive: true });
  // Copy the folders instead of linking them: with a link in this folder, Expo would run forever on Windows. Expo finds
  // the packages in the parent folders.
  for (const name of ['app.json', 'app.config.js', 'package.json', 'assets', 'native'])
    cpSync(name, `${projectFolder}/${name}`, { recursive: true });
  const { status } = spawnSync(process.execPath, [`${root}/node_modules/expo/bin/cli`, 'prebuild', '--no-install'], {
    cwd: projectFolder,
    stdio: 'inherit',
  });
  // `status` is null if the process did not start or a signal ended it. That counts as a failure,
  // too.
  if (status !== 0) process.exit(status ?? 1);
}

/** Returns the path of `file` in each installed package that contains it. */
function findInPackages(file: string) {
  // The keys are folders such as `node_modules/expo`. The project itself has an empty key, which
  // is skipped. A listed package need not be installed, so look on the disk.
  const { packages } = JSON.parse(readFileSync('package-lock.json', 'utf8')) as { packages: object };
  return Object.keys(packages).flatMap((path) => (path && existsSync(`${path}/${file}`) ? `${path}/${file}` : []));
}

const valuesOf = (xml: string, attribute: string) =>
  [...xml.matchAll(new RegExp(`${attribute}="([^"]*)"`, 'g'))].map(([, value]) => value);

/**
 * Merges the permissions of the manifests the way a build does: a package adds those that the app's own manifest
 * neither has nor removes.
 */
function permissionsOf(manifests: string[]) {
  // The first entry for a name wins, so the app's manifest must come first. An empty string marks
  // a removed permission: it keeps a package from adding it, and is dropped at the end.
  const permissions = new Map<string, string>();
  for (const [tag] of manifests.flatMap((xml) => [...xml.matchAll(/<uses-permission[^>]*>/g)])) {
    const name = valuesOf(tag, 'android:name')[0].replace('android.permission.', '');
    const [maxSdkVersion] = valuesOf(tag, 'android:maxSdkVersion');
    // With a `maxSdkVersion` of 28, CAMERA becomes "CAMERA up to API 28", and requirements.js must
    // use the same words. The key stays the bare name, so a package can't add the permission again
    // without the limit.
    const permission = maxSdkVersion ? `${name} up to API ${maxSdkVersion}` : name;
    if (!permissions.has(name)) permissions.set(name, tag.includes('tools:node="remove"') ? '' : permission);
  }
  return [...permissions.values()].filter(Boolean);
}

const readText = (path: string) => readFileSync(path, 'utf8');

function readAndroidProject() {
  const appFolder = `${projectFolder}/android/app/src/main`;
  const appManifest = readText(`${appFolder}/AndroidManifest.xml`);
  // The first part has the schemes that the app asks about, without any that its own intent
  // filters contain. This needs one `queries` element before `application`; without it, `valuesOf`
  // would get undefined and throw.
  const [queries, application] = appManifest.split('</queries>');
  const stringsXml = readText(`${appFolder}/res/values/strings.xml`);
  // Only fonts added after this call count. If the call is missing, the default leaves no fonts,
  // and "Android font: sans-serif" is reported as missing.
  const [, codeAfterOnCreate = ''] = readText(`${appFolder}/java/com/tarnvik/app/MainActivity.kt`).split(
    'super.onCreate(null)',
  );
  return {
    'Android permission': permissionsOf([
      appManifest,
      ...findInPackages('android/src/main/AndroidManifest.xml').map(readText),
    ]),
    'Android URL scheme': valuesOf(queries, 'android:scheme'),
    'Android orientation': valuesOf(application, 'android:screenOrientation'),
    'Android background service': valuesOf(application, 'android:foregroundServiceType'),
    'Android backup': valuesOf(application, 'android:allowBackup'),
    'Android right-to-left support': valuesOf(application, 'android:supportsRtl'),
    'Android runtime version': stringsXml.match(/(?<=expo_runtime_version.*>).+?(?=<)/) ?? [],
    'Android font': [...codeAfterOnCreate.matchAll(/addCustomFont\("(.*?)"/g)].map(([, name]) => name),
  };
}

function readIosProject() {
  const appFolder = `${projectFolder}/ios/Tarnvik`;
  const infoPlist = readText(`${appFolder}/Info.plist`);
  const stringsOf = (key: string) => {
    const [, list = ''] = new RegExp(`<key>${key}</key>\\s*<array>(.*?)</array>`, 's').exec(infoPlist) ?? [];
    return [...list.matchAll(/<string>(.*?)<\/string>/g)].map(([, value]) => value);
  };
  const textMatches = infoPlist.matchAll(/<key>(\w+UsageDescription)<\/key>\s*<string>(.*?)<\/string>/g);
  // Finds the codes by their form, such as "CA92.1", whichever API they belong to.
  const reasonsOf = (path: string): string[] => readText(path).match(/\b[0-9A-F]{4}\.\d\b/g) ?? [];
  return {
    'iOS permission text': [...textMatches].map(([, key, text]) => `${key} ${text}`),
    'iOS URL scheme': stringsOf('LSApplicationQueriesSchemes'),
    'iOS background mode': stringsOf('UIBackgroundModes'),
    'iOS entitlement': readText(`${appFolder}/Tarnvik.entitlements`).match(/(?<=<key>).*?(?=<)/g) ?? [],
    'iOS API reason': [`${appFolder}/PrivacyInfo.xcprivacy`, ...findInPackages('ios/PrivacyInfo.xcprivacy')].flatMap(
      reasonsOf,
    ),
  };
}

const schemes = Object.keys(requirements.schemes);
/**
 * The kinds must be spelled as in `readAndroidProject`, because they become part of the compared
 * lines. A kind that is read but not listed here, such as the background service, must have no
 * value: any value is reported.
 */
const expectedAndroidValues = {
  'Android permission': Object.keys(requirements.androidPermissions),
  'Android URL scheme': schemes,
  'Android orientation': [requirements.androidOrientation],
  'Android backup': [String(requirements.androidBackup)],
  'Android right-to-left support': ['false'],
  'Android runtime version': [`${expo.version}(${expo.android.versionCode})`],
  'Android font': ['sans-serif'],
};
const expectedIosValues = {
  'iOS permission text': Object.entries(requirements.iosPermissionTexts).map(([key, text]) => `${key} ${text}`),
  'iOS URL scheme': schemes,
  'iOS API reason': Object.values(requirements.iosApiReasons).flat(),
};
/**
 * A set drops repeats, such as a reason code that several packages give, and makes the order
 * irrelevant.
 */
const toLines = (valuesByKind: Record<string, string[]>) =>
  new Set(Object.entries(valuesByKind).flatMap(([kind, values]) => values.map((value) => `${kind}: ${value}`)));

writeProjects();
// Expo generates no iOS project on Windows.
const hasIos = process.platform !== 'win32';
const actualLines = toLines({ ...readAndroidProject(), ...(hasIos && readIosProject()) });
/**
 * Needs the same condition as the line above, or each expected iOS value would be reported as
 * missing on Windows. Spreading `false` adds nothing.
 */
const expectedLines = toLines({ ...expectedAndroidValues, ...(hasIos && expectedIosValues) });
const unexpectedValueMessages = [...actualLines]
  .filter((line) => !expectedLines.has(line))
  .map((line) => `missing in native/requirements.js: ${line}`);
const missingValueMessages = [...expectedLines]
  .filter((line) => !actualLines.has(line))
  .map((line) => `missing in the native projects: ${line}`);
console.log([...unexpectedValueMessages, ...missingValueMessages].join('\n'));
// A changed value counts twice, once as unexpected and once as missing. Without differences, the
// exit code is 0.
process.exitCode = unexpectedValueMessages.length + missingValueMessages.length;
