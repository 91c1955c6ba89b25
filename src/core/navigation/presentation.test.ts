import { Dimensions } from 'react-native';
import { fittingTitle } from './presentation';

it.each([
  ['Einstellungen', 0, 22],
  ['Bejelentkezés Microsoft-fiókkal', 0, 17],
  ['Apa yang baharu di Corkel', 40, 18],
  ['', 0, 22],
])('has room for "%s" in the header of a small phone, beside %i points', (title, button, size) => {
  const window = Dimensions.get('window');
  Dimensions.set({ window: { ...window, width: 360 } });
  const { headerTitleStyle } = fittingTitle(title, button);
  Dimensions.set({ window });
  expect(Math.round(headerTitleStyle.fontSize)).toBe(size);
});
