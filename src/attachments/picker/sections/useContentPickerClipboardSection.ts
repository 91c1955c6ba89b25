import { useEffect, useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { onAppStateChange } from '@/platform/appState';
import { onClipboardChange } from '@/platform/clipboard';
import { type ClipboardContentState, getClipboardState } from './clipboardContent';
import type { ContentPickerSection } from './contentPickerSection';

const empty: ClipboardContentState = { type: 'empty' };

/** Returns the section for attaching the clipboard's content. Reads the clipboard only while `isObserving` is true. */
export function useContentPickerClipboardSection(isObserving: boolean): ContentPickerSection {
  const { __ } = useTranslation();
  const content = useClipboardContent(isObserving);
  const subtitles = { empty: undefined, string: undefined, image: __('Image') };

  return {
    id: 'clipboard',
    type: { kind: 'special', role: 'clipboard' },
    items: [
      {
        id: 'clipboard',
        icon: 'clipboard',
        title: __('Clipboard'),
        subtitle: content.type === 'url' ? content.hostname : subtitles[content.type],
        disabled: content.type === 'empty',
      },
    ],
  };
}

function useClipboardContent(isObserving: boolean): ClipboardContentState {
  const [content, setContent] = useState(empty);

  useEffect(() => {
    if (!isObserving) return;
    let isActive = true;
    const updateContent = () =>
      getClipboardState().then(
        (found) => isActive && setContent(found),
        () => {}, // keep the last known content
      );
    void updateContent();
    const stopListening = [onClipboardChange(updateContent), onReturnToApp(updateContent)];
    return () => {
      isActive = false;
      stopListening.forEach((stop) => stop());
      setContent(empty);
    };
  }, [isObserving]);

  return content;
}

/** Calls the listener when the user returns from another app, where they may have copied something. */
function onReturnToApp(listener: () => void): () => void {
  let wasInBackground = false;
  return onAppStateChange((state) => {
    if (wasInBackground && state === 'active') listener();
    wasInBackground = state === 'background';
  });
}
