import { act, render, screen } from '@testing-library/react-native';
import { rememberTouch } from '@/platform/lastTouch';
import { FingerShield } from '@/ui/dialogs/fingerShield';
import { PostModalBackdrop } from './PostModalBackdrop';

it('takes the second tap on "Publish" until a moment after it has faded', async () => {
  jest.useFakeTimers();
  rememberTouch({ x: 800, y: 120 });
  const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));
  const board = (isWriting: boolean) => (
    <>
      <FingerShield />
      <PostModalBackdrop visible={isWriting} />
    </>
  );
  render(board(true));
  await pass(1000);
  screen.rerender(board(false));
  await pass(200);
  expect(screen.toJSON()).not.toBeNull();
  await pass(1000);
  expect(screen.toJSON()).toBeNull();
});
