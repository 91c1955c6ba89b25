const { readFileSync } = require('node:fs');
const { Module } = require('node:module');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// EXPO_PUBLIC_ values are written into the bundle, and Metro's cache does not notice when they change.
config.cacheVersion = JSON.stringify(
  Object.entries(process.env)
    .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
    .sort(),
);

// The crash reporter could also film pages, ask people for their opinion, and watch language models and routers that
// this app does not have.
const unusedCrashReporting = new RegExp(
  [
    '^@sentry-internal/(feedback|replay)',
    '/feedback/',
    '/tracing/(anthropic-ai|google-genai|langchain|langgraph|openai|vercel-ai)/',
    '/integrations/mcp-server/',
    '/reactrouter',
  ].join('|'),
);

// The schema parser can also compile schemas, rewrite them, and turn them into JSON schemas and back.
const unusedSchemaWork =
  /\/(compile|deep-partial|from-json-schema|in-out|json-schema-generator|json-schema-processors|to-json-schema|visit)\.js$/;

// Parts that come with the libraries' indexes and lie idle here: the search field of the navigator's own headers, routes
// made from plain objects, links drawn as such, lists of queries, caches filled by a server, and one kind of preview.
const unusedLibraryParts =
  /\/(HeaderSearchBar|createSta(ndardNavigationFactories|ticNavigation)|useLinkProps|queriesObserver|hydration|thumbhash)(\.js)?$/;

config.resolver.resolveRequest = (context, name, platform) => {
  // The schema parser brings its messages in 50 languages, half of its size. Nobody is shown them.
  if (/\/zod\/v4\//.test(context.originModulePath) && /locales\/index/.test(name)) {
    return context.resolveRequest(context, 'zod/v4/locales/en.js', platform);
  }
  if (/\/zod\/v4\//.test(context.originModulePath) && unusedSchemaWork.test(name)) {
    return { type: 'empty' };
  }
  // As it is built, it brings the whole toolkit for the few views that its source names. Its index brings benchmarks too.
  if (platform === 'web' && name === '@shopify/flash-list') {
    return context.resolveRequest(context, '@shopify/flash-list/src/FlashList.ts', platform);
  }
  // A browser would read all of the toolkit's lists before the first screen, only because a whole list could be
  // animated, which nobody does.
  if (platform === 'web' && /\/Animated(Flat|Section)List$/.test(name)) return { type: 'empty' };
  if (
    platform === 'web' &&
    /\/(@react-navigation|@tanstack|expo-image)\//.test(context.originModulePath) &&
    unusedLibraryParts.test(name)
  ) {
    return { type: 'empty' };
  }
  if (/@sentry\//.test(context.originModulePath) && unusedCrashReporting.test(name)) {
    return { type: 'empty' };
  }
  // Half of these packages would come a second time in their older form.
  if (/^@?(redux-saga|sentry)/.test(name)) {
    const conditions = [...context.unstable_conditionNames, 'module'];
    return context.resolveRequest(
      { ...context, isESMImport: true, unstable_conditionNames: conditions },
      name,
      platform,
    );
  }
  return context.resolveRequest(context, name, platform);
};

// A module runs when it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

loadSharedCodeWithItsScreens();

module.exports = config;

/**
 * Expo gathers everything that any two screens share in one file, which the page loads before the first screen.
 * That file would more than double the script of a start. Without it each screen brings what it needs, except for
 * what is there already. Expo has no setting for it, so its function is replaced by one that shares code this way.
 */
function loadSharedCodeWithItsScreens() {
  const file = require.resolve('@expo/metro-config/build/serializer/serializeChunks');
  const gathering = 'extractCommonChunk(chunks, graph, options);';
  const source = readFileSync(file, 'utf8');
  if (!source.includes(gathering))
    throw new Error(`${file} no longer gathers shared code this way`);

  const changed = new Module(file, module);
  changed.filename = file;
  const sharing = 'leaveOutWhatIsThere(chunks);';
  changed._compile(`${source.replace(gathering, sharing)}\n${leaveOutWhatIsThere}`, file);
  require(file).graphToSerialAssetsAsync = changed.exports.graphToSerialAssetsAsync;
}

/** Takes out of each file what every file that can ask for it has loaded before. Runs in Expo's module. */
function leaveOutWhatIsThere(chunks) {
  const parts = [...chunks].filter((chunk) => !chunk.sealed);
  const asking = new Map(parts.map((part) => [part, new Set()]));
  for (const part of parts) {
    const later = [...part.deps]
      .flatMap((module) => [...module.dependencies.values()])
      .filter(({ data }) => data.data.asyncType)
      .map(({ absolutePath }) => absolutePath);
    const paths = new Set(later);
    for (const [asked, askers] of asking) {
      if ([...asked.entries].some(({ path }) => paths.has(path))) askers.add(part);
    }
  }

  // At first everything counts as loaded, which the ways to each file then narrow down.
  const everything = new Set(parts.flatMap((part) => [...part.deps]));
  const loaded = new Map(parts.map((part) => [part, part.isEntry ? new Set() : everything]));
  for (let hasChanged = true; hasChanged;) {
    hasChanged = false;
    for (const [part, askers] of asking) {
      const before = loaded.get(part);
      const kept = [...before].filter((module) =>
        [...askers].every((asker) => asker.deps.has(module) || loaded.get(asker).has(module)),
      );
      if (kept.length === before.size) continue;
      loaded.set(part, new Set(kept));
      hasChanged = true;
    }
  }
  for (const [part, there] of loaded) {
    for (const module of there) if (!part.entries.has(module)) part.deps.delete(module);
  }
}
