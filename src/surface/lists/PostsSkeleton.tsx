/*
 * Shows a fixed set of placeholder cards in wrapping rows, all driven by the one `progress` value
 * that their container hands out.
 */
import { View } from '@/ui/primitives';
import { Skeleton, SkeletonContainer } from '@/ui/loading/Skeleton';
import { MAX_WISH_WIDTH, WISH_GAP } from './cardSizes';

/**
 * Each height is also its card's React key, so no height may occur twice.
 */
const heights = [220, 148, 184, 132, 200, 160];

export const PostsSkeleton = () => (
  <SkeletonContainer testID="posts-skeleton" style={{ flex: 1, overflow: 'hidden' }}>
    {(progress) => (
      <View
        className="flex-row-natural flex-wrap items-start"
        style={{ padding: WISH_GAP, gap: WISH_GAP }}
      >
        {heights.map((height) => (
          <Skeleton
            key={height}
            progress={progress}
            style={{ width: MAX_WISH_WIDTH, height, borderRadius: 12 }}
          />
        ))}
      </View>
    )}
  </SkeletonContainer>
);
