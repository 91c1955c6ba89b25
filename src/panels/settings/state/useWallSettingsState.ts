import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { createStore, useStore } from 'zustand';
import { onAppStateChange } from '@/platform/appState';
import type { Wall } from '@/records/Wall';
import { createSaveRecord } from './findOverwrittenChanges';
import {
  moveToPending,
  emptyLayers,
  addPreview,
  reconcile,
  removeFromProcessing,
  moveToProcessing,
  moveToProcessed,
  type SettingsLayers,
} from './settingsLayers';
import { isEmpty, applyWallChanges, type WallChanges, omitFields } from './wallChanges';

type WallSettingsStateOptions = {
  /** The board as last received from the service. */
  wall: Wall;
  /** Saves the changes. Must resolve to the board as saved by the service. */
  onCommitChanges: (changes: WallChanges, wall: Wall) => Promise<Wall>;
  /** Called with the changes that couldn't be saved, except for settings that the user has since changed again. */
  onRefuseChanges: (changes: WallChanges, failure: unknown) => void;
  /** Commits the text that the user is still typing. Called before an immediate save. */
  finishEditing: () => void;
  /** The delay between the last change and the save. */
  commitChangesIntervalInMillis?: number;
};

/** Manages the user's changes to a board. Saves them together, shortly after the last change. */
export function useWallSettingsState({
  wall,
  onCommitChanges,
  onRefuseChanges,
  finishEditing,
  commitChangesIntervalInMillis = 1000,
}: WallSettingsStateOptions) {
  // Use a store instead of React state, because a response can arrive before the component has rendered the change.
  const [{ store, change, ...changes }] = useState(createLayers);
  const layers = useStore(store);
  const {
    processed,
    processing,
    pending,
    preview: previewed,
  } = useMemo(() => reconcile(layers, wall), [layers, wall]);
  useEffect(() => change(reconcile, wall), [change, wall, layers]);

  const committedWall = useMemo(
    () => applyWallChanges(wall, { ...processed, ...processing, ...pending }),
    [wall, processed, processing, pending],
  );
  const previewWall = useMemo(
    () => applyWallChanges(committedWall, previewed),
    [committedWall, previewed],
  );

  const reportRefusal = useEffectEvent(onRefuseChanges);
  const save = useEffectEvent(async () => {
    const { pending: sent } = store.getState();
    if (isEmpty(sent)) return;
    change(moveToProcessing, sent);
    try {
      const after = await onCommitChanges(sent, committedWall);
      change(moveToProcessed, createSaveRecord(sent, wall, after));
    } catch (error) {
      console.warn('[useWallSettingsState] Failed to commit changes:', error);
      change(removeFromProcessing, sent);
      const { processing, pending } = store.getState();
      const isReplaced = (field: keyof WallChanges) => field in processing || field in pending;
      reportRefusal(omitFields(sent, isReplaced), error);
    }
  });
  useEffect(() => {
    if (isEmpty(pending)) return;
    const timer = setTimeout(() => void save(), commitChangesIntervalInMillis);
    return () => clearTimeout(timer);
  }, [pending, processing, wall, commitChangesIntervalInMillis]);

  // Save immediately when the user leaves the board or the app, because the delayed save might never run.
  const saveImmediately = useEffectEvent(() => {
    finishEditing();
    void save();
  });
  useEffect(() => {
    const stopListening = onAppStateChange((state) => {
      if (state !== 'active') saveImmediately();
    });
    return () => {
      stopListening();
      saveImmediately();
    };
  }, []);

  return {
    committedWall,
    previewWall,
    ...changes,
  };
}

function createLayers() {
  const store = createStore(() => emptyLayers);
  const change = <Args extends unknown[]>(
    next: (layers: SettingsLayers, ...args: Args) => SettingsLayers,
    ...args: Args
  ) => store.setState((layers) => next(layers, ...args), true);
  return {
    store,
    change,
    previewChanges: (changes: WallChanges) => change(addPreview, changes),
    commitChanges: (changes: WallChanges) => change(moveToPending, changes),
  };
}
