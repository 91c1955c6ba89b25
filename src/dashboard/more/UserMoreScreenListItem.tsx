import type { ComponentProps } from 'react';
import { DisclosureIndicator } from '@/ui/lists/DisclosureIndicator';
import { PressableHighlightListItem } from '@/ui/lists/PressableHighlightListItem';

/** A row with an arrow, for opening another screen or app. */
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
