import type { ReactElement } from 'react';
import { keepFocusProps } from '@/platform/keepFocusProps';
import { ListItem } from '@/ui/lists/ListItem';
import { PressableHighlightListItem } from '@/ui/lists/PressableHighlightListItem';
import { View } from '@/ui/primitives';
import { CompoundText } from '@/ui/text/CompoundText';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useSelectedTextColorStyle } from '@/ui/theme/useTheme';

type SurfaceSearchFilterOptionProps = {
  title: string;
  LeadingContent: ReactElement;
  isSelected: boolean;
  onPress: () => void;
  /** Whether the option is in the tablet's popover, where texts and icons are smaller. */
  isSmall?: boolean;
  isFirstItem?: boolean;
  isLastItem?: boolean;
  isCurrentUser?: boolean;
};

/** An option for filtering posts, such as an author or a colour. */
export function SurfaceSearchFilterOption({
  title,
  LeadingContent,
  isSelected,
  onPress,
  isSmall = false,
  isFirstItem = false,
  isLastItem = false,
  isCurrentUser = false,
}: SurfaceSearchFilterOptionProps) {
  const tailwind = useTailwind();
  const selectedColorStyle = useSelectedTextColorStyle();
  const variant = isSmall ? 'body-sm' : 'body-copy';

  return (
    <View
      className={[
        'overflow-hidden',
        !isSmall && 'bg-light-ui-100 dark:bg-dark-ui-100',
        isFirstItem && 'rounded-t-2xl',
        isLastItem && 'rounded-b-2xl mb-8',
      ]}
    >
      <PressableHighlightListItem
        {...keepFocusProps}
        testID={`filter-option-${title}`}
        accessibilityState={{ selected: isSelected }}
        style={({ pressed }) => [
          tailwind('my-0 rounded-none', isSmall ? 'px-3 py-2' : 'px-4 py-3'),
          pressed &&
            tailwind(
              isSmall
                ? 'bg-light-ui-200 dark:bg-dark-ui-200'
                : 'bg-light-button dark:bg-dark-button',
            ),
        ]}
        listItemProps={{
          title,
          Title: isCurrentUser ? <OwnName name={title} variant={variant} /> : undefined,
          titleProps: { variant },
          contentContainerClassName: isSmall ? 'ps-2.5 flex-1' : 'ps-3.5 flex-1',
          LeadingContent,
          TrailingContent: isSelected ? (
            <ListItem.Icon name="checkmark_thicker" size={16} style={selectedColorStyle} />
          ) : undefined,
        }}
        onPress={onPress}
      />
    </View>
  );
}

function OwnName({ name, variant }: { name: string; variant: 'body-sm' | 'body-copy' }) {
  const tailwind = useTailwind();
  return (
    <CompoundText
      variant={variant}
      numberOfLines={1}
      className="text-dark-text-300 dark:text-light-text-300"
      phrase={({ __ }) => __('%{userName} (You)')}
    >
      <CompoundText.Slot param="userName" style={tailwind('text-dark-text dark:text-light-text')}>
        {name}
      </CompoundText.Slot>
    </CompoundText>
  );
}
