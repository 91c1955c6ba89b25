import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

type HeaderShadow = {
  getHeaderScrollShadow: () => boolean;
  setHeaderScrollShadow: (hasShadow: boolean) => void;
};

/** Creates a scroll handler that shows a shadow below a panel's header while the content is scrolled. */
export const onScrollShadow =
  ({ getHeaderScrollShadow, setHeaderScrollShadow }: HeaderShadow) =>
  ({ nativeEvent }: NativeSyntheticEvent<Pick<NativeScrollEvent, 'contentOffset'>>) => {
    if (nativeEvent.contentOffset.y > 0) setHeaderScrollShadow(true);
    else if (getHeaderScrollShadow()) setHeaderScrollShadow(false);
  };

/** Returns whether a panel's header has a shadow, and the props that the panel's scroll view needs to update it. */
export function useScrollShadow() {
  const [hasShadow, setHeaderScrollShadow] = useState(false);
  const getHeaderScrollShadow = () => hasShadow;
  const onScroll = onScrollShadow({ getHeaderScrollShadow, setHeaderScrollShadow });
  return { hasShadow, scrollProps: { onScroll, scrollEventThrottle: 16 } };
}
