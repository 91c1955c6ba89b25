import Svg, { Path } from 'react-native-svg';
import { QuarnelButton, type QuarnelButtonProps } from '@/ui/buttons/QuarnelButton';
import { useSegmentStyle } from './useSegmentStyle';

type SVGButtonProps = Omit<QuarnelButtonProps, 'children'> & {
  /** The SVG path data of the drawing. */
  d: string;
  width: number;
  height: number;
  /** The y coordinate at which the drawing's `viewBox` starts. */
  top: number;
  isSelected: boolean;
};

/** A `SegmentedControl` button that shows a drawing instead of text. */
export function SVGButton({ d, width, height, top, isSelected, style, ...props }: SVGButtonProps) {
  const { buttonStyle, color } = useSegmentStyle(isSelected);
  return (
    <QuarnelButton
      accessibilityState={{ selected: isSelected }}
      {...props}
      style={(state) => [buttonStyle, typeof style === 'function' ? style(state) : style]}
    >
      <Svg width={width} height={height} viewBox={`0 ${top} ${width} ${height}`} fill="none">
        <Path d={d} fill={color} />
      </Svg>
    </QuarnelButton>
  );
}
