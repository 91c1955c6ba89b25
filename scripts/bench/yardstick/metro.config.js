/**
 * Starts from Expo's default Metro settings for this folder and takes the transform options and
 * cache version from the app's config.
 */
const path = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');
const app = require('../../../metro.config');

const config = getDefaultConfig(__dirname);

// Use the app's own packages and bundler options.
config.watchFolders = [path.join(__dirname, '../../../node_modules')];
config.transformer.getTransformOptions = app.transformer.getTransformOptions;
config.cacheVersion = app.cacheVersion;

module.exports = config;
