import { useEffect, useState } from 'react';
import { LoadFailure } from '@/ui/status/LoadFailure';
import { PostsSkeleton } from '../lists/PostsSkeleton';

/** In milliseconds. The posts come through the board's channel, which some networks let nobody open. */
const patience = 20_000;

/** Stands in for a board's posts until they come, but not for ever. */
export function WaitingForPosts({ retry }: { retry: () => void }) {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    if (isLate) return;
    const timer = setTimeout(() => setIsLate(true), patience);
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
