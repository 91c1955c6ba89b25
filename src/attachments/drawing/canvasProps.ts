import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { CanvasColorScheme, DrawConfig } from './drawMode';

export type DrawingUploadResult = { type: 'success'; url: string } | { type: 'cancel' };

export type CanvasHandle = {
  undo: () => void;
  redo: () => void;
  uploadDrawing: () => Promise<DrawingUploadResult>;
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
