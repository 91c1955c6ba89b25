import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { DrawConfig } from './drawMode';

/** Its points as an SVG polyline takes them: "x,y x,y". */
export type Stroke = { points: string; config: DrawConfig };

/** A drawing as it was after one stroke. The root, before the first one, has none. */
export type LinkedListNode = { value?: Stroke; prev?: LinkedListNode; next?: LinkedListNode };

function linkAfter(prev: LinkedListNode | undefined, value: Stroke): LinkedListNode {
  const node = { value, prev };
  if (prev) prev.next = node;
  return node;
}

/** The strokes up to a node, oldest first. */
export function mapStrokes<Item>(
  last: LinkedListNode,
  toItem: (stroke: Stroke, index: number) => Item,
): Item[] {
  const strokes: Stroke[] = [];
  for (let node: LinkedListNode | undefined = last; node?.value; node = node.prev) {
    strokes.unshift(node.value);
  }
  return strokes.map(toItem);
}

type Listeners = {
  onUpdateCanUndo: (canUndo: boolean) => void;
  onUpdateCanRedo: (canRedo: boolean) => void;
};

/** The strokes of a drawing, with the way back and forth through them. */
export function useStrokeStorage(listeners: Listeners) {
  const [current, setCurrent] = useState<LinkedListNode>({});
  // Several points can come before the next drawing of the screen.
  const latest = useRef(current);

  function moveTo(node: LinkedListNode | undefined) {
    if (!node) return;
    latest.current = node;
    setCurrent(node);
  }

  const canUndo = current.prev !== undefined;
  const canRedo = current.next !== undefined;
  const tellCanUndo = useEffectEvent(listeners.onUpdateCanUndo);
  const tellCanRedo = useEffectEvent(listeners.onUpdateCanRedo);
  useEffect(() => tellCanUndo(canUndo), [canUndo]);
  useEffect(() => tellCanRedo(canRedo), [canRedo]);

  return {
    current,
    hasStrokes: () => latest.current.value !== undefined,
    /** What was undone before it cannot be done again any more. */
    startNewStroke: (config: DrawConfig) =>
      moveTo(linkAfter(latest.current, { points: '', config })),
    addPointToCurrentStroke(x: number, y: number) {
      const { value, prev } = latest.current;
      if (!value) return;
      const points = value.points ? `${value.points} ${x},${y}` : `${x},${y}`;
      moveTo(linkAfter(prev, { ...value, points }));
    },
    undo: () => moveTo(latest.current.prev),
    redo: () => moveTo(latest.current.next),
  };
}
