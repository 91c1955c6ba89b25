import type { ComponentProps } from 'react';
import { secondaryText } from '../text/secondaryText';
import { ListItem } from './ListItem';

type DisclosureIndicatorProps = Partial<ComponentProps<typeof ListItem.Icon>>;

/** Ends a row that leads to another screen. */
export const DisclosureIndicator = ({ className, ...props }: DisclosureIndicatorProps) => (
  <ListItem.Icon
    name="chevron_right_center"
    size={14}
    {...props}
    className={[secondaryText, 'rtl:-scale-x-100', className]}
  />
);
