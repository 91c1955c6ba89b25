import { useCallback, useEffect, useEffectEvent, useMemo, useState } from 'react';
import type { Wall } from '@/records/Wall';
import { onAppStateChange } from '@/platform/appState';
import {
  commit,
  isEmpty,
  noLayers,
  omitPendingChanges,
  preview,
  reconcile,
  send,
  settle,
  type WallChanges,
  without,
} from './wallChanges';

type WallSettingsStateOptions = {
  /** As the service has described it last. */
  wall: Wall;
  /** Saves the changes. Completes with the board as it is then, or with null when they could not be saved. */
  onCommitChanges: (changes: WallChanges, wall: Wall) => Promise<Wall | null>;
  /** Called with those for which there is no newer value, when the board has them no more. */
  onRefuseChanges: (changes: WallChanges) => void;
  /** How long nothing more must change before a save. */
  commitChangesIntervalInMillis?: number;
};

/** A board with what somebody changes about it. What is committed is saved once nothing more has changed for a while. */
export function useWallSettingsState({
  wall,
  onCommitChanges,
  onRefuseChanges,
  commitChangesIntervalInMillis = 1000,
}: WallSettingsStateOptions) {
  const [latestLayers, setLayers] = useState(noLayers);
  const layers = reconcile(latestLayers, wall);
  if (layers !== latestLayers) setLayers(layers);
  const { processed, processing, pending, preview: tried } = layers;

  const committedWall = useMemo<Wall>(
    () => ({ ...wall, ...processed, ...processing, ...pending }),
    [wall, processed, processing, pending],
  );
  const previewWall = useMemo<Wall>(() => ({ ...committedWall, ...tried }), [committedWall, tried]);

  const refuse = useEffectEvent((changes: WallChanges) => {
    const newer = { ...omitPendingChanges(processing, changes), ...pending };
    onRefuseChanges(without(changes, (field) => field in newer));
  });
  const save = useEffectEvent(async () => {
    if (isEmpty(pending)) return;
    setLayers((current) => send(current, pending));
    const saved = await onCommitChanges(pending, committedWall);
    setLayers((current) => settle(current, pending, saved));
    if (!saved) refuse(pending);
  });
  useEffect(() => {
    if (isEmpty(pending)) return;
    const timer = setTimeout(() => void save(), commitChangesIntervalInMillis);
    return () => clearTimeout(timer);
  }, [pending, processing, wall, commitChangesIntervalInMillis]);

  // Neither a board that is left nor an app behind another one has a second to wait for.
  useEffect(() => {
    const stopListening = onAppStateChange((state) => {
      if (state !== 'active') void save();
    });
    return () => {
      stopListening();
      void save();
    };
  }, []);

  return {
    /** With all that was committed. */
    committedWall,
    /** The same with what is only tried out. */
    previewWall,
    previewChanges: useCallback(
      (changes: WallChanges) => setLayers((current) => preview(current, changes)),
      [],
    ),
    commitChanges: useCallback(
      (changes: WallChanges) => setLayers((current) => commit(current, changes)),
      [],
    ),
  };
}
