import { requireOptionalNativeModule } from 'expo-modules-core';
import { Settings } from '../Settings';
import type { BoardRecord } from '../store/appSlice';

type ClassKit = {
  startActivity: (board: BoardRecord) => void;
  endActivity: () => void;
  deleteAll: () => void;
  createContextListFrom: (data: unknown) => void;
};

const incompatibleWithClasskit = () => !(Settings.iOS() && Settings.isTablet());

const classKit = () =>
  incompatibleWithClasskit() ? null : requireOptionalNativeModule<ClassKit>('RNClassKit');

/** Reports to ClassKit which board a pupil is working on. Works only on iPads. */
export const RNClassKit = {
  incompatibleWithClasskit,
  startActivity: (board: BoardRecord) => classKit()?.startActivity(board),
  endActivity: () => classKit()?.endActivity(),
  deleteAll: () => classKit()?.deleteAll(),
  // Convert the records to plain data, because native modules accept nothing else.
  createContextListFrom: (data: unknown) =>
    classKit()?.createContextListFrom(JSON.parse(JSON.stringify(data))),
};
