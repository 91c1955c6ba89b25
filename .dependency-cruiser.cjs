// All folders of src. A folder can only import those listed before it.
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
  'board',
  'auth',
  'dashboard',
  'account',
  'shareExtension',
  'app',
];

// The screens that still use the older form components and styles. New screens use the design kit.
const olderScreens = [
  'account/status',
  'auth/legacy',
  'auth/welcome',
  'board',
  'composer',
  'panels/(access|comments|copyPost|embed|format|info|lms|mapLocation|members|privacy|remake|share)',
  'panels/LibraryChoice',
  'ui',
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
      name: 'list-every-folder',
      severity: 'error',
      from: { path: '^src/', pathNot: `^src/(${order.join('|')})/` },
      to: {},
    },
    {
      name: 'no-test-helpers-in-app-code',
      severity: 'error',
      from: { pathNot: '[.]testing[.]tsx?$' },
      to: { path: '[.]testing[.]tsx?$' },
    },
    {
      name: 'move-uncalled-requests-before-using-them',
      severity: 'error',
      from: { path: '^src/', pathNot: '^src/api/uncalled/' },
      to: { path: '^src/api/uncalled/' },
    },
    {
      name: 'legacy-kit-only-in-older-screens',
      severity: 'error',
      from: { pathNot: `^src/(${olderScreens.join('|')})[/.]` },
      to: { path: '^src/ui/legacy/' },
    },
    {
      name: 'no-imports-between-legacy-and-new-sign-in',
      severity: 'error',
      from: { path: '^src/auth/(legacy|screens)/' },
      to: { path: '^src/auth/(legacy|screens)/', pathNot: '^src/auth/$1/' },
    },
    ...order.slice(0, -1).map((folder, index) => ({
      name: `${folder}-imports-only-folders-listed-before-it`,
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
