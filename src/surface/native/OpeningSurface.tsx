import { failureText } from '@/core/failureText';
import { View } from '@/ui/primitives';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { SurfaceHeader } from '../chrome/SurfaceHeader';
import { PostsSkeleton } from '../lists/PostsSkeleton';
import { SurfaceScaffold } from './SurfaceScaffold';

type OpeningSurfaceProps = { error: unknown; retry: () => void; navigateBack: () => void };

/** Stands in for a board until it has come, or tells why it did not. */
export function OpeningSurface({ error, retry, navigateBack }: OpeningSurfaceProps) {
  return (
    <SurfaceScaffold
      Header={<SurfaceHeader onPressBack={navigateBack} />}
      Content={
        error ? <LoadFailure reason={failureText(error)} onTryAgain={retry} /> : <PostsSkeleton />
      }
      Background={<View className="flex-1 bg-light-ui dark:bg-dark-ui" />}
    />
  );
}
