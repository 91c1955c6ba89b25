import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import Svg, { Circle, Path } from 'react-native-svg';
import { useTailwind } from '@/ui/theme/TailwindContainer';
import { useThemeMatcher } from '@/ui/theme/useTheme';

type SearchIconWithIndicatorProps = { size?: number; style?: StyleProp<TextStyle> };

/** A magnifier with a dot: only some of the posts are shown. */
export function SearchIconWithIndicator({ size = 24, style }: SearchIconWithIndicatorProps) {
  const tailwind = useTailwind();
  const { matchThemeColor } = useThemeMatcher();
  const { color } = StyleSheet.flatten<TextStyle>([
    tailwind('text-dark-text-200 dark:text-light-text-200'),
    style,
  ]);

  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Path d={`${ring} ${handle}`} fill={color} fillOpacity={0.54} />
      <Circle
        cx={19.5}
        cy={4.5}
        r={3.5}
        fill={matchThemeColor('selection-light', 'selection-dark')}
      />
    </Svg>
  );
}

// Cut away where the dot comes near it.
const ring =
  'M15.01 4.78A7.25 7.25 0 1 0 17.26 8.4A4.5 4.5 0 0 1 15.01 4.78Z' +
  'M5 10.25A5.25 5.25 0 0 1 15.5 10.25A5.25 5.25 0 0 1 5 10.25Z';
const handle = 'M16.03 14.62L14.62 16.03L19.29 20.71A1 1 0 0 0 20.71 19.29Z';
