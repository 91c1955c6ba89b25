import { useTranslation } from '@/i18n/IntlProvider';
import { openRequestAccess } from '@/links/linkScreens';
import { useSurfaceContext } from '@/surface/state/SurfaceContext';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { View } from '@/ui/primitives';
import { TailwindContainer } from '@/ui/theme/TailwindContainer';
import { BoardHeader } from './BoardHeader';
import { PageSpinner } from './page/BoardPage';

type OpeningBoardProps = {
  /** Where the board lies: there one can ask to be let in. */
  address: string;
  title?: string;
  luminanceName?: string;
  onPressBack: () => void;
};

/** Stands in for a board until the service has given it, or tells why it does not. */
export function OpeningBoard({ address, title, luminanceName, onPressBack }: OpeningBoardProps) {
  const { __ } = useTranslation();
  const { refusal, isClosed, refetch } = useSurfaceContext();
  const askForAccess = {
    title: __('Request access'),
    onPress: () => openRequestAccess(address),
  };
  return (
    <>
      <TailwindContainer colorScheme={luminanceName === 'dark' ? 'dark' : 'light'}>
        <BoardHeader title={title} onPressBack={onPressBack} />
      </TailwindContainer>
      <View className="flex-1">
        {refusal ? (
          <LoadFailure
            reason={refusal}
            onTryAgain={refetch}
            wayOn={isClosed ? askForAccess : undefined}
          />
        ) : (
          <PageSpinner luminanceName={luminanceName} />
        )}
      </View>
    </>
  );
}
