import { useEffect, useRef } from 'react';
import { View, type ViewProps } from 'react-native';
import type { AnimationData } from './tintLayers';

/** What is gone by then, such as the sign of a quick reply, needs no player. */
const shortestStay = 300;

/** The device's player would fetch its engine from a foreign host; this one comes with the app, when needed. */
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
        // The player writes into what it is given.
        animationData: structuredClone(animation),
      });
      stop = () => player.destroy();
    };
    const timer = setTimeout(play, shortestStay);
    return () => {
      isMounted = false;
      clearTimeout(timer);
      stop();
    };
    // eslint-disable-next-line react-hooks/exhaustive-deps -- another animation comes with another key
  }, []);

  return <View {...props} ref={container} />;
}
