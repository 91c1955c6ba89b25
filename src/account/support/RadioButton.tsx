import { PressableOpacity, type PressableOpacityProps } from '@/ui/buttons/PressableOpacity';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';

type RadioButtonProps = Omit<PressableOpacityProps, 'children' | 'className'> & {
  title: string;
  selected: boolean;
};

export const RadioButton = ({ title, selected, disabled, ...props }: RadioButtonProps) => (
  <PressableOpacity
    accessibilityRole="radio"
    accessibilityLabel={title}
    accessibilityState={{ checked: selected, disabled: Boolean(disabled) }}
    disabled={disabled}
    className={[
      'me-2 mb-2 min-h-11 max-w-full flex-row-natural items-center gap-2 rounded-full px-4 py-2',
      selected
        ? 'bg-light-button dark:bg-dark-button'
        : 'bg-light-button-muted dark:bg-dark-button-muted',
      disabled && 'opacity-40',
    ]}
    {...props}
  >
    <View
      className={['h-4 w-4 rounded-full border-2 border-corkel-pink', selected && 'bg-corkel-pink']}
    />
    <AppText variant="body-copy" className="flex-shrink">
      {title}
    </AppText>
  </PressableOpacity>
);
