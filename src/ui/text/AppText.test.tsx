import { act, render, screen } from '@testing-library/react-native';
import { Dimensions, StyleSheet } from 'react-native';
import { TailwindContainer } from '../theme/TailwindContainer';
import { AppText } from './AppText';
import { CompoundText } from './CompoundText';
import { getTextStyle, unbroken } from './textStyles';

it('gives a text style with and without its line height', () => {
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

it('leaves a text that is not on the scale as the platform draws it', () => {
  const unknown = 'caption' as 'body-sm';
  expect(getTextStyle(unknown)).toEqual({});
  expect(getTextStyle(unknown, { includeLineHeight: false })).toEqual({});
});

it.each([
  ['title as designed while its words have room', 'heading-1', 'Neue Pinnwand', 1, undefined],
  ['title smaller for a word that would be broken', 'heading-1', 'Neu registrieren', 2, 34],
  ['title at least half as large', 'heading-1', 'Donaudampfschifffahrtsgesellschaft', 2, 34],
  [
    'title as designed where a line may end anywhere',
    'heading-1',
    'コルクルに参加する方法を選ぶ',
    1,
    undefined,
  ],
  ['button smaller for capitals', 'heading-4', 'AKTUALISIEREN', 2, 27],
  ['label smaller, too', 'body-copy', 'Benachrichtigungen', 2, 23],
  [
    'text as designed around an address',
    'body-copy',
    'Siehe https://www.example.org/2026',
    2,
    undefined,
  ],
] as const)('draws a %s', (_, variant, text, textScale, drawnSize) => {
  const style = unbroken(getTextStyle(variant), text, { textScale, windowWidth: 360 });
  expect(style && Math.round(Number(style.fontSize) * textScale)).toBe(drawnSize);
});

it('lets the caller change colour and size', () => {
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

it('draws a long word in a list as large as the titles around it', () => {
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

it('gives a line two as soon as the person reads text at twice the size', () => {
  const window = Dimensions.get('window');
  const readAt = (fontScale: number) => Dimensions.set({ window: { ...window, fontScale } });
  readAt(1);
  render(
    <TailwindContainer>
      <AppText variant="body-copy" numberOfLines={1}>
        Field trip
      </AppText>
    </TailwindContainer>,
  );
  const lines = () => screen.getByText('Field trip').props.numberOfLines;
  expect(lines()).toBe(1);
  act(() => readAt(2));
  expect(lines()).toBe(2);
});

it('puts the words of a sentence where the language has them', () => {
  render(
    <CompoundText variant="body-xs" phrase={() => '%{second}, then {first}.'}>
      <CompoundText.Slot param="first">one</CompoundText.Slot>
      <CompoundText.Slot param="second">two</CompoundText.Slot>
    </CompoundText>,
  );
  expect(screen.getByText('two, then one.')).toBeOnTheScreen();
});
