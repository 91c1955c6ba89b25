import { useEffect, useState, type ComponentType } from 'react';

export type ScreenComponent = ComponentType<any> & {
  /** Loads the screen's code ahead of time. */
  fetch?: () => Promise<unknown>;
};

/**
 * A screen whose code is loaded when it is first opened. React's own `lazy` would leave it empty for 300 ms, however
 * soon the code is there.
 */
export function screen<Name extends string>(
  load: () => Promise<Record<Name, ComponentType<any>>>,
  name: Name,
): ScreenComponent {
  let loaded: ComponentType<any> | undefined;
  const fetch = async () => (loaded ??= (await load())[name]);

  function Screen(props: object) {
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
  return Object.assign(Screen, { fetch });
}
