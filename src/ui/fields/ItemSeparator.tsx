import type { ComponentProps } from 'react';
import { View } from '../primitives';

/** The thin line between rows, and between the parts of a card. */
export const ItemSeparator = ({ className, ...props }: ComponentProps<typeof View>) => (
  <View {...props} className={['bg-line-dark dark:bg-line-light h-subpixel', className]} />
);
