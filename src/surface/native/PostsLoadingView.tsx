import { useEffect, useState } from 'react';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { PostsSkeleton } from '../lists/PostsSkeleton';

/**
 * How long to wait for posts before offering to try again, in milliseconds. Posts arrive through the board's realtime
 * channel, which some networks block.
 */
const slowDelay = 20_000;

export function PostsLoadingView({ retry }: { retry: () => void }) {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    if (isLate) return;
    const timer = setTimeout(() => setIsLate(true), slowDelay);
    return () => clearTimeout(timer);
  }, [isLate]);

  if (!isLate) return <PostsSkeleton />;
  return (
    <LoadFailure
      onTryAgain={() => {
        setIsLate(false);
        retry();
      }}
    />
  );
}
