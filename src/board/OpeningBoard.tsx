import { useSurfaceContext } from '@/surface/state/SurfaceContext';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { View } from '@/ui/primitives';
import { TailwindContainer } from '@/ui/theme/TailwindContainer';
import { BoardHeader } from './BoardHeader';
import { PageSpinner } from './page/BoardPage';

type OpeningBoardProps = { title?: string; luminanceName?: string; onPressBack: () => void };

/** Stands in for a board until the service has given it, or tells why it does not. */
export function OpeningBoard({ title, luminanceName, onPressBack }: OpeningBoardProps) {
  const { refusal, refetch } = useSurfaceContext();
  return (
    <>
      <TailwindContainer colorScheme={luminanceName === 'dark' ? 'dark' : 'light'}>
        <BoardHeader title={title} onPressBack={onPressBack} />
      </TailwindContainer>
      <View className="flex-1">
        {refusal ? (
          <LoadFailure reason={refusal} onTryAgain={refetch} />
        ) : (
          <PageSpinner luminanceName={luminanceName} />
        )}
      </View>
    </>
  );
}
