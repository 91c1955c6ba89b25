import { fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, StyleSheet } from 'react-native';
import { BeforeClosingContext } from '../beforeClosing';
import { LabeledFormField } from './LabeledFormField';
import { SwitchMenuItem } from './SwitchMenuItem';

it('a tap on a row switches it once, and the row tells its state', () => {
  const onChangeValue = jest.fn();
  render(<SwitchMenuItem title="Comments" value onChangeValue={onChangeValue} />);
  const row = screen.getByRole('switch', { name: 'Comments', checked: true });
  fireEvent.press(row);
  expect(onChangeValue.mock.calls).toEqual([[false]]);
});

it.each([2, 1])('a title keeps room for its words in text %s times as large', (fontScale) => {
  Dimensions.set({ window: { ...Dimensions.get('window'), fontScale } });
  render(<SwitchMenuItem title="Comments" value onChangeValue={() => {}} />);
  const bases = screen.UNSAFE_root.findAll(
    ({ type, props }) => String(type) === 'View' && StyleSheet.flatten(props.style)?.flexBasis,
  ).map(({ props }) => StyleSheet.flatten(props.style).flexBasis);
  expect(bases).toEqual([96 * fontScale]);
});

function renderTitle({ shouldSubmitOnBlur = true } = {}) {
  const onSubmitText = jest.fn();
  const steps = new Set<() => void>();
  render(
    <BeforeClosingContext value={steps}>
      <LabeledFormField
        label="Title"
        buttonLabel="Done"
        value="Etna"
        shouldShowDone
        disableSubmit
        shouldSubmitOnBlur={shouldSubmitOnBlur}
        onChangeText={() => {}}
        onSubmitText={onSubmitText}
      />
    </BeforeClosingContext>,
  );
  return {
    field: screen.getByLabelText('Title'),
    submitted: () => onSubmitText.mock.calls.length,
    closeSettings: () => steps.forEach((step) => step()),
  };
}

it('offers to be done only while somebody types', () => {
  const { field, submitted } = renderTitle();
  const button = () => screen.queryByRole('button', { name: 'Done' });
  expect(button()).toBeNull();
  fireEvent(field, 'focus', {});
  fireEvent.press(button()!);
  expect(submitted()).toBe(0);
  fireEvent(field, 'submitEditing', {});
  expect([submitted(), button()]).toEqual([1, null]);
});

it.each([
  [true, 1],
  [false, 0],
])('hands on what is typed when the settings close (%s)', (shouldSubmitOnBlur, count) => {
  const { field, submitted, closeSettings } = renderTitle({ shouldSubmitOnBlur });
  closeSettings();
  expect(submitted()).toBe(0);
  fireEvent(field, 'focus', {});
  closeSettings();
  expect(submitted()).toBe(count);
});
