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
