import { act, render, screen } from '@testing-library/react-native';
import { Dimensions, StyleSheet } from 'react-native';
import { TailwindContainer } from '../theme/TailwindContainer';
import { AppText } from './AppText';
import { CompoundText } from './CompoundText';
import { getTextStyle, getFittingStyle } from './textStyles';

it('returns a text style with and without its line height', () => {
  const style = {
    fontFamily: 'Inter-Regular',
    fontWeight: '400',
    fontSize: 17,
    letterSpacing: -0.22,
  };
  expect(getTextStyle('body-copy', { includeLineHeight: false })).toEqual(style);
  expect(getTextStyle('body-copy')).toEqual({ ...style, lineHeight: 24 });
  expect(getTextStyle('body-sm')).not.toHaveProperty('letterSpacing');
});

it('returns no style for an unknown text variant', () => {
  const unknown = 'caption' as 'body-sm';
  expect(getTextStyle(unknown)).toEqual({});
  expect(getTextStyle(unknown, { includeLineHeight: false })).toEqual({});
});

it.each([
  ['title at its normal size if every word fits', 'heading-1', 'Neue Pinnwand', 1, undefined],
  ['title smaller if a word would not fit in a line', 'heading-1', 'Neu registrieren', 2, 34],
  ['title at no less than half its size', 'heading-1', 'Donaudampfschifffahrtsgesellschaft', 2, 34],
  [
    'title at its normal size if lines can break anywhere',
    'heading-1',
    'コルクルに参加する方法を選ぶ',
    1,
    undefined,
  ],
  ['button title smaller if its capitals would not fit', 'heading-4', 'AKTUALISIEREN', 2, 27],
  ['label smaller if its word would not fit', 'body-copy', 'Benachrichtigungen', 2, 23],
  [
    'text at its normal size if only a URL does not fit',
    'body-copy',
    'Siehe https://www.example.org/2026',
    2,
    undefined,
  ],
] as const)('renders a %s', (_, variant, text, textScale, renderedSize) => {
  const style = getFittingStyle(getTextStyle(variant), text, { textScale, windowWidth: 360 });
  expect(style && Math.round(Number(style.fontSize) * textScale)).toBe(renderedSize);
});

it('lets the caller override the colour and size', () => {
  render(
    <TailwindContainer colorScheme="dark">
      <AppText
        variant="heading-2"
        className="text-dark-text-200 dark:text-light-text-200"
        style={{ fontSize: 30 }}
      >
        Hello
      </AppText>
    </TailwindContainer>,
  );
  expect(StyleSheet.flatten(screen.getByText('Hello').props.style)).toMatchObject({
    color: '#D0CDD6',
    fontSize: 30,
    lineHeight: 34,
  });
});

it('does not shrink a long word in a single-line text', () => {
  const window = Dimensions.get('window');
  Dimensions.set({ window: { ...window, width: 360, fontScale: 1 } });
  const title = 'Donaudampfschifffahrtsgesellschaft';
  render(
    <TailwindContainer>
      <AppText variant="body-bold" numberOfLines={1}>
        {title}
      </AppText>
    </TailwindContainer>,
  );
  expect(StyleSheet.flatten(screen.getByText(title).props.style).fontSize).toBe(17);
  act(() => Dimensions.set({ window }));
});

it('allows two lines instead of one at twice the text size', () => {
  const window = Dimensions.get('window');
  const setTextScale = (fontScale: number) => Dimensions.set({ window: { ...window, fontScale } });
  setTextScale(1);
  render(
    <TailwindContainer>
      <AppText variant="body-copy" numberOfLines={1}>
        Field trip
      </AppText>
    </TailwindContainer>,
  );
  const lines = () => screen.getByText('Field trip').props.numberOfLines;
  expect(lines()).toBe(1);
  act(() => setTextScale(2));
  expect(lines()).toBe(2);
});

it('puts the slots in the order of the translated phrase', () => {
  render(
    <CompoundText variant="body-xs" phrase={() => '%{second}, then {first}.'}>
      <CompoundText.Slot param="first">one</CompoundText.Slot>
      <CompoundText.Slot param="second">two</CompoundText.Slot>
    </CompoundText>,
  );
  expect(screen.getByText('two, then one.')).toBeOnTheScreen();
});
