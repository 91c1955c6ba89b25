import { useMemo, type ComponentProps } from 'react';
import loadingMark from '../animations/loadingMark.json';
import { tintLayers } from '../animations/tintLayers';
import { VectorAnimation } from '../animations/VectorAnimation';
import { resolveClassName, type ClassName } from '../primitives';
import type { ColorScheme } from '../theme/classResolver';
import { getColor } from '../theme/palette';
import { useTailwind } from '../theme/TailwindContainer';
import { useTheme } from '../theme/useTheme';

type AppLoadingIndicatorProps = Omit<ComponentProps<typeof VectorAnimation>, 'animation'> & {
  /** The colour scheme of the spinner. Defaults to the surrounding scheme. */
  color?: ColorScheme;
  className?: ClassName;
};

export function AppLoadingIndicator({
  color,
  className,
  style,
  ...props
}: AppLoadingIndicatorProps) {
  const tailwind = useTailwind();
  const theme = useTheme();
  const scheme = color ?? theme;

  const animation = useMemo(() => {
    const tint = getColor(scheme === 'light' ? 'selection-light' : 'selection-dark');
    return tintLayers(loadingMark, ['Shape Layer 1', 'Shape Layer 2'], tint);
  }, [scheme]);

  return (
    <VectorAnimation
      {...props}
      key={`appLoadingIndicator-${scheme}`}
      animation={animation}
      style={[resolveClassName(tailwind, className), style]}
    />
  );
}
