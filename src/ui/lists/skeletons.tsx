import type { SharedValue } from 'react-native-reanimated';
import { Skeleton } from '../loading/Skeleton';
import { useTailwind } from '../theme/TailwindContainer';
import { pictureCornersClass } from './pictureCornersClass';

type ListItemSkeletonProps = { progress: SharedValue<number> };

export const ListItemSkeleton = ({ progress }: ListItemSkeletonProps) => (
  <Skeleton progress={progress} style={useTailwind()('h-12 w-full rounded-xl')} />
);

type GallerySkeletonProps = { progress: SharedValue<number>; width: number };

export function GallerySkeleton({ progress, width }: GallerySkeletonProps) {
  const tailwind = useTailwind();
  return (
    <>
      <Skeleton
        progress={progress}
        style={[tailwind(pictureCornersClass, 'mb-2'), { width, height: width / 2 }]}
      />
      <Skeleton
        progress={progress}
        style={[tailwind('self-start h-4 rounded-lg mb-2'), { width: width / 1.25 }]}
      />
      <Skeleton
        progress={progress}
        style={[tailwind('self-start h-3 rounded-lg mb-4'), { width: width / 2.5 }]}
      />
    </>
  );
}
