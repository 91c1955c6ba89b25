import { failureText } from '@/core/failureText';
import { useRequestAccessButton } from '@/links/useRequestAccessButton';
import { View } from '@/ui/primitives';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { SurfaceHeader } from '../chrome/SurfaceHeader';
import { PostsSkeleton } from '../lists/PostsSkeleton';
import { AccessRequiredError } from './fetchSurface';
import { SurfaceScaffold } from './SurfaceScaffold';

type SurfaceLoadingViewProps = {
  /** The board's URL, for the button that requests access. */
  address: string;
  error: unknown;
  retry: () => void;
  navigateBack: () => void;
};

/** Shown instead of a board while it is loading, or if it can't be loaded. */
export function SurfaceLoadingView({
  address,
  error,
  retry,
  navigateBack,
}: SurfaceLoadingViewProps) {
  const requestAccess = useRequestAccessButton(address);
  return (
    <SurfaceScaffold
      Header={<SurfaceHeader onPressBack={navigateBack} />}
      Content={
        error ? (
          <LoadFailure
            reason={failureText(error)}
            onTryAgain={retry}
            primaryAction={error instanceof AccessRequiredError ? requestAccess : undefined}
          />
        ) : (
          <PostsSkeleton />
        )
      }
      Background={<View className="flex-1 bg-light-ui dark:bg-dark-ui" />}
    />
  );
}
