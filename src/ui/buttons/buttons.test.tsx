import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { getColor } from '../theme/palette';
import { TailwindContainer } from '../theme/TailwindContainer';
import { QuarnelButton, type QuarnelButtonProps } from './QuarnelButton';
import { TextButton } from './TextButton';

const button = () => screen.getByRole('button');
const background = () => StyleSheet.flatten(button().props.style).backgroundColor;

function renderButton(props: QuarnelButtonProps, colorScheme: 'light' | 'dark' = 'light') {
  let contentColor: string | undefined;
  render(
    <TailwindContainer colorScheme={colorScheme}>
      <QuarnelButton {...props}>
        {({ color }) => {
          contentColor = color;
          return null;
        }}
      </QuarnelButton>
    </TailwindContainer>,
  );
  return [background(), contentColor];
}

const secondary = [getColor('light-button'), getColor('dark-text-200')] as const;

it.each<[string, QuarnelButtonProps, background: string | undefined, content: string]>([
  ['disabled overrides active', { disabled: true, active: true }, '#F7F6F9', '#928F99'],
  ['active buttons look pressed', { active: true, buttonStyle: 'primary' }, '#742FC0', '#FFFFFF'],
  [
    'an unknown style looks like the secondary one',
    { buttonStyle: 'quiet' as 'primary' },
    ...secondary,
  ],
  [
    'a single colour applies to every state',
    { disabled: true, buttonStyle: { color: 'teal' } },
    undefined,
    'teal',
  ],
  [
    'a state without a colour uses the normal one',
    {
      disabled: true,
      buttonStyle: { backgroundColor: { normal: ['red', 'blue'] }, color: 'teal' },
    },
    'red',
    'teal',
  ],
])('button colours: %s', (_, props, backgroundColor, contentColor) => {
  expect(renderButton(props)).toEqual([backgroundColor, contentColor]);
});

it('uses the surrounding colour scheme', () => {
  const colors = renderButton({ buttonStyle: 'alternative' }, 'dark');
  expect(colors).toEqual([getColor('gray-0'), getColor('dark-text')]);
});

it('extends the touch area of a small button, unless the caller sets it', () => {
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

it('keeps its label and ignores presses while loading', () => {
  const onPress = jest.fn();
  render(<TextButton title="Save" loading onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  expect(onPress).not.toHaveBeenCalled();
  expect(screen.getByText('Save')).not.toBeVisible();
});
