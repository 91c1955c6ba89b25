import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { isAndroid } from '@/platform/device';
import { requestReadWriteExternalStoragePermission } from '../permissions/storagePermission';
import type { CanvasProps, DrawingUploadResult } from './canvasProps';
import { resolveCanvasColor } from './drawMode';
import { type DrawingFile, PencilKit, type PencilKitHandle } from './PencilKit';
import { uploadDrawingFile } from './uploadDrawingFile';

/**
 * The native canvas doesn't report its strokes. Undo and redo are therefore always enabled, and the app can't tell
 * whether there are unsaved changes.
 */
export function PencilKitCanvas({
  ref,
  colorScheme,
  drawConfig: { mode, width },
  onUpdateCanUndo,
  onUpdateCanRedo,
  style,
}: CanvasProps) {
  const canvas = useRef<PencilKitHandle>(null);

  async function uploadDrawing(): Promise<DrawingUploadResult> {
    const view = canvas.current;
    if (!view) return { type: 'cancel' };
    if (isAndroid && !(await requestReadWriteExternalStoragePermission())) {
      return { type: 'cancel' };
    }
    const file = await new Promise<DrawingFile>((resolve) => view.getDrawing(resolve));
    const uri = file.origURL || file.uri || file.path;
    if (!uri) throw new Error('The canvas did not save a file');
    return uploadDrawingFile({ uri, size: file.fileSize });
  }
  useImperativeHandle(ref, () => ({
    undo: () => canvas.current?.undo(),
    redo: () => canvas.current?.redo(),
    uploadDrawing,
    hasUnsavedChanges: () => false,
  }));

  const enableUndoAndRedo = useEffectEvent(() => {
    onUpdateCanUndo(true);
    onUpdateCanRedo(true);
  });
  useEffect(() => enableUndoAndRedo(), []);
  useEffect(() => {
    if (colorScheme === 'light') canvas.current?.setLightMode();
    else canvas.current?.setDarkMode();
  }, [colorScheme]);

  return (
    PencilKit && (
      <PencilKit
        ref={canvas}
        color={resolveCanvasColor(mode, colorScheme)}
        strokeWidth={width}
        style={style}
      />
    )
  );
}
