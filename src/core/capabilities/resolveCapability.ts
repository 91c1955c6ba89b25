import type { CapabilityOptions } from './Capabilities';

export type CapabilityResolution = {
  hasCapability: boolean;
  source:
    | { type: 'storage' | 'disabledByPlatformOverride' | 'none' }
    | { type: 'globalOverride'; fromPlatformOverride: boolean }
    | { type: 'groupDefault'; group: 'internal' | 'beta'; fromPlatformOverride: boolean };
};

type User = { groups: string[]; isEnrolledInBeta: boolean };

export function resolveCapability(
  { platformSpecificOptions, ...general }: CapabilityOptions,
  { override, user, system }: { override?: boolean; user: User; system: string },
): CapabilityResolution {
  if (override !== undefined) return { hasCapability: override, source: { type: 'storage' } };

  const isGenerallyOn = findEnablingGroup(general, user) !== undefined;
  const group = findEnablingGroup({ ...general, ...platformSpecificOptions?.[system] }, user);
  if (!group) {
    const type = isGenerallyOn ? 'disabledByPlatformOverride' : 'none';
    return { hasCapability: false, source: { type } };
  }
  const fromPlatformOverride = !isGenerallyOn;
  return {
    hasCapability: true,
    source:
      group === 'all'
        ? { type: 'globalOverride', fromPlatformOverride }
        : { type: 'groupDefault', group, fromPlatformOverride },
  };
}

function findEnablingGroup({ defaultOnFor }: CapabilityOptions, user: User) {
  if (defaultOnFor === 'all') return 'all';
  if (defaultOnFor.includes('internal') && user.groups.includes('internal')) return 'internal';
  if (defaultOnFor.includes('beta') && user.isEnrolledInBeta) return 'beta';
  return undefined;
}
