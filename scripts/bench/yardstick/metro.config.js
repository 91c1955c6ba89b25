const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const app = require('../../../metro.config');

const config = getDefaultConfig(__dirname);

// The packages are the app's own, and so is the way in which code is bundled.
config.watchFolders = [path.join(__dirname, '../../../node_modules')];
config.transformer.getTransformOptions = app.transformer.getTransformOptions;
config.cacheVersion = app.cacheVersion;

module.exports = config;
