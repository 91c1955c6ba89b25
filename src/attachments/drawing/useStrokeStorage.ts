import { useEffect, useEffectEvent, useRef, useState } from 'react';
import type { DrawConfig } from './drawMode';

/** `points` has the format of an SVG polyline: "x,y x,y". */
export type Stroke = { points: string; config: DrawConfig };

/** A step in the history of a drawing. The first step has no stroke and represents the empty drawing. */
export type LinkedListNode = { value?: Stroke; prev?: LinkedListNode; next?: LinkedListNode };

function linkAfter(prev: LinkedListNode | undefined, value: Stroke): LinkedListNode {
  const node = { value, prev };
  if (prev) prev.next = node;
  return node;
}

/** Calls `toItem` for each stroke up to `last`, starting with the oldest. */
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

export function useStrokeStorage(listeners: Listeners) {
  const [current, setCurrent] = useState<LinkedListNode>({});
  // The step to render next. `current` can be outdated, because several points can arrive before the next render.
  const latest = useRef(current);

  function moveTo(node: LinkedListNode | undefined) {
    if (!node) return;
    latest.current = node;
    setCurrent(node);
  }

  const canUndo = current.prev !== undefined;
  const canRedo = current.next !== undefined;
  const reportCanUndo = useEffectEvent(listeners.onUpdateCanUndo);
  const reportCanRedo = useEffectEvent(listeners.onUpdateCanRedo);
  useEffect(() => reportCanUndo(canUndo), [canUndo]);
  useEffect(() => reportCanRedo(canRedo), [canRedo]);

  return {
    current,
    hasStrokes: () => latest.current.value !== undefined,
    /** Also clears the redo history. */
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
