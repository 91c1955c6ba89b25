import { useEffect, useState } from 'react';
import { useTranslation } from '@/i18n/IntlProvider';
import { onAppStateChange } from '@/platform/appState';
import { onClipboardChange } from '@/platform/clipboard';
import { type ClipboardContentState, lookAtClipboard } from './clipboardContent';
import type { ContentPickerSection } from './contentPickerSection';

const empty: ClipboardContentState = { type: 'empty' };

/** Tells what the clipboard holds, and looks at it only while it is to observe it. */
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
    let isWanted = true;
    const look = () =>
      lookAtClipboard().then(
        (found) => isWanted && setContent(found),
        () => {}, // what was seen last may still be there
      );
    void look();
    const stopListening = [onClipboardChange(look), onReturnToApp(look)];
    return () => {
      isWanted = false;
      stopListening.forEach((stop) => stop());
      setContent(empty);
    };
  }, [isObserving]);

  return content;
}

/** Called when the app comes back from behind another one, where something may have been copied. */
function onReturnToApp(listener: () => void): () => void {
  let wasInBackground = false;
  return onAppStateChange((state) => {
    if (wasInBackground && state === 'active') listener();
    wasInBackground = state === 'background';
  });
}
