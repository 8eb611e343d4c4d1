const { realpathSync } = require('node:fs');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// Uses the packages of the app that this one is compared with.
config.watchFolders = [realpathSync(`${__dirname}/node_modules`)];

module.exports = config;
