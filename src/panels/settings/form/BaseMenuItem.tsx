import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { useTextScale } from '@/platform/device';
import { ListItem } from '@/ui/lists/ListItem';
import {
  PressableHighlightListItem,
  type PressableHighlightListItemProps,
} from '@/ui/lists/PressableHighlightListItem';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useTailwind } from '@/ui/theme/TailwindContainer';

type ListItemProps = PressableHighlightListItemProps['listItemProps'];

type BaseMenuItemProps = Omit<PressableHighlightListItemProps, 'listItemProps'> & {
  listItemProps: Omit<ListItemProps, 'Subtitle' | 'title'> & {
    title: string;
    subtitle?: string;
    extraSubtitle?: string;
    extraSubtitleStyle?: StyleProp<TextStyle>;
  };
};

/** A settings row with a title at the start and an optional value at the end. */
export function BaseMenuItem({
  listItemProps,
  pointerEvents = 'box-none',
  style,
  ...props
}: BaseMenuItemProps) {
  const tailwind = useTailwind();
  return (
    <PressableHighlightListItem
      {...props}
      pointerEvents={pointerEvents}
      style={(state) => [
        tailwind('my-0 min-h-5 rounded-none', rowInsets),
        typeof style === 'function' ? style(state) : style,
      ]}
      listItemProps={useRowContent(listItemProps)}
    />
  );
}

type StaticMenuItemProps = {
  listItemProps: Omit<BaseMenuItemProps['listItemProps'], 'LeadingContent'>;
  style?: StyleProp<ViewStyle>;
};

/**
 * A settings row with buttons at its end. Don't use a disabled `BaseMenuItem` for this, because it would also disable
 * the buttons.
 */
export const StaticMenuItem = ({ listItemProps, style }: StaticMenuItemProps) => (
  <View className={rowInsets} style={style}>
    <ListItem {...useRowContent(listItemProps)} />
  </View>
);

const rowInsets = 'ps-1 pe-4 py-3';

const useRowContent = <Props extends StaticMenuItemProps['listItemProps']>({
  subtitle,
  extraSubtitle,
  extraSubtitleStyle,
  ...listItemProps
}: Props) => ({
  titleProps: { numberOfLines: undefined, variant: 'body-copy' } as const,
  // If large text leaves no room for the value beside the title, wrap the value onto its own line.
  className: 'flex-wrap justify-end gap-y-2',
  contentContainerClassName: 'ps-3',
  contentContainerStyle: { flexBasis: 96 * useTextScale() },
  trailingContentClassName: 'ps-3',
  ...listItemProps,
  Subtitle: subtitle ? (
    <>
      <AppText variant="body-xs" className={secondaryTextClass}>
        {subtitle}
      </AppText>
      {extraSubtitle && (
        <AppText variant="body-xs" style={extraSubtitleStyle}>
          {extraSubtitle}
        </AppText>
      )}
    </>
  ) : undefined,
});
