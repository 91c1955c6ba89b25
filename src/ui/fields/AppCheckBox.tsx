import type { StyleProp, TextStyle } from 'react-native';
import { PressableOpacity, type PressableOpacityProps } from '../buttons/PressableOpacity';
import { useTouchArea } from '../buttons/tappableArea';
import { Icon } from '../icons/Icon';
import { View } from '../primitives';
import { AppText } from '../text/AppText';

type AppCheckBoxProps = Omit<PressableOpacityProps, 'children' | 'className' | 'onPress'> & {
  value?: boolean;
  onValueChange?: (value: boolean) => void;
  label?: string;
  labelStyle?: StyleProp<TextStyle>;
  /** The size of the check mark. The box grows with it. */
  checkBoxSize?: number;
};

export function AppCheckBox({
  value = false,
  onValueChange,
  label,
  labelStyle,
  checkBoxSize = 12,
  disabled,
  ...props
}: AppCheckBoxProps) {
  const touchArea = useTouchArea(props);

  return (
    <PressableOpacity
      accessibilityRole="checkbox"
      accessibilityState={{ checked: value, disabled: Boolean(disabled) }}
      accessibilityLabel={label}
      className="flex-row-natural items-center gap-2"
      {...props}
      {...touchArea}
      disabled={disabled}
      onPress={() => onValueChange?.(!value)}
    >
      <View
        className={[
          'border-2 rounded-sm square items-center justify-center border-dark-text-300 dark:border-light-text-300',
          value &&
            'border-selection-light dark:border-selection-dark bg-selection-light dark:bg-selection-dark',
        ]}
      >
        <Icon
          name="checkmark"
          size={checkBoxSize}
          className={`text-light-ui dark:text-dark-ui ${value ? '' : 'opacity-0'}`}
        />
      </View>
      {label ? (
        <AppText
          variant="body-xs"
          className={['flex-shrink', !value && 'text-dark-text-300 dark:text-light-text-300']}
          style={labelStyle}
        >
          {label}
        </AppText>
      ) : null}
    </PressableOpacity>
  );
}
