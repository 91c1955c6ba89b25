import type { ComponentProps } from 'react';
import { DisclosureIndicator } from '@/ui/lists/DisclosureIndicator';
import { PressableHighlightListItem } from '@/ui/lists/PressableHighlightListItem';

/** A row that opens another screen or another app. */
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
