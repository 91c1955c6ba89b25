import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { CanvasColorScheme, DrawConfig } from './drawMode';

export type UploadedDrawing = { type: 'success'; url: string } | { type: 'cancel' };

export type CanvasHandle = {
  undo: () => void;
  redo: () => void;
  uploadDrawing: () => Promise<UploadedDrawing>;
  hasUnsavedChanges: () => boolean;
};

export type CanvasProps = {
  ref?: Ref<CanvasHandle>;
  colorScheme: CanvasColorScheme;
  drawConfig: DrawConfig;
  onUpdateCanUndo: (canUndo: boolean) => void;
  onUpdateCanRedo: (canRedo: boolean) => void;
  style?: StyleProp<ViewStyle>;
};
