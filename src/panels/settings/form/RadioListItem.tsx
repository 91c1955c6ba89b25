import type { StyleProp, ViewStyle } from 'react-native';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { PressableHighlightListItem } from '@/ui/lists/PressableHighlightListItem';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';

type RadioListItemProps = {
  title: string;
  description?: string;
  icon?: IconName;
  selected: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
};

export const RadioListItem = ({
  title,
  description,
  icon,
  selected,
  onPress,
  style,
}: RadioListItemProps) => (
  <PressableHighlightListItem
    accessibilityRole="radio"
    accessibilityState={{ checked: selected }}
    style={style}
    onPress={onPress}
    listItemProps={{
      title,
      titleProps: { numberOfLines: undefined, ...(icon && { variant: 'body-sm' }) },
      contentContainerClassName: 'flex-1',
      ...(icon && {
        LeadingContent: (pressed) => (
          <Icon
            name={icon}
            size={24}
            className={
              pressed ? 'text-selection-light dark:text-selection-dark' : secondaryTextClass
            }
          />
        ),
        leadingContentClassName: 'ms-1 me-3',
      }),
      Subtitle: description ? (
        <AppText variant="body-xs" className={secondaryTextClass}>
          {description}
        </AppText>
      ) : undefined,
      TrailingContent: <RadioGlyph selected={selected} />,
      trailingContentClassName: 'ps-3',
    }}
  />
);

const RadioGlyph = ({ selected }: { selected: boolean }) => (
  <Icon
    name={selected ? 'radio-selected' : 'radio-unselected'}
    size={20}
    className={selected ? 'text-selection-light dark:text-selection-dark' : secondaryTextClass}
  />
);
