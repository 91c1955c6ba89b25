import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { getColor } from '../theme/palette';
import { TailwindContainer } from '../theme/TailwindContainer';
import { QuarnelButton, type QuarnelButtonProps } from './QuarnelButton';
import { TextButton } from './TextButton';

const button = () => screen.getByRole('button');
const background = () => StyleSheet.flatten(button().props.style).backgroundColor;

function renderButton(props: QuarnelButtonProps, colorScheme: 'light' | 'dark' = 'light') {
  let content: string | undefined;
  render(
    <TailwindContainer colorScheme={colorScheme}>
      <QuarnelButton {...props}>
        {({ color }) => {
          content = color;
          return null;
        }}
      </QuarnelButton>
    </TailwindContainer>,
  );
  return [background(), content];
}

const secondary = [getColor('light-button'), getColor('dark-text-200')] as const;

it.each<[string, QuarnelButtonProps, background: string | undefined, content: string]>([
  ['disabled before active', { disabled: true, active: true }, '#F7F6F9', '#928F99'],
  ['active like pressed', { active: true, buttonStyle: 'primary' }, '#742FC0', '#FFFFFF'],
  ['an unknown style like a secondary one', { buttonStyle: 'quiet' as 'primary' }, ...secondary],
  [
    'one colour for every state',
    { disabled: true, buttonStyle: { color: 'teal' } },
    undefined,
    'teal',
  ],
  [
    'normal where a state has none',
    {
      disabled: true,
      buttonStyle: { backgroundColor: { normal: ['red', 'blue'] }, color: 'teal' },
    },
    'red',
    'teal',
  ],
])('a button shows %s', (_, props, ground, content) => {
  expect(renderButton(props)).toEqual([ground, content]);
});

it('follows the scheme around it', () => {
  const colors = renderButton({ buttonStyle: 'alternative' }, 'dark');
  expect(colors).toEqual([getColor('gray-0'), getColor('dark-text')]);
});

it('grows its touch area by what it measures, unless the caller knows better', () => {
  const onLayout = jest.fn();
  const layout = { nativeEvent: { layout: { width: 50, height: 30 } } };
  const { rerender } = render(<QuarnelButton onLayout={onLayout} />);
  fireEvent(button(), 'layout', layout);
  expect(button().props.hitSlop).toEqual({ top: 7, bottom: 7 });
  expect(onLayout).toHaveBeenCalledTimes(1);

  rerender(<QuarnelButton hitSlop={0} />);
  expect(button().props.hitSlop).toBe(0);
  rerender(<QuarnelButton minimumTappableSize={null} />);
  expect(button().props.hitSlop).toBeUndefined();
});

it('keeps its name and takes no press while it loads', () => {
  const onPress = jest.fn();
  render(<TextButton title="Save" loading onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  expect(onPress).not.toHaveBeenCalled();
  expect(screen.getByText('Save')).not.toBeVisible();
});
