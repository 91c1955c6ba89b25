import { fireEvent, render, screen } from '@testing-library/react-native';
import { getColor } from '../theme/palette';
import { TailwindContainer } from '../theme/TailwindContainer';
import { Switch } from './Switch';

it('requests the opposite value when pressed, unless it is disabled', () => {
  const onChangeValue = jest.fn();
  const { rerender } = render(<Switch value onChangeValue={onChangeValue} />);
  fireEvent.press(screen.getByRole('switch'));
  expect(onChangeValue.mock.calls).toEqual([[false]]);
  expect(screen.getByRole('switch')).toBeChecked();

  rerender(<Switch value disabled onChangeValue={onChangeValue} />);
  fireEvent.press(screen.getByRole('switch'));
  expect(onChangeValue).toHaveBeenCalledTimes(1);
});

it("follows the device's colour scheme, even inside a container with another one", () => {
  render(
    <TailwindContainer colorScheme="dark">
      <Switch value />
    </TailwindContainer>,
  );
  expect(JSON.stringify(screen.toJSON())).toContain(getColor('selection-light'));
});
