/*
 * Runs the creation of a board from choosing an account to opening the result. The account menu
 * stays on top, while the body below switches between the format list, the loading view and the
 * error view according to the state of the request. Choosing a format calls `create`, which
 * remembers the format for another attempt and sends it with the chosen account.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { isLibraryNamespace } from '@/api/accounts/namespaceIds';
import { useCreateWall } from '@/api/boards/useCreateWall';
import { useOnReturn } from '@/core/navigation/useOnReturn';
import { useTranslation } from '@/i18n/IntlProvider';
import type { Wall } from '@/records/Wall';
import { IconButton } from '@/ui/buttons/IconButton';
import { View } from '@/ui/primitives';
import { CreateErrorView } from './CreateErrorView';
import { CreateList } from './CreateList';
import { CreateLoadingView } from './CreateLoadingView';
import {
  CreateScreenDisabledMessage,
  useCreateDisabledMessage,
} from './CreateScreenDisabledMessage';
import type { FormatActions, NewBoardFormat } from './FormatPressable';
import { NewBoardAccountMenu } from './NewBoardAccountMenu';
import { useNewBoardNamespace } from './useNewBoardNamespace';

type CreateScreenContentProps = Pick<FormatActions, 'onOpenPreview' | 'onClosePreview'> & {
  onOpenWall: (board: Wall) => void;
  /** If undefined, there is no close button. */
  onClose?: () => void;
};

/** Lets the user choose an account and a format, and creates the board. */
export function CreateScreenContent({
  onOpenWall,
  onOpenPreview,
  onClosePreview,
  onClose,
}: CreateScreenContentProps) {
  const { __ } = useTranslation();
  const navigation = useNavigation();
  const { namespaces, namespace, chooseNamespace, refetchNamespaces, refetchDashboardSettings } =
    useNewBoardNamespace();
  const { createWall, isCreateWallLoading, isCreateWallError, resetCreateWall } = useCreateWall();
  const [format, setFormat] = useState<NewBoardFormat>();
  // A message here both appears above the body and disables the format list.
  const disabledMessage = useCreateDisabledMessage(namespace);

  // The accounts and settings may have changed while the user was on another screen.
  useOnReturn(() => {
    void refetchNamespaces();
    void refetchDashboardSettings();
  });

  function create(chosen: NewBoardFormat) {
    setFormat(chosen);
    // Without a library, the id is undefined. That covers both the user's own account and a
    // namespace that isn't known yet.
    const libraryId = namespace && isLibraryNamespace(namespace) ? namespace.id : undefined;
    createWall(
      { ...chosen, libraryId },
      {
        onSuccess: (board) => {
          // If the user has left the screen, don't open the board. They can find it in their lists.
          if (navigation.isFocused()) onOpenWall(board);
        },
        onError: () => {}, // `CreateErrorView` shows the failure
        // This runs after success and failure alike.
        onSettled: () => void refetchNamespaces(),
      },
    );
  }

  // Loading is checked first, so a new attempt replaces the error view.
  function renderBody() {
    if (isCreateWallLoading) return <CreateLoadingView />;
    if (isCreateWallError) {
      // Trying again reuses the remembered format but reads the current account, so the user can
      // switch accounts after a failure. Going back resets the request and doesn't leave the
      // screen.
      return (
        <CreateErrorView onTryAgain={() => format && create(format)} goBack={resetCreateWall} />
      );
    }
    return (
      <CreateList
        disabled={Boolean(disabledMessage)}
        onCreate={create}
        onOpenPreview={onOpenPreview}
        onClosePreview={onClosePreview}
      />
    );
  }

  // The account can't be changed while a board is being created.
  return (
    <View className="flex-1">
      <View className="items-center px-14 py-2">
        <NewBoardAccountMenu
          namespaces={namespaces}
          current={namespace}
          disabled={isCreateWallLoading}
          onChoose={chooseNamespace}
        />
        {onClose && (
          <IconButton
            icon="close"
            buttonStyle="highlight"
            accessibilityLabel={__('Close')}
            className="absolute top-5 start-5"
            onPress={onClose}
          />
        )}
      </View>
      {disabledMessage && <CreateScreenDisabledMessage message={disabledMessage} />}
      {renderBody()}
    </View>
  );
}
