const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// What only servers and measurements use never belongs in a bundle, nor does watching it help.
const root = __dirname.replace(/[^\w]/g, '\\$&');
const ours = new RegExp(`^${root}[/\\\\](dist|sandbox|bench|\\.cache)[/\\\\].*`);
config.resolver.blockList = [ours].concat(config.resolver.blockList ?? []);

module.exports = config;
