import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useFolders } from '@/api/folders/useFolders';
import { Analytics } from '@/core/reporting/Analytics';
import { showMessage } from '@/core/requests/alerts';
import { Settings } from '@/core/Settings';
import { useWhileMounted } from '@/core/useWhileMounted';
import { whileSameScreen } from '@/core/whileSameScreen';
import { useTranslation } from '@/i18n/IntlProvider';
import { N__ } from '@/i18n/runtime';
import { exampleAddressDialogText } from '@/i18n/texts';
import { openCorkel } from '@/links/openCorkel';
import { getTextToPaste } from '@/platform/clipboard';
import { showSystemAlert } from '@/platform/systemAlert';
import type { ModalHandle } from '@/ui/dialogs/withModal';
import { TextInputDialog } from '../TextInputDialog';
import { parseLinkInput } from './parseLinkInput';

const titles = {
  folder: N__('Name your new folder'),
  edit: N__('Rename folder'),
  corkel: N__('Paste corkel URL'),
  link: N__('Enter URL'),
};

type InsertLinkProps = {
  ref?: Ref<{ closeAnimation: () => void }>;
  /** What to ask for: a folder's name, the URL of a board to open, or a link for `addPost`. */
  type: keyof typeof titles;
  /** The folder to rename or delete. */
  folder?: { id: number; name: string };
  /** Called with the folder's new name, or with "recent" after the folder was deleted. */
  changeSection?: (name: string) => void;
  addPost?: (url: string) => void;
  guest?: boolean;
  keepKeyboardOpen?: boolean;
  close: () => void;
};

export function InsertLink({
  ref,
  type,
  folder,
  changeSection,
  addPost,
  guest = false,
  keepKeyboardOpen = false,
  close,
}: InsertLinkProps) {
  const { __ } = useTranslation();
  const dialog = useRef<ModalHandle>(null);
  const whileMounted = useWhileMounted();
  const { createFolder, renameFolder, deleteFolder } = useFolders({ enabled: false });
  const [text, setText] = useState((type === 'edit' && folder?.name) || '');
  const [isLoading, setIsLoading] = useState(false);
  const isForUrl = type === 'corkel' || type === 'link';

  const countOpening = useEffectEvent(() => {
    if (!addPost) void Analytics.trackEvent('Join', 'Insert Link');
  });
  useEffect(() => countOpening(), []);

  function closeAnimation() {
    if (!keepKeyboardOpen) Keyboard.dismiss();
    dialog.current?.dismissDialog();
  }
  useImperativeHandle(ref, () => ({ closeAnimation }));

  async function openBoard(url: string) {
    const page = guest ? 'accessGuest' : 'accessUser';
    const wait = <Value,>(promise: Promise<Value>) => whileSameScreen(whileMounted(promise));
    setIsLoading(true);
    try {
      if (await openCorkel({ url, page, wait })) closeAnimation();
    } catch (error) {
      console.warn('[InsertLink] error opening corkel:', error);
      void showMessage(__('Invalid URL.'));
    }
    setIsLoading(false);
  }

  function submitUrl() {
    const url = parseLinkInput(text);
    if (!url) return void showMessage(__('Invalid URL.'));
    if (type === 'corkel') return void openBoard(url);
    addPost?.(url);
    closeAnimation();
  }

  function submitName() {
    if (!text) return;
    const name = text.trim();
    if (type === 'folder') createFolder({ folderName: name }, { onSuccess: closeAnimation });
    if (type !== 'edit' || !folder) return;
    renameFolder(
      { folderId: folder.id, name },
      {
        onSuccess() {
          changeSection?.(name);
          closeAnimation();
        },
      },
    );
  }

  function askToDelete({ id: folderId }: { id: number }) {
    const onSuccess = () => {
      changeSection?.('recent');
      closeAnimation();
    };
    showSystemAlert(
      __('Delete folder'),
      __('Are you sure you want to delete this folder? This cannot be undone!'),
      [
        { text: __('Cancel'), style: 'cancel' },
        {
          text: __('Delete'),
          style: 'destructive',
          onPress: () => deleteFolder({ folderId }, { onSuccess }),
        },
      ],
      { cancelable: true },
    );
  }

  const pasteButton = {
    title: __('Paste clipboard'),
    onPress: async () => setText(await getTextToPaste()),
  };
  const deleteButton = folder && {
    title: __('Delete folder'),
    onPress: () => askToDelete(folder),
  };
  return (
    <TextInputDialog
      ref={dialog}
      visible
      autoFocus
      testID="insert-link-input"
      title={__(titles[type])}
      value={text}
      placeholder={
        isForUrl
          ? __(exampleAddressDialogText, { address: Settings.FULL_HOST })
          : __('E.g. 5th Period')
      }
      keyboardType={isForUrl ? 'url' : 'default'}
      returnKeyType="done"
      leftButton={isForUrl ? pasteButton : type === 'edit' ? deleteButton : undefined}
      isLoading={isLoading}
      onChangeText={setText}
      onSubmit={isForUrl ? submitUrl : submitName}
      onCancel={closeAnimation}
      onDismiss={close}
    />
  );
}
