import type { ComponentProps } from 'react';
import { Slot, type SlotContent } from '../Slot';
import { AppText } from '../text/AppText';

export type TextSlotContent = string | SlotContent;

type TextSlotProps = Omit<ComponentProps<typeof AppText>, 'children'> & {
  content?: TextSlotContent;
};

/** Renders a string as text with these props, and any other content unchanged. */
export function TextSlot({ content, ...textProps }: TextSlotProps) {
  if (typeof content !== 'string') return <Slot content={content} />;
  if (!content) return null;
  return (
    <AppText numberOfLines={1} {...textProps}>
      {content}
    </AppText>
  );
}
