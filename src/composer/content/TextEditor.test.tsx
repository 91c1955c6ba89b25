import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { TextEditor } from './TextEditor';

// Android reports no selection when the user taps an empty field.
it('reports the position of the caret when the user taps an empty field', () => {
  const measure = jest.spyOn(Text.prototype, 'measure');
  measure.mockImplementation((onMeasure) => onMeasure(0, 0, 300, 24, 0, 0));
  const onSelectionChange = jest.fn();
  render(
    <TextEditor
      value=""
      variant="body-copy"
      placeholder="Subject"
      onChangeText={() => {}}
      onSubmitEditing={() => {}}
      onSelectionChange={onSelectionChange}
    />,
  );
  fireEvent(screen.getByPlaceholderText('Subject'), 'focus');
  expect(onSelectionChange).toHaveBeenCalledTimes(1);
});
