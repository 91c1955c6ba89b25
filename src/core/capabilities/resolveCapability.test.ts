import type { CapabilityOptions } from './Capabilities';
import { resolveCapability } from './resolveCapability';

const beta: CapabilityOptions = { defaultOnFor: ['beta', 'dev'] };
const onAndroid = (defaultOnFor: CapabilityOptions['defaultOnFor']) => ({
  platformSpecificOptions: { android: { defaultOnFor } },
});

it.each<[string, CapabilityOptions, string]>([
  ['beta users', beta, 'on groupDefault beta'],
  ['no users', { defaultOnFor: [] }, 'off none'],
  ['Android only', { defaultOnFor: [], ...onAndroid('all') }, 'on globalOverride here'],
  [
    'every platform except Android',
    { ...beta, ...onAndroid([]) },
    'off disabledByPlatformOverride',
  ],
])(
  'decides whether a flag that is on for %s is on for a beta user on Android, and gives the reason',
  (_, options, expected) => {
    const user = { groups: [], isEnrolledInBeta: true };
    const { hasCapability, source } = resolveCapability(options, { user, system: 'android' });
    const words = [
      hasCapability ? 'on' : 'off',
      source.type,
      'group' in source && source.group,
      'fromPlatformOverride' in source && source.fromPlatformOverride && 'here',
    ];
    expect(words.filter(Boolean).join(' ')).toBe(expected);
  },
);
