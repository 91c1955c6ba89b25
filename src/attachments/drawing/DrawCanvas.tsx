import { useRef, useState } from 'react';
import { StatusBar } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { showSystemAlert } from '@/platform/systemAlert';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { FocusAwareNavigationBar } from '@/ui/headers/FocusAwareNavigationBar';
import { TailwindContainer } from '@/ui/theme/TailwindContainer';
import type { CanvasHandle } from './canvasProps';
import { DrawingEditor } from './DrawingEditor';
import { isPencilKitAvailable } from './PencilKit';
import { useDrawTools } from './useDrawTools';

type DrawCanvasProps = {
  visible: boolean;
  /** Called with the uploaded picture's URL. */
  attach: (url: string) => void;
  onRequestClose: () => void;
};

/** The window in which the user draws a picture. Keeps the selected pen and canvas colour for the next drawing. */
export function DrawCanvas({ visible, attach, onRequestClose }: DrawCanvasProps) {
  const { __ } = useTranslation();
  const canvas = useRef<CanvasHandle>(null);
  const [hasPencilKit] = useState(isPencilKitAvailable);
  const tools = useDrawTools();

  function close() {
    if (!canvas.current?.hasUnsavedChanges()) return onRequestClose();
    showSystemAlert(
      __('Unsaved drawing'),
      __('You have not saved your drawing. Are you sure you want to close the canvas?'),
      [
        { text: __('Discard drawing'), style: 'destructive', onPress: onRequestClose },
        { text: __('Keep working') },
      ],
      { cancelable: true },
    );
  }

  return (
    // Never discard a drawing without asking: a stroke from the screen's edge can be mistaken for a back gesture.
    <ModalWindow visible={visible} animationType="slide" onRequestClose={close}>
      <StatusBar barStyle={tools.colorScheme === 'light' ? 'dark-content' : 'light-content'} />
      <TailwindContainer colorScheme={tools.colorScheme}>
        <FocusAwareNavigationBar />
        <DrawingEditor
          canvas={canvas}
          hasPencilKit={hasPencilKit}
          tools={tools}
          onPressClose={close}
          onSaved={(url) => {
            attach(url);
            onRequestClose();
          }}
        />
      </TailwindContainer>
    </ModalWindow>
  );
}
