import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { SectionList } from 'react-native';
import { type ExpandedPostPanelHandle, ExpandedPostPanelView } from './ExpandedPostPanelView';

jest.mock('../view/ExpandedPostPanelHeaderView', () => ({ ExpandedPostPanelHeaderView: 'Header' }));
jest.mock('./ExpandedPostCommentWithMenuView', () => ({
  ExpandedPostCommentWithMenuView: 'Comment',
}));

const size = (height: number) => ({ width: 390, height });

/** Changes the height of the list's content, then scrolls to its end. */
function changeList(height: number) {
  fireEvent(screen.root, 'contentSizeChange', 390, height);
  const position = { contentOffset: { x: 0, y: height - 700 }, contentSize: size(height) };
  fireEvent.scroll(screen.root, { nativeEvent: { ...position, layoutMeasurement: size(700) } });
  act(() => jest.runAllTimers());
}

it.each([
  ['the user scrolls', () => fireEvent(screen.root, 'scrollBeginDrag')],
  ['the list has settled', () => jest.advanceTimersByTime(1000)],
])('keeps a new comment visible while the keyboard moves, until %s', (_, stopFollowing) => {
  jest.useFakeTimers();
  const scrollToEnd = jest.fn();
  jest.spyOn(SectionList.prototype, 'getScrollResponder').mockReturnValue({ scrollToEnd } as never);
  const panel = createRef<ExpandedPostPanelHandle>();
  const renderPanel = (...ids: number[]) => (
    <ExpandedPostPanelView
      {...({ getCanShowMenuForComment: () => false } as any)}
      ref={panel}
      post={{ id: 5, comments: ids.map((id) => ({ id, body: 'Hot!' })) }}
    />
  );
  const { rerender } = render(renderPanel(1));
  fireEvent(screen.root, 'layout', { nativeEvent: { layout: size(700) } });
  changeList(1000);
  panel.current!.enqueueScrollingToBottomOnNextUpdate();
  rerender(renderPanel(1, 2));
  // On a slow phone, the list needs seconds to render the rows above the new comment.
  fireEvent(screen.root, 'contentSizeChange', 390, 2000);
  act(() => jest.advanceTimersByTime(3000));
  scrollToEnd.mockClear();
  fireEvent(screen.root, 'contentSizeChange', 390, 2500);
  act(() => jest.runAllTimers());
  expect(scrollToEnd).toHaveBeenCalled();

  scrollToEnd.mockClear();
  fireEvent(screen.root, 'layout', { nativeEvent: { layout: size(600) } });
  act(() => jest.runAllTimers());
  expect(scrollToEnd).toHaveBeenCalled();

  // The closing keyboard shortens the list before the list has measured the new comment.
  changeList(990);
  changeList(980);
  scrollToEnd.mockClear();
  changeList(1040);
  expect(scrollToEnd).toHaveBeenCalled();

  stopFollowing();
  scrollToEnd.mockClear();
  changeList(1100);
  expect(scrollToEnd).not.toHaveBeenCalled();
});
