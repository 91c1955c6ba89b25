import { formFactorOf, orientationOf, screenSizeOf } from './layout';

it.each([
  ['a phone', 390, 844, 'mobile', 'portrait', 'sm'],
  ['a large phone in landscape', 932, 430, 'mobile', 'landscape', 'md'],
  ['the smallest tablet', 600, 960, 'tablet', 'portrait', 'md'],
  ['a tablet in landscape', 1180, 820, 'tablet', 'landscape', 'lg'],
  ['a square window', 1280, 1280, 'tablet', 'portrait', 'xl'],
])('classifies %s by its window size', (_, width, height, formFactor, orientation, screenSize) => {
  const window = { width, height };
  expect([formFactorOf(window), orientationOf(window), screenSizeOf(window)]).toEqual([
    formFactor,
    orientation,
    screenSize,
  ]);
});
