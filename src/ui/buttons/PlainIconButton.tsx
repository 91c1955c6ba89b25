import { Icon, type IconName } from '../icons/Icon';
import { Pressable, type PressableProps } from '../primitives';
import { useThemeMatcher } from '../theme/useTheme';

type PlainIconButtonProps = Omit<PressableProps, 'children'> & {
  icon: IconName;
  iconSize?: number;
  iconColor?: string;
  active?: boolean;
  activeIcon?: IconName;
  activeIconColor?: string;
};

/** An icon button without a background. For one with a background, use `IconButton`. */
export function PlainIconButton({
  icon,
  iconSize = 24,
  iconColor,
  active = false,
  activeIcon = icon,
  activeIconColor,
  hitSlop = 2,
  className,
  style,
  ...props
}: PlainIconButtonProps) {
  const { matchThemeColor } = useThemeMatcher();
  const color = active
    ? (activeIconColor ?? matchThemeColor('selection-light', 'selection-dark'))
    : (iconColor ?? matchThemeColor('dark-text-200', 'light-text-200'));

  return (
    <Pressable
      accessibilityRole="button"
      {...props}
      hitSlop={hitSlop}
      className={['aspect-square w-10 items-center justify-center', className]}
      style={(state) => [
        (state.pressed || props.disabled) && { opacity: 0.4 },
        typeof style === 'function' ? style(state) : style,
      ]}
    >
      <Icon name={active ? activeIcon : icon} size={iconSize} color={color} />
    </Pressable>
  );
}
