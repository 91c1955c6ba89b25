import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { openDateTimePickerAndroid } from '@/platform/dateTimeDialog';
import { DateTimeField } from './DateTimeField';

jest.mock('@/platform/dateTimeDialog');
const openDialog = jest.mocked(openDateTimePickerAndroid);

const value = new Date(2026, 4, 4, 15, 30);

function pressField() {
  const onChange = jest.fn();
  const onError = jest.fn();
  render(<DateTimeField value={value} minimumDate="now" onChange={onChange} onError={onError} />);
  fireEvent.press(screen.getByRole('button'));
  return { onChange, onError };
}

beforeEach(() => openDialog.mockReset());

it('asks for a date, then for a time on that date, and combines them', async () => {
  const pickedDay = new Date(2026, 4, 9, 15, 30);
  openDialog.mockResolvedValueOnce(pickedDay).mockResolvedValueOnce(new Date(2026, 4, 4, 8, 5));
  const { onChange } = pressField();
  await waitFor(() => expect(onChange.mock.calls).toEqual([[new Date(2026, 4, 9, 8, 5)]]));
  const minimumDate = expect.any(Date);
  expect(openDialog.mock.calls).toMatchObject([
    [{ mode: 'date', value, minimumDate }],
    [{ mode: 'time', value: pickedDay, minimumDate }],
  ]);
});

it('keeps its value when the time picker is dismissed', async () => {
  openDialog.mockResolvedValueOnce(new Date(2026, 4, 9)).mockResolvedValueOnce(null);
  const { onChange } = pressField();
  await waitFor(() => expect(openDialog).toHaveBeenCalledTimes(2));
  await Promise.resolve();
  expect(onChange).not.toHaveBeenCalled();
});

it('passes an error from the picker to onError', async () => {
  openDialog.mockRejectedValueOnce(new Error('no picker'));
  const { onError } = pressField();
  await waitFor(() => expect(onError).toHaveBeenCalledWith(new Error('no picker')));
});
