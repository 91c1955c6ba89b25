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
  getFillIndex,
  getHexagonMeasurement,
  HoneycombSlotPosition,
  type HexagonRow,
} from './hexagonMeasurement';
import {
  HexagonView,
  useDefaultHexagonColor,
  type HexagonFillState,
  type HexagonColor,
  type HexagonViewProps,
} from './HexagonView';

type AnimatedNumber = Animated.Value | Animated.AnimatedInterpolation<number>;

type HoneycombSlotProps = Omit<HexagonViewProps, 'active'> & {
  position: HoneycombSlotPosition;
};

/** Puts content on a hexagon in the upper row. Renders nothing itself: `Honeycomb` reads its props. */
export function HoneycombSlot(_: HoneycombSlotProps) {
  return null;
}

function getSlots(children: ReactNode): HoneycombSlotProps[] {
  return Children.toArray(children).flatMap((child) => {
    if (!isValidElement(child)) return [];
    if (child.type === Fragment)
      return getSlots((child as ReactElement<PropsWithChildren>).props.children);
    return child.type === HoneycombSlot ? [child.props as HoneycombSlotProps] : [];
  });
}

type HoneycombProps = {
  hexagonWidth: number;
  /** The width to fill with hexagons. */
  renderWidth: number;
  spacing?: number;
  color?: string;
  /** From 0 to 1. Fills the hexagons one after another. */
  progress?: number | AnimatedNumber;
  progressColor?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Two interlocking rows of hexagons, which can show progress and contain buttons. */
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
  const emptyColor = color ?? defaultColor;
  const filledColor = progressColor ?? matchThemeColor('selection-light', 'selection-dark');
  const measurement = getHexagonMeasurement(hexagonWidth, renderWidth, spacing);
  const total = measurement.totalHexagonCount;

  const slots = new Map(
    getSlots(children).map((slot) => [slot.position.getColumn(measurement), slot]),
  );
  const isFilled = (index: number, fraction: number) => index < Math.floor(fraction * total);

  function getHexagonColor(index: number): HexagonColor {
    if (typeof progress === 'number') return isFilled(index, progress) ? filledColor : emptyColor;
    return progress.interpolate({
      inputRange: [0, index / total, (index + 1) / total, (index + 1) / total],
      outputRange: [emptyColor, emptyColor, filledColor, filledColor],
    });
  }

  function getHexagonFillState(index: number): HexagonFillState {
    if (typeof progress === 'number') return isFilled(index, progress);
    return progress.interpolate({
      inputRange: [0, index / total, index / total, (index + 1) / total],
      outputRange: [0, 0, 1, 1],
    });
  }

  const renderRow = (name: HexagonRow, count: number) =>
    Array.from({ length: count }, (_, column) => {
      const index = getFillIndex(measurement, name, column);
      const {
        position,
        style: slotStyle,
        ...slot
      }: Partial<HoneycombSlotProps> = (name === 'primary' && slots.get(column)) || {};
      const size = { width: hexagonWidth, height: measurement.hexagonHeight };
      return (
        <HexagonView
          key={column}
          color={getHexagonColor(index)}
          active={getHexagonFillState(index)}
          {...slot}
          style={[size, slotStyle]}
        />
      );
    });

  return (
    <View className="items-center" style={style}>
      <View className="flex-row-natural" style={{ columnGap: spacing }}>
        {renderRow('primary', measurement.primaryRowCount)}
      </View>
      <View
        className="flex-row-natural"
        style={{ columnGap: spacing, marginTop: measurement.verticalOffset }}
      >
        {renderRow('secondary', measurement.secondaryRowCount)}
      </View>
    </View>
  );
}

Honeycomb.Slot = HoneycombSlot;
Honeycomb.position = (...place: ConstructorParameters<typeof HoneycombSlotPosition>) =>
  new HoneycombSlotPosition(...place);
