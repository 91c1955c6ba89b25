import { PressableOpacity } from '@/ui/buttons/PressableOpacity';
import { ImIcon, type ImIconName } from '@/ui/icons/ImIcon';

type ToolButtonProps = {
  icon: ImIconName;
  label: string;
  color?: string;
  isDisabled?: boolean;
  isSelected?: boolean;
  onPress: () => void;
};

export const ToolButton = ({
  icon,
  label,
  color,
  isDisabled = false,
  isSelected,
  onPress,
}: ToolButtonProps) => (
  <PressableOpacity
    accessibilityRole="button"
    accessibilityLabel={label}
    accessibilityState={{ selected: isSelected }}
    disabled={isDisabled}
    className="w-11 h-11 items-center justify-center"
    style={isDisabled && { opacity: 0.54 }}
    onPress={onPress}
  >
    <ImIcon name={icon} size={24} color={color} />
  </PressableOpacity>
);
