import { useRef, useState } from 'react';
import { StatusBar } from 'react-native';
import { useTranslation } from '@/i18n/IntlProvider';
import { showSystemAlert } from '@/platform/systemAlert';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { FocusAwareNavigationBar } from '@/ui/headers/FocusAwareNavigationBar';
import { TailwindContainer } from '@/ui/theme/TailwindContainer';
import type { CanvasHandle } from './canvasEngine';
import { DrawingDesk } from './DrawingDesk';
import { isAvailable } from './PencilKit';
import { useDrawTools } from './useDrawTools';

type DrawCanvasProps = {
  visible: boolean;
  /** Gets the address of the uploaded picture. */
  attach: (url: string) => void;
  onRequestClose: () => void;
};

/** Draws a picture over the whole screen. The ground and the pen stay as they were for the next one. */
export function DrawCanvas({ visible, attach, onRequestClose }: DrawCanvasProps) {
  const { __ } = useTranslation();
  const canvas = useRef<CanvasHandle>(null);
  const [hasPencilKit] = useState(isAvailable);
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
    // Where the back button is a swipe from the edge, a stroke can press it.
    <ModalWindow visible={visible} animationType="slide" onRequestClose={close}>
      <StatusBar barStyle={tools.colorScheme === 'light' ? 'dark-content' : 'light-content'} />
      <TailwindContainer colorScheme={tools.colorScheme}>
        <FocusAwareNavigationBar />
        <DrawingDesk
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
