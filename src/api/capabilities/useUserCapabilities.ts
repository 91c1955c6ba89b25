import { useStore } from 'zustand';
import { Capabilities, type CapabilityName } from '@/core/capabilities/Capabilities';
import { CapabilityOverrideStore, overrideOf } from '@/core/capabilities/CapabilityOverrideStore';
import { resolveCapability } from '@/core/capabilities/resolveCapability';
import { systemName } from '@/platform/device';
import { useIsUserEnrolledInBeta, useTestGroupsForUser } from './useTestGroupsForUser';

const names = Object.keys(Capabilities) as CapabilityName[];

const mapCapabilityNames = <Value>(valueOf: (name: CapabilityName) => Value) =>
  Object.fromEntries(names.map((name) => [name, valueOf(name)])) as Record<CapabilityName, Value>;

/**
 * Returns the current user's feature flags, the reason for each value, and the header that reports them to the service.
 */
export function useUserCapabilities() {
  const { groups } = useTestGroupsForUser();
  const isEnrolledInBeta = useIsUserEnrolledInBeta();
  const overrides = useStore(CapabilityOverrideStore);

  const capabilityResolutions = mapCapabilityNames((name) =>
    resolveCapability(Capabilities[name], {
      override: overrideOf(overrides, name),
      user: { groups, isEnrolledInBeta },
      system: systemName,
    }),
  );
  const capabilities = mapCapabilityNames((name) => capabilityResolutions[name].hasCapability);
  const reported = names.filter(
    (name) => capabilities[name] && Capabilities[name].reportsToBackend,
  );
  const capabilityHeaders: Record<string, string> =
    reported.length > 0 ? { 'KV-Capabilities': reported.join(',') } : {};
  return { capabilities, capabilityResolutions, capabilityHeaders };
}

export const useHasCapability = (name: CapabilityName): boolean =>
  useUserCapabilities().capabilities[name];
