import { useEffect, useState, type ComponentProps, type ComponentType } from 'react';

type LazyView<Props> = ComponentType<Props> & {
  /** Loads the view's code ahead of time. */
  fetch: () => Promise<unknown>;
};

/**
 * A view whose code is loaded when it is first drawn. React's own `lazy` would leave it empty for 300 ms, however soon
 * the code is there, and for as long as it has more urgent things to draw.
 */
export function lazyView<Name extends string, View extends ComponentType<any>>(
  load: () => Promise<Record<Name, View>>,
  name: Name,
): LazyView<ComponentProps<View>> {
  let loaded: ComponentType<any> | undefined;
  const fetch = async () => (loaded ??= (await load())[name]);

  function Later(props: ComponentProps<View>) {
    const [Content, setContent] = useState(() => loaded);
    const [failure, setFailure] = useState<{ error: unknown }>();

    useEffect(() => {
      if (Content) return;
      fetch().then(
        (component) => setContent(() => component),
        (error) => setFailure({ error }),
      );
    }, [Content]);

    if (failure) throw failure.error;
    return Content ? <Content {...props} /> : null;
  }
  return Object.assign(Later, { fetch });
}
