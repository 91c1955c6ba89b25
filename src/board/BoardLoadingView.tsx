import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { getWriterId } from '@/composer/draftStorage';
import { readUnsentText } from '@/composer/sentPosts';
import { selectCurrentUser } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/IntlProvider';
import { useRequestAccessButton } from '@/links/useRequestAccessButton';
import { copyText } from '@/panels/copyText';
import { useSurfaceContext } from '@/surface/state/SurfaceContext';
import { TextButton } from '@/ui/buttons/TextButton';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { TailwindContainer } from '@/ui/theme/TailwindContainer';
import { BoardHeader } from './BoardHeader';
import { PageSpinner } from './page/BoardPage';

type BoardLoadingViewProps = {
  boardId: number;
  /** The board's URL, for requesting access. */
  address: string;
  title?: string;
  luminanceName?: string;
  onPressBack: () => void;
};

/** Shown until the board has loaded, or instead of it if the service refuses access. */
export function BoardLoadingView({
  title,
  luminanceName,
  onPressBack,
  ...board
}: BoardLoadingViewProps) {
  const { refusal, isRefetching } = useSurfaceContext();
  return (
    <>
      <TailwindContainer colorScheme={luminanceName === 'dark' ? 'dark' : 'light'}>
        <BoardHeader title={title} onPressBack={onPressBack} />
      </TailwindContainer>
      <View className="flex-1">
        {refusal && !isRefetching ? (
          <BoardErrorView {...board} reason={refusal} />
        ) : (
          <PageSpinner luminanceName={luminanceName} />
        )}
      </View>
    </>
  );
}

type BoardErrorViewProps = Pick<BoardLoadingViewProps, 'boardId' | 'address'> & { reason: string };

function BoardErrorView({ boardId, address, reason }: BoardErrorViewProps) {
  const { __ } = useTranslation();
  const { canRequestAccess, refetch } = useSurfaceContext();
  const requestAccess = useRequestAccessButton(address);
  const unsentText = useUnsentText(boardId);

  return (
    <LoadFailure
      reason={reason}
      onTryAgain={refetch}
      primaryAction={canRequestAccess ? requestAccess : undefined}
    >
      {unsentText !== '' && (
        <>
          <AppText variant="body-copy" className="text-center">
            {__('The post you are working on has unsaved changes.')}
          </AppText>
          <TextButton
            title={__('Copy')}
            buttonStyle="secondary"
            className="mt-3 mb-6"
            onPress={() => void copyText(unsentText, __('Copied to clipboard!'))}
          />
        </>
      )}
    </LoadFailure>
  );
}

/**
 * Returns the text of the user's unsent posts so that they can copy it. Without access to the board, they can't open
 * these posts in the composer.
 */
function useUnsentText(boardId: number) {
  const writerId = getWriterId({ user: useSelector(selectCurrentUser) });
  const [text, setText] = useState('');
  useEffect(() => {
    readUnsentText(boardId, writerId).then(setText, (error) =>
      console.warn('[CorkelScreen] Failed to look for unsent posts:', error),
    );
  }, [boardId, writerId]);
  return text;
}
