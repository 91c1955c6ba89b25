import {
  Children,
  Fragment,
  isValidElement,
  type PropsWithChildren,
  type ReactElement,
  type ReactNode,
} from 'react';
import type { Animated, StyleProp, ViewStyle } from 'react-native';
import { View } from '../primitives';
import { useThemeMatcher } from '../theme/useTheme';
import {
  fillIndex,
  getHexagonMeasurement,
  HoneycombSlotPosition,
  type HexagonRow,
} from './hexagonMeasurement';
import {
  HexagonView,
  useDefaultHexagonColor,
  type HexagonActivity,
  type HexagonColor,
  type HexagonViewProps,
} from './HexagonView';

type AnimatedNumber = Animated.Value | Animated.AnimatedInterpolation<number>;

type HoneycombSlotProps = Omit<HexagonViewProps, 'active'> & {
  position: HoneycombSlotPosition;
};

/** Puts content on one hexagon of the primary row. `Honeycomb` reads it; by itself it draws nothing. */
export function HoneycombSlot(_: HoneycombSlotProps) {
  return null;
}

function slotsIn(children: ReactNode): HoneycombSlotProps[] {
  return Children.toArray(children).flatMap((child) => {
    if (!isValidElement(child)) return [];
    if (child.type === Fragment)
      return slotsIn((child as ReactElement<PropsWithChildren>).props.children);
    return child.type === HoneycombSlot ? [child.props as HoneycombSlotProps] : [];
  });
}

type HoneycombProps = {
  hexagonWidth: number;
  /** The width to fill. */
  renderWidth: number;
  spacing?: number;
  color?: string;
  /** From 0 to 1: fills the hexagons one after the other. */
  progress?: number | AnimatedNumber;
  progressColor?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Two interlocking rows of hexagons, which can show a progress and hold buttons. */
export function Honeycomb({
  hexagonWidth,
  renderWidth,
  spacing = 2,
  color,
  progress = 0,
  progressColor,
  style,
  children,
}: HoneycombProps) {
  const { matchThemeColor } = useThemeMatcher();
  const defaultColor = useDefaultHexagonColor();
  const restColor = color ?? defaultColor;
  const filledColor = progressColor ?? matchThemeColor('selection-light', 'selection-dark');
  const measurement = getHexagonMeasurement(hexagonWidth, renderWidth, spacing);
  const total = measurement.totalHexagonCount;

  const slots = new Map(
    slotsIn(children).map((slot) => [slot.position.columnIn(measurement), slot]),
  );
  const isFilled = (index: number, fraction: number) => index < Math.floor(fraction * total);

  function colorOf(index: number): HexagonColor {
    if (typeof progress === 'number') return isFilled(index, progress) ? filledColor : restColor;
    return progress.interpolate({
      inputRange: [0, index / total, (index + 1) / total, (index + 1) / total],
      outputRange: [restColor, restColor, filledColor, filledColor],
    });
  }

  function activityOf(index: number): HexagonActivity {
    if (typeof progress === 'number') return isFilled(index, progress);
    return progress.interpolate({
      inputRange: [0, index / total, index / total, (index + 1) / total],
      outputRange: [0, 0, 1, 1],
    });
  }

  const row = (name: HexagonRow, count: number) =>
    Array.from({ length: count }, (_, column) => {
      const index = fillIndex(measurement, name, column);
      const {
        position,
        style: slotStyle,
        ...slot
      }: Partial<HoneycombSlotProps> = (name === 'primary' && slots.get(column)) || {};
      const size = { width: hexagonWidth, height: measurement.hexagonHeight };
      return (
        <HexagonView
          key={column}
          color={colorOf(index)}
          active={activityOf(index)}
          {...slot}
          style={[size, slotStyle]}
        />
      );
    });

  return (
    <View className="items-center" style={style}>
      <View className="flex-row-natural" style={{ columnGap: spacing }}>
        {row('primary', measurement.primaryRowCount)}
      </View>
      <View
        className="flex-row-natural"
        style={{ columnGap: spacing, marginTop: measurement.verticalOffset }}
      >
        {row('secondary', measurement.secondaryRowCount)}
      </View>
    </View>
  );
}

Honeycomb.Slot = HoneycombSlot;
Honeycomb.position = (...place: ConstructorParameters<typeof HoneycombSlotPosition>) =>
  new HoneycombSlotPosition(...place);
