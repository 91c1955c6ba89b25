import type { ComponentProps } from 'react';
import { View } from '../primitives';

export const ItemSeparator = ({ className, ...props }: ComponentProps<typeof View>) => (
  <View {...props} className={['bg-line-dark dark:bg-line-light h-subpixel', className]} />
);
