import { useState, type ReactNode } from 'react';

type FromFirstOpeningProps = { isOpen: boolean; children: ReactNode };

/** Draws a window once it has been opened, and keeps it for its way out: so its code loads no sooner. */
export function FromFirstOpening({ isOpen, children }: FromFirstOpeningProps) {
  const [wasOpened, setWasOpened] = useState(isOpen);
  if (isOpen && !wasOpened) setWasOpened(true);
  return wasOpened && children;
}
