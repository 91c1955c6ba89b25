import type { ComponentProps } from 'react';
import { DisclosureIndicator } from '@/ui/lists/DisclosureIndicator';
import { PressableHighlightListItem } from '@/ui/lists/PressableHighlightListItem';

/** A row with an arrow at its end, because it opens another screen or another app. */
export const UserMoreScreenListItem = ({
  listItemProps,
  ...props
}: ComponentProps<typeof PressableHighlightListItem>) => (
  <PressableHighlightListItem
    {...props}
    listItemProps={{
      ...listItemProps,
      titleProps: { numberOfLines: undefined, ...listItemProps.titleProps },
      TrailingContent: DisclosureIndicator,
      trailingContentClassName: 'me-1',
    }}
  />
);
