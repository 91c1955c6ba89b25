import Svg, { Path } from 'react-native-svg';
import { QuarnelButton, type QuarnelButtonProps } from '@/ui/buttons/QuarnelButton';
import { useSegmentStyle } from './useSegmentStyle';

type SVGButtonProps = Omit<QuarnelButtonProps, 'children'> & {
  /** The outline that it shows, as path data. */
  d: string;
  width: number;
  height: number;
  /** Where the shown part of the drawing begins. */
  top: number;
  isSelected: boolean;
};

/** The button of a setting's value that no text can show. */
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
