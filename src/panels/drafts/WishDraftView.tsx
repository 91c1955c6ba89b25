import type { ReactNode } from 'react';
import { FlatList, useWindowDimensions } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/i18n/IntlProvider';
import type { WishDraft } from '@/surface/drafts/WishDraft';
import { PlainIconButton } from '@/ui/buttons/PlainIconButton';
import { ModalWindow } from '@/ui/dialogs/ModalWindow';
import { WindowSystemBars } from '@/ui/headers/WindowSystemBars';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { SafeAreaView, View } from '@/ui/primitives';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { AppText } from '@/ui/text/AppText';
import { secondaryTextClass } from '@/ui/text/secondaryTextClass';
import { WishDraftEmptyStateImage } from './WishDraftEmptyStateImage';
import { WishDraftListItemView } from './WishDraftListItemView';

type DraftListProps = {
  drafts: WishDraft[];
  isLoading: boolean;
  /** Set if the list failed to load. */
  onTryAgain?: () => void;
  onPressOpenDraft: (draft: WishDraft) => void;
  onPressDeleteDraft: (draftId: number) => void;
};

type WishDraftViewProps = DraftListProps & {
  visible: boolean;
  onRequestClose: () => void;
  /** Rendered on top of the list, in the same window. */
  children?: ReactNode;
};

/** Opens in a native window. On phones, the post editor is a native window too, and would cover an ordinary view. */
export function WishDraftView({ visible, onRequestClose, children, ...list }: WishDraftViewProps) {
  const { __ } = useTranslation();
  return (
    <ModalWindow
      visible={visible}
      animationType="slide"
      presentationStyle="pageSheet"
      transparent={false}
      onRequestClose={onRequestClose}
    >
      <WindowSystemBars />
      <SafeAreaView edges={['top', 'left', 'right']} className="flex-1 bg-light-ui dark:bg-dark-ui">
        <View className="flex-row-natural items-center p-2">
          <PlainIconButton
            icon="close-thin"
            iconSize={20}
            accessibilityLabel={__('Close')}
            onPress={onRequestClose}
          />
          <AppText variant="heading-4" accessibilityRole="header" className="flex-1 text-center">
            {__('Drafts')}
          </AppText>
          <View className="w-10" />
        </View>
        <DraftList {...list} />
      </SafeAreaView>
      {children}
    </ModalWindow>
  );
}

function DraftList({ drafts, isLoading, onTryAgain, ...actions }: DraftListProps) {
  const { __ } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const { onPressOpenDraft, onPressDeleteDraft } = actions;

  if (drafts.length === 0 && onTryAgain) return <LoadFailure onTryAgain={onTryAgain} />;
  if (isLoading) {
    return <LoadingSpinner accessibilityLabel={__('Loading')} style={{ margin: 48 }} />;
  }
  return (
    <FlatList
      data={drafts}
      keyExtractor={({ id }) => `${id}`}
      renderItem={({ item: draft }) => (
        <WishDraftListItemView
          draft={draft}
          onPressOpen={() => onPressOpenDraft(draft)}
          onPressDelete={() => onPressDeleteDraft(draft.id)}
        />
      )}
      ListEmptyComponent={NoDrafts}
      alwaysBounceVertical={drafts.length > 0}
      contentContainerStyle={{
        flexGrow: 1,
        gap: 12,
        paddingHorizontal: 12,
        paddingBottom: Math.max(bottom, 12),
      }}
    />
  );
}

function NoDrafts() {
  const { __ } = useTranslation();
  const { width, height } = useWindowDimensions();
  return (
    <View className="flex-1 items-center justify-center">
      {/* Shrink the picture in landscape so that the texts below it fit on a phone. */}
      <WishDraftEmptyStateImage width={Math.min(width - 44, height * 0.9)} />
      <AppText variant="heading-4" className="mt-4 text-center">
        {__('You haven’t created any drafts yet.')}
      </AppText>
      <AppText variant="body-sm" className={['text-center', secondaryTextClass]}>
        {__('It’s time to fill it up.')}
      </AppText>
    </View>
  );
}
