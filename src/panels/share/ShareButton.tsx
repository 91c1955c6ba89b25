import { PressableOpacity, type PressableOpacityProps } from '@/ui/buttons/PressableOpacity';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { ImIcon, type ImIconName } from '@/ui/icons/ImIcon';
import { UIColor } from '@/ui/legacy/styles';
import Text from '@/ui/legacy/Text';
import { innerFocusRing } from '@/ui/useFocusRing';

type ShareButtonProps = Omit<
  PressableOpacityProps,
  'children' | 'className' | 'style' | 'onPress'
> & {
  /** An icon from the older screens, or one from the design kit. */
  icon: ImIconName | { kit: IconName };
  text: string;
  action: () => void;
};

export function ShareButton({ icon, text, action, ...props }: ShareButtonProps) {
  const iconProps = { size: 26, color: UIColor.caption, className: 'mx-4' };
  return (
    <PressableOpacity
      accessibilityRole="button"
      accessibilityLabel={text}
      {...props}
      className="flex-row-natural items-center min-h-12 py-1 pe-4"
      style={[{ backgroundColor: UIColor.white }, innerFocusRing]}
      onPress={action}
    >
      {typeof icon === 'string' ? (
        <ImIcon name={icon} {...iconProps} />
      ) : (
        <Icon name={icon.kit} {...iconProps} />
      )}
      <Text style={{ color: UIColor.body, fontSize: 16, flexShrink: 1 }}>{text}</Text>
    </PressableOpacity>
  );
}
