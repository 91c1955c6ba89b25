import { Icon, type IconName } from '../icons/Icon';
import { QuarnelButton, type QuarnelButtonProps } from './QuarnelButton';
import { resolveHitSlop } from './tappableArea';

type IconButtonProps = Omit<QuarnelButtonProps, 'children'> & {
  icon: IconName;
  iconSize?: number;
  /** One colour for every state, in place of the button style's. */
  iconColor?: string;
};

/** A glyph on a coloured square; without a background the button is as large as its glyph. */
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
