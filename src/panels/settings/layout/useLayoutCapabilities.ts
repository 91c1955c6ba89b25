import { useHasCapability } from '@/api/capabilities/useUserCapabilities';
import type { Wall } from '@/records/Wall';
import { useWallLayoutSupportsSections } from '@/surface/settings/useWallLayoutSupportsSections';

export function useLayoutCapabilities(viz: Wall['viz']) {
  const canChangeFormat = useHasCapability('wallSettingsLayoutFormat');
  const supportsSections = useWallLayoutSupportsSections();
  return {
    canChangeFormat,
    canGroup: supportsSections && viz !== 'timeline' && viz !== 'shelf',
  };
}
