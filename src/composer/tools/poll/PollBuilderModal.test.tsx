import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Dialog } from '@/ui/dialogs/Dialog';
import { PollBuilderModal } from './PollBuilderModal';

jest.mock('@/core/layout/useLayout', () => ({
  useFormFactor: () => 'tablet',
  useLayout: () => ({ isMobile: false }),
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const advanceTime = (milliseconds: number) =>
  act(() => jest.advanceTimersByTimeAsync(milliseconds));

it('saves the poll, and asks before a tap outside the dialog discards it', async () => {
  const onSave = jest.fn();
  const onRequestClose = jest.fn();
  render(<PollBuilderModal visible onSave={onSave} onRequestClose={onRequestClose} />);
  const tapOutside = () => screen.UNSAFE_getAllByType(Dialog)[0]!.props.onRequestClose();

  fireEvent.changeText(screen.getByLabelText('Poll question input'), 'Where to?');
  await act(async () => tapOutside());
  await advanceTime(1000);
  expect(onRequestClose).not.toHaveBeenCalled();
  expect(screen.getByText('You have unsaved changes')).toBeTruthy();

  fireEvent.changeText(screen.getByLabelText('Poll choice 1'), 'Sea');
  fireEvent.changeText(screen.getByLabelText('Poll choice 2'), 'Wood');
  fireEvent.press(screen.getByLabelText('Add'));
  expect(onSave).toHaveBeenCalledWith({
    type: 'poll',
    question: 'Where to?',
    poll_choices: [{ choice_text: 'Sea' }, { choice_text: 'Wood' }],
  });
  expect(onRequestClose).toHaveBeenCalledTimes(1);
});
