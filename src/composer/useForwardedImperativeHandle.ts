import { type Ref, type RefObject, useImperativeHandle } from 'react';

/** Offers the functions of a view that comes and goes. While it is away, or lacks one, they do nothing. */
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
