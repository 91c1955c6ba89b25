/*
 * Checks which date the dialog offers, that it rejects a date that passes while it is open, and
 * that one press removes a schedule. Test dates are minutes relative to a fixed `now`, where the
 * fake clock also starts, so the expected dates match to the millisecond.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SchedulePostDialog } from './SchedulePostDialog';

const minute = 60_000;
const now = new Date('2026-03-10T12:00:00Z').getTime();
const inMinutes = (minutes?: number) =>
  minutes === undefined ? undefined : new Date(now + minutes * minute);

const onChange = jest.fn();
const onClose = jest.fn();

function open(scheduled?: number, saved?: number) {
  render(
    <SchedulePostDialog
      visible
      scheduledPostDate={inMinutes(scheduled)}
      previousScheduledPostDate={inMinutes(saved)}
      onChangeScheduledPostDate={onChange}
      onRequestClose={onClose}
    />,
  );
}

beforeEach(() => {
  // Fake timers replace `Date` too, so `Date.now()` in the dialog starts at `now`. The mocks are
  // shared between tests, so their calls must be cleared.
  jest.useFakeTimers({ now });
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

it.each<[string, scheduled: number | undefined, saved: number | undefined, offered: number]>([
  ['the chosen date', 60, 120, 60],
  ['the saved date when the chosen one has passed', -60, 120, 120],
  ['five minutes from now when both have passed', -60, -30, 5],
  ['five minutes from now if the post has no schedule yet', undefined, undefined, 5],
])('offers %s', (_, scheduled, saved, offered) => {
  open(scheduled, saved);
  fireEvent.press(screen.getByText(/^(Update|Set date)$/));
  expect(onChange).toHaveBeenCalledWith(inMinutes(offered));
  expect(onClose).toHaveBeenCalled();
});

it('rejects a date that has passed while the dialog was open', () => {
  open();
  // The dialog opened with 12:05 selected. Moving the clock to 12:06 runs no timers, so the check
  // in the press handler has to catch the date.
  jest.setSystemTime(now + 6 * minute);
  fireEvent.press(screen.getByText('Set date'));
  expect(onChange).not.toHaveBeenCalled();
  expect(screen.getByText("We aren't time-travellers here")).toBeOnTheScreen();
});

it('removes the schedule without asking for confirmation', () => {
  open(60);
  fireEvent.press(screen.getByLabelText('Remove scheduled date'));
  expect(onChange).toHaveBeenCalledWith(undefined);
});
