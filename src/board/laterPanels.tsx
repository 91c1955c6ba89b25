import { useImperativeHandle, useState, type Ref } from 'react';
import type { BoardLists, BoardRecord, StoredUser } from '@/core/store/appState';
import { useTranslation } from '@/i18n/IntlProvider';
import type { LibraryInfo } from '@/records/LibraryInfo';
import type { Wall } from '@/records/Wall';
import { TextButton } from '@/ui/buttons/TextButton';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';

// Each of these stands for a part of the app that is still to come, under its name and with what the board hands it.

type Closable = { close: () => void };

function LaterPanel({ title, close }: Closable & { title: string }) {
  const { __ } = useTranslation();
  return (
    <View className="absolute inset-0 items-center justify-center p-6 bg-light-modal dark:bg-dark-modal">
      <View className="w-full max-w-[360px] p-6 gap-4 rounded-3xl bg-popover-light dark:bg-popover-dark">
        <AppText accessibilityRole="header" variant="heading-3">
          {title}
        </AppText>
        <TextButton title={__('Close')} onPress={close} />
      </View>
    </View>
  );
}

const later = <Props extends Closable>(title: string) =>
  function Later({ close }: Props) {
    return <LaterPanel title={title} close={close} />;
  };

type OpenBoard = { openCorkelURL: (url: string) => void };

export const SharePanel = later<
  Closable & { libraryInfo: LibraryInfo | null; showQR: () => void; openSlideshow: () => void }
>('Share');
export const RemakePanel = later<
  Closable & OpenBoard & { corkel: BoardRecord; isUserAdmin: boolean; pushAnimation: boolean }
>('Remake');
export const FormatPanel = later<
  Closable & {
    corkel: BoardRecord;
    update: (refreshPage?: boolean, delay?: number, before?: () => void) => void;
    pushAnimation: boolean;
    onRequestRefresh: () => void;
  }
>('Format');
export const InfoPanel = later<Closable & { corkel: BoardRecord }>('Details');
export const NativeBridgeMenu = later<
  Closable & {
    manifest: Record<string, unknown>;
    showExpandedPost: (message: { message_type: string }) => void;
    edit: (manifest: Record<string, unknown>) => void;
    execute: (script: string) => void;
  }
>('Menu');
export const CopyTransferPostPanel = later<
  Closable & OpenBoard & { post: Record<string, unknown>; corkels: BoardLists; refresh: () => void }
>('Copy or transfer');
export const MediaPlayer = later<Closable & { data: { url: string } }>('Photo');
export const CommentsPanel = later<
  Closable & { user: StoredUser; corkel: BoardRecord; wish: { id: number } }
>('Comments');
export const MapLocationPickerPanel = later<
  Closable & { attach: (location: { lat: number; lng: number }, name: string) => void }
>('Location');

export function PostReactions(props: {
  visible: boolean;
  onRequestClose: () => void;
  reactingPostId: number | null;
}) {
  return props.visible && <LaterPanel title="Reactions" close={props.onRequestClose} />;
}

export type PostAttributes = { cid: string; id?: number; [field: string]: unknown };

export type PostModalHandle = {
  beginEditingPost: (attributes: PostAttributes) => void;
  checkIfHasChanges: () => boolean;
  confirmUnsavedChanges: () => Promise<'discard' | 'keep'>;
  getBottomPadding: () => number;
};

export function PostModal({
  ref,
  onUpdateVisibility,
}: {
  ref: Ref<PostModalHandle>;
  corkel: Wall;
  setBottomPadding: (padding: number) => void;
  onSavePost: (attributes: PostAttributes) => void;
  onResumeEditingPost: (postCid: string) => void;
  onEndEditingPost: () => void;
  onUpdateVisibility: (visibility: 'visible' | 'dismissed') => void;
}) {
  const [isOpen, setIsOpen] = useState(false);
  function setOpen(next: boolean) {
    setIsOpen(next);
    onUpdateVisibility(next ? 'visible' : 'dismissed');
  }
  useImperativeHandle(ref, () => ({
    beginEditingPost: () => setOpen(true),
    checkIfHasChanges: () => false,
    confirmUnsavedChanges: async () => 'discard',
    getBottomPadding: () => 0,
  }));
  return isOpen && <LaterPanel title="Post" close={() => setOpen(false)} />;
}
