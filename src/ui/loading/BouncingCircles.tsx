import { useMemo, type ComponentProps } from 'react';
import bouncingCircles from '../animations/bouncingCircles.json';
import { tintLayers } from '../animations/tintLayers';
import { VectorAnimation } from '../animations/VectorAnimation';

type BouncingCirclesProps = Omit<ComponentProps<typeof VectorAnimation>, 'animation'> & {
  /** "light" means white circles, "dark" means black ones. */
  color?: 'light' | 'dark';
};

export function BouncingCircles({ color = 'light', ...props }: BouncingCirclesProps) {
  const animation = useMemo(() => {
    const tint = color === 'light' ? '#FFFFFF' : '#000000';
    return tintLayers(bouncingCircles, ['circle-1', 'circle-2', 'circle-3'], tint);
  }, [color]);

  return <VectorAnimation {...props} key={`bouncingCircles-${color}`} animation={animation} />;
}
