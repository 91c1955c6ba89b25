import { act, renderHook } from '@testing-library/react-native';
import { eraser, foregroundPen } from './drawMode';
import { mapStrokes, useStrokeStorage } from './useStrokeStorage';

function aDrawing() {
  const onUpdateCanUndo = jest.fn();
  const onUpdateCanRedo = jest.fn();
  const { result } = renderHook(() => useStrokeStorage({ onUpdateCanUndo, onUpdateCanRedo }));
  return {
    draw: (...points: [number, number][]) =>
      act(() => {
        result.current.startNewStroke(points.length > 2 ? eraser : foregroundPen);
        for (const [x, y] of points) result.current.addPointToCurrentStroke(x, y);
      }),
    undo: () => act(() => result.current.undo()),
    redo: () => act(() => result.current.redo()),
    lines: () => mapStrokes(result.current.current, ({ points }) => points),
    state: () => ({
      canUndo: onUpdateCanUndo.mock.lastCall[0],
      canRedo: onUpdateCanRedo.mock.lastCall[0],
      isChanged: result.current.hasStrokes(),
    }),
  };
}

it('undoes and redoes whole strokes', () => {
  const drawing = aDrawing();
  expect(drawing.state()).toEqual({ canUndo: false, canRedo: false, isChanged: false });
  drawing.draw([1, 2], [3, 4.5]);
  drawing.draw([5, 6]);
  expect(drawing.lines()).toEqual(['1,2 3,4.5', '5,6']);

  drawing.undo();
  drawing.undo();
  drawing.undo();
  expect(drawing.lines()).toEqual([]);
  expect(drawing.state()).toEqual({ canUndo: false, canRedo: true, isChanged: false });
  drawing.redo();
  drawing.redo();
  expect(drawing.lines()).toEqual(['1,2 3,4.5', '5,6']);
  expect(drawing.state()).toEqual({ canUndo: true, canRedo: false, isChanged: true });
});

it('drops undone strokes when a new stroke starts', () => {
  const drawing = aDrawing();
  drawing.draw([1, 1]);
  drawing.draw([2, 2]);
  drawing.undo();
  drawing.draw([3, 3]);
  expect(drawing.state()).toMatchObject({ canRedo: false });
  drawing.redo();
  expect(drawing.lines()).toEqual(['1,1', '3,3']);
});

it('counts a tap as a change, although it draws nothing visible', () => {
  const drawing = aDrawing();
  drawing.draw();
  expect(drawing.state()).toEqual({ canUndo: true, canRedo: false, isChanged: true });
});
