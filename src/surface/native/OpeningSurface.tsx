import { failureText } from '@/core/failureText';
import { useRequestAccess } from '@/links/useRequestAccess';
import { View } from '@/ui/primitives';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { SurfaceHeader } from '../chrome/SurfaceHeader';
import { PostsSkeleton } from '../lists/PostsSkeleton';
import { ClosedBoard } from './fetchSurface';
import { SurfaceScaffold } from './SurfaceScaffold';

type OpeningSurfaceProps = {
  /** Where the board lies: there one can ask to be let in. */
  address: string;
  error: unknown;
  retry: () => void;
  navigateBack: () => void;
};

/** Stands in for a board until it has come, or tells why it did not. */
export function OpeningSurface({ address, error, retry, navigateBack }: OpeningSurfaceProps) {
  const requestAccess = useRequestAccess(address);
  return (
    <SurfaceScaffold
      Header={<SurfaceHeader onPressBack={navigateBack} />}
      Content={
        error ? (
          <LoadFailure
            reason={failureText(error)}
            onTryAgain={retry}
            wayOn={error instanceof ClosedBoard ? requestAccess : undefined}
          />
        ) : (
          <PostsSkeleton />
        )
      }
      Background={<View className="flex-1 bg-light-ui dark:bg-dark-ui" />}
    />
  );
}
