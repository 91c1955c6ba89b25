import { Animated } from 'react-native';
import { getBarOpacity, getBarStyles } from './LoadingSpinner';

it('sizes and places its bars by the shorter side of the view', () => {
  const [top, topRight, right] = getBarStyles({ width: 46, height: 46 });
  expect(top).toMatchObject({ width: 6, height: 14, top: 0, left: 20, borderRadius: 3 });
  expect(topRight!.top).toBeCloseTo(5.24, 2);
  expect(topRight!.right).toBeCloseTo(8.24, 2);
  expect(right).toMatchObject({ width: 14, height: 6, right: 0, top: 20 });

  const [tallTop, , tallRight] = getBarStyles({ width: 40, height: 60 });
  expect(tallTop!.left).toBeCloseTo((40 - 120 / 23) / 2);
  expect(tallRight!.top).toBeCloseTo((60 - 120 / 23) / 2);
});

it('gives the lowest opacity to the bar that the animation has just passed', () => {
  const phase = new Animated.Value(0.3);
  const opacities = [0, 1, 2, 3, 4, 5, 6, 7].map((bar) =>
    JSON.parse(JSON.stringify(getBarOpacity(phase, bar))),
  );
  [0.3, 0.175, 0.05, 0.925, 0.8, 0.675, 0.55, 0.425].forEach((opacity, bar) =>
    expect(opacities[bar]).toBeCloseTo(opacity),
  );
});
