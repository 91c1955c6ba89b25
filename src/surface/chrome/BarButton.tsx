import type { AccessibilityProps } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { SurfaceIconButton, type SurfaceIconButtonProps } from './SurfaceIconButton';

const places = 5;

/** Lets a button of a board's bar say where it stands. */
export function useBarPlace(position: number): AccessibilityProps {
  const { __ } = useTranslation();
  // A browser counts by itself, and takes no value for an entry of a menu.
  const counted = { 'aria-posinset': position, 'aria-setsize': places };
  return {
    accessibilityRole: 'menuitem',
    accessibilityValue: { text: __('%{item_position} of 5', { item_position: position }) },
    ...counted,
  };
}

export const BarButton = ({
  position,
  ...props
}: SurfaceIconButtonProps & { position: number }) => (
  <SurfaceIconButton {...props} {...useBarPlace(position)} />
);
