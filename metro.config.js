const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// What only servers and measurements use never belongs in a bundle, nor does watching it help.
const root = __dirname.replace(/[^\w]/g, '\\$&');
const ours = new RegExp(`^${root}[/\\\\](dist|sandbox|bench|\\.cache)[/\\\\].*`);
// In development these would win over the environment, and lead the app past the sandbox to the platform of a release.
const settingFiles = new RegExp(`^${root}[/\\\\]\\.env.*`);
config.resolver.blockList = [ours, settingFiles].concat(config.resolver.blockList ?? []);

// Parts of the readers of QR codes and of documents.
config.resolver.assetExts.push('wasm', 'bcmap');

// The charts use the helpers of TypeScript, whose main file hides them from a bundler that reads it as a module.
const helpers = { type: 'sourceFile', filePath: `${__dirname}/node_modules/tslib/tslib.es6.js` };
config.resolver.resolveRequest = (context, name, platform) =>
  name === 'tslib' ? helpers : context.resolveRequest(context, name, platform);

// A module runs when it is first used, not when the app starts: that halves the time to the first screen.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...args) => {
  const options = await getTransformOptions(...args);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

// The machine's builds share one cache, but some modules come out differently for each work tree, since they hold its
// path, and in release bundles for each set of build settings, since they hold their values.
const isRelease = process.env.NODE_ENV === 'production';
const settings = Object.entries(process.env).filter(([name]) => isRelease && name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion += JSON.stringify([__dirname, settings.sort()]);

module.exports = config;
