import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useThemeMatcher } from '@/ui/theme/useTheme';

type IconWithIndicatorProps = { size?: number; style?: StyleProp<ViewStyle> };

/** A magnifying glass with a dot, which means that only some of the posts are shown. */
export const SearchIconWithIndicator = (props: IconWithIndicatorProps) => (
  <IconWithIndicator {...props} path={`${ring} ${handle}`} />
);

/** A funnel with a dot, which means that filters are selected. */
export const FilterIconWithIndicator = (props: IconWithIndicatorProps) => (
  <IconWithIndicator {...props} path={funnel} />
);

function IconWithIndicator({ size = 24, style, path }: IconWithIndicatorProps & { path: string }) {
  const tailwind = useTailwind();
  const { matchThemeColor } = useThemeMatcher();
  const { color } = StyleSheet.flatten(tailwind(secondaryTextClass));

  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" style={style}>
      <Path d={path} fill={color} fillOpacity={0.54} />
      <Circle
        cx={19.5}
        cy={4.5}
        r={3.5}
        fill={matchThemeColor('selection-light', 'selection-dark')}
      />
    </Svg>
  );
}

// Both icons leave a gap for the dot.
const ring =
  'M15.01 4.78A7.25 7.25 0 1 0 17.26 8.4A4.5 4.5 0 0 1 15.01 4.78Z' +
  'M5 10.25A5.25 5.25 0 0 1 15.5 10.25A5.25 5.25 0 0 1 5 10.25Z';
const handle = 'M16.03 14.62L14.62 16.03L19.29 20.71A1 1 0 0 0 20.71 19.29Z';
const funnel =
  'M4 4H14.53A5 5 0 0 0 18.4 9.38L14 14.4V19.4A1 1 0 0 1 13.45 20.29L11.45 21.29A1 1 0 0 1 10 20.4V14.4L3.25 5.66A1 1 0 0 1 4 4Z';
