import { useState } from 'react';
import type { PostProperty } from '../chips/PropSelectorChipRow';

/** Which of the post's properties is being set. */
export function useOpenProperty() {
  const [property, open] = useState<PostProperty | null>(null);
  return {
    property,
    open,
    /** A window that has gone late must not take the next one with it. */
    close: (closed: PostProperty) => open((current) => (current === closed ? null : current)),
  };
}

export type OpenProperty = ReturnType<typeof useOpenProperty>;
