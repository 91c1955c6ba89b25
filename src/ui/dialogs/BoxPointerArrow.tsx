import type { ComponentProps } from 'react';
import Svg, { Path } from 'react-native-svg';
import { useThemeMatcher } from '../theme/useTheme';

export const BOX_POINTER_ARROW_WIDTH = 26;
export const BOX_POINTER_ARROW_HEIGHT = 10;

const outline = [
  'M0 0H26',
  'C24.9572 0 23.9554 0.429428 23.2069 1.19728',
  'L15.7931 8.80272',
  'C14.2369 10.3991 11.7631 10.3991 10.2069 8.80272',
  'L2.79306 1.19728',
  'C2.04455 0.429428 1.04276 0 0 0Z',
].join('');

type BoxPointerArrowProps = ComponentProps<typeof Svg> & { fillColor?: string };

/** Points down from a box to the element below it. */
export function BoxPointerArrow({ fillColor, style, ...props }: BoxPointerArrowProps) {
  const { matchThemeColor } = useThemeMatcher();
  const size = { width: BOX_POINTER_ARROW_WIDTH, height: BOX_POINTER_ARROW_HEIGHT };
  return (
    <Svg {...props} viewBox={`0 0 ${size.width} ${size.height}`} style={[size, style]}>
      <Path d={outline} fill={fillColor ?? matchThemeColor('light-ui', 'dark-ui')} />
    </Svg>
  );
}
