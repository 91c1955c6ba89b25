import { Icon, type IconName } from '../icons/Icon';
import { QuarnelButton, type QuarnelButtonProps } from './QuarnelButton';
import { resolveHitSlop } from './tappableArea';

type IconButtonProps = Omit<QuarnelButtonProps, 'children'> & {
  icon: IconName;
  iconSize?: number;
  /** Overrides the icon's colour in every state, for example while the button is pressed or disabled. */
  iconColor?: string;
};

/** A button with an icon on a coloured square. In the "highlight" style, only the icon is visible. */
export const IconButton = ({
  icon,
  iconSize = 16,
  iconColor,
  buttonStyle,
  className,
  hitSlop = resolveHitSlop(16),
  ...props
}: IconButtonProps) => (
  <QuarnelButton
    {...props}
    buttonStyle={buttonStyle}
    hitSlop={hitSlop}
    className={[
      'items-center justify-center rounded-2xl',
      buttonStyle !== 'highlight' && 'aspect-square h-10',
      className,
    ]}
  >
    {({ color }) => <Icon name={icon} size={iconSize} color={iconColor ?? color} />}
  </QuarnelButton>
);
