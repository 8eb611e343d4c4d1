const { realpathSync } = require('node:fs');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// Use the same packages as the main app, which this empty app is compared with.
config.watchFolders = [realpathSync(`${__dirname}/node_modules`)];

module.exports = config;
