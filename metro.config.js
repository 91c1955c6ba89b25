const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// EXPO_PUBLIC_ values are written into the bundle, and Metro's cache does not notice when they change.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .sort(),
);

// The schema parser brings its messages in 50 languages, half of its size. Nobody is shown them.
config.resolver.resolveRequest = (context, name, platform) => {
  const isEveryLanguage =
    /\/zod\/v4\//.test(context.originModulePath) && /locales\/index/.test(name);
  return context.resolveRequest(context, isEveryLanguage ? 'zod/v4/locales/en.js' : name, platform);
};

module.exports = config;
