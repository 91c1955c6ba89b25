import { fireEvent, render, screen } from '@testing-library/react-native';
import { Dimensions, StyleSheet } from 'react-native';
import { Panel } from '@/ui/drawers/Panel';
import { BeforeCloseContext } from '../beforeClose';
import { LabeledFormField } from './LabeledFormField';
import { SwitchMenuItem } from './SwitchMenuItem';

let mockIsScreenFocused = true;
jest.mock('@/core/navigation/useIsScreenFocused', () => ({
  useIsScreenFocused: () => mockIsScreenFocused,
}));

it('toggles a row once per tap, and exposes its state to screen readers', () => {
  const onChangeValue = jest.fn();
  render(<SwitchMenuItem title="Comments" value onChangeValue={onChangeValue} />);
  const row = screen.getByRole('switch', { name: 'Comments', checked: true });
  fireEvent.press(row);
  expect(onChangeValue.mock.calls).toEqual([[false]]);
});

it.each([2, 1])('reserves room for the title at a font scale of %s', (fontScale) => {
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
  const closeSettings = () => steps.forEach((step) => step());
  const renderSettings = () => (
    <BeforeCloseContext value={steps}>
      <Panel visible onRequestClose={closeSettings}>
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
      </Panel>
    </BeforeCloseContext>
  );
  render(renderSettings());
  return {
    field: screen.getByLabelText('Title'),
    submitted: () => onSubmitText.mock.calls.length,
    closeSettings,
    openOtherScreen() {
      mockIsScreenFocused = false;
      screen.rerender(renderSettings());
      mockIsScreenFocused = true;
    },
  };
}

it('shows the Done button only while the field has focus', () => {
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
])(
  'when the settings close with shouldSubmitOnBlur=%s, the number of submitted texts is %i',
  (shouldSubmitOnBlur, count) => {
    const { field, submitted, closeSettings } = renderTitle({ shouldSubmitOnBlur });
    closeSettings();
    expect(submitted()).toBe(0);
    fireEvent(field, 'focus', {});
    closeSettings();
    expect(submitted()).toBe(count);
  },
);

it('submits the text when another screen covers the settings', () => {
  const { field, submitted, openOtherScreen } = renderTitle();
  fireEvent(field, 'focus', {});
  openOtherScreen();
  expect([submitted(), screen.queryByLabelText('Title')]).toEqual([1, null]);
});
