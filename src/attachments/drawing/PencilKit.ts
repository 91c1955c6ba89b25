import { requireNativeView, requireOptionalNativeModule } from 'expo';
import type { ComponentType, Ref } from 'react';
import type { ViewProps } from 'react-native';

/** The PNG file of a drawing. Its URL is in `uri`, `origURL` or `path`, depending on the native module's version. */
export type DrawingFile = {
  uri?: string | null;
  origURL?: string | null;
  path?: string | null;
  fileSize?: number | null;
};

export type PencilKitHandle = {
  undo: () => void;
  redo: () => void;
  setLightMode: () => void;
  setDarkMode: () => void;
  getDrawing: (callback: (file: DrawingFile) => void) => void;
};

type PencilKitProps = ViewProps & {
  ref?: Ref<PencilKitHandle>;
  color: string;
  strokeWidth: number;
};

// Null in builds without the native module, which isn't part of this repository. These builds use `SvgCanvas` instead.
const nativeModule = requireOptionalNativeModule<{ isAvailable: () => boolean }>('PencilKit');

export const isPencilKitAvailable = () => nativeModule?.isAvailable() ?? false;

/** The system's native canvas. Render it only if `isPencilKitAvailable()` returns true. */
export const PencilKit =
  nativeModule && (requireNativeView('PencilKit') as ComponentType<PencilKitProps>);
