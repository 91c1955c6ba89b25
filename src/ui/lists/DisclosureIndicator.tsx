import type { ComponentProps } from 'react';
import { secondaryTextClass } from '../text/secondaryTextClass';
import { ListItem } from './ListItem';

type DisclosureIndicatorProps = Partial<ComponentProps<typeof ListItem.Icon>>;

/** The chevron at the end of a row that opens another screen. */
export const DisclosureIndicator = ({ className, ...props }: DisclosureIndicatorProps) => (
  <ListItem.Icon
    name="chevron_right_center"
    size={14}
    {...props}
    className={[secondaryTextClass, 'rtl:-scale-x-100', className]}
  />
);
