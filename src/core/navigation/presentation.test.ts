import { Dimensions } from 'react-native';
import { fittingTitle } from './presentation';

it.each([
  ['Einstellungen', 22],
  ['Bejelentkezés Microsoft-fiókkal', 17],
  ['', 22],
])('has room for "%s" in the header of a small phone', (title, size) => {
  const window = Dimensions.get('window');
  Dimensions.set({ window: { ...window, width: 360 } });
  const { headerTitleStyle } = fittingTitle(title);
  Dimensions.set({ window });
  expect(Math.round(headerTitleStyle.fontSize)).toBe(size);
});
