import type { ComponentProps } from 'react';
import { ListItem } from './ListItem';

type DisclosureIndicatorProps = Partial<ComponentProps<typeof ListItem.Icon>>;

/** Ends a row that leads to another screen. */
export const DisclosureIndicator = ({ className, ...props }: DisclosureIndicatorProps) => (
  <ListItem.Icon
    name="chevron_right_center"
    size={14}
    {...props}
    className={['text-dark-text-200 dark:text-light-text-200 rtl:-scale-x-100', className]}
  />
);
