import { requireOptionalNativeModule } from 'expo-modules-core';
import { Settings } from '../Settings';
import type { BoardRecord } from '../store/appState';

type ClassKit = {
  startActivity: (board: BoardRecord) => void;
  endActivity: () => void;
  deleteAll: () => void;
  createContextListFrom: (data: unknown) => void;
};

const incompatibleWithClasskit = () => !(Settings.iOS() && Settings.isTablet());

const classKit = () =>
  incompatibleWithClasskit() ? null : requireOptionalNativeModule<ClassKit>('RNClassKit');

/** Tells the school's iPads which board a pupil works on. Elsewhere nothing happens. */
export const RNClassKit = {
  incompatibleWithClasskit,
  startActivity: (board: BoardRecord) => classKit()?.startActivity(board),
  endActivity: () => classKit()?.endActivity(),
  deleteAll: () => classKit()?.deleteAll(),
  // Only plain data crosses to the native side.
  createContextListFrom: (data: unknown) =>
    classKit()?.createContextListFrom(JSON.parse(JSON.stringify(data))),
};
