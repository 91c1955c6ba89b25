import { getTimeText, isNearTimeLimit } from './recordingTime';

it.each([
  [0, '00:00', false],
  [0.9, '00:00', false],
  [889.9, '14:49', false],
  [890.6, '14:50', true],
  [6005, '100:05', true],
])('shows %d seconds as %s (in red: %s)', (seconds, text, isRed) => {
  expect([getTimeText(seconds), isNearTimeLimit(seconds)]).toEqual([text, isRed]);
});
