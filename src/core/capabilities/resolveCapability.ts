import type { CapabilityOptions } from './Capabilities';

/** Whether a flag is on for somebody, and what decided it. */
export type CapabilityResolution = {
  hasCapability: boolean;
  source:
    | { type: 'storage' | 'disabledByPlatformOverride' | 'none' }
    | { type: 'globalOverride'; fromPlatformOverride: boolean }
    | { type: 'groupDefault'; group: 'internal' | 'beta'; fromPlatformOverride: boolean };
};

type Person = { groups: string[]; isEnrolledInBeta: boolean };

export function resolveCapability(
  { platformSpecificOptions, ...general }: CapabilityOptions,
  { override, person, system }: { override?: boolean; person: Person; system: string },
): CapabilityResolution {
  if (override !== undefined) return { hasCapability: override, source: { type: 'storage' } };

  const isOnElsewhere = groupThatTurnsOn(general, person) !== undefined;
  const group = groupThatTurnsOn({ ...general, ...platformSpecificOptions?.[system] }, person);
  if (!group) {
    const type = isOnElsewhere ? 'disabledByPlatformOverride' : 'none';
    return { hasCapability: false, source: { type } };
  }
  const fromPlatformOverride = !isOnElsewhere;
  return {
    hasCapability: true,
    source:
      group === 'all'
        ? { type: 'globalOverride', fromPlatformOverride }
        : { type: 'groupDefault', group, fromPlatformOverride },
  };
}

function groupThatTurnsOn({ defaultOnFor }: CapabilityOptions, person: Person) {
  if (defaultOnFor === 'all') return 'all';
  if (defaultOnFor.includes('internal') && person.groups.includes('internal')) return 'internal';
  if (defaultOnFor.includes('beta') && person.isEnrolledInBeta) return 'beta';
  return undefined;
}
