import { useState } from 'react';
import type { PostProperty } from '../chips/PropSelectorChipRow';

/** Stores which of the post's properties is being edited. */
export function usePropertySelectorState() {
  const [property, open] = useState<PostProperty | null>(null);
  return {
    property,
    open,
    /** Does nothing if the user has opened another property since. */
    close: (closed: PostProperty) => open((current) => (current === closed ? null : current)),
  };
}

export type PropertySelectorState = ReturnType<typeof usePropertySelectorState>;
