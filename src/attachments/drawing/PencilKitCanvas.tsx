import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import type { UploadDescription } from '@/core/requests/uploads';
import { isAndroid } from '@/platform/device';
import { requestReadWriteExternalStoragePermission } from '../permissions/storagePermission';
import type { CanvasProps, UploadedDrawing } from './canvasEngine';
import { resolveCanvasColor } from './drawMode';
import { PencilKit, type PencilKitHandle } from './PencilKit';
import { postDrawing } from './postDrawing';

/** The system's own canvas, which keeps its strokes to itself. */
export function PencilKitCanvas({
  ref,
  colorScheme,
  drawConfig: { mode, width },
  onUpdateCanUndo,
  onUpdateCanRedo,
  style,
}: CanvasProps) {
  const canvas = useRef<PencilKitHandle>(null);

  async function uploadDrawing(): Promise<UploadedDrawing> {
    const view = canvas.current;
    if (!view) return { type: 'cancel' };
    if (isAndroid && !(await requestReadWriteExternalStoragePermission())) {
      return { type: 'cancel' };
    }
    return postDrawing(await new Promise<UploadDescription>((resolve) => view.getDrawing(resolve)));
  }
  useImperativeHandle(ref, () => ({
    undo: () => canvas.current?.undo(),
    redo: () => canvas.current?.redo(),
    uploadDrawing,
    hasUnsavedChanges: () => false,
  }));

  const offerBoth = useEffectEvent(() => {
    onUpdateCanUndo(true);
    onUpdateCanRedo(true);
  });
  useEffect(() => offerBoth(), []);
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
