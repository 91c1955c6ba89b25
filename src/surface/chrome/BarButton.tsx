import type { AccessibilityProps } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { SurfaceIconButton, type SurfaceIconButtonProps } from './SurfaceIconButton';

const buttonCount = 5;

/** Returns accessibility props that announce the position of a button in a board's bar, such as "2 of 5". */
export function useButtonPositionProps(position: number): AccessibilityProps {
  const { __ } = useTranslation();
  // Browsers ignore `accessibilityValue` on menu items, and announce the position only with these props.
  const browserProps = { 'aria-posinset': position, 'aria-setsize': buttonCount };
  return {
    accessibilityRole: 'menuitem',
    accessibilityValue: { text: __('%{item_position} of 5', { item_position: position }) },
    ...browserProps,
  };
}

export const BarButton = ({
  position,
  ...props
}: SurfaceIconButtonProps & { position: number }) => (
  <SurfaceIconButton {...props} {...useButtonPositionProps(position)} />
);
