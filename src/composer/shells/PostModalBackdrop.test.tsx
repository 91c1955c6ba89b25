import { act, render, screen } from '@testing-library/react-native';
import { setLastTouch } from '@/platform/lastTouch';
import { DoubleTapGuard } from '@/ui/dialogs/doubleTapGuard';
import { PostModalBackdrop } from './PostModalBackdrop';

it('blocks a second tap on "Publish" until shortly after the backdrop has faded out', async () => {
  jest.useFakeTimers();
  setLastTouch({ x: 800, y: 120 });
  const advanceTime = (milliseconds: number) =>
    act(() => jest.advanceTimersByTimeAsync(milliseconds));
  const board = (isWriting: boolean) => (
    <>
      <DoubleTapGuard />
      <PostModalBackdrop visible={isWriting} />
    </>
  );
  render(board(true));
  await advanceTime(1000);
  screen.rerender(board(false));
  await advanceTime(200);
  expect(screen.toJSON()).not.toBeNull();
  await advanceTime(1000);
  expect(screen.toJSON()).toBeNull();
});
