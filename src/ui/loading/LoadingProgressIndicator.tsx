import type { ComponentProps } from 'react';
import Svg, { Circle, Path } from 'react-native-svg';
import { View } from '../primitives';
import { useThemeMatcher } from '../theme/useTheme';

const center = 128;
const radius = 114;

/** Returns the path of an arc that starts at the top of the ring and runs anticlockwise. */
function getArcPath(progress: number): string {
  const angle = progress * 2 * Math.PI;
  const x = center - radius * Math.sin(angle);
  const y = center - radius * Math.cos(angle);
  const isLarge = angle > Math.PI ? 1 : 0;
  return `M ${center} ${center - radius} A ${radius} ${radius} 0 ${isLarge} 0 ${x} ${y}`;
}

type LoadingProgressIndicatorProps = ComponentProps<typeof View> & {
  /** From 0 to 1. */
  progress: number;
};

export function LoadingProgressIndicator({
  progress,
  className,
  ...props
}: LoadingProgressIndicatorProps) {
  const { matchTheme, matchThemeColor } = useThemeMatcher();
  const fraction = Math.min(Math.max(progress, 0), 1);
  const selectionColor = matchThemeColor('selection-light', 'selection-dark');
  const trackColor = matchTheme('#00000032', '#FFFFFF32');

  return (
    <View {...props} className={['aspect-square w-6 items-center justify-center', className]}>
      <Svg viewBox="0 0 256 256" width="100%" height="100%" fill="none" strokeWidth={28}>
        <Circle
          cx={center}
          cy={center}
          r={radius}
          stroke={fraction === 1 ? selectionColor : trackColor}
        />
        {fraction < 1 && (
          <Path d={getArcPath(fraction)} stroke={selectionColor} strokeLinecap="round" />
        )}
      </Svg>
    </View>
  );
}
