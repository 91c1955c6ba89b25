// A folder may import the ones before it, never one behind it. Every folder of src stands here.
const order = [
  'i18n',
  'platform',
  'records',
  'core',
  'api',
  'ui',
  'links',
  'surface',
  'attachments',
  'composer',
  'post',
  'panels',
  'sheets',
  'board',
  'auth',
  'dashboard',
  'account',
  'share_extension',
  'app',
];

module.exports = {
  forbidden: [
    {
      name: 'no-cycle',
      severity: 'error',
      from: {},
      to: { circular: true, viaOnly: { dependencyTypesNot: ['type-only'] } },
    },
    {
      name: 'every-folder-is-listed',
      severity: 'error',
      from: { path: '^src/', pathNot: `^src/(${order.join('|')})/` },
      to: {},
    },
    ...order.slice(0, -1).map((folder, index) => ({
      name: `${folder}-imports-only-earlier-folders`,
      severity: 'error',
      from: { path: `^src/${folder}/` },
      to: { path: `^src/(${order.slice(index + 1).join('|')})/` },
    })),
  ],
  options: {
    doNotFollow: { path: 'node_modules' },
    exclude: { path: '[.]test[.]tsx?$' },
    tsPreCompilationDeps: true,
    tsConfig: { fileName: 'tsconfig.json' },
    enhancedResolveOptions: { extensions: ['.ts', '.tsx', '.js', '.json'] },
  },
};
