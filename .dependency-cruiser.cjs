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
  'board',
  'auth',
  'dashboard',
  'account',
  'share_extension',
  'app',
];

// The screens that still stand on the older form kit and styles. New ones use the design kit.
const olderScreens = [
  'account/status',
  'attachments',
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
      name: 'every-folder-is-listed',
      severity: 'error',
      from: { path: '^src/', pathNot: `^src/(${order.join('|')})/` },
      to: {},
    },
    {
      name: 'uncalled-requests-move-before-they-are-called',
      severity: 'error',
      from: { path: '^src/', pathNot: '^src/api/uncalled/' },
      to: { path: '^src/api/uncalled/' },
    },
    {
      name: 'older-kit-for-older-screens-only',
      severity: 'error',
      from: { pathNot: `^src/(${olderScreens.join('|')})[/.]` },
      to: { path: '^src/ui/legacy/' },
    },
    {
      name: 'older-and-newer-sign-in-stay-apart',
      severity: 'error',
      from: { path: '^src/auth/(legacy|screens)/' },
      to: { path: '^src/auth/(legacy|screens)/', pathNot: '^src/auth/$1/' },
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
