import type { ComponentProps } from 'react';
import type { WishColor } from '@/records/WishColor';
import { useGetPostDisplayColor, usePostColorDisplayName } from '@/surface/colors/postColors';
import { View } from '@/ui/primitives';
import { PropertySelectorButton } from './PropertySelectorButton';

type ColorSelectorButtonProps = Pick<
  ComponentProps<typeof PropertySelectorButton>,
  'className' | 'style' | 'onPress'
> & { color: WishColor };

export function ColorSelectorButton({ color, ...props }: ColorSelectorButtonProps) {
  const { getPostDisplayColor } = useGetPostDisplayColor();
  return (
    <PropertySelectorButton
      {...props}
      title={usePostColorDisplayName(color)}
      LeadingContent={
        <View
          className="w-3 h-3 rounded-full border-hairline border-line-dark dark:border-line-light"
          style={{ backgroundColor: getPostDisplayColor(color) }}
        />
      }
    />
  );
}
