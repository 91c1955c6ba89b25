import { Dimensions } from 'react-native';
import { fittingTitle } from './presentation';

it.each([
  ['Einstellungen', 0, 1, 22],
  ['Bejelentkezés Microsoft-fiókkal', 0, 1, 17],
  ['Apa yang baharu di Corkel', 40, 1, 18],
  ['Einstellungen', 0, 2, 20],
  ['', 0, 2, 22],
])('has room for "%s" on a small phone, beside %i points, %d times as large', (...row) => {
  const [title, button, fontScale, size] = row;
  const window = Dimensions.get('window');
  Dimensions.set({ window: { ...window, width: 360, fontScale } });
  const { headerTitleStyle } = fittingTitle(title, button);
  Dimensions.set({ window });
  expect(Math.round(headerTitleStyle.fontSize)).toBe(size);
});
