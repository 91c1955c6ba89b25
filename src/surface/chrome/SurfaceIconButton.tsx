import { PressableOpacity, type PressableOpacityProps } from '@/ui/buttons/PressableOpacity';
import { resolveHitSlop } from '@/ui/buttons/tappableArea';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { Slot, type SlotContent } from '@/ui/Slot';
import { useThemeMatcher } from '@/ui/theme/useTheme';

/** The colour of the text on a board's bars. Depends on the board's own colour, so that the text is readable. */
export type BarTextColor = 'white' | 'black';

export type SurfaceIconButtonProps = Omit<PressableOpacityProps, 'children'> & {
  iconName: IconName;
  iconColor?: string;
  /**
   * The text colour of the bar that contains the button. If set, the button gets a translucent background that suits
   * the bar.
   */
  iconBackgroundColor?: BarTextColor;
  isBackgroundVisible?: boolean;
  /** Replaces the icon. */
  IconComponent?: SlotContent;
};

export function SurfaceIconButton({
  iconName,
  iconColor,
  iconBackgroundColor,
  isBackgroundVisible = false,
  IconComponent,
  disabled,
  className,
  ...props
}: SurfaceIconButtonProps) {
  const { matchThemeColor } = useThemeMatcher();
  const color =
    iconColor ??
    (disabled
      ? matchThemeColor('dark-text-400', 'light-text-400')
      : matchThemeColor('dark-text-200', 'light-text-200'));

  return (
    <PressableOpacity
      testID={`${iconName}.button`}
      accessibilityRole="button"
      hitSlop={resolveHitSlop(40)}
      {...props}
      disabled={disabled}
      className={[
        'items-center justify-center rounded-2xl',
        isBackgroundVisible ? 'p-3' : 'p-2',
        (isBackgroundVisible || disabled) &&
          getBackgroundClass(iconBackgroundColor, Boolean(disabled)),
        className,
      ]}
    >
      {IconComponent ? (
        <Slot content={IconComponent} />
      ) : (
        <Icon name={iconName} size={isBackgroundVisible ? 16 : 24} color={color} />
      )}
    </PressableOpacity>
  );
}

function getBackgroundClass(overlay: BarTextColor | undefined, isDisabled: boolean): string {
  const suffix = isDisabled ? '-disabled' : '';
  if (!overlay) return `bg-light-button${suffix} dark:bg-dark-button${suffix}`;
  const scheme = overlay === 'white' ? 'light' : 'dark';
  return `bg-${scheme}-button${suffix || '-overlay'}`;
}
