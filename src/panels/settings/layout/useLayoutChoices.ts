import { useHasCapability } from '@/api/capabilities/useUserCapabilities';
import type { Wall } from '@/records/Wall';
import { useWallLayoutSupportsSections } from '@/surface/settings/useWallLayoutSupportsSections';

/** What can be changed about how a board of this format lays out its posts. */
export function useLayoutChoices(viz: Wall['viz']) {
  const canChangeFormat = useHasCapability('wallSettingsLayoutFormat');
  const supportsSections = useWallLayoutSupportsSections();
  return {
    canChangeFormat,
    canGroup: supportsSections && viz !== 'timeline' && viz !== 'shelf',
  };
}
