// Jest runs the tests as CommonJS scripts, in which `import()` fails, so replace it with `require()`.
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

module.exports = (api) => ({
  presets: ['babel-preset-expo'],
  plugins: api.env('test') ? [requireInsteadOfImport] : [],
});
