import { useTranslation } from '@/i18n/IntlProvider';
import { SurfaceIconButton, type SurfaceIconButtonProps } from './SurfaceIconButton';

/** A button that says where it stands in its bar. */
export function BarButton({ position, ...props }: SurfaceIconButtonProps & { position: number }) {
  const { __ } = useTranslation();
  return (
    <SurfaceIconButton
      {...props}
      accessibilityRole="menuitem"
      accessibilityValue={{ text: __('%{item_position} of 5', { item_position: position }) }}
    />
  );
}
