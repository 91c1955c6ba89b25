import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

type HeaderShadow = {
  getHeaderScrollShadow: () => boolean;
  setHeaderScrollShadow: (hasShadow: boolean) => void;
};

/** Creates a scroll handler that gives a panel's header a shadow while content is scrolled underneath it. */
export const onScrollShadow =
  ({ getHeaderScrollShadow, setHeaderScrollShadow }: HeaderShadow) =>
  ({ nativeEvent }: NativeSyntheticEvent<Pick<NativeScrollEvent, 'contentOffset'>>) => {
    if (nativeEvent.contentOffset.y > 0) setHeaderScrollShadow(true);
    else if (getHeaderScrollShadow()) setHeaderScrollShadow(false);
  };

/** Tracks whether a panel's header needs a shadow. Pass `scrollProps` to the panel's scroll view. */
export function useScrollShadow() {
  const [hasShadow, setHeaderScrollShadow] = useState(false);
  const getHeaderScrollShadow = () => hasShadow;
  const onScroll = onScrollShadow({ getHeaderScrollShadow, setHeaderScrollShadow });
  return { hasShadow, scrollProps: { onScroll, scrollEventThrottle: 16 } };
}
