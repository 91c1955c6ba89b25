import { useHasCapability } from '@/api/capabilities/useUserCapabilities';
import type { Wall } from '@/records/Wall';
import { useWallLayoutSupportsSections } from '@/surface/settings/useWallLayoutSupportsSections';

/** Returns which layout settings the user can change on a board with this format. */
export function useLayoutCapabilities(viz: Wall['viz']) {
  const canChangeFormat = useHasCapability('wallSettingsLayoutFormat');
  const supportsSections = useWallLayoutSupportsSections();
  return {
    canChangeFormat,
    canGroup: supportsSections && viz !== 'timeline' && viz !== 'shelf',
  };
}
