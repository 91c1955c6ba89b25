import { __ } from '@/i18n/runtime';
import { saveInBrowser } from './saveInBrowser';
import { showSystemAlert } from './systemAlert';

// Most browsers on a computer have no share sheet, so a small one of our own takes its place.

export async function shareText(text: string, title?: string): Promise<void> {
  if (!('share' in navigator)) {
    await ask(title, text, __('Copy'), () => void navigator.clipboard.writeText(text));
    return;
  }
  try {
    await navigator.share({ text, title });
  } catch (error) {
    // Who closes the sheet has changed their mind, as on a device.
    if (!(error instanceof DOMException) || error.name !== 'AbortError') throw error;
  }
}

export { shareText as shareUrl };

export async function shareFile(location: string, title?: string): Promise<void> {
  const name = location.split(/[/#]/).pop()!;
  await ask(title, name, __('Done'), () => saveInBrowser(location, name));
}

const ask = (title: string | undefined, message: string, action: string, act: () => void) =>
  new Promise<void>((resolve) => {
    const close = () => resolve();
    const onPress = () => {
      act();
      close();
    };
    const buttons = [
      { text: __('Cancel'), style: 'cancel' as const, onPress: close },
      { text: action, onPress },
    ];
    showSystemAlert(title || __('Share'), message, buttons, { cancelable: true, onDismiss: close });
  });
