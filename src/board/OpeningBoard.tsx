import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';
import { writerOf } from '@/composer/draftStorage';
import { readUnsentText } from '@/composer/sentPosts';
import { selectCurrentUser } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/IntlProvider';
import { useRequestAccess } from '@/links/useRequestAccess';
import { copyText } from '@/panels/copyText';
import { useSurfaceContext } from '@/surface/state/SurfaceContext';
import { TextButton } from '@/ui/buttons/TextButton';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { View } from '@/ui/primitives';
import { AppText } from '@/ui/text/AppText';
import { TailwindContainer } from '@/ui/theme/TailwindContainer';
import { BoardHeader } from './BoardHeader';
import { PageSpinner } from './page/BoardPage';

type OpeningBoardProps = {
  boardId: number;
  /** Where the board lies: there one can ask to be let in. */
  address: string;
  title?: string;
  luminanceName?: string;
  onPressBack: () => void;
};

/** Stands in for a board until the service has given it, or tells why it does not, or not any more. */
export function OpeningBoard({ title, luminanceName, onPressBack, ...board }: OpeningBoardProps) {
  const { refusal, isAskedAgain } = useSurfaceContext();
  return (
    <>
      <TailwindContainer colorScheme={luminanceName === 'dark' ? 'dark' : 'light'}>
        <BoardHeader title={title} onPressBack={onPressBack} />
      </TailwindContainer>
      <View className="flex-1">
        {refusal && !isAskedAgain ? (
          <RefusedBoard {...board} reason={refusal} />
        ) : (
          <PageSpinner luminanceName={luminanceName} />
        )}
      </View>
    </>
  );
}

type RefusedBoardProps = Pick<OpeningBoardProps, 'boardId' | 'address'> & { reason: string };

function RefusedBoard({ boardId, address, reason }: RefusedBoardProps) {
  const { __ } = useTranslation();
  const { isClosed, refetch } = useSurfaceContext();
  const requestAccess = useRequestAccess(address);
  const unsentText = useUnsentText(boardId);

  return (
    <LoadFailure reason={reason} onTryAgain={refetch} wayOn={isClosed ? requestAccess : undefined}>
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
 * What the person was writing when the board closed. The device keeps it until they are let in again, but nobody is let
 * into a board that has been deleted.
 */
function useUnsentText(boardId: number) {
  const writerId = writerOf({ user: useSelector(selectCurrentUser) });
  const [text, setText] = useState('');
  useEffect(() => {
    readUnsentText(boardId, writerId).then(setText, (error) =>
      console.warn('[CorkelScreen] Failed to look for unsent posts:', error),
    );
  }, [boardId, writerId]);
  return text;
}
