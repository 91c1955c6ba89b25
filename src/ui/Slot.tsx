import type { ComponentType, ReactElement } from 'react';
import { isReactElement } from '@/core/isReactElement';

/** What a part of the kit takes from outside: a ready element, or a component to draw. */
export type SlotContent = ReactElement | ComponentType;

export function Slot({ content: Content }: { content?: SlotContent }) {
  if (!Content) return null;
  return isReactElement(Content) ? Content : <Content />;
}
