// Jest runs plain scripts, which know no import(): there the module is required.
const requireInsteadOfImport = ({ template }) => ({
  visitor: {
    Import({ parentPath }) {
      const [name] = parentPath.node.arguments;
      parentPath.replaceWith(
        template.expression.ast`Promise.resolve().then(() => require(${name}))`,
      );
    },
  },
});

// A device runs animations on a thread of its own and needs their source as text. In a browser that doubles their size.
const animationsWithoutText = ['react-native-worklets/plugin', { omitNativeOnlyData: true }];

module.exports = (api) => {
  const isTest = api.env('test');
  const isBrowser = api.caller((caller) => caller?.platform === 'web');
  return {
    presets: [['babel-preset-expo', { web: { worklets: false, reanimated: false } }]],
    plugins: [
      ...(isTest ? [requireInsteadOfImport] : []),
      ...(isBrowser ? [animationsWithoutText] : []),
    ],
  };
};
