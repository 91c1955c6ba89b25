import { Icon, type IconName } from '@/ui/icons/Icon';
import { Pressable } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { innerFocusRing } from '@/ui/useFocusRing';

type ExpandedPostMenuItemViewProps = {
  icon: IconName;
  title: string;
  isDestructive?: boolean;
  onPress: () => void;
};

export function ExpandedPostMenuItemView({
  icon,
  title,
  isDestructive = false,
  onPress,
}: ExpandedPostMenuItemViewProps) {
  const tailwind = useTailwind();
  const color = isDestructive && 'text-danger-100';
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={title}
      className="flex-row-natural items-center gap-3 min-h-11 px-3 rounded-xl"
      style={({ pressed }) => [
        innerFocusRing,
        pressed && tailwind('bg-light-ui-200 dark:bg-dark-ui-200'),
      ]}
      onPress={onPress}
    >
      {({ pressed }) => (
        <>
          <Icon
            name={icon}
            className={[
              'flip-natural',
              pressed ? 'text-selection-light dark:text-selection-dark' : color,
            ]}
          />
          <AppText variant="body-copy" className={['flex-shrink', color]}>
            {title}
          </AppText>
        </>
      )}
    </Pressable>
  );
}
