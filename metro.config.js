const { join } = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const forwardRequests = require('./sandbox/server/forwardRequests');

// Metro calls this function when it writes to a terminal. Node.js 20 doesn't have it yet.
Promise.withResolvers ??= () => {
  const result = {};
  result.promise = new Promise((resolve, reject) => Object.assign(result, { resolve, reject }));
  return result;
};

const config = getDefaultConfig(__dirname);

// Files that only servers and benchmarks use. They must never end up in a bundle, and there is no need to watch them.
const rootPattern = __dirname.replace(/[^\w]/g, '\\$&');
const excludedFolderPattern = new RegExp(`^${rootPattern}[/\\\\](dist|sandbox|bench|\\.cache)[/\\\\].*`);
// `.env` files contain the settings for releases. In development, they would override the environment variables, and
// the app would use the real platform instead of the sandbox.
const envFilePattern = new RegExp(`^${rootPattern}[/\\\\]\\.env.*`);
config.resolver.blockList = [excludedFolderPattern, envFilePattern].concat(config.resolver.blockList ?? []);

// Files that the QR code reader and the PDF viewer need.
config.resolver.assetExts.push('wasm', 'bcmap');

// The charts need the tslib package. Its entry point for ES modules fails in Metro, so load the file that contains the
// functions.
const tslibModule = { type: 'sourceFile', filePath: join(__dirname, 'node_modules/tslib/tslib.es6.js') };
config.resolver.resolveRequest = (context, name, platform) =>
  name === 'tslib' ? tslibModule : context.resolveRequest(context, name, platform);

// Run each module when it is first used, not when the app starts. This halves the time to the first page.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (...args) => {
  const options = await getTransformOptions(...args);
  return { ...options, transform: { ...options.transform, inlineRequires: true } };
};

// In development, the browser runs the code of each feature with `eval`. Add its URL, so that an error message names the
// file and line of the error, not those of the `eval` call. For phones, Expo adds the URL itself.
const { customSerializer } = config.serializer;
config.serializer.customSerializer = async (entryFile, preModules, graph, options) => {
  const bundle = await customSerializer(entryFile, preModules, graph, options);
  const isEvaluated = options.dev && options.modulesOnly && graph.transformOptions.platform === 'web';
  return isEvaluated && typeof bundle === 'string' ? `${bundle}\n//# sourceURL=${options.sourceUrl}` : bundle;
};

// `npm start` runs the sandbox on this port.
const { SANDBOX_PORT } = process.env;
if (SANDBOX_PORT) config.server.enhanceMiddleware = (handleRequest) => forwardRequests(SANDBOX_PORT, handleRequest);

// If a page reloads while Metro is preparing an update, Metro stops watching the files of the page's group of clients, but
// keeps the group. The new page joins it, and gets no more updates. Prevent this with a client that stays in the group
// until the update has been sent. This uses internals of Metro: if they change, only this correction is lost.
try {
  const { prototype } = require('@expo/metro/metro/HmrServer').default;
  const { _handleFileChange: handleFileChange } = prototype;
  prototype._handleFileChange = async function (group, ...args) {
    const client = { sendFn: () => {}, revisionIds: [] };
    group.clients?.add?.(client);
    await handleFileChange.call(this, group, ...args);
    client.revisionIds = [group.revisionId];
    this.onClientDisconnect?.(client);
  };
} catch {}

// All clones on this machine share one cache. Some compiled modules contain the path of this folder or the settings of
// a release, so add these to the cache key.
const isRelease = process.env.NODE_ENV === 'production';
const settings = Object.entries(process.env).filter(([name]) => isRelease && name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion += JSON.stringify([__dirname, settings.sort()]);

module.exports = config;
