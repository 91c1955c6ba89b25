import { Dimensions } from 'react-native';
import { getTitleOptions } from './presentation';

it.each([
  ['Einstellungen', 0, 1, 22],
  ['Bejelentkezés Microsoft-fiókkal', 0, 1, 17],
  ['Apa yang baharu di Corkel', 40, 1, 18],
  ['Einstellungen', 0, 2, 20],
  ['', 0, 2, 22],
])(
  'fits the title "%s" on a small phone beside a button %i points wide, at font scale %d',
  (...row) => {
    const [title, button, fontScale, size] = row;
    const window = Dimensions.get('window');
    Dimensions.set({ window: { ...window, width: 360, fontScale } });
    const { headerTitleStyle } = getTitleOptions(title, button);
    Dimensions.set({ window });
    expect(Math.round(headerTitleStyle.fontSize)).toBe(size);
  },
);
