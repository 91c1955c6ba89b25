import { type Ref, type RefObject, useImperativeHandle } from 'react';

/**
 * Forwards the handle of a view that isn't always mounted. While the view is missing, calling the handle's functions
 * does nothing.
 */
export function useForwardedImperativeHandle<Handle extends object>(
  ref: Ref<Handle> | undefined,
  inner: RefObject<Handle | null>,
) {
  useImperativeHandle(ref, (): Handle => {
    const get = (_: Handle, name: string | symbol) => {
      const member = inner.current?.[name as keyof Handle];
      return typeof member === 'function' ? member : () => undefined;
    };
    return new Proxy<Handle>({} as Handle, { get });
  }, [inner]);
}
