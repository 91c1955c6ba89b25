import type { ComponentProps } from 'react';
import { Slot, type SlotContent } from '../Slot';
import { AppText } from '../text/AppText';

export type TextSlotContent = string | SlotContent;

type TextSlotProps = Omit<ComponentProps<typeof AppText>, 'children'> & {
  content?: TextSlotContent;
};

/** A title or subtitle. A string is rendered as text with these props, other content as it is. */
export function TextSlot({ content, ...textProps }: TextSlotProps) {
  if (typeof content !== 'string') return <Slot content={content} />;
  if (!content) return null;
  return (
    <AppText numberOfLines={1} {...textProps}>
      {content}
    </AppText>
  );
}
