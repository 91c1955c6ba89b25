import { __ } from '@/i18n/runtime';
import { saveInBrowser } from './saveInBrowser';
import { showSystemAlert } from './systemAlert';

// Most desktop browsers have no share sheet, so the app shows a small dialog instead.

export async function shareText(text: string, title?: string): Promise<void> {
  if (!('share' in navigator)) {
    await showDialog(title, text, __('Copy'), () => void navigator.clipboard.writeText(text));
    return;
  }
  try {
    await navigator.share({ text, title });
  } catch (error) {
    // As on phones, closing the share sheet isn't an error.
    if (!(error instanceof DOMException) || error.name !== 'AbortError') throw error;
  }
}

export { shareText as shareUrl };

export async function shareFile(location: string, title?: string): Promise<void> {
  const name = location.split(/[/#]/).pop()!;
  await showDialog(title, name, __('Done'), () => saveInBrowser(location, name));
}

const showDialog = (
  title: string | undefined,
  message: string,
  actionText: string,
  performAction: () => void,
) =>
  new Promise<void>((resolve) => {
    const close = () => resolve();
    const onPress = () => {
      performAction();
      close();
    };
    const buttons = [
      { text: __('Cancel'), style: 'cancel' as const, onPress: close },
      { text: actionText, onPress },
    ];
    showSystemAlert(title || __('Share'), message, buttons, { cancelable: true, onDismiss: close });
  });
