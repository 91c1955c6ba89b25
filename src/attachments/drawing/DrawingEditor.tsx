import { type RefObject, useState } from 'react';
import { failureText } from '@/core/failureText';
import { useWhileMounted } from '@/core/useWhileMounted';
import { useTranslation } from '@/i18n/IntlProvider';
import { isAndroid } from '@/platform/device';
import { showSystemAlert } from '@/platform/systemAlert';
import { SafeAreaView, View } from '@/ui/primitives';
import { LoadingSpinnerOverlay } from '@/ui/status/LoadingSpinnerOverlay';
import type { CanvasHandle } from './canvasProps';
import { DrawingHeader } from './DrawingHeader';
import { PenBar } from './PenBar';
import { PencilKitCanvas } from './PencilKitCanvas';
import { SvgCanvas } from './SvgCanvas';
import type { DrawTools } from './useDrawTools';

type DrawingEditorProps = {
  canvas: RefObject<CanvasHandle | null>;
  hasPencilKit: boolean;
  tools: DrawTools;
  onPressClose: () => void;
  onSaved: (url: string) => void;
};

export function DrawingEditor({
  canvas,
  hasPencilKit,
  tools,
  onPressClose,
  onSaved,
}: DrawingEditorProps) {
  const { __ } = useTranslation();
  const whileMounted = useWhileMounted();
  const [canUndo, setCanUndo] = useState(false);
  const [canRedo, setCanRedo] = useState(false);
  const [isSaving, setIsSaving] = useState(false);
  const { colorScheme, drawConfig } = tools;
  const Canvas = hasPencilKit ? PencilKitCanvas : SvgCanvas;

  async function save() {
    // Ignore a second press on "Save" during the upload: the user can dismiss the spinner that covers the button.
    if (isSaving || !canvas.current) return;
    setIsSaving(true);
    try {
      const result = await whileMounted(canvas.current.uploadDrawing());
      if (result.type === 'success') onSaved(result.url);
    } catch (error) {
      console.warn('[DrawCanvas] Upload failed:', error);
      showSystemAlert(__('Oops!'), failureText(error), [{ text: __('Okay'), style: 'cancel' }]);
    }
    setIsSaving(false);
  }

  return (
    <SafeAreaView className="flex-1 bg-light-ui dark:bg-dark-ui">
      <DrawingHeader
        colorScheme={colorScheme}
        canUndo={canUndo}
        canRedo={canRedo}
        onPressUndo={() => canvas.current?.undo()}
        onPressRedo={() => canvas.current?.redo()}
        onChangeColorScheme={tools.setColorScheme}
        onPressClose={onPressClose}
        onPressSave={save}
      />
      <View className="flex-1 overflow-hidden border-t border-b border-line-dark dark:border-line-light">
        <Canvas
          ref={canvas}
          colorScheme={colorScheme}
          drawConfig={drawConfig}
          onUpdateCanUndo={setCanUndo}
          onUpdateCanRedo={setCanRedo}
          style={{ flex: 1 }}
        />
      </View>
      {(isAndroid || !hasPencilKit) && <PenBar tools={tools} />}
      {isSaving && <LoadingSpinnerOverlay />}
    </SafeAreaView>
  );
}
