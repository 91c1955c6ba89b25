import { useEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';
import type { AnimationData } from './tintLayers';

/** How long to wait before loading the player, in milliseconds. Most loading animations disappear sooner. */
const loadDelay = 300;

/**
 * In browsers, `lottie-react-native` would download its engine from another site. This component uses `lottie-web`
 * instead, which is part of the app and loaded on demand.
 */
export function VectorAnimation({ animation, ...props }: ViewProps & { animation: AnimationData }) {
  const container = useRef<View>(null);

  useEffect(() => {
    let isMounted = true;
    let stop = () => {};
    const play = async () => {
      const { default: lottie } = await import('lottie-web/build/player/lottie_light');
      if (!isMounted) return;
      const player = lottie.loadAnimation({
        container: container.current as unknown as Element,
        renderer: 'svg',
        // Pass a copy, because the player modifies the data.
        animationData: structuredClone(animation),
      });
      stop = () => player.destroy();
    };
    const timer = setTimeout(play, loadDelay);
    return () => {
      isMounted = false;
      clearTimeout(timer);
      stop();
    };
    // eslint-disable-next-line react-hooks/exhaustive-deps -- to play another animation, callers change the `key`
  }, []);

  return <View {...props} ref={container} />;
}
