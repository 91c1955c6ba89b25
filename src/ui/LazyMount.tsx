import { useState, type ReactNode } from 'react';

type LazyMountProps = { isOpen: boolean; children: ReactNode };

/**
 * Mounts a panel or dialog when it first opens so that its code isn't loaded earlier. Keeps it mounted afterwards for
 * the closing animation.
 */
export function LazyMount({ isOpen, children }: LazyMountProps) {
  const [wasOpened, setWasOpened] = useState(isOpen);
  if (isOpen && !wasOpened) setWasOpened(true);
  return wasOpened && children;
}
