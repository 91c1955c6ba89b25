import { useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

type HeaderShadow = {
  getHeaderScrollShadow: () => boolean;
  setHeaderScrollShadow: (hasShadow: boolean) => void;
};

/** Makes the scroll handler of a panel whose header has a shadow while content lies beneath it. */
export const onScrollShadow =
  ({ getHeaderScrollShadow, setHeaderScrollShadow }: HeaderShadow) =>
  ({ nativeEvent }: NativeSyntheticEvent<Pick<NativeScrollEvent, 'contentOffset'>>) => {
    if (nativeEvent.contentOffset.y > 0) setHeaderScrollShadow(true);
    else if (getHeaderScrollShadow()) setHeaderScrollShadow(false);
  };

/** The same with its flag: whether the header has the shadow, and what the scrolling content needs. */
export function useScrollShadow() {
  const [hasShadow, setHeaderScrollShadow] = useState(false);
  const getHeaderScrollShadow = () => hasShadow;
  const onScroll = onScrollShadow({ getHeaderScrollShadow, setHeaderScrollShadow });
  return { hasShadow, scrolling: { onScroll, scrollEventThrottle: 16 } };
}
