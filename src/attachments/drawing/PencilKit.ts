import { requireNativeView, requireOptionalNativeModule } from 'expo';
import type { ComponentType, Ref } from 'react';
import type { ViewProps } from 'react-native';

/** The PNG file that a drawing was written to. Older canvases name its address otherwise. */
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

// Only a build with the app's own native side has it.
const nativeModule = requireOptionalNativeModule<{ isAvailable: () => boolean }>('PencilKit');

export const isAvailable = () => nativeModule?.isAvailable() ?? false;

/** The system's own canvas. To be drawn only where it is available. */
export const PencilKit =
  nativeModule && (requireNativeView('PencilKit') as ComponentType<PencilKitProps>);
