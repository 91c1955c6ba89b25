import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { createStore, useStore } from 'zustand';
import { onAppStateChange } from '@/platform/appState';
import type { Wall } from '@/records/Wall';
import { createSave } from './lostChanges';
import {
  commit,
  noLayers,
  preview,
  reconcile,
  refuse,
  send,
  settle,
  type SettingsLayers,
} from './settingsLayers';
import { isEmpty, layOver, type WallChanges, without } from './wallChanges';

type WallSettingsStateOptions = {
  /** As the service has described it last. */
  wall: Wall;
  /** Saves the changes. Completes with the board as the service has it then. */
  onCommitChanges: (changes: WallChanges, wall: Wall) => Promise<Wall>;
  /** Called when that has failed, with those for which there is no newer value. */
  onRefuseChanges: (changes: WallChanges, failure: unknown) => void;
  /** Commits what somebody has not done with yet, before a save that cannot wait. */
  finishEditing: () => void;
  /** How long nothing more must change before a save. */
  commitChangesIntervalInMillis?: number;
};

/** A board with what somebody changes about it. What is committed is saved once nothing more has changed for a while. */
export function useWallSettingsState({
  wall,
  onCommitChanges,
  onRefuseChanges,
  finishEditing,
  commitChangesIntervalInMillis = 1000,
}: WallSettingsStateOptions) {
  // Outside the views: an answer may come before they have been drawn with what it is about.
  const [{ store, change, ...changes }] = useState(createLayers);
  const layers = useStore(store);
  const {
    processed,
    processing,
    pending,
    preview: tried,
  } = useMemo(() => reconcile(layers, wall), [layers, wall]);
  useEffect(() => change(reconcile, wall), [change, wall, layers]);

  const committedWall = useMemo(
    () => layOver(wall, { ...processed, ...processing, ...pending }),
    [wall, processed, processing, pending],
  );
  const previewWall = useMemo(() => layOver(committedWall, tried), [committedWall, tried]);

  const tellRefusal = useEffectEvent(onRefuseChanges);
  const save = useEffectEvent(async () => {
    const { pending: sent } = store.getState();
    if (isEmpty(sent)) return;
    change(send, sent);
    try {
      const after = await onCommitChanges(sent, committedWall);
      change(settle, createSave(sent, wall, after));
    } catch (error) {
      console.warn('[useWallSettingsState] Failed to commit changes:', error);
      change(refuse, sent);
      const { processing, pending } = store.getState();
      const isReplaced = (field: keyof WallChanges) => field in processing || field in pending;
      tellRefusal(without(sent, isReplaced), error);
    }
  });
  useEffect(() => {
    if (isEmpty(pending)) return;
    const timer = setTimeout(() => void save(), commitChangesIntervalInMillis);
    return () => clearTimeout(timer);
  }, [pending, processing, wall, commitChangesIntervalInMillis]);

  // Neither a board that is left nor an app behind another one has a second to wait for.
  const saveAtOnce = useEffectEvent(() => {
    finishEditing();
    void save();
  });
  useEffect(() => {
    const stopListening = onAppStateChange((state) => {
      if (state !== 'active') saveAtOnce();
    });
    return () => {
      stopListening();
      saveAtOnce();
    };
  }, []);

  return {
    /** With all that was committed. */
    committedWall,
    /** The same with what is only tried out. */
    previewWall,
    ...changes,
  };
}

function createLayers() {
  const store = createStore(() => noLayers);
  const change = <Details extends unknown[]>(
    next: (layers: SettingsLayers, ...details: Details) => SettingsLayers,
    ...details: Details
  ) => store.setState((layers) => next(layers, ...details), true);
  return {
    store,
    change,
    previewChanges: (changes: WallChanges) => change(preview, changes),
    commitChanges: (changes: WallChanges) => change(commit, changes),
  };
}
