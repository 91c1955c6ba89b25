import type { StyleProp, TextStyle } from 'react-native';
import {
  PressableHighlightListItem,
  type PressableHighlightListItemProps,
} from '@/ui/lists/PressableHighlightListItem';
import { AppText } from '@/ui/text/AppText';
import { secondaryText } from '@/ui/text/secondaryText';
import { useTailwind } from '@/ui/theme/TailwindContainer';

type ListItemProps = PressableHighlightListItemProps['listItemProps'];

export type BaseMenuItemProps = Omit<PressableHighlightListItemProps, 'listItemProps'> & {
  listItemProps: Omit<ListItemProps, 'Subtitle' | 'title'> & {
    title: string;
    subtitle?: string;
    extraSubtitle?: string;
    extraSubtitleStyle?: StyleProp<TextStyle>;
  };
};

/** One row of the settings: what it is about at the start, and its value at the end. */
export function BaseMenuItem({
  listItemProps: { subtitle, extraSubtitle, extraSubtitleStyle, ...listItemProps },
  pointerEvents = 'box-none',
  style,
  ...props
}: BaseMenuItemProps) {
  const tailwind = useTailwind();
  const wholeText = { numberOfLines: undefined, variant: 'body-copy' } as const;

  return (
    <PressableHighlightListItem
      {...props}
      pointerEvents={pointerEvents}
      style={(state) => [
        tailwind('my-0 ps-1 pe-4 py-3 min-h-5 rounded-none'),
        typeof style === 'function' ? style(state) : style,
      ]}
      listItemProps={{
        titleProps: wholeText,
        contentContainerClassName: 'ps-3',
        contentContainerStyle: { flexBasis: 0 },
        trailingContentClassName: 'ps-3',
        ...listItemProps,
        Subtitle: subtitle ? (
          <>
            <AppText variant="body-xs" className={secondaryText}>
              {subtitle}
            </AppText>
            {extraSubtitle && (
              <AppText variant="body-xs" style={extraSubtitleStyle}>
                {extraSubtitle}
              </AppText>
            )}
          </>
        ) : undefined,
      }}
    />
  );
}
